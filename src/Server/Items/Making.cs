/*
 * Holds three separate ways to turn owned items into others. MakeItem uses TakeChosen to spend the
 * rows that the client picked, ComposeRunes gambles three runes on a better one, and Decompose
 * trades equipment for materials. In all three the inputs are checked first and removed before
 * anything is given.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Crafting, combining runes, and dismantling equipment.</summary>
static class Making
{
    public static void MakeItem(RequestScope my, MAKE_ITEM_REQ ask, MAKE_ITEM_ACK answer)
    {
        var recipe = GameInfoManager.Instance.item.table_Craft.Find(ask.craftID).OrRefuse();
        // Recipes for a higher grade upgrade an existing item: see Workshop.RaiseGrade.
        Refusal.Unless(recipe.MakesNewItem);
        // IsEnable judges the client's choice as a whole. If it fails, the answer carries the item
        // at fault and no material is touched.
        answer.success = recipe.IsEnable(ask.materals, my.Inventory, out answer.errorItemID);
        if (!answer.success) return;
        foreach (var material in recipe.listMaterial ?? []) TakeChosen(my, material, ask.materals);
        my.Give(recipe.Give_ItemID, recipe.Give_ItemCount, recipe.Give_ItemGrade);
    }

    static void TakeChosen(RequestScope my, CraftSubInfo material, List<DB_Item> chosen)
    {
        // Counts down over the chosen rows: with 5 needed, a row of 3 leaves 2, and a row of 4
        // then loses only 2. Later rows are left alone, and anything still missing at the end is a
        // refusal.
        long missing = material.Material_ItemCount;
        foreach (long uid in chosen.Where(material.Takes).Select(c => c.ItemUID).Distinct())
        {
            var row = my.Item(uid);
            long taken = Math.Min(missing, row.ItemCount);
            if (taken > 0) my.Inventory.DecreaseItem(row, -taken);
            missing -= taken;
        }
        Refusal.Unless(missing == 0, No.NotEnough);
    }

    /// <summary>Combines three runes of one level into one of the next. On failure only the first is kept.</summary>
    public static void ComposeRunes(RequestScope my, RUNE_COMPOSE_REQ ask, RUNE_COMPOSE_ACK answer)
    {
        var runes = my.Items(ask.listUID, EItemType.eRune);
        // An empty list gives level 0 here and is then refused by the count.
        int level = runes.FirstOrDefault()?.GetLevel() ?? 0;
        Refusal.Unless(runes.Count == 3 && runes.TrueForAll(r => r.GetLevel() == level));
        // Three runes of level 4 look up the entries of level 5; if there is no next level, the
        // request is refused.
        var next = GameInfoManager.Instance.item.table_Rune.FindByOwner(level + 1).OrRefuse(No.NotAllowed);

        answer.success = Chance.Of(next[0].ComposeSuccessRate);
        // Success skips none and deletes all three; failure skips the first and deletes the other
        // two.
        foreach (var rune in runes.Skip(answer.success ? 0 : 1)) my.Inventory.DeleteItemByUID(rune.ItemUID);
        if (!answer.success) return;
        // The new rune's type is that of one of the three used runes, picked at random, so mixed
        // types are allowed.
        var element = runes.RandomSelect()!.runeInfo!.RuneType;
        my.Give(next.Find(r => r.RuneType == element).OrRefuse(No.NotAllowed).ID, 1);
        my.Goals.UpdateAchieve(AchieveActionType.eRuneCompose, 1);
    }

    public static void Decompose(RequestScope my, DECOMPOSE_EQUIP_REQ ask, DECOMPOSE_EQUIP_ACK answer)
    {
        var items = my.Items(ask.listTargetUIDs, EItemType.eEquip);
        Refusal.Unless(items.Count is > 0 and <= ItemInfoManager.MAX_DECOMPOSE_ITEM_COUNT);
        (answer.equipItemID, answer.equipLevel) = (items[0].ItemID, items[0].GetLevel());
        // Worked out while the rows still exist, since the next step deletes them.
        var rewards = GameInfoManager.Instance.item.GetDecomposeReward(items);
        foreach (var item in items) my.Inventory.DeleteItemByUID(item.ItemUID);
        foreach (var reward in rewards) my.Give(reward.ItemID, reward.ItemCount, reward.ItemGrade);
        my.Goals.UpdateAchieve(AchieveActionType.eSellItem, items.Count);
    }
}
