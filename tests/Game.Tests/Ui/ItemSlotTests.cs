/*
 * Checks the texts that an item slot shows and what its click callback reports. Both tests load a
 * small item table and a world, build a slot with Make, hand it data through SetData, and read its
 * labels or raise its button's click. Tables are made before the world and, by the order of using
 * declarations, disposed after it.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Data.Tests;

namespace Velmora.Ui.Tests;

public class ItemSlotTests
{
    static TableSet Tables() => new TableSet()
        .With("Item",
            new { ID = 1, ItemType = "eMaterial", EquipType = "eNone" },
            new { ID = 2, ItemType = "eEquip", EquipType = "eWeapon", ItemMinGrade = "eRare" })
        .Load();

    static UIComponent_ItemSlot Make()
    {
        var slot = RectPlacement.Create("slot").Object.Add<UIComponent_ItemSlot>();
        // Both numbers are allowed, so a label that stays empty does so because of the item and
        // not the settings.
        slot.showAmount = true;
        slot.showLevel = true;
        slot.icon = RectPlacement.Create("icon", slot.Object).Object.Add<Image>();
        slot.amount = RectPlacement.Create("amount", slot.Object).Object.Add<Text>();
        slot.level = RectPlacement.Create("level", slot.Object).Object.Add<Text>();
        return slot;
    }

    // An item, how many of it are shown, how many the account owns, and whether both are compared.
    [Theory]
    [InlineData(1, 0, 0, false, "", "")]
    [InlineData(1, 1, 0, false, "", "")]
    [InlineData(1, 1234, 0, false, "x1,234", "")]
    [InlineData(1, 5, 3, true, "3 / 5", "")]
    [InlineData(1, 5, 5, true, "5 / 5", "")]
    [InlineData(2, 1, 0, false, "", "Lv.7")]
    public void Numbers_tell_what_matters_of_an_item(
        int id, int shown, int owned, bool compare, string amount, string level)
    {
        using var tables = Tables();
        using var world = new World();
        GameDataManager.Instance.data.inventory.items.Add(new() { ItemUID = 5, ItemID = id, ItemCount = owned });
        var slot = Make();
        slot.compareCurrentAmount = compare;
        // The level is 7 in all cases, yet only the equipment shows "Lv.7". An amount of 0 or 1 is
        // left out, while 1234 gives "x1,234".
        slot.SetData(new DB_Item { ItemID = id, ItemCount = shown, ItemLevel = 7 });
        Assert.Equal(amount, slot.amount!.Content);
        Assert.Equal(level, slot.level!.Content);
        // Owning 3 of 5 changes the colour; 5 of 5 leaves it white.
        Assert.Equal(compare && owned < shown, slot.amount.Colour != Colour.White);
    }

    [Fact]
    public void A_touch_tells_the_owner_what_is_shown()
    {
        using var tables = Tables();
        using var world = new World();
        var slot = Make();
        var button = slot.Object.Add<Button>();
        // The copy replaces the slot, and Touch reads the variable at each call, so the clicks
        // test the copy's own wiring.
        slot = slot.Copy();
        var told = new List<string>();
        slot.onClick = (data, _) => told.Add($"{data.itemData?.ItemGrade}");
        void Touch() => slot.Object.Get<Button>()!.Click.Raise();

        Touch();
        slot.SetData(GameInfoManager.Instance.item.table.Find(2)!, 5, EItemGrade.eNormal);
        Touch();
        slot.SetData((DB_Item?)null);
        Touch();
        slot.MakeEmpty();
        Touch();
        // Four touches leave two entries, because a slot without data and an emptied one tell
        // nothing. The first entry is eRare, since the item's minimum grade lifts the eNormal
        // passed in; the second is empty, as null item data has no grade.
        Assert.Equal(["eRare", ""], told);
    }
}
