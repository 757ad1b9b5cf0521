using Velmora.Data;

namespace Velmora.Account;

/// <summary>The offer that an account can buy only during its first hours.</summary>
public static class NewUserPack
{
    /// <summary>The market id by which the shop's table marks this offer.</summary>
    public const string MarketID = "newuser_pack";

    /// <summary>The offer; none if the shop has no such thing.</summary>
    public static ShopInfo? FindOffer() =>
        GameInfoManager.Instance.shop.table.GetCurrent().Values.FirstOrDefault(offer => offer.MarketID == MarketID);

    public static DateTime ExpireTime(DB_Account account) =>
        account.RegDate.AddHours(RemoteConfigInit.Instance.GetDouble("newuserLimitPackTime"));

    public static bool IsOver(DB_Account account) => ExpireTime(account) < LocalDateTime.UtcNow;
}
