using System.Text.Json.Serialization;
using Velmora.Data;
using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Account;

/// <summary>An account's battle pass progress. A season is a calendar month, counted from the first.</summary>
public sealed class AccountBattlePass : AccountPart, IBattlePassProgress
{
    const int HoursAroundChange = 1;

    public DB_BattlePass dbBattlePass { get; set; } = new();
    public DB_BattlePassClearData dbBattlePassClear { get; set; } = new();

    // Between these two times nobody can buy a pass.
    public DateTime curSeasonEndTime { get; set; }
    public DateTime nextSeasonStartTime { get; set; }

    /// <summary>The time at which seasons began to count: its month is season 1.</summary>
    public DateTime battlePassStartTime { get; set; }

    /// <summary>What the season before still owed, if loading the account has begun a new one.</summary>
    [JsonIgnore] public List<DB_Item> Unclaimed { get; } = [];

    public AccountBattlePass() { }
    public AccountBattlePass(
        long accountUID, DateTime battlePassStartTime, IDatabase? database, InventoryBase inventory)
        : base(accountUID, database)
    {
        this.battlePassStartTime = battlePassStartTime;
        if (database is null) return;
        long season = CalcSeasonNumber();
        dbBattlePass = new() { AccountUID = accountUID, SeasonNumber = season, SeasonStartDate = LocalDateTime.UtcNow };
        dbBattlePassClear = new() { AccountUID = accountUID, SeasonNumber = season };

        using var connection = database.GetConnection(0);
        var pass = connection.SelectSP(DB_BattlePass.SP_Select, dbBattlePass);
        var clear = connection.SelectSP(DB_BattlePassClearData.SP_Select, dbBattlePassClear);
        bool hasBegun = pass is null && IsLatest(season);

        // The old season's row is written first: the answer carries only the last row of its kind.
        if (hasBegun) Unclaimed = CloseLastSeason(hadTicket: inventory.BattlePassTicket > 0);
        dbBattlePass = pass ?? database.UpdateBattlePass(dbBattlePass);
        dbBattlePassClear = clear ?? database.UpdateBattlePassClearData(dbBattlePassClear);
        UpdateBattleSeason(season, inventory, forceDeleteTicket: hasBegun);
    }

    /// <summary>
    /// Returns what was reached but not claimed in the last season played, and marks it as claimed: a clock that is
    /// set back leads into that season again.
    /// </summary>
    List<DB_Item> CloseLastSeason(bool hadTicket)
    {
        if (Load<DB_BattlePass>(DB_BattlePass.SP_Select).MaxBy(known => known.SeasonNumber) is not { } last) return [];
        var taken = Load<DB_BattlePassClearData>(DB_BattlePassClearData.SP_Select)
            .Find(known => known.SeasonNumber == last.SeasonNumber);
        if (taken is null) return [];

        List<DB_Item> owed = [];
        BPRewardType[] tracks = hadTicket ? Enum.GetValues<BPRewardType>() : [BPRewardType.Free];
        foreach (var level in GameInfoManager.Instance.battlePass.GetBattlePassInfos(last.SeasonNumber) ?? [])
            foreach (var track in tracks)
            {
                if (level.KillCount > last.KillCount || level.PassID <= taken.LastOf(track)) continue;
                var (item, count) = level.RewardOf(track);
                if (item > 0) owed.Add(new() { ItemID = item, ItemCount = count });
                taken.SetLast(track, level.PassID);
            }
        database?.UpdateBattlePassClearData(taken);
        return owed;
    }

    /// <summary>
    /// Whether this season is the latest that the account has seen.
    /// If not, the clock was set back, and the paid pass is kept.
    /// </summary>
    bool IsLatest(long season) =>
        !Load<DB_BattlePass>(DB_BattlePass.SP_Select).Exists(known => known.SeasonNumber > season);

    public long CalcSeasonNumber()
    {
        var now = LocalDateTime.UtcNow;
        return (now.Year - battlePassStartTime.Year) * 12 + now.Month - battlePassStartTime.Month + 1;
    }

    /// <summary>Resets the progress when the season has changed, and removes the old season's paid pass.</summary>
    public void UpdateBattleSeason(long seasonNumber, InventoryBase inventory, bool forceDeleteTicket)
    {
        bool isNew = seasonNumber != dbBattlePass.SeasonNumber;
        if (isNew)
        {
            dbBattlePass.CopyFrom(new() { SeasonNumber = seasonNumber, SeasonStartDate = LocalDateTime.UtcNow });
            dbBattlePassClear.CopyFrom(new() { SeasonNumber = seasonNumber });
            database?.UpdateBattlePass(dbBattlePass);
            database?.UpdateBattlePassClearData(dbBattlePassClear);
        }
        if ((isNew || forceDeleteTicket)
            && inventory.FindItemByID(CASH_REWARD_TICKET_ID) is { } ticket)
            inventory.DeleteItemByUID(ticket.ItemUID);
        FindSeasonTimes();
    }

    /// <summary>Whether passes are not sold now, since the season is about to change.</summary>
    public bool IsBuyRestrictTime()
    {
        var now = LocalDateTime.UtcNow;
        return now is { Day: 1, Hour: 0 } || (curSeasonEndTime <= now && now <= nextSeasonStartTime);
    }

    /// <summary>
    /// Whether the player can buy a pass: one a season. One that is left from an earlier season does not count.
    /// </summary>
    public bool IsOnSale(InventoryBase inventory) =>
        !IsBuyRestrictTime() && (inventory.BattlePassTicket == 0 || LocalDateTime.UtcNow > nextSeasonStartTime);

    public void IncreaseKillCount(long killCount)
    {
        dbBattlePass.KillCount += killCount;
        database?.UpdateBattlePass(dbBattlePass);
    }

    /// <param name="type">The reward's track, as the number of a <see cref="BPRewardType"/>.</param>
    public void UpdateClearData(long ID, int type)
    {
        if (!Enum.IsDefined((BPRewardType)type)) return;
        dbBattlePassClear.SetLast((BPRewardType)type, ID);
        database?.UpdateBattlePassClearData(dbBattlePassClear);
    }

    public void Merge(DB_BattlePass row)
    {
        dbBattlePass.CopyFrom(row);
        FindSeasonTimes();
    }

    void FindSeasonTimes()
    {
        var start = dbBattlePass.SeasonStartDate;
        var next = new DateTime(start.Year, start.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1);
        curSeasonEndTime = next.AddHours(-HoursAroundChange);
        nextSeasonStartTime = next.AddHours(HoursAroundChange);
    }
}
