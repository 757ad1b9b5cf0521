namespace Velmora.Account;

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
}
