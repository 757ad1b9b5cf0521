/*
 * Opens the item popup over gear, pets, runes, potions and boxes prepared for each case. Show
 * signs in and only then runs the preparation, which picks items from the new bag. Gear reshapes
 * an item that is already there, Wear equips it, and Against equips a rival so that the popup has
 * something to compare.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EItemGrade;

namespace Velmora.Play.Tests;

/// <summary>
/// The item popup with each kind of item. Each visit starts from a fresh rich account; the last one leaves it so.
/// </summary>
static class ItemVisits
{
    const long DragonFlannel = 28105;

    /// <summary>
    /// Items without a select box yield a null count, which MaxBy ranks below every number, so the
    /// box with the most choices wins.
    /// </summary>
    public static readonly (string, Func<SceneObject?>)[] All =
    [
        ("Item unique", () => Show(UniqueBow)),
        ("Item better", () => Show(() => Gear(eWeapon, tier: 3, eRare, level: 1))),
        ("Item better later", () => Show(() => Against(Gear(eArmor, tier: 2, eMagic, level: 1), wornLevel: 30))),
        ("Item worse", () => Show(
            () => Against(Gear(eGloves, tier: 1, eNormal, level: 1), wornLevel: 50, wornTier: 5))),
        ("Item fullest", () => Show(Fullest)),
        ("Item abilities", ExplainAbilities),
        ("Item highest level", () => Show(() => Wear(Gear(eBoots, tier: 5, eLegend, level: 50)))),
        ("Item with a locked ability", () => Show(() => Wear(Gear(eHelmet, tier: 4, eLegend, level: 12)))),
        ("Item of a hero not won", () => Show(
            () => Gear(eWeapon, tier: 2, eMagic, level: 3, Heroes.Find(hero => !hero.IsOpen)!.characterType))),
        ("Item pet", () => Show(() => Gear(ePet, tier: 3, eRare, level: 9))),
        ("Item costume", () => Show(
            () => Bag.items.FindLast(item => item.info is { EquipType: eAvatar, EquipCharacter: EHeroType.eQuessa })!)),
        ("Item rune", () => Show(() => Last(EItemType.eRune))),
        ("Item material", () => Show(() => Last(EItemType.eMaterial))),
        ("Item material of the forge", () => Show(() => Bag.items.Find(item => item.info!.ID == DragonFlannel)!)),
        ("Item potion", () => Show(() => Last(EItemType.eComsumption))),
        ("Item potion highest level", () => Show(() =>
        {
            GameDataManager.Instance.currentChar.CharacterExp = int.MaxValue;
            return Last(EItemType.eComsumption);
        })),
        ("Item select box", () => Show(() => Bag.items.MaxBy(item => item.info!.listSelectBoxItems?.Count)!)),
        ("Item select box of pets", () => Show(
            () => Bag.items.Find(item => item.info!.listSelectBoxItems?[0].info!.EquipType == ePet)!)),
    ];

    static InventoryBase Bag => GameDataManager.Instance.data.inventory;
    static List<DB_Character> Heroes => GameDataManager.Instance.data.account.character.characters;

    /// <summary>
    /// Uses the account as it stands and needs at least one equipped item in it.
    /// </summary>
    public static SceneObject Worn() => UIPopup_Item.Open(Bag.items.Find(item => item.IsEquiped())!)!.Object;

    static DB_Item UniqueBow()
    {
        var bow = Wear(Gear(eWeapon, tier: 3, eUnique, level: 14));
        // The material is looked up from the finished bow, so its tier, grade and level must be
        // set before.
        Bag.FindItemByID(GameInfoManager.Instance.item.GetEnchantMaterial(bow)!.ID)!.ItemCount = 34;
        return bow;
    }

    public static SceneObject MaterialPick()
    {
        var popup = UISystem.Instance.Show<UIPopup_ItemLevelup>()!;
        popup.SetData(Last(EItemType.eEquip));
        return popup.Object;
    }

    static SceneObject Show(Func<DB_Item> prepare)
    {
        RichAccount.SignIn();
        // The item comes from a function because it must be picked after the sign-in; one picked
        // earlier would belong to the account before.
        return UIPopup_Item.Open(prepare())!.Object;
    }

    static SceneObject ExplainAbilities()
    {
        var popup = Show(Fullest).Get<UIPopup_Item>()!;
        popup.OnClickAbilityDesc();
        // Returns the description alone, so the search for flaws covers it and not the popup
        // around it.
        return popup.abilityDesc.Object;
    }

    /// <summary>A legend against a worn one, with the dearest levels and a large stock.</summary>
    static DB_Item Fullest()
    {
        var legend = Against(Gear(eArmor, tier: 5, eLegend, level: 40), wornLevel: 25, wornTier: 4);
        Bag.FindItemByID(GameInfoManager.Instance.item.GetEnchantMaterial(legend)!.ID)!.ItemCount = 999;
        return legend;
    }

    /// <summary>
    /// Throws if the bag holds nothing of this type.
    /// </summary>
    static DB_Item Last(EItemType type) => Bag.FindItemsByItemType(type)[^1];

    /// <summary>
    /// Changes the first fitting item of the bag instead of making one. Two calls for the same
    /// slot, tier and hero therefore return the same object, and the second overwrites the first.
    /// </summary>
    static DB_Item Gear(EEquipType slot, int tier, EItemGrade grade, int level, EHeroType hero = EHeroType.eQuessa)
    {
        var item = Bag.items.Find(item => Fits(item.info!))!;
        item.ItemGrade = grade;
        item.ItemLevel = level;
        // The item found may be a worn one, so it is taken off here; Wear puts it on again where
        // wanted.
        item.EquipSlot = -1;
        // Comes after the grade is set, as the abilities are renewed for the item as it then
        // stands.
        InventoryBase.AllNewItemGradeAbility(item);
        return item;

        // Gear for every hero fits too, so the result need not belong to the hero asked for.
        bool Fits(ItemInfo info) =>
            info.ItemType == EItemType.eEquip && (info.EquipType, info.EquipTier) == (slot, tier)
            && (info.EquipCharacter == hero || info.EquipCharacter == EHeroType.eCommon);
    }

    /// <summary>
    /// The worn tier must differ from the item's own, or Gear would find the same item and reshape
    /// it. The visits pair tiers 2 and 1, 1 and 5, 5 and 4. A worn item of tier 1 is normal, a
    /// higher one a legend.
    /// </summary>
    static DB_Item Against(DB_Item item, int wornLevel, int wornTier = 1)
    {
        Wear(Gear(item.info!.EquipType, wornTier, wornTier > 1 ? eLegend : eNormal, wornLevel));
        return item;
    }

    static DB_Item Wear(DB_Item item)
    {
        int hero = item.info!.EquipCharacter == EHeroType.eCommon ? 0 : (int)item.info.EquipCharacter;
        // Each hero has a block of SlotsOfHero places, and common gear uses block 0. With blocks
        // of 10, hero 2 and type 3 would give place 23.
        int place = hero * DB_Item.SlotsOfHero + (int)item.info.EquipType;
        // Clears the place before the item takes it. The other way round, the loop would take off
        // the item itself.
        foreach (var other in Bag.items.Where(other => other.EquipSlot == place)) other.EquipSlot = -1;
        item.EquipSlot = place;
        return item;
    }
}
