using Velmora.Data;

namespace Velmora.Net;

// Signing in, the player's profile, and account linking.
public sealed partial class ClientSession
{
    public void Send_LOGIN_REQ(ExternalLoginID ID, Action? onFail = null) => SendPacket(signIn.Begin(ID), onFail);

    public void Recv_LOGIN_ACK(BaseACK packet)
    {
        var before = dataManager.data.account.dbAccount;
        signIn.Complete((LOGIN_ACK)packet);
        if (dataManager.data.AccountUID != before.AccountUID) return;
        ReportAccountExp(before.AccountExp);      // an answer that brought some may have been lost
        ReportAgain(before);
    }

    /// <summary>
    /// Tells the server again which one-time popups the player has seen, if it doesn't know: a notice gets no answer, so
    /// nobody notices when it is lost with the connection.
    /// </summary>
    void ReportAgain(DB_Account before)
    {
        var account = dataManager.data.account.dbAccount;
        if (before.IsShowPackageRecommend && !account.IsShowPackageRecommend) Send_SHOW_PACKAGE_RECOMMEND_NOT();
        if (!before.IsShowReview || account.IsShowReview) return;
        account.IsShowReview = true;
        Send_SHOW_REVIEW_POPUP_NOT();
    }

    /// <summary>
    /// Reloads the account without the wait spinner: the player may be in the middle of a fight. If the server refuses
    /// him now, he learns at the title what to do.
    /// </summary>
    /// <param name="openedWith">
    /// The identity that the login key belongs to. Linking may have changed LoginID since.
    /// </param>
    void ReadAccountAgain(ExternalLoginID openedWith)
    {
        pendingRequests.Add(new(nameof(LOGIN_ACK), OnRefused: static why =>
            Screen?.Say(LocalizedKeyArgs.FromString(why), Runtime.Restart)));
        transport!.SendPacket(PlayerSignIn.RequestFor(openedWith));
    }

    public void Send_UPDATE_AGREEMENT_REQ(Action<BaseACK>? onRecieve = null, Action? onFail = null)
    {
        var request = new UPDATE_AGREEMENT_REQ { agreementData = dataManager.data.account.agreeData };
        SendPacket<UPDATE_AGREEMENT_ACK>(request, onRecieve, onFail);
    }

    public void Send_GUIDE_COMPLETE_REQ(int guideID, Action? onFail = null) =>
        SendPacket(new GUIDE_COMPLETE_REQ { guideID = guideID }, onFail);

    public void Send_REGISTER_NICKNAME_REQ(
        string nickName, Action<BaseACK>? onRecieve = null, Action? onFail = null, Action<string>? onRefused = null) =>
        Send(new REGISTER_NICKNAME_REQ { NickName = nickName }, onRecieve, onFail, onRefused);

    // ---- several ways to sign in to one account ----

    public void Send_QUERY_DEVICE_ACCOUNT_REQ(
        List<QUERY_DEVICE_ACCOUNT_REQ.InternalAccountInfoReq> listInfo,
        Action<BaseACK>? onRecieve = null, Action? onFail = null) =>
        Send(new QUERY_DEVICE_ACCOUNT_REQ { listInfo = [.. listInfo] }, onRecieve, onFail);

    /// <summary>
    /// Asks to link the account to another identity. Pass that of the answer to <see cref="AccountLinkComplete"/>.
    /// </summary>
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

    /// <summary>Switches to the linked identity, also for the next start.</summary>
    public void AccountLinkComplete(ExternalLoginID LoginID) => signIn.SwitchTo(LoginID);
}
