namespace Velmora.Data;

/// <summary>What other players see of an account.</summary>
public sealed class AccountSimpleData
{
    public long accountUID;

    /// <summary>All experience that the account has gained; its level follows from that.</summary>
    public long exp;

    public string nickName = "";
    public string country = "";

    /// <summary>The time at which this summary was made.</summary>
    public DateTime loadTime;

    public string GetDisplayName() => nickName == "" ? $"User{accountUID}" : nickName;

    public string GetProfileCacheKey() => GetProfileCacheKey(accountUID);

    /// <summary>The key under which a server caches this summary.</summary>
    public static string GetProfileCacheKey(long accountUID) => $"AccountSimpleData:{accountUID}";
}
