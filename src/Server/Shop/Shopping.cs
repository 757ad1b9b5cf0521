namespace Velmora.Server;

/// <summary>Handles all purchases. Prices and goods come from the tables; a request only names the offer.</summary>
static class Shopping
{
    const string Bonus = "shopBonus";

    static IEnumerable<DungeonDef> Dungeons =>
        GameInfoManager.Instance.stage.table_SpeicalDungeonDef.GetCurrent().Values;

    public static void Buy(RequestScope my, SHOP_BUYITEM_REQ ask, SHOP_BUYITEM_ACK answer)
    {
        var offer = GameInfoManager.Instance.shop.table.Find(ask.shopInfoID).OrRefuse();
        Refusal.Unless(!IsDungeonEntry(offer));
        if (offer.IsPass) Refusal.Unless(my.BeginPassSeason().IsOnSale(my.Inventory));
        Refusal.Unless(offer.MarketID != NewUserPack.MarketID || !NewUserPack.IsOver(my.Account), No.Gone);
        my.DemandRoomFor(offer.ItemID);
        Pay(my, offer, ask.ticket);

        if (offer.ItemID != 0) my.Give(offer.ItemID, offer.ItemCount);
        my.GiveReward(offer.RewardStringID, offer.RewardCount);
        my.GiveReward(offer.BonusRewardStringID, offer.BonusRewardCount, Bonus);
        if (offer.AchieveAction != AchieveInfo.AchieveActionType.eNone)
            my.Count(offer.AchieveAction, Math.Max(1, offer.RewardCount));
    }

    /// <summary>
    /// Whether the offer is an entry to a dungeon. Only <see cref="BuyEntry"/> sells these:
    /// it applies the dungeon's daily limit.
    /// </summary>
    static bool IsDungeonEntry(ShopInfo offer) => Dungeons.Any(dungeon => dungeon.ShopInfoID == offer.ID);

    /// <summary>
    /// Takes the price. A player whose ticket makes the offer free pays with it even unasked: the card showed "Free".
    /// </summary>
    static void Pay(RequestScope my, ShopInfo offer, bool withTicket)
    {
        var state = my.Inventory.StateOf(offer);
        if (offer.LimitTicketItemID != 0)
            Refusal.Unless(my.Inventory.DecreaseItem(offer.LimitTicketItemID, 1), No.Gone);
        if (withTicket || state == OfferState.Free)
        {
            Refusal.Unless(offer.PriceTicketItemID != 0);
            Refusal.Unless(offer.PriceTicketItemCount > 0);
            my.Take(offer.PriceTicketItemID, offer.PriceTicketItemCount);
        }
        else
        {
            // An offer that only a ticket pays for is not free without one.
            Refusal.Unless(
                offer.Price > 0 || (offer.LimitTicketItemID != 0 && offer.PriceTicketItemID == 0), No.NotEnough);
            my.Take(offer.PriceItemID, offer.Price);
        }
    }

    /// <summary>Buys an entry to a special dungeon, when the player has none left.</summary>
    public static void BuyEntry(
        RequestScope my, SPECIAL_DUNGEON_CASH_PLAY_REQ ask, SPECIAL_DUNGEON_CASH_PLAY_ACK answer)
    {
        var dungeon = Dungeons.FirstOrDefault(d => d.DungeonType == ask.dungeonType && d.IsSpecial).OrRefuse();
        var offer = GameInfoManager.Instance.shop.table.Find(dungeon.ShopInfoID).OrRefuse();
        Refusal.Unless(
            offer.ID == ask.shopInfoID && offer.Price > 0 && my.Inventory.GetItemCount(dungeon.TicketID) == 0);
        my.Take(offer.PriceItemID, offer.Price);
        Refusal.Unless(my.Inventory.DecreaseItem(dungeon.CashPlayLimit_ItemID, 1), No.Gone);
        my.Give(dungeon.TicketID, 1);
    }
}
