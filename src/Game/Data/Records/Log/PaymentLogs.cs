/*
 * Builds the log rows for shop purchases and for rewarded advertisements. Each Build fills a row
 * in place and returns it, so it can follow ServerActionLogData.NewDataLog in one expression.
 * Neither sets LogActionUID.
 */
namespace Velmora.Data;

/// <summary>What was bought in the shop, and with what.</summary>
public sealed class LdShopBuyLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public int AccountLevel { get; set; }
    public long ProductID { get; set; }
    public long PriceItemID { get; set; }
    /// <summary>
    /// The change's deltaAmount narrowed to int, with its sign as it came.
    /// </summary>
    public int PriceItemCount { get; set; }

    /// <summary>The item that paid; 0 = a recharge counter paid.</summary>
    public long PriceItemUID { get; set; }

    public string GetInsertSP() => "P_LdShopBuyLog_INS_200715";

    /// <summary>Fills the row. The price is taken from whichever of the two changes is given.</summary>
    public LdShopBuyLog Build(
        DB_Account account, long shopid, ItemChangeData? item, AutoRechargeItemChangeData? recharge)
    {
        AccountUID = account.AccountUID;
        AccountLevel = account.GetLevel();
        ProductID = shopid;
        // The item wins if both changes are given. With neither, the price columns stay 0, so a
        // PriceItemUID of 0 alone does not prove that a counter paid; PriceItemID tells the two
        // apart.
        if (item is not null)
        {
            PriceItemID = item.item.ItemID;
            PriceItemCount = (int)item.deltaAmount;
            PriceItemUID = item.item.ItemUID;
        }
        else if (recharge is not null)
        {
            // PriceItemUID is left at 0 here, which marks the payment as one from a counter.
            PriceItemID = recharge.autoRechargeItemData.ItemID;
            PriceItemCount = (int)recharge.deltaAmount;
        }
        return this;
    }
}

/// <summary>An advertisement that was watched for a reward.</summary>
public sealed class P_LdAdvertisingLog : DB_DataChangeLog
{
    public long LogActionUID { get; set; }
    public long AccountUID { get; set; }
    public int AccountLevel { get; set; }
    public string ChannelCode { get; set; } = "";
    public string PlatformCode { get; set; } = "";
    public string CountryCode { get; set; } = "";
    public string AdProviderType { get; set; } = "";
    /// <summary>
    /// Build leaves this default in place; a different kind of view has to be set by the caller.
    /// </summary>
    public string AdViewType { get; set; } = "RewardedVideo";
    public string AdOpenContent { get; set; } = "";
    public string RewardJSON { get; set; } = "";

    public string GetInsertSP() => "P_LdAdvertisingLog_INS_200901";

    public P_LdAdvertisingLog Build(DB_Account account, AdsLogDatas ad, string contents, string rewards)
    {
        AccountUID = account.AccountUID;
        AccountLevel = account.GetLevel();
        ChannelCode = ad.ChannelCode.ToString();
        // A number that DevicePlatform does not define is stored as its digits, since ToString
        // finds no name for it.
        PlatformCode = ((DevicePlatform)ad.PlatformCode).ToString();
        CountryCode = ad.CountryCode;
        AdProviderType = ad.mediationAdapterClassName;
        AdOpenContent = contents;
        // The caller passes the finished text, and it is stored unchanged.
        RewardJSON = rewards;
        return this;
    }
}
