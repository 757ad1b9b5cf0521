/*
 * Checks what can be bought and what refills: for shop offers, time reward boxes, the merchant and
 * the recharging counters, Each asks names about whatever a row refers to, and Unless adds the
 * rules on amounts.
 */
using Velmora.Data;
using static Velmora.Data.AutoRechargeItemInfo.ETiming;

namespace Velmora.ContentBuilder.Tables;

sealed partial class RowRules
{
    void CheckShop()
    {
        // Either an item or a reward is enough to sell, and either a price or a ticket is enough
        // to pay; both at once pass too.
        Each("Shop", tables.shop.table, offer =>
        [
            names.Text($"{offer.ID}_ShopTitle", CardTitle),
            names.Text($"{offer.ID}_ShopDesc", ShopNote),
            names.Text($"상점카테고리:{offer.Category}", Title),
            names.Picture(offer.IconPath),
            names.Item(offer.ItemID),
            names.Reward(offer.RewardStringID),
            names.Reward(offer.BonusRewardStringID),
            names.Item(offer.PriceItemID),
            names.Refilled(offer.PriceTicketItemID),
            names.Refilled(offer.LimitTicketItemID),
            Unless(offer.ItemID > 0 || offer.RewardStringID != "", "it sells nothing"),
            Unless(offer.Price > 0 || offer.PriceTicketItemID > 0, "it costs nothing"),
        ]);
        Each("TimeRewardBox", tables.timeRewardBox.table, box =>
            [names.Item(box.BoxItemID), names.Reward(box.StringKey)]);
        Each("Merchant", tables.merchant.table, offer =>
        [
            names.Item(offer.itemID),
            names.Item(offer.priceItemID),
            Unless(offer is { ads: true, ratio: > 0 }, "ads, ratio: the merchant never offers it"),
        ]);
        // Only Realtime counters need rechargeSec and rechargeUnit: 600 and 1 give 3600 / 600 * 1
        // = 6 an hour in Counters.EachHour. The other timings fill by maxCount there, so for them
        // the two may be 0.
        Each("AutoRechargeItem", tables.autoRechargeItem.table, counter =>
        [
            names.Item(counter.itemID),
            Unless(counter.maxCount > 0, "maxCount: it stays empty"),
            Unless(counter.timing != Realtime || counter is { rechargeSec: > 0, rechargeUnit: > 0 },
                "rechargeSec, rechargeUnit: it never refills"),
        ]);
    }
}
