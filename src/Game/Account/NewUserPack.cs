using Velmora.Data;

namespace Velmora.Account;

/// <summary>The offer that an account can buy only during its first hours.</summary>
public static class NewUserPack
{
    /// <summary>Marks the offer in the shop table.</summary>
    public const string MarketID = "newuser_pack";

    /// <summary>None if the shop has no such offer.</summary>
    public static ShopInfo? FindOffer() =>
        GameInfoManager.Instance.shop.table.GetCurrent().Values.FirstOrDefault(offer => offer.MarketID == MarketID);

    public static DateTime ExpireTime(DB_Account account) =>
        account.RegDate.AddHours(RemoteConfigInit.Instance.GetDouble("newuserLimitPackTime"));

    public static bool IsOver(DB_Account account) => ExpireTime(account) < LocalDateTime.UtcNow;
}
