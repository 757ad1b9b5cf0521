using Velmora.Data;

namespace Velmora.Account;

/// <summary>An account with all its parts but the items. It is empty until the player has signed in.</summary>
public sealed class AccountData
{
    public DB_Account dbAccount = new();
    public AccountRankGameData rankGameData = new();
    public AccountAbilities ability = new();
    public AccountPlayData playData = new();
    public AccountAgreementData agreeData = new();
    public AccountKeyValues keyValues = new();
    public AccountCharacters character = new();
    public AccountEquips accountEquip = new();
    public AccountPosts postBox = new();
    public AccountBattlePass battlePass = new();
    public AccountServerData serverData = new();
    public AccountAchieve achieveData = new();
    public AccountFriendData friendData = new();

    public int GetLevel() => dbAccount.GetLevel();

    /// <summary>Whether a time reward box may be queued behind another.</summary>
    public bool IsEnableTimeBoxStandBy() => true;
}
