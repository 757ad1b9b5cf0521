/*
 * Turns a batch of equipment into materials: the rewards are worked out from the rows, then the
 * rows are deleted, the rewards given and the number of pieces counted towards achievements.
 */
using static Velmora.Data.AchieveInfo;

namespace Velmora.Server;

/// <summary>Takes equipment apart, and gives back a part of its materials.</summary>
static class EquipmentDecomposition
{
    public static void Decompose(RequestScope my, DECOMPOSE_EQUIP_REQ ask, DECOMPOSE_EQUIP_ACK answer)
    {
        var items = my.Items(ask.listTargetUIDs, EItemType.eEquip);
        // Refusing an empty list also makes items[0] below valid.
        Refusal.Unless(items.Count is > 0 and <= ItemInfoManager.MAX_DECOMPOSE_ITEM_COUNT);
        answer.equipItemID = items[0].ItemID;
        answer.equipLevel = items[0].GetLevel();
        var rewards = GameInfoManager.Instance.item.GetDecomposeReward(items);
        foreach (var item in items) my.Inventory.DeleteItemByUID(item.ItemUID);
        foreach (var reward in rewards) my.Give(reward.ItemID, reward.ItemCount, reward.ItemGrade);
        my.Count(AchieveActionType.eSellItem, items.Count);
    }
}
