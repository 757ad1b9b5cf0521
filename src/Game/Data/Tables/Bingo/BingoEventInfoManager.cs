namespace Velmora.Data;

/// <summary>Boards of the bingo event, made from stages and rewards.</summary>
public sealed partial class BingoEventInfoManager : IGameInfoCollection
{
    public enum EBingoMissionType
    {
        /// <summary>Complete a line.</summary>
        LineComplete,

        /// <summary>Play a chapter with a certain hero.</summary>
        Battle,

        /// <summary>Watch an advert.</summary>
        Ads,

        /// <summary>The cell is getting a new mission.</summary>
        Changing,
    }

    /// <summary>Size and rewards of a board.</summary>
    public sealed class BingoBoardSetting
    {
        public readonly int BOARD_SIZE = 3;
        public readonly int ADS_MISSIONCELL_COUNT = 2;

        /// <summary>
        /// Numbers of the rewards for a cell and for a line. The last one for a line is the grand prize.
        /// </summary>
        public List<int> lstCellReward { get; internal set; } = [];
        public List<int> lstBingoReward { get; internal set; } = [];
    }

    public const int MISSION_CHANGE_MIN = 5;

    public readonly BingoBoardSetting bingo_3x3 = new();
    public BingoBoardSetting currentSetting => bingo_3x3;

    /// <summary>World × 100 + chapter of every chapter at normal difficulty.</summary>
    public List<int> normalWorldIDs { get; private set; } = [];

    public void InitCollection()
    {
        normalWorldIDs = FindChapters();
        bingo_3x3.lstCellReward = FindRewards("Cell");
        bingo_3x3.lstBingoReward = FindRewards("Bingo");
    }

    static List<int> FindChapters()
    {
        var chapters = new List<int>();
        if (GameInfoManager.Instance.stage.GetStageGroup(DungeonType.WORLD) is not { } stages) return chapters;
        for (var world = EWorld.eWorld1; world <= EWorld.eEnd; world++)
        {
            if (stages.FindStageInfo(EDifficulty.eNormal, world, 1) is null) break;
            int count = stages.GetTotalStageCount(EDifficulty.eNormal, world) / StageInfoManager.StagesOfChapter;
            for (int chapter = 1; chapter <= count; chapter++) chapters.Add((int)world * 100 + chapter);
        }
        return chapters;
    }

    /// <summary>The rewards' keys are numbered from 0 without gaps.</summary>
    List<int> FindRewards(string kind)
    {
        int size = bingo_3x3.BOARD_SIZE, count = 0;
        while (GameInfoManager.Instance.reward.GetRewardInfo($"Bingo{size}x{size}_{kind}_{count}") is not null) count++;
        return [.. Enumerable.Range(0, count)];
    }
}
