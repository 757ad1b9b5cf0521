using Velmora.Data;

namespace Velmora.Benchmarks;

/// <summary>The chapters in the order in which players meet them, from 1 on: normal, then hard.</summary>
static class Chapters
{
    public static int CountAtNormal => FirstStages.Count(stage => stage.Difficulty == EDifficulty.eNormal);

    public static StageInfo FirstStageOf(int chapter) => FirstStages.ElementAt(chapter - 1);

    static IEnumerable<StageInfo> FirstStages =>
        GameInfoManager.Instance.stage.GetStageGroup(DungeonType.WORLD)!.table!.GetCurrent().Values
            .Where(stage => stage.StageNo % StageInfoManager.StagesOfChapter == 1);
}
