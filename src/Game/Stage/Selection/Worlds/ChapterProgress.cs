using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>How far the player has got with a chapter.</summary>
public static class ChapterProgress
{
    static GameDataManager Game => GameDataManager.Instance;

    extension(Chapter chapter)
    {
        /// <summary>
        /// The last chapter that the current hero has cleared, at the highest difficulty; none if there is none yet.
        /// </summary>
        public static Chapter? LastCleared =>
            GameInfoManager.Instance.stage.GetStageGroup(DungeonType.WORLD)!.listDifficulty
                .SelectMany(Chapter.AllAt).Where(Game.currentChar.HasCleared).Cast<Chapter?>().LastOrDefault();

        /// <summary>The mission with the chapter's name, and the rewards of its first clear.</summary>
        public WorldClearMissionInfo? Mission =>
            GameInfoManager.Instance.quest.FindWorldClearMission(chapter.World, chapter.No, Game.currentHeroType);

        /// <summary>How many of the chapter's stages the current hero has cleared.</summary>
        public int ClearedStages => Game.currentChar.GetClearedStageNo(
            DungeonType.WORLD, chapter.Difficulty, chapter.World, chapter.No);

        /// <summary>Whether the current hero has cleared the whole chapter.</summary>
        public bool IsCleared => Game.currentChar.HasCleared(chapter);

        public bool IsOpen => Game.data.IsOpen(chapter);
    }
}
