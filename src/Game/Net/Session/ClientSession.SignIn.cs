using System.Security.Cryptography;
using System.Text;
using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net;

// Signing in, the player's profile, and account linking.
public sealed partial class ClientSession
{
    const int FirstGuide = 0;

    public void Send_LOGIN_REQ(ExternalLoginID ID, Action? onFail = null)
    {
        if (ID.GetHashString() != LoginID?.GetHashString()) throw new InvalidOperationException("Login id not match");
        CrashReports.UserId = Velmora_Analytics.Attribution.UserId = Anonymous(ID.AccountID);
        SendPacket(SignInAs(ID), onFail);
    }

    static LOGIN_REQ SignInAs(ExternalLoginID ID) => new()
    {
        ID = ID,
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

    /// <summary>
    /// A stable hash for external services. The raw guest id would let anybody sign in as that guest.
    /// </summary>
    static string Anonymous(string id) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(id)), 0, 16);

    public void Recv_LOGIN_ACK(BaseACK packet)
    {
        var login = (LOGIN_ACK)packet;
        var (before, now) = (dataManager.data, CopyOf(login));
        if (now.AccountUID == before.AccountUID) now.UpdatePlayData(now.playData.WithStageOf(before.playData));
        dataManager.data = now;
        LinkedEmail = login.linkedEmail;
        Velmora_Analytics.Login();
        if (!login.serverData.IsGuideComplete(FirstGuide)) dataManager.ChangeChar(StartHero);
        IsReadyForStart = true;

        LocalNotifications.Service.DismissAll();
        if (login.dbAccount.IsNew)
        {
            Velmora_Analytics.SignUp();
            Velmora_Analytics.LogEvent(Velmora_Analytics.firstLogin);
        }
        Screen?.PlanReminders(login.dbAccount.IsNew);
        eLoginChannelCode = LoginID!.ChannelCode;
    }

    /// <summary>Reloads the account without the wait spinner: the player may be in the middle of a fight.</summary>
    /// <param name="openedWith">
    /// The identity that the login key belongs to. Linking may have changed LoginID since.
    /// </param>
    void ReadAccountAgain(ExternalLoginID openedWith)
    {
        openRequests.Add(new(nameof(LOGIN_ACK), OnFail: null, OnRefused: null));
        transport!.SendPacket(SignInAs(openedWith));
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

    static EHeroType StartHero
    {
        get
        {
            var service = ZURAdmin.Instance;
            var option = service.IsLoginSuccess ? service.GetOption(GameDataManager.StartHeroOption) : "";
            return Enum.TryParse(option, out EHeroType hero) ? hero : EHeroType.eQuessa;
        }
    }

    public void Send_UPDATE_AGREEMENT_REQ(Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new UPDATE_AGREEMENT_REQ { agreementData = dataManager.data.account.agreeData };
        SendPacket<UPDATE_AGREEMENT_ACK>(request, onRecieve, onFail);
    }

    public void Recv_UPDATE_AGREEMENT_ACK(BaseACK packet) => Merge(packet);

    public void Send_GUIDE_COMPLETE_REQ(int guideID, Action? onFail = null) =>
        SendPacket(new GUIDE_COMPLETE_REQ { guideID = guideID }, onFail);

    public void Recv_GUIDE_COMPLETE_ACK(BaseACK packet) => Merge(packet);

    public void Send_REGISTER_NICKNAME_REQ(
        string nickName, Action<BaseACK>? onRecieve = null, Action? onFail = null, Action<string>? onRefused = null) =>
        Send(new REGISTER_NICKNAME_REQ { NickName = nickName }, onRecieve, onFail, onRefused);

    public void Recv_REGISTER_NICKNAME_ACK(BaseACK packet) => Merge(packet);

    // ---- several ways to sign in to one account ----

    public void Send_QUERY_DEVICE_ACCOUNT_REQ(
        List<QUERY_DEVICE_ACCOUNT_REQ.InternalAccountInfoReq> listInfo,
        Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new QUERY_DEVICE_ACCOUNT_REQ { listInfo = [.. listInfo] }, onRecieve, onFail);

    /// <summary>Then pass the identity of the answer to <see cref="AccountLinkComplete"/>.</summary>
    public void Send_ACCOUNT_LINK_REQ(ExternalLoginID toID, Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new ACCOUNT_LINK_REQ
        {
            fromID = LoginID!,
            toID = toID,
            fromAccountUID = dataManager.data.AccountUID,
            platform = (int)Device.Platform,
            CountryCode = ZURAdmin.Instance.countryCode,
        };
        Send(request, onRecieve, onFail);
    }
}
