using Velmora.Data;

namespace Velmora.Account;

// The world progress of all heroes together.
public sealed partial class TotalGameData : IBingoPlayer
{
    public long AccountUID => account.dbAccount.AccountUID;

    IEnumerable<EHeroType> IBingoPlayer.OpenHeroes =>
        account.character.characters.Where(c => c.IsEnablePlay).Select(c => c.characterType);

    /// <summary>A hero who has joined in a run and waits for his presentation; none if there is none.</summary>
    public DB_Character? FindHeroToPresent() => RemoteConfigInit.Instance.GetBool("Start_OneCharacter")
        ? account.character.characters.Find(hero => account.serverData.IsToBePresented(hero.characterType))
        : null;

    /// <inheritdoc cref="AccountCharacters.UpdateLastPlayData"/>
    public void UpdateLastPlayData(long uidChar, DungeonType dungeonType, EDifficulty difficulty, EWorld world) =>
        account.character.UpdateLastPlayData(uidChar, dungeonType, difficulty, world);

    /// <inheritdoc cref="AccountCharacters.UpdateClearStageNo"/>
    public void UpdateClearStageNo(
        long uidChar, DungeonType dungeonType, EDifficulty difficulty, EWorld world, int chapterNo, float playTime,
        int clearStageNo) =>
        account.character.UpdateClearStageNo(
            uidChar, dungeonType, difficulty, world, chapterNo, playTime, clearStageNo);

    /// <summary>
    /// The last world of which the last chapter was cleared; <see cref="EWorld.eEnd"/> = none, as for all dungeons
    /// without worlds.
    /// </summary>
    public EWorld GetBestCleardWorld(DungeonType dungeonType, EDifficulty difficulty)
    {
        var stages = GameInfoManager.Instance.stage;
        if (dungeonType != DungeonType.WORLD || !stages.IsValidDifficulty(dungeonType, difficulty)) return EWorld.eEnd;
        for (var world = stages.GetLastWorld(dungeonType, difficulty); world >= EWorld.eWorld1; world--)
            if (HasCleared(Chapter.LastOf(difficulty, world))) return world;
        return EWorld.eEnd;
    }

    /// <summary>The first world is always open; each other opens when the one before it is cleared.</summary>
    public bool IsPlayEnableWorld(DungeonType dungeonType, EDifficulty difficulty, EWorld world)
    {
        if (world == EWorld.eWorld1) return true;
        var best = GetBestCleardWorld(dungeonType, difficulty);
        return (dungeonType != DungeonType.WORLD || best != EWorld.eEnd) && best + 1 >= world;
    }

    /// <summary>The highest stage that any hero has cleared in a chapter; 0 = none.</summary>
    public int GetBestClearedStageNo(DungeonType dungeonType, EDifficulty difficulty, EWorld world, int chapterNo) =>
        account.character.characters.Select(c => c.GetClearedStageNo(dungeonType, difficulty, world, chapterNo))
            .DefaultIfEmpty().Max();

    /// <summary>The last chapter that was cleared whole; 0 = none.</summary>
    public int GetBestClearedChapterNo(DungeonType dungeonType, EDifficulty difficulty, EWorld world)
    {
        int chapter = Chapter.CountOf(difficulty, world);
        while (chapter > 0 && !IsCleared(chapter)) chapter--;
        return chapter;

        bool IsCleared(int no) => GetBestClearedStageNo(dungeonType, difficulty, world, no) == Chapter.Length;
    }

    /// <summary>Whether any hero has cleared the whole chapter.</summary>
    public bool HasCleared(Chapter chapter) => account.character.characters.Exists(hero => hero.HasCleared(chapter));

    /// <summary>
    /// Whether the chapter can be played. At any difficulty it
    /// opens once any hero has cleared the one before it at normal.
    /// </summary>
    public bool IsOpen(Chapter chapter) =>
        IsPlayEnableWorld(DungeonType.WORLD, EDifficulty.eNormal, chapter.World)
        && (chapter.No == 1 || HasCleared(chapter.Opener));
}
