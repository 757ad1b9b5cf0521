namespace Velmora.Server;

/// <summary>Items that are used up: experience potions, boxes with a choice, and roulette tickets.</summary>
static class Consumables
{
    public static void DrinkPotion(RequestScope my, USE_CONSUMPTION_ITEM_REQ ask, USE_CONSUMPTION_ITEM_ACK answer)
    {
        var hero = my.Hero(ask.uidChar);
        var item = my.Item(ask.uidItem, EItemType.eComsumption);
        Refusal.Unless(item.consumeInfo?.ConsumeType == EConsumptionType.eExpPotion);
        Refusal.Unless(!hero.IsMaxLevel);
        my.AddHeroExp(hero, item.consumeInfo!.Param0);
        my.Inventory.DecreaseItem(item, -1);
    }

    public static void OpenSelectBox(RequestScope my, SELECTBOX_OPEN_REQ ask, SELECTBOX_OPEN_ACK answer)
    {
        var box = my.Item(ask.selectBoxUID, EItemType.eSelectBox);
        var wish = ask.selectedRewardItemData;
        var choice = (box.info!.listSelectBoxItems?.Find(c => c.ItemID == wish.ItemID && c.ItemGrade == wish.ItemGrade))
            .OrRefuse();
        my.Inventory.DecreaseItem(box, -1);
        my.Give(choice);
    }

    /// <summary>Discards an item. Roulette tickets are the only items that a client may spend directly.</summary>
    public static void Discard(RequestScope my, DECREASE_ITEM_REQ ask, DECREASE_ITEM_ACK answer)
    {
        Refusal.Unless(ask is { itemID: ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET, amount: 1 });
        my.Take(ask.itemID, ask.amount);
    }
}
