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
        // Before the first season it is this clock that is wrong, as after a battery has run out: the last one goes on.
        if (season < 1) season = FindLastSeason()?.SeasonNumber ?? season;
        dbBattlePass = new() { AccountUID = accountUID, SeasonNumber = season, SeasonStartDate = LocalDateTime.UtcNow };
        dbBattlePassClear = new() { AccountUID = accountUID, SeasonNumber = season };

        using (var connection = database.GetConnection(0))
        {
            dbBattlePass = connection.SelectSP(DB_BattlePass.SP_Select, dbBattlePass) ?? dbBattlePass;
            dbBattlePassClear =
                connection.SelectSP(DB_BattlePassClearData.SP_Select, dbBattlePassClear) ?? dbBattlePassClear;
        }
        if (!dbBattlePass.IsOpen) Open(inventory);
        FindSeasonTimes();
    }

    /// <summary>
    /// Opens this month's season. Each keeps its kills, its claims and its paid pass, so that it goes on as it was if a
    /// clock that was wrong is set right.
    /// </summary>
    void Open(InventoryBase inventory)
    {
        if (FindLastSeason() is { } last && last.SeasonNumber != dbBattlePass.SeasonNumber) Leave(last, inventory);

        // Written last: an answer carries only the last row of its kind.
        dbBattlePass.IsOpen = true;
        Store.UpdateBattlePass(dbBattlePass);
        Store.UpdateBattlePassClearData(dbBattlePassClear);
    }

    /// <summary>The season in which the account was last in use.</summary>
    DB_BattlePass? FindLastSeason()
    {
        var known = Load<DB_BattlePass>(DB_BattlePass.SP_Select);
        // Older versions marked no season as open: it was the latest.
        return known.Find(season => season.IsOpen) ?? known.MaxBy(season => season.SeasonNumber);
    }

    /// <summary>
    /// Closes the last season, and changes its paid pass for that of the present one. Every season that is over pays
    /// what it still owes: a clock that was ahead may have opened one in which the player was away.
    /// </summary>
    void Leave(DB_BattlePass last, InventoryBase inventory)
    {
        last.IsOpen = false;
        Store.UpdateBattlePass(last);
        UpdateBattleSeason(dbBattlePass.SeasonNumber, inventory, forceDeleteTicket: IsPaid(TakenIn(last)));
        foreach (var season in Load<DB_BattlePass>(DB_BattlePass.SP_Select).OrderBy(known => known.SeasonNumber))
        {
            if (season.SeasonNumber >= dbBattlePass.SeasonNumber) break;
            var taken = TakenIn(season);
            PayUnclaimed(season, taken, IsPaid(taken) || UsePass(season, last, inventory));
        }
        if (IsPaid(dbBattlePassClear)) inventory.IncreaseItem(CASH_REWARD_TICKET_ID, 1);
    }

    DB_BattlePassClearData TakenIn(DB_BattlePass season) =>
        Load<DB_BattlePassClearData>(DB_BattlePassClearData.SP_Select, ("SeasonNumber", season.SeasonNumber))
            .FirstOrDefault() ?? new() { AccountUID = accountUID, SeasonNumber = season.SeasonNumber };

    /// <summary>Whoever has a pass takes its first reward himself, or gets it when the season ends.</summary>
    static bool IsPaid(DB_BattlePassClearData taken) => taken.LastCashID > 0;

    /// <summary>
    /// Uses up a pass that was bought in the season, or one from before that was still there in the last season; false
    /// if the player has none.
    /// </summary>
    bool UsePass(DB_BattlePass season, DB_BattlePass last, InventoryBase inventory)
    {
        if (inventory.FindItemByID(CASH_REWARD_TICKET_ID) is not { } pass) return false;
        long bought = SeasonOf(pass.ServerUpdateDate);
        bool isLeftOver = bought < season.SeasonNumber && season.SeasonNumber >= last.SeasonNumber;
        return (bought == season.SeasonNumber || isLeftOver) && inventory.DecreaseItem(CASH_REWARD_TICKET_ID, 1);
    }

    /// <summary>Notes what was reached but not claimed in a season, and marks it as claimed.</summary>
    void PayUnclaimed(DB_BattlePass season, DB_BattlePassClearData taken, bool hadTicket)
    {
        BPRewardType[] tracks = hadTicket ? Enum.GetValues<BPRewardType>() : [BPRewardType.Free];
        bool isOwing = false;
        foreach (var level in GameInfoManager.Instance.battlePass.GetBattlePassInfos(season.SeasonNumber) ?? [])
            foreach (var track in tracks)
            {
                if (level.KillCount > season.KillCount || level.PassID <= taken.LastOf(track)) continue;
                var (item, count) = level.RewardOf(track);
                if (item > 0) Unclaimed.Add(new() { ItemID = item, ItemCount = count });
                taken.SetLast(track, level.PassID);
                isOwing = true;
            }
        if (isOwing) Store.UpdateBattlePassClearData(taken);
    }

    public long CalcSeasonNumber() => SeasonOf(LocalDateTime.UtcNow);

    public long SeasonOf(DateTime time) =>
        (time.Year - battlePassStartTime.Year) * 12 + time.Month - battlePassStartTime.Month + 1;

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
        if (isNew || forceDeleteTicket) inventory.DecreaseItem(CASH_REWARD_TICKET_ID, 1);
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
