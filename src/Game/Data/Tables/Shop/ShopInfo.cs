namespace Velmora.Data;

/// <summary>An offer of the shop.</summary>
public sealed class ShopInfo : GameInfoBase
{
    /// <summary>The shop category that lists it.</summary>
    public string Category = "";

    /// <summary>Product of the app store, for offers that cost real money.</summary>
    public string MarketID = "";

    public long PriceItemID, Price;

    /// <summary>A ticket that pays instead; 0 = none does.</summary>
    public long PriceTicketItemID;
    public long PriceTicketItemCount;

    /// <summary>The recharge item of which each purchase spends one; 0 = no limit.</summary>
    public long LimitTicketItemID;

    public long ItemID, ItemCount;
    public string RewardStringID = "";
    public long RewardCount;
    public string IconPath = "";
    public bool AutoRecharge;

    /// <summary>Sort order within its category.</summary>
    public int Order;

    /// <summary>Shown as a badge when above 1.</summary>
    public int Value;

    /// <summary>Shows the offer only while a remote flag has a value, as in "ads:true".</summary>
    public string ABTag = "";

    public string BonusRewardStringID = "";
    public long BonusRewardCount;

    /// <summary>The achievement action that a purchase counts as.</summary>
    public AchieveInfo.AchieveActionType AchieveAction;

    public LocalizedKeyArgs Name => new($"{ID}_ShopTitle");
    public LocalizedKeyArgs Desc => new($"{ID}_ShopDesc");

    /// <summary>How many items it gives, or how often its reward is drawn.</summary>
    public long Amount => ItemID != 0 ? ItemCount : RewardCount;

    /// <summary>It sells the paid row of the battle pass.</summary>
    public bool IsPass => ItemID == BattlePassInfoManager.CASH_REWARD_TICKET_ID;

    /// <summary>Its ticket is spent by taking a short break.</summary>
    public bool HasBreakTicket => GameInfoManager.Instance.item.table.Find(PriceTicketItemID)?.IsBreakTicket == true;
}
