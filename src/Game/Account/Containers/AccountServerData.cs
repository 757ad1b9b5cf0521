using Velmora.Data;

namespace Velmora.Account;

/// <summary>Numbers that the server stores for an account: the finished guides and the player's UTC offset.</summary>
public sealed class AccountServerData : AccountPart
{
    public const string GUIDE_DATA_TYPE = "Guide", UTC_OFFSET_DATA_TYPE = "UTC_Offset";

    // The hours by which the earth's time zones differ from UTC. The eastern ones reach beyond the date line.
    const int FurthestWest = -12, FurthestEast = 14;

    public long AccountUID { get => accountUID; set => accountUID = value; }
    public List<DB_AccountServerData> list = [];

    public AccountServerData() { }

    /// <param name="utcOffset">
    /// Hours; null = not known. Only the account's first value is stored, so the daily reset can't be shifted.
    /// </param>
    public AccountServerData(long accountUID, int? utcOffset, IDatabase? database) : base(accountUID, database)
    {
        list = Load<DB_AccountServerData>(DB_AccountServerData.SP_SelectAll);
        if (database is null || utcOffset is not (>= FurthestWest and <= FurthestEast and var hours)) return;
        if (FindByDataType(UTC_OFFSET_DATA_TYPE) is not null) return;
        var row = new DB_AccountServerData
        {
            AccountUID = accountUID, ServerDataType = UTC_OFFSET_DATA_TYPE, ServerDataValue = hours,
        };
        list.Add(database.UpdateAccountServerData(row));
    }

    public DB_AccountServerData? FindByDataType(string type)
    {
        // Called in every frame: a lambda would make garbage.
        foreach (var row in list) if (row.ServerDataType == type) return row;
        return null;
    }

    public int GetUTCOffset() => FindByDataType(UTC_OFFSET_DATA_TYPE)?.ServerDataValue ?? 0;

    // ---- guides, one bit each ----

    public bool IsGuideComplete(int guideID) =>
        (FindByDataType(GUIDE_DATA_TYPE)?.ServerDataValue & BitOf(guideID)) is not (null or 0);

    public void GuideComplete(int guideID)
    {
        var row = FindByDataType(GUIDE_DATA_TYPE);
        if (row is null) list.Add(row = new() { AccountUID = accountUID, ServerDataType = GUIDE_DATA_TYPE });
        row.ServerDataValue |= BitOf(guideID);
        database?.UpdateAccountServerData(row);
    }

    /// <summary>Forgets that a guide is done, in memory only, so that it can be shown once more.</summary>
    public void ResetGuideComplete(int guideID)
    {
        if (FindByDataType(GUIDE_DATA_TYPE) is { } row) row.ServerDataValue &= ~BitOf(guideID);
    }

    static int BitOf(int guideID) => 1 << (guideID & 31);

    // ---- heroes who join: two more of these bits for each ----

    /// <summary>The bits from here on are no guides.</summary>
    const int FirstJoining = 16;
    const int FirstPresentation = 24;

    /// <summary>Notes that a run has unlocked the hero. He is to be presented to the player.</summary>
    public void NoteJoining(EHeroType hero) => GuideComplete(FirstJoining + IndexOf(hero));

    /// <summary>Whether the hero has joined, but the player has not seen him yet.</summary>
    public bool IsToBePresented(EHeroType hero) =>
        IsGuideComplete(FirstJoining + IndexOf(hero)) && !IsGuideComplete(PresentationOf(hero));

    /// <summary>The number by which a hero's presentation is completed, as if it were a guide.</summary>
    public static int PresentationOf(EHeroType hero) => FirstPresentation + IndexOf(hero);

    static int IndexOf(EHeroType hero) => hero - EHeroType.eIronveil;

    /// <summary>
    /// Takes over newer rows. Flags of finished guides are only added:
    /// the client may have finished more since the row was sent.
    /// </summary>
    public void Merge(List<DB_AccountServerData>? rows)
    {
        foreach (var row in rows ?? [])
            if (FindByDataType(row.ServerDataType) is { } own)
            {
                int kept = row.ServerDataType == GUIDE_DATA_TYPE ? own.ServerDataValue : 0;
                own.ServerDataValue = row.ServerDataValue | kept;
                own.ServerUpdateDate = row.ServerUpdateDate;
            }
            else list.Add(row);
    }
}
