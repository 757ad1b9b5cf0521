using Velmora.Data;
using Velmora.GameData;

namespace Velmora.Benchmarks;

static class Chapters
{
    public static int CountAtNormal => Worlds.All.Sum(world => world.Chapters.Length);

    /// <param name="chapter">From 1 on, in the order in which players meet them: normal, then hard.</param>
    public static StageInfo[] StagesOf(int chapter) =>
        GameInfoManager.Instance.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values
            .Chunk(StageInfoManager.StagesOfChapter).ElementAt(chapter - 1);
}
