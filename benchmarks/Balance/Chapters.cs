using Velmora.Data;
using Velmora.GameData;

namespace Velmora.Benchmarks;

static class Chapters
{
    public static int CountAtNormal => Worlds.All.Sum(world => world.Chapters.Length);

    /// <summary>The name of the world in which a chapter lies, as figures write it.</summary>
    public static string WorldOf(int chapter) =>
        Worlds.All[(int)StagesOf(chapter)[0].World].Name.EN.Split(' ')[0].ToLowerInvariant();

    /// <param name="chapter">
    /// The chapter's number from 1 on, in the order in which players meet them: normal, then hard.
    /// </param>
    public static StageInfo[] StagesOf(int chapter) =>
        GameInfoManager.Instance.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values
            .Chunk(Chapter.Length).ElementAt(chapter - 1);
}
