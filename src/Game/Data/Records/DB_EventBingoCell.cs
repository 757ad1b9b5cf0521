namespace Velmora.Data;

/// <summary>A cell of the account's bingo board.</summary>
public sealed class DB_EventBingoCell
{
    public long AccountUID { get; set; }

    // From 1 on.
    public int CellX { get; set; }
    public int CellY { get; set; }

    public int BingoRewardID { get; set; }
    public int MissionType { get; set; }
    public int HeroType { get; set; }
    public int WorldID { get; set; }
    public int EventCount { get; set; }

    /// <summary>0 = the reward can still be taken.</summary>
    public int RewardState { get; set; }

    /// <summary>Until then the cell gets a new mission.</summary>
    public DateTime ChangeTime { get; set; } = new(1990, 1, 1);

    public BingoEventInfoManager.EBingoMissionType eMissionType =>
        ChangeTime > LocalDateTime.UtcNow ? BingoEventInfoManager.EBingoMissionType.Changing : (BingoEventInfoManager.EBingoMissionType)MissionType;

    public bool IsComplete() => EventCount > 0;

    public void CopyFrom(DB_EventBingoCell other)
    {
        (BingoRewardID, MissionType, HeroType, WorldID) = (other.BingoRewardID, other.MissionType, other.HeroType, other.WorldID);
        (EventCount, RewardState, ChangeTime) = (other.EventCount, other.RewardState, other.ChangeTime);
    }
}
