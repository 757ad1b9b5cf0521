using Velmora.Data;

namespace Velmora.Account;

/// <summary>
/// The copy of a signed-in account. It follows the server: nothing but what its answers bring changes it.
/// Screens watch the flags and show anew what has changed.
/// </summary>
public sealed partial class TotalGameData
{
    public AccountData account = new();
    public InventoryBase inventory = new();

    /// <summary>Each grows when rows of its kind have changed.</summary>
    public readonly ZDataFlag
        dfAccountChange = new(), dfAbilityChange = new(), dfPostBoxChange = new(), dfCharacterChange = new(), dfBattlePass = new(),
        dfAchieveChange = new(), dfDailyQuestChange = new(), dfEventBingoDataChange = new(), dfRankGameChange = new();

    StagePlayData? _playData;

    /// <summary>The present run, or an empty one.</summary>
    public StagePlayData playData => _playData ??= account.playData.GetObject();

    public void UpdatePlayData(StagePlayData spd)
    {
        _playData = spd;
        account.playData.SetObject(spd);
    }

    /// <summary>A reward of the battle pass can be taken.</summary>
    public bool HaveUnlockState()
    {
        var (pass, tickets) = (account.battlePass, inventory.BattlePassTicket);
        foreach (var level in GameInfoManager.Instance.battlePass.GetBattlePassInfos(pass.dbBattlePass.SeasonNumber) ?? [])
            for (var track = BattlePassInfoManager.BPRewardType.Free; track <= BattlePassInfoManager.BPRewardType.Special; track++)
                if (BattlePassInfoManager.GetRewardState(level, pass, track, tickets) == BattlePassInfoManager.BPRewardState.UnLock) return true;
        return false;
    }

    // ---- what is worn, and what it gives ----

    /// <summary>Copies for display are never worn.</summary>
    public bool IsEquipItem(DB_Item item) => item.ItemUID >= 0 && item.IsEquiped();

    /// <summary>With what all heroes wear together.</summary>
    public List<DB_Item> GetCharacterEquipItems(DB_Character hero) => inventory.items.FindAll(i =>
        i.IsEquiped() && (i.EquipHero == hero.characterType || i.EquipHero == EHeroType.eAccount) && i.info?.ItemType == EItemType.eEquip);

    public List<DB_Item> GetEquipRunes() => inventory.items.FindAll(i => i.IsEquiped() && i.info?.ItemType == EItemType.eRune);

    /// <summary>They work without being worn.</summary>
    public List<DB_Item> GetRelics() => inventory.FindItemsByItemType(EItemType.eRelic);

    /// <summary>What the hero has before a run begins.</summary>
    public StatInfo GetCharFinalStat_Default(DB_Character hero)
    {
        var (table, name) = (GameInfoManager.Instance.unitStat, hero.characterType.ToString());
        StatInfo ofHero = new(), ofItems = new(), sum = new();
        ofHero.Add(table.FindByStringKey(name), 1);
        ofHero.Add(table.FindByStringKey(name + "_Lv"), hero.GetLevel());

        StatInfo.CalcRelicStat(GetRelics(), ofItems);
        StatInfo.CalcEquipStat(GetCharacterEquipItems(hero), ofItems, out _);
        StatInfo.CalcRuneStat(GetEquipRunes(), ofItems, 1);

        sum.Add(ofHero, 1);
        sum.Add(ofItems, 1);
        return sum;
    }
}
