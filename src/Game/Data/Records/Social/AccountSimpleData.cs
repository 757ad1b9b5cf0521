namespace Velmora.Data;

/// <summary>What other players see of an account.</summary>
public sealed class AccountSimpleData
{
    public long accountUID;

    /// <summary>Account experience.</summary>
    public long exp;

    public string nickName = "";
    public string country = "";

    /// <summary>When the summary was made.</summary>
    public DateTime loadTime;

    public string GetDisplayName() => nickName == "" ? $"User{accountUID}" : nickName;

    public string GetProfileCacheKey() => GetProfileCacheKey(accountUID);

    /// <summary>The key under which a server caches this summary.</summary>
    public static string GetProfileCacheKey(long accountUID) => $"AccountSimpleData:{accountUID}";
}
