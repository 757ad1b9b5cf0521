namespace Velmora.Server;

/// <summary>Gives items and rolls rewards.</summary>
static class Rewards
{
    /// <param name="comment">Tags the items, so that the client can show them apart, as with a bonus.</param>
    public static void Give(
        this RequestScope my, long itemID, long amount, EItemGrade grade = EItemGrade.eNormal, string comment = "") =>
        my.Give(new DB_Item { ItemID = itemID, ItemCount = amount, ItemGrade = grade }, comment);

    /// <summary>Gives a copy of the item, with its level and abilities.</summary>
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

    /// <summary>Rolls a reward that many times. An empty key gives nothing.</summary>
    public static void GiveReward(this RequestScope my, string key, long times = 1, string comment = "")
    {
        for (long i = 0; i < times; i++) my.Give(Roll(key), comment);
    }

    /// <summary>Rolls a reward once; nothing for an empty key.</summary>
    public static List<DB_Item> Roll(string key)
    {
        if (key == "") return [];
        if (GameInfoManager.Instance.reward.GetRewardInfo(key) is { } reward) return reward.GetRandomReward();
        Debug.LogError($"There is no reward \"{key}\"");
        return [];
    }

    /// <summary>Refuses a time box while all its beds are taken, as it would be paid for and lost.</summary>
    public static void DemandRoomFor(this RequestScope my, long itemID)
    {
        var type = GameInfoManager.Instance.item.table.Find(itemID)?.ItemType;
        if (type == EItemType.eTimeRewardBox) Refusal.Unless(my.Inventory.FindEmptySlot_TimeRewardBox(), No.NoBed);
    }
}
