/*
 * Checks items and the tables that build on them: rune sets, crafting, enchanting and the release
 * of abilities. CheckItems applies the rules that all items share, then adds those for the item's
 * type from OfItemType and those for its slot from OfSlot. CheckCrafting follows for the recipes
 * and materials. Many rules ask for a partner row in another table, so a new item often needs rows
 * in several tables before it passes.
 */
using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckItems()
    {
        var items = tables.item;
        // Comparing the two answers catches both mistakes at once: equipment without a slot, and a
        // slot on something that is not equipment.
        Each("Item", items.table, item =>
        [
            names.Text(item.nameKey, Title),
            names.Text(item.descKey, Note),
            names.Picture(item.Icon),
            Unless((item.ItemType == EItemType.eEquip) == (item.EquipType != EEquipType.eNone),
                "EquipType: only equipment is worn in a slot"),
            .. OfItemType(item),
            .. OfSlot(item),
        ]);
        Each("RuneSetAbility", items.table_RuneSetAbility, set => [names.Ability(set.ResourceID)]);
        CheckCrafting();
    }

    /// <summary>
    /// The stats' keys are built from the item's id and must match the stat tables to the letter:
    /// equipment 1001 needs "Item:1001", "Item:1001 Lv" and "Item:1001 Grade". Relics need the
    /// first two, runes only the first. Types that are not listed have no further rules.
    /// </summary>
    string?[] OfItemType(ItemInfo item) => item.ItemType switch
    {
        EItemType.eEquip =>
        [
            names.Stat($"Item:{item.ID}"),
            names.Stat($"Item:{item.ID} Lv"),
            names.Stat($"Item:{item.ID} Grade"),
            Unless(item.EquipTier > 0, "EquipTier: equipment has one"),
        ],
        EItemType.eRelic =>
        [
            names.Stat($"Item:{item.ID}"),
            names.Stat($"Item:{item.ID} Lv"),
        ],
        EItemType.eRune =>
        [
            names.Stat($"Item:{item.ID}"),
            Unless(tables.item.table_Rune.Find(item.ID) is not null, "no row of RuneInfo tells its element"),
        ],
        EItemType.eComsumption =>
        [
            Unless(tables.item.table_Consume.Find(item.ID) is not null,
                "no row of Item_ConsumeInfo tells what it does"),
        ],
        EItemType.eSelectBox =>
            [Unless(item.listSelectBoxItems is { Count: > 0 }, "RewardID: there is nothing to choose from")],
        EItemType.eTimeRewardBox =>
        [
            Unless(tables.timeRewardBox.GetInfoByItemID(item.ID) is not null,
                "no row of TimeRewardBox tells when it opens"),
        ],
        _ => [],
    };

    /// <summary>
    /// Pets and costumes share their id with the row that tells their looks. These rules come on
    /// top of those for equipment.
    /// </summary>
    string?[] OfSlot(ItemInfo item) => item.EquipType switch
    {
        EEquipType.ePet =>
            [Unless(tables.unit.table_Pet.Find(item.ID) is not null, "no row of PetInfo tells how it looks")],
        EEquipType.eAvatar =>
            [Unless(tables.unit.table_Avatar.Find(item.ID) is not null, "no row of AvatarInfo tells how it looks")],
        _ => [],
    };

    void CheckCrafting()
    {
        var items = tables.item;
        // A recipe gets its material list from elsewhere than its own fields checked here; null
        // means that it has none.
        Each("Craft", items.table_Craft, recipe =>
        [
            names.Item(recipe.Give_ItemID),
            Unless(recipe.listMaterial is not null, "it takes no material"),
        ]);
        // An unknown item has no info to judge, so the last rule passes it and names.Item tells of
        // the id instead.
        Each("CraftSub", items.table_CraftSub, part =>
        [
            names.Item(part.Material_ItemID),
            Unless(items.table_Craft.Find(part.CraftID) is not null, $"CraftID: there is no recipe {part.CraftID}"),
            Unless(part.mat_ItemInfo is not { } item || IsMaterial(item, part.Material_ItemGrade),
                "Material_ItemID: a material lies in stacks and has its own lowest grade"),
        ]);
        Each("Item_Enchant", items.table_EnchantInfo, slot => [names.Item(slot.MaterialID)]);
        // The material's grade must equal the grade of the item whose ability is released.
        Each("Item_ReleaseAbility", items.table_ReleaseAbility, ability =>
        [
            names.Item(ability.MaterialID),
            Unless(ability.ItemGrade == ability.MaterialGrade, "MaterialGrade: it is that of the item"),
        ]);
        // Places that give nothing back may hold 0, which names.Item accepts.
        Each("CraftMaterial", items.table_ItemCraftMat, back =>
        [
            names.Item(back.WeaponItemID0), names.Item(back.WeaponItemID1),
            names.Item(back.ArmorItemID0), names.Item(back.ArmorItemID1),
            names.Item(back.PetItemID0), names.Item(back.PetItemID1),
        ]);
        Each("CraftAssist", items.table_ItemCraftAssist, back =>
            [names.Item(back.WeaponAssistID), names.Item(back.ArmorAssistID)]);
    }

    /// <summary>
    /// A stack of one is not enough, and the grade that the recipe asks for must be the lowest the
    /// item can have.
    /// </summary>
    static bool IsMaterial(ItemInfo item, EItemGrade grade) => item.stackCount > 1 && item.ItemMinGrade == grade;
}
