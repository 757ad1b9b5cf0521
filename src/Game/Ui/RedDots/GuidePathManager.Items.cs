using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

// What can be done with items.
public sealed partial class GuidePathManager
{
    static readonly EEquipType[]
        slotsOfHero = [EEquipType.eWeapon, EEquipType.eSubWeapon],
        sharedSlots =
        [
            EEquipType.eArmor, EEquipType.eLowArmor, EEquipType.eBoots,
            EEquipType.eGloves, EEquipType.eHelmet, EEquipType.ePet,
        ];

    /// <summary>Adds a path for each equipment slot that is empty or could hold something better.</summary>
    void UpdateRedDotPath_Inventory()
    {
        RemovePath("Inventory");
        foreach (var hero in Account.character.characters)
        {
            if (!hero.IsEnablePlay) continue;
            var type = hero.characterType;
            foreach (var slot in slotsOfHero) Recommend(type, slot, Inventory.GetEquipItem(type, slot));
        }
        foreach (var slot in sharedSlots)
            Recommend(EHeroType.eCommon, slot, Account.accountEquip.FindByEquipPosition((int)slot));
    }

    void Recommend(EHeroType hero, EEquipType slot, DB_Item? worn)
    {
        if (GetRecommandEquip(hero, slot, worn) is not { } best || best.ItemUID == worn?.ItemUID) return;
        AddPath($"Inventory/{hero}/{(worn is null ? "EmptyEquipSlot" : "EquipChangeRecommand")}");
        AddPath($"Inventory/EmptyEquipSlot/uid:{best.ItemUID}");
    }

    /// <summary>The best item for a slot, beginning with one: what is worn there, or another that would do.</summary>
    public static DB_Item? GetRecommandEquip(EHeroType eHeroType, EEquipType eEquipType, DB_Item? equip_)
    {
        foreach (var item in Inventory.items)
        {
            bool fits = item.info is { } info && info.EquipCharacter == eHeroType && info.EquipType == eEquipType;
            if (fits && (equip_ is null || RecommandChange(equip_, item))) equip_ = item;
        }
        return equip_;
    }

    /// <summary>
    /// Whether the other item is better, as the bag and its popup say it: nobody gets weaker by following the dots.
    /// </summary>
    public static bool RecommandChange(DB_Item mine, DB_Item other) =>
        IsSameSlotItem(mine, other) && ItemComparison.IsBetter(other, mine);

    static bool IsSameSlotItem(DB_Item a, DB_Item b) =>
        a.info?.EquipCharacter == b.info?.EquipCharacter && a.info?.EquipType == b.info?.EquipType;

    /// <summary>Adds a path for each worn item whose next level or grade the player can pay.</summary>
    void UpdateRedDotPath_EquipUpgrade()
    {
        if (!UIGuideFocus.IsSystemOpen("ItemLevelupSell", out _)) return;
        RemovePath("EquipUpgrade");
        RemovePath("EquipUpgradeChar");
        RemovePath("ItemGradeUp");
        long gold = Inventory.Gold;
        foreach (var item in Inventory.items)
        {
            if (item.info is not { ItemType: EItemType.eEquip } info || !Data.IsEquipItem(item)) continue;
            var wearer = info.EquipCharacter;
            bool isInUse = wearer == EHeroType.eCommon || Account.character.IsCharacterPlayable(wearer);
            if (isInUse && CanPayNextLevel(item, gold))
            {
                AddPath($"EquipUpgrade/uid:{item.ItemUID}");
                AddPath($"EquipUpgradeChar/HeroType:{info.EquipCharacter}");
            }
            if (CanPayNextGrade(item)) AddPath($"ItemGradeUp/uid:{item.ItemUID}");
        }
    }

    static ItemInfoManager Items => GameInfoManager.Instance.item;

    static bool CanPayNextGrade(DB_Item item) =>
        Items.IsEnableGradeUp(item) && Items.GetCraftInfo(item)?.IsEnableGradeUp(Inventory) == true;

    static bool CanPayNextLevel(DB_Item item, long gold)
    {
        if (item.ItemLevel == item.maxLevel) return false;
        var next = Items.GetLevelupItemInfo(item);
        if (next.material is not { } material) return false;
        return gold >= next.gold && Inventory.GetItemCount(material.ID) >= next.scrolls;
    }

    /// <summary>
    /// Adds paths for runes that fill an empty place, for better ones
    /// of a worn kind, and for three of a kind that can be joined.
    /// </summary>
    void UpdateRedDotPath_Rune()
    {
        RemovePath("Rune");
        var spare = Inventory.items.FindAll(static i => i.info?.ItemType == EItemType.eRune && !i.IsEquiped());
        foreach (int place in Enumerable.Range(InventoryBase.RUNE_SLOT_INDEX_START, InventoryBase.MAX_RUNE_EQUIP_COUNT))
        {
            if (Account.accountEquip.FindByEquipPosition(place)?.runeInfo is not { } worn)
            {
                if (spare.Count > 0) AddPath($"Rune/EmptyEquipSlot/{place}");
            }
            else if (BestUpgrade(worn, spare) is { } better)
                AddPath($"Rune/EquipChangeRecommand/uid:{better.ItemUID}");
        }
        foreach (var same in spare.Where(static r => r.runeInfo?.NextLevel is not null).CountBy(static r => r.ItemID))
            if (same.Value >= 3) AddPath($"Rune/Compose/uid:{same.Key}");
    }

    static DB_Item? BestUpgrade(RuneInfo worn, List<DB_Item> spare) =>
        spare.Where(item => item.runeInfo is { } rune && rune.RuneType == worn.RuneType && rune.Level > worn.Level)
            .MaxBy(item => item.GetLevel());

    void UpdateRedDotPath_Relic()
    {
        RemovePath("Relic");
        long gold = Inventory.Gold;
        foreach (var relic in Inventory.items)
        {
            if (relic.info?.ItemType != EItemType.eRelic || relic.GetLevel() >= relic.maxLevel) continue;
            bool hasCopies = relic.GetReicLevelupExtraCount() < relic.ItemCount;
            if (hasCopies && relic.GetReicLevelupGolds() <= gold) AddPath($"Relic/Levelup/{relic.ItemID}");
        }
    }
}
