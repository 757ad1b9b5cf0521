namespace Velmora.Data;

/// <summary>An offer of the shop.</summary>
public sealed class ShopInfo : GameInfoBase
{
    /// <summary>The category of the shop that lists the offer.</summary>
    public string Category = "";

    /// <summary>The name of the product in the app store, for offers that cost real money.</summary>
    public string MarketID = "";

    public long PriceItemID, Price;

    /// <summary>The ticket with which the offer can be paid for instead; 0 = none.</summary>
    public long PriceTicketItemID;
    public long PriceTicketItemCount;

    /// <summary>The recharge item of which each purchase spends one, which limits purchases; 0 = no limit.</summary>
    public long LimitTicketItemID;

    public long ItemID, ItemCount;
    public string RewardStringID = "";
    public long RewardCount;
    public string IconPath = "";
    public bool AutoRecharge;

    /// <summary>The place of the offer within its category, the lowest first.</summary>
    public int Order;

    /// <summary>How many times its price the offer is worth. Above 1 a badge shows it.</summary>
    public int Value;

    /// <summary>The offer is shown only while a remote flag has this value, as in "ads:true"; empty = always.</summary>
    public string ABTag = "";

    public string BonusRewardStringID = "";
    public long BonusRewardCount;

    /// <summary>The achievement action that a purchase counts as.</summary>
    public AchieveInfo.AchieveActionType AchieveAction;

    public LocalizedKeyArgs Name => new($"{ID}_ShopTitle");
    public LocalizedKeyArgs Desc => new($"{ID}_ShopDesc");

    /// <summary>How many items the offer gives, or how often its reward is drawn.</summary>
    public long Amount => ItemID != 0 ? ItemCount : RewardCount;

    /// <summary>Whether the offer sells the paid rewards of the battle pass.</summary>
    public bool IsPass => ItemID == BattlePassInfoManager.CASH_REWARD_TICKET_ID;

    /// <summary>Whether the offer's ticket is spent by taking a short break.</summary>
    public bool HasBreakTicket => GameInfoManager.Instance.item.table.Find(PriceTicketItemID)?.IsBreakTicket == true;
}
