namespace Velmora.Server;

/// <summary>Takes and gives items. Whatever can't be paid ends the request, and with it all that was taken before.</summary>
static class Payout
{
    public static void Take(this RequestScope my, long itemID, long amount)
    {
        if (amount > 0) Refusal.Unless(my.Inventory.DecreaseItem(itemID, amount), No.NotEnough);
    }

    /// <param name="comment">Tells the client where in its windows the item belongs.</param>
    public static void Give(this RequestScope my, long itemID, long amount, EItemGrade grade = EItemGrade.eNormal, string comment = "") =>
        my.Give(new DB_Item { ItemID = itemID, ItemCount = amount, ItemGrade = grade }, comment);

    /// <summary>Gives something like the item: with its level and abilities, when it has any.</summary>
    public static void Give(this RequestScope my, DB_Item gift, string comment = "")
    {
        int known = my.Inventory.items.Count;
        AssetChangeData.changeComment = comment;
        my.Inventory.IncreaseItem(gift.ItemID, gift.ItemCount, gift.ItemGrade);
        if (gift.ItemLevel > 1 || gift.ItemGradeAbility != "")
            foreach (var made in my.Inventory.items.Skip(known).Where(i => i.info?.stackCount == 1))
            {
                made.ItemLevel = Math.Max(1, gift.ItemLevel);
                if (gift.ItemGradeAbility != "") made.ItemGradeAbility = gift.ItemGradeAbility;
                my.Inventory.UpdateItemData(made);
            }
        AssetChangeData.changeComment = "";
    }

    public static void Give(this RequestScope my, IEnumerable<DB_Item> gifts, string comment = "")
    {
        foreach (var gift in gifts) my.Give(gift, comment);
    }

    /// <summary>Draws a reward so many times. No key means no reward.</summary>
    public static void GiveReward(this RequestScope my, string key, long times = 1, string comment = "")
    {
        if (key == "") return;
        if (GameInfoManager.Instance.reward.GetRewardInfo(key) is not { } reward)
        {
            Debug.LogError($"There is no reward \"{key}\"");
            return;
        }
        for (long i = 0; i < times; i++) my.Give(reward.GetRandomReward(), comment);
    }

    /// <summary>Only a few time boxes can be held. Whoever has paid for one must not lose it.</summary>
    public static void DemandRoomFor(this RequestScope my, long itemID)
    {
        if (GameInfoManager.Instance.item.table.Find(itemID)?.ItemType == EItemType.eTimeRewardBox) Refusal.Unless(my.Inventory.FindEmptySlot_TimeRewardBox());
    }
}
