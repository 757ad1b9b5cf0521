/*
 * Raises a relic by one level, with both prices read while it still has its old level.
 */
namespace Velmora.Server;

/// <summary>Raises the level of relics, for gold and duplicates.</summary>
static class Relics
{
    public static void LevelUp(RequestScope my, LEVELUP_RELIC_REQ ask, LEVELUP_RELIC_ACK answer)
    {
        var relic = my.Item(ask.uidTarget, EItemType.eRelic);
        long copies = relic.GetReicLevelupExtraCount();
        Refusal.Unless(relic.ItemLevel < relic.maxLevel);
        // Strictly more, so that one relic remains: if 3 copies are due, 4 must be there.
        Refusal.Unless(relic.ItemCount > copies, No.NotEnough);
        my.Take(ItemInfoManager.ITEMID_GOLD, relic.GetReicLevelupGolds());
        relic.ItemLevel++;
        my.Inventory.DecreaseItem(relic, -copies);
    }
}
