using Velmora.Data;

namespace Velmora.Account;

/// <summary>Numbers that the server keeps for an account: the guides that are done, and where the player's day begins.</summary>
public sealed class AccountServerData : AccountPart
{
    public const string GUIDE_DATA_TYPE = "Guide", UTC_OFFSET_DATA_TYPE = "UTC_Offset";
    const int FurthestOffset = 12;

    public long AccountUID { get => accountUID; set => accountUID = value; }
    public List<DB_AccountServerData> list = [];

    public AccountServerData() { }

    /// <param name="utcOffset">Hours. Only the first one that an account brings counts: nobody moves the day about.</param>
    public AccountServerData(long accountUID, int utcOffset, IDatabase? database) : base(accountUID, database)
    {
        list = Load<DB_AccountServerData>(DB_AccountServerData.SP_SelectAll);
        if (database is null || utcOffset is < -FurthestOffset or > FurthestOffset || FindByDataType(UTC_OFFSET_DATA_TYPE) is not null) return;
        list.Add(database.UpdateAccountServerData(new() { AccountUID = accountUID, ServerDataType = UTC_OFFSET_DATA_TYPE, ServerDataValue = utcOffset }));
    }

    public DB_AccountServerData? FindByDataType(string type)
    {
        // Asked for in every frame: a lambda would leave garbage.
        foreach (var row in list) if (row.ServerDataType == type) return row;
        return null;
    }

    public int GetUTCOffset() => FindByDataType(UTC_OFFSET_DATA_TYPE)?.ServerDataValue ?? 0;

    // ---- guides, one bit each ----

    public bool IsGuideComplete(int guideID) => (FindByDataType(GUIDE_DATA_TYPE)?.ServerDataValue & BitOf(guideID)) is not (null or 0);

    public void GuideComplete(int guideID)
    {
        var row = FindByDataType(GUIDE_DATA_TYPE);
        if (row is null) list.Add(row = new() { AccountUID = accountUID, ServerDataType = GUIDE_DATA_TYPE });
        row.ServerDataValue |= BitOf(guideID);
        database?.UpdateAccountServerData(row);
    }

    /// <summary>In memory only: the guide can be shown once more.</summary>
    public void ResetGuideComplete(int guideID)
    {
        if (FindByDataType(GUIDE_DATA_TYPE) is { } row) row.ServerDataValue &= ~BitOf(guideID);
    }

    static int BitOf(int guideID) => 1 << (guideID & 31);

    public void Merge(List<DB_AccountServerData>? rows)
    {
        foreach (var row in rows ?? [])
            if (FindByDataType(row.ServerDataType) is { } own) (own.ServerDataValue, own.ServerUpdateDate) = (row.ServerDataValue, row.ServerUpdateDate);
            else list.Add(row);
    }
}
