using Velmora.Data;
using static Velmora.Data.BattlePassInfoManager;

namespace Velmora.Account;

/// <summary>
/// The client's copy of the signed-in account. Only the server's answers change it.
/// Screens watch the change flags and redraw.
/// </summary>
public sealed partial class TotalGameData
{
    public AccountData account = new();
    public InventoryBase inventory = new();

    /// <summary>The change flags, one for each kind of row.</summary>
    public readonly ZDataFlag
        dfAccountChange = new(), dfAbilityChange = new(), dfPostBoxChange = new(), dfCharacterChange = new(),
        dfBattlePass = new(),
        dfAchieveChange = new(), dfDailyQuestChange = new(), dfEventBingoDataChange = new(), dfRankGameChange = new();

    StagePlayData? _playData;

    /// <summary>The present run, or an empty one.</summary>
    public StagePlayData playData => _playData ??= account.playData.GetObject();

    public void UpdatePlayData(StagePlayData spd)
    {
        _playData = spd;
        account.playData.SetObject(spd);
    }

    /// <summary>This month's rank points. The first call in a new month begins its season.</summary>
    public int GetRankGamePoint()
    {
        var row = account.rankGameData.rankgame;
        int season = row.RankGameSeasonNo;
        int points = row.GetRankGamePoint(LocalDateTime.UtcNow.GetMonthID());
        if (row.RankGameSeasonNo != season) dfRankGameChange.Dirty();
        return points;
    }

    // ---- the battle pass ----

    /// <summary>Whether any reward of the battle pass can be taken.</summary>
    public bool HaveUnlockState() =>
        GameInfoManager.Instance.battlePass.GetBattlePassInfos(account.battlePass.dbBattlePass.SeasonNumber)
            ?.Exists(HasRewardToClaim) ?? false;

    public bool HasReached(BattlePassInfo level) => account.battlePass.dbBattlePass.KillCount >= level.KillCount;

    /// <summary>Whether a reward of this level can be taken, on any track.</summary>
    public bool HasRewardToClaim(BattlePassInfo level)
    {
        for (var track = BPRewardType.Free; track <= BPRewardType.Special; track++)
            if (GetRewardState(level, track) == BPRewardState.UnLock) return true;
        return false;
    }

    public BPRewardState GetRewardState(BattlePassInfo level, BPRewardType track) =>
        BattlePassInfoManager.GetRewardState(level, account.battlePass, track, inventory.BattlePassTicket);

    /// <summary>Whether a reward is locked only because others have to be taken first.</summary>
    public bool WaitsForOthers(BattlePassInfo level, BPRewardType track) =>
        GetRewardState(level, track) == BPRewardState.Lock && HasReached(level)
        && (track == BPRewardType.Free || inventory.BattlePassTicket > 0);

    // ---- what is worn, and what it gives ----

    /// <summary>Whether the item is worn. Copies for display, which have a negative UID, never count as worn.</summary>
    public bool IsEquipItem(DB_Item item) => item.ItemUID >= 0 && item.IsEquiped();

    /// <summary>The items that a hero wears, with those that all heroes share.</summary>
    public List<DB_Item> GetCharacterEquipItems(DB_Character hero) => inventory.items.FindAll(i =>
        i.IsEquiped() && (i.EquipHero == hero.characterType || i.EquipHero == EHeroType.eAccount)
        && i.info?.ItemType == EItemType.eEquip);

    public List<DB_Item> GetEquipRunes() =>
        inventory.items.FindAll(i => i.IsEquiped() && i.info?.ItemType == EItemType.eRune);

    /// <summary>The relics of the account, which work without being worn.</summary>
    public List<DB_Item> GetRelics() => inventory.FindItemsByItemType(EItemType.eRelic);

    /// <summary>The hero's stats from level, equipment, runes and relics, before any run upgrades.</summary>
    public StatInfo GetCharFinalStat_Default(DB_Character hero)
    {
        var table = GameInfoManager.Instance.unitStat;
        var name = hero.characterType.ToString();
        StatInfo ofHero = new(), ofItems = new(), sum = new();
        ofHero.Add(table.FindByStringKey(name), 1);
        ofHero.Add(table.FindByStringKey(name + "_Lv"), hero.GetLevel());
        AddItemStats(hero, ofItems);

        sum.Add(ofHero, 1);
        sum.Add(ofItems, 1);
        return sum;
    }

    /// <summary>Adds what relics, his equipment and the runes give the hero.</summary>
    public void AddItemStats(DB_Character hero, StatInfo sum)
    {
        StatInfo.CalcRelicStat(GetRelics(), sum);
        StatInfo.CalcEquipStat(GetCharacterEquipItems(hero), sum, out _);
        StatInfo.CalcRuneStat(GetEquipRunes(), sum, 1);
        sum.dirty = true;
    }
}
