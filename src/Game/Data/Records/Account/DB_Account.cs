namespace Velmora.Data;

/// <summary>
/// An account. Each change is written to the database when one is given; on the client there is none.
/// </summary>
[Table("GdAccount")]
public sealed class DB_Account
{
    public const long MAX_NICKNAME_LENGTH = 10;

    /// <summary>The last account level at which a player may enter an invite code.</summary>
    public const int HighestLevelOfNewcomers = 10;

    public const string SP_Login = "P_GdAccount_UPD_Login_200715";
    public const string SP_Select = "P_GdAccount_SEL_200715";
    public const string SP_Update = "P_GdAccount_UPD_200620";

    [ExplicitKey] public long AccountUID { get; set; }
    [DBReadOnly] public DateTime LastLoginTime { get; set; } = new(1900, 1, 1);
    [DBReadOnly] public DateTime RegDate { get; set; } = DateTime.UtcNow;

    /// <summary>All experience that the account has gained so far. Its level follows from that.</summary>
    public long AccountExp { get; set; }

    /// <summary>The player has been asked for a review.</summary>
    [DBLog(false)] public bool IsShowReview { get; set; }

    /// <summary>The player's name; empty until he has chosen one.</summary>
    public string NickName { get; set; } = "";

    /// <summary>The account that invited this player; 0 = nobody did.</summary>
    public long InviteAccountUID { get; set; }

    /// <summary>True when this sign-in created the account. Sent, but not stored.</summary>
    [Computed] public bool IsNew { get; set; }

    [DBLog(false), DBReadOnly] public string CountryCode { get; set; } = "";

    /// <summary>The package offer has been shown, or is not needed any more.</summary>
    [DBLog(false)] public bool IsShowPackageRecommend { get; set; }

    /// <summary>Purchases of gems for real money, which this game does not sell.</summary>
    public long CashBuyCount { get; set; }
    public long CashBuyAmount { get; set; }

    public void IncreaseExp(long change, IDatabase? database = null)
    {
        AccountExp += change;
        database?.UpdateAccount(this);
        ServerActionLogData.NewDataLog<LdAccountLog>().CopyFromDatabase(this).ChagneExp = change;
    }

    public void UpdateNickName(string nickName, IDatabase? database = null)
    {
        NickName = nickName;
        database?.UpdateAccount(this);
    }

    public void UpdateInviterUID(long uid, IDatabase? database = null)
    {
        InviteAccountUID = uid;
        database?.UpdateAccount(this);
    }

    public void UpdateBuyCash(long amount_, IDatabase? database = null)
    {
        IsShowPackageRecommend = true;
        CashBuyCount++;
        CashBuyAmount += amount_;
        database?.UpdateAccount(this);
    }

    public void UpdateShowPackageRecommend(bool show_, IDatabase? database = null)
    {
        IsShowPackageRecommend = show_;
        database?.UpdateAccount(this);
    }

    public AccountSimpleData ToAccountSimpleData() => new()
    {
        accountUID = AccountUID, exp = AccountExp, nickName = NickName, country = CountryCode,
        loadTime = DateTime.UtcNow,
    };

    public int GetLevel() => GameInfoManager.Instance.accountExp.TotalExpToLevel(AccountExp);

    public string GetDisplayName() => string.IsNullOrEmpty(NickName) ? $"User{AccountUID}" : NickName;

    /// <summary>Whether the player may enter an invite code: only newcomers may, and only once.</summary>
    public bool MayNameInviter() => GetLevel() <= HighestLevelOfNewcomers && InviteAccountUID == 0;

    public static string CreateString => """
        CREATE TABLE IF NOT EXISTS `GdAccount` (
            `AccountUID` INTEGER PRIMARY KEY,
            `LastLoginTime` DATETIME NOT NULL,
            `RegDate` DATETIME NOT NULL,
            `AccountExp` INTEGER NOT NULL,
            `NickName` TEXT,
            `CountryCode` TEXT,
            `InviteAccountUID` INTEGER NOT NULL DEFAULT 0,
            `IsShowReview` BOOL NOT NULL DEFAULT 0,
            `IsNew` BOOL NOT NULL DEFAULT 0,
            `IsShowPackageRecommend` BOOL NOT NULL DEFAULT 0,
            `CashBuyCount` INTEGER NOT NULL DEFAULT 0,
            `CashBuyAmount` INTEGER NOT NULL DEFAULT 0)
        """;
}
