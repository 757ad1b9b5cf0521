/*
 * Crafts a new item from rows that the client picked. MakeItem checks the recipe and the choice,
 * lets TakeChosen use up one material after another, and gives the product last.
 */
namespace Velmora.Server;

/// <summary>Makes new items from materials, by recipe.</summary>
static class Crafting
{
    public static void MakeItem(RequestScope my, MAKE_ITEM_REQ ask, MAKE_ITEM_ACK answer)
    {
        var recipe = GameInfoManager.Instance.item.table_Craft.Find(ask.craftID).OrRefuse();
        // Recipes for a higher grade upgrade an existing item: see EquipmentUpgrades.RaiseGrade.
        Refusal.Unless(recipe.MakesNewItem);
        // A failed check is an ordinary answer with the item at fault, not a refusal, and nothing
        // has been taken yet.
        answer.success = recipe.IsEnable(ask.materals, my.Inventory, out answer.errorItemID);
        if (!answer.success) return;
        foreach (var material in recipe.listMaterial ?? []) TakeChosen(my, material, ask.materals);
        my.Give(recipe.Give_ItemID, recipe.Give_ItemCount, recipe.Give_ItemGrade);
    }

    static void TakeChosen(RequestScope my, CraftSubInfo material, List<DB_Item> chosen)
    {
        long missing = material.Material_ItemCount;
        // Distinct keeps a row that is named twice from being counted twice. If 5 are needed, rows
        // of 3 and 4 lose 3 and 2.
        foreach (long uid in chosen.Where(material.Takes).Select(c => c.ItemUID).Distinct())
        {
            var row = my.Item(uid);
            long taken = Math.Min(missing, row.ItemCount);
            if (taken > 0) my.Inventory.DecreaseItem(row, -taken);
            missing -= taken;
        }
        Refusal.Unless(missing == 0, No.NotEnough);
    }
}
