namespace Velmora.Data;

/// <summary>Boards of the bingo event, made from stages and rewards.</summary>
public sealed partial class BingoEventInfoManager : IGameInfoCollection
{
    public enum EBingoMissionType
    {
        /// <summary>A row, a column or the diagonal must be complete.</summary>
        LineComplete,

        /// <summary>A chapter must be played with a certain hero.</summary>
        Battle,

        /// <summary>An advert must be watched.</summary>
        Ads,

        /// <summary>The cell is just getting a new mission.</summary>
        Changing,
    }

    /// <summary>The size and the rewards of a board.</summary>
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

    /// <summary>The <see cref="Chapter.WorldID"/> of every chapter at normal difficulty.</summary>
    public List<int> normalWorldIDs { get; private set; } = [];

    public void InitCollection()
    {
        normalWorldIDs = [.. Chapter.AllAt(EDifficulty.eNormal).Select(chapter => chapter.WorldID)];
        bingo_3x3.lstCellReward = FindRewards("Cell");
        bingo_3x3.lstBingoReward = FindRewards("Bingo");
    }

    /// <summary>The numbers of a kind's rewards, whose keys count from 0 without gaps.</summary>
    List<int> FindRewards(string kind)
    {
        int size = bingo_3x3.BOARD_SIZE, count = 0;
        while (GameInfoManager.Instance.reward.GetRewardInfo($"Bingo{size}x{size}_{kind}_{count}") is not null) count++;
        return [.. Enumerable.Range(0, count)];
    }
}
