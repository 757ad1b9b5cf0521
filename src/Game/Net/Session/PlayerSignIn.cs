using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net;

/// <summary>Knows who plays: his identity, how he signs in, and the account that the server has for him.</summary>
sealed class PlayerSignIn
{
    const int FirstGuide = 0;

    /// <summary>The player's identity; null until he signs in.</summary>
    public ExternalLoginID? Identity { get; set; }

    /// <summary>The e-mail address that signs in to the account; empty if it has none.</summary>
    public string LinkedEmail { get; private set; } = "";

    /// <summary>Whether the server has accepted the player, and his account is here.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>How the player signs in; remembered for the next start.</summary>
    public ELoginChannelCode Channel
    {
        get => string.IsNullOrWhiteSpace(Identity?.AccountID) ? RememberedSignIn.Channel : Identity.ChannelCode;
        set => RememberedSignIn.Channel = value;
    }

    /// <summary>Switches to the linked identity, also for the next start.</summary>
    public void SwitchTo(ExternalLoginID linked)
    {
        Identity = linked;
        Channel = linked.ChannelCode;
        if (linked.ChannelCode == ELoginChannelCode.Email) LinkedEmail = linked.Email;
    }

    // ---- the request ----

    /// <summary>Begins a sign-in: makes its request, and tells outside services who the player is.</summary>
    public LOGIN_REQ Begin(ExternalLoginID id)
    {
        if (id.GetHashString() != Identity?.GetHashString()) throw new InvalidOperationException("Login id not match");
        CrashReports.UserId = Velmora_Analytics.Attribution.UserId = RememberedSignIn.Anonymous(id.AccountID);
        return RequestFor(id);
    }

    public static LOGIN_REQ RequestFor(ExternalLoginID id) => new()
    {
        ID = id,
        clientInfo = new()
        {
            version = Application.Version,
            os = Device.Os,
            platform = (int)Device.Platform,
            localDateTime = DateTime.Now,
            UTC_Offset = TimeZoneInfo.Local.GetUtcOffset(DateTime.UtcNow).Hours,
            pushMessagingToken = PushNotification.recievedToken,
            deviceID = Device.UniqueId,
            CountryCode = ZURAdmin.Instance.countryCode,
        },
    };

    // ---- the answer ----

    /// <summary>Takes over the account. A running stage goes on when it is the same account, read again.</summary>
    public void Complete(LOGIN_ACK login)
    {
        var manager = GameDataManager.Instance;
        var before = manager.data;
        var now = CopyOf(login);
        if (now.AccountUID == before.AccountUID) now.UpdatePlayData(now.playData.WithStageOf(before.playData));
        manager.data = now;
        LinkedEmail = login.linkedEmail;
        Velmora_Analytics.Login();
        if (!login.serverData.IsGuideComplete(FirstGuide)) manager.ChangeChar(FindStartHero());
        IsComplete = true;

        LocalNotifications.Service.DismissAll();
        if (login.dbAccount.IsNew)
        {
            Velmora_Analytics.SignUp();
            Velmora_Analytics.LogEvent(Velmora_Analytics.firstLogin);
        }
        ClientSession.Screen?.PlanReminders(login.dbAccount.IsNew);
        Channel = Identity!.ChannelCode;
    }

    static TotalGameData CopyOf(LOGIN_ACK login)
    {
        login.accountEquip.SetInventory(login.inventory);
        return new()
        {
            inventory = login.inventory,
            account = new()
            {
                dbAccount = login.dbAccount,
                rankGameData = login.rankGameData,
                ability = login.ability,
                playData = login.playData,
                keyValues = login.keyValues,
                character = login.characters,
                accountEquip = login.accountEquip,
                agreeData = login.agrees,
                postBox = login.postBox,
                battlePass = login.battlePass,
                serverData = login.serverData,
                achieveData = login.achieveData,
                friendData = login.friendData,
            },
        };
    }

    /// <summary>The hero with whom a new player begins.</summary>
    static EHeroType FindStartHero()
    {
        var service = ZURAdmin.Instance;
        var option = service.IsLoginSuccess ? service.GetOption(GameDataManager.StartHeroOption) : "";
        return Enum.TryParse(option, out EHeroType hero) ? hero : EHeroType.eQuessa;
    }
}
