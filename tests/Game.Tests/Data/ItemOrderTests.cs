namespace Velmora.Data.Tests;

public class ItemOrderTests
{
    /// <summary>Items are written as id, grade and level, as in "1/0/7". The hero is Quessa.</summary>
    [Theory]
    [InlineData(false, "3/0/1", "1/1/9")]      // the rating before all else
    [InlineData(false, "1/2/1", "3/0/9")]      // at the same rating, weapons before armour
    [InlineData(false, "2/0/1", "1/1/9")]      // then the higher tier
    [InlineData(false, "1/0/9", "1/0/1")]
    [InlineData(true, "1/0/1", "4/4/1")]       // a bare hero sees his own first
    [InlineData(true, "4/0/1", "3/4/1")]       // then by slot
    [InlineData(true, "1/1/1", "2/0/1")]       // then by grade
    public void Equipment_comes_in_order(bool wearsNothing, string first, string second)
    {
        using var tables = new TableSet().With("Item",
            Row(1, "eWeapon", "eQuessa", tier: 1), Row(2, "eWeapon", "eQuessa", tier: 2),
            Row(3, "eArmor", "eCommon", tier: 3), Row(4, "eWeapon", "eOluma", tier: 5)).Load();
        var order = wearsNothing ? ItemOrder.SortFirstEquip(EHeroType.eQuessa) : ItemOrder.SortEquip;
        Expect.Below(0, order(Item(first), Item(second)));
        Expect.Above(0, order(Item(second), Item(first)));
    }

    static object Row(int id, string slot, string hero, int tier) =>
        new { ID = id, ItemType = "eEquip", EquipType = slot, EquipCharacter = hero, EquipTier = tier };

    static DB_Item Item(string text) => Array.ConvertAll(text.Split('/'), int.Parse) is [var id, var grade, var level]
        ? new() { ItemID = id, ItemGrade = (EItemGrade)grade, ItemLevel = level }
        : throw new FormatException(text);
}
