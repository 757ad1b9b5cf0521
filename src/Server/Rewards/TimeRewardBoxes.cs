namespace Velmora.Server;

/// <summary>Time reward boxes open some hours after their timer was started, one after the other.</summary>
static class TimeRewardBoxes
{
    /// <summary>Queues a sealed box's timer after those of the other boxes.</summary>
    public static void StartTimer(RequestScope my, TIME_REWARD_BOX_OPEN_REQ ask, TIME_REWARD_BOX_OPEN_ACK answer)
    {
        var box = my.Item(ask.uid, EItemType.eTimeRewardBox);
        Refusal.Unless(TimeRewardBoxInfo.IsSealed(box));
        Start(
            my, box,
            my.Inventory.FindOpening_TimeRewardBox().Select(b => InfoOf(b).GetEndTime(b)).Append(my.Now).Max());
        answer.uid = box.ItemUID;
    }

    public static void Open(RequestScope my, TIME_REWARD_BOX_REWARD_REQ ask, TIME_REWARD_BOX_REWARD_ACK answer)
    {
        var box = my.Item(ask.uid, EItemType.eTimeRewardBox);
        var info = InfoOf(box);
        if (!info.IsComplete(box))
        {
            Refusal.Unless(ask.openByCash || ask.openByAds);
            if (ask.openByCash) my.Take(ItemInfoManager.ITEMID_CASH, info.CalcCashCount(box));
            else Refusal.Unless(my.Options.Ads && info.OpensAfterBreak(box));
        }
        answer.boxUID = box.ItemUID;
        my.Inventory.DeleteItemByUID(box.ItemUID);
        MoveUp(my);
        my.GiveReward(info.StringKey);
    }

    /// <summary>Moves the queued timers up: the first starts now, each other when the one before it ends.</summary>
    public static void MoveUp(RequestScope my)
    {
        var next = my.Now;
        foreach (var box in my.Inventory.FindOpening_TimeRewardBox().OrderBy(b => b.ServerUpdateDate))
        {
            if (TimeRewardBoxInfo.IsStandBy(box)) Start(my, box, next);
            next = InfoOf(box).GetEndTime(box);
        }
    }

    /// <summary>Sets the timer's start. It must differ from RegDate: equal dates mark a sealed box.</summary>
    static void Start(RequestScope my, DB_Item box, DateTime at)
    {
        if (at == box.RegDate) at = at.AddTicks(1);
        if (box.ServerUpdateDate == at) return;
        box.ServerUpdateDate = at;
        my.Inventory.UpdateItemData(box);
    }

    static TimeRewardBoxInfo InfoOf(DB_Item box) =>
        GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(box.ItemID).OrRefuse();
}
