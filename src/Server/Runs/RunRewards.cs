/*
 * Pays out what a run's history has recorded, and sells one extra piece of equipment afterwards.
 * Give reports whether a drop was boss equipment; RunEnd has that stored as a card, except for
 * endless battles, and PickCard uses the card up.
 */
namespace Velmora.Server;

/// <summary>Pays a run's gold, drops and experience.</summary>
static class RunRewards
{
    const string BossEquipment = "boss_equip";

    /// <returns>Whether boss equipment was among the drops.</returns>
    public static bool Give(RequestScope my, StagePlayData run)
    {
        var earned = run.historyData;
        my.Give(ItemInfoManager.ITEMID_GOLD, earned.earningGold);
        // Equal drops become one gift: 2 and 3 pieces give 5. The tag belongs to the key because
        // it is passed on as the comment.
        foreach (var same in earned.dropItems.GroupBy(i => (i.ItemID, i.ItemGrade, i.dropTag)))
            my.Give(same.Key.ItemID, same.Sum(i => i.ItemCount), same.Key.ItemGrade, same.Key.dropTag ?? "");
        my.AddAccountExp(earned.accountExp);
        // Adds the present hero to the fallen ones; each gets the full charExp, and Distinct
        // prevents paying one twice.
        foreach (long hero in earned.listPlayChar.Append(run.uidChar).Distinct())
            my.AddHeroExp(my.HeroOfRun(hero), earned.charExp);
        return earned.dropItems.Exists(i => i.dropTag == BossEquipment);
    }

    /// <summary>Buys one of the three cards after a boss, for one more piece of its equipment.</summary>
    public static void PickCard(RequestScope my, BATTLE_END_CARD_SELECT_REQ ask, BATTLE_END_CARD_SELECT_ACK answer)
    {
        var item = RewardManager.GetWorldCardDropItem(EndedRuns.TakeCard(my)).OrRefuse();
        var (price, amount) = ask.selectIndex switch
        {
            0 => (ItemInfoManager.ITEMID_TICKET, ItemInfoManager.CARD_SELECT_TICKET_COUNT),
            1 when ask.priceItemID == ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID =>
                (ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID, 1),
            1 => (ItemInfoManager.ITEMID_TICKET, ItemInfoManager.CARD_SELECT_TICKET_COUNT),
            _ => (ItemInfoManager.ITEMID_CASH, ItemInfoManager.CARD_SELECT_GEM_COUNT),
        };
        my.Take(price, amount);
        my.Give(item);
    }
}
