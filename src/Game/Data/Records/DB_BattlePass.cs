namespace Velmora.Data;

/// <summary>The account's battle pass of a season.</summary>
public sealed class DB_BattlePass
{
    public long AccountUID { get; set; }
    public long SeasonNumber { get; set; }
    public DateTime SeasonStartDate { get; set; }
    public long KillCount { get; set; }

    public void CopyFrom(DB_BattlePass other) => (SeasonNumber, SeasonStartDate, KillCount) = (other.SeasonNumber, other.SeasonStartDate, other.KillCount);
}

/// <summary>The last reward that was taken on each track of a season's battle pass.</summary>
public sealed class DB_BattlePassClearData
{
    public long AccountUID { get; set; }
    public long SeasonNumber { get; set; }
    public long LastCashID { get; set; }
    public long LastFreeID { get; set; }
    public long LastSpecialID { get; set; }

    public void CopyFrom(DB_BattlePassClearData other) =>
        (SeasonNumber, LastCashID, LastFreeID, LastSpecialID) = (other.SeasonNumber, other.LastCashID, other.LastFreeID, other.LastSpecialID);
}

/// <summary>How far an account is on its battle pass.</summary>
public interface IBattlePassProgress
{
    DB_BattlePass dbBattlePass { get; }
    DB_BattlePassClearData dbBattlePassClear { get; }
}
