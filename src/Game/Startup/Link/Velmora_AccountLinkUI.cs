using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>The account window: shows how the player is signed in, links an e-mail address, signs out.</summary>
public sealed class Velmora_AccountLinkUI : UIPopup
{
    /// <summary>The row that offers to link a channel.</summary>
    [ContentKind]
    public sealed class Component_LinkUI
    {
        [Authored] public ELoginChannelCode channelCode;
        [Authored] public SceneObject mainContainer = null!;
    }

    [ContentKind]
    public sealed class ChannelCodeIcon
    {
        [Authored] public ELoginChannelCode channelCode;
        [Authored] public Sprite Icon = null!;
    }

    /// <summary>The icon of the channel by which the player has signed in.</summary>
    [Authored] public Image curLoginIcon = null!;
    [Authored] public Text text_CurLogin = null!;

    /// <summary>The number of the account, by which others can name it.</summary>
    [Authored] public Text text_UserNo = null!;

    /// <summary>The line that names the linked address, or says what one would be good for.</summary>
    [Authored] public Text textAddress = null!;

    [Authored] public Button btnEmail = null!, btnLogOut = null!;
    [Authored] public List<Component_LinkUI> listLinkUIs = [];
    [Authored] public List<ChannelCodeIcon> listIcons = [];

    static PlatformLoginBase Email => PlatformLoginEmail.Instance;
    static ClientSession Session => ClientSession.Instance;

    protected override void OnStarted()
    {
        btnEmail.Click.Listen(OnClickLinkEmail);
        btnLogOut.Click.Listen(AskToLogOut);
        text_UserNo.Content = $"UserID : {GameDataManager.Instance.data.AccountUID}";
    }

    public override void OnShow()
    {
        var current = Session.eLoginChannelCode;
        if (listIcons.Find(i => i.channelCode == current)?.Icon is { } icon) curLoginIcon.Sprite = icon;
        text_CurLogin.SetKey("LOGIN:" + current);
        foreach (var row in listLinkUIs)
            row.mainContainer.Active = row.channelCode != current && !IsLinked(row.channelCode);
        textAddress.SetKeyArgs(AddressText());
    }

    static bool IsLinked(ELoginChannelCode channel) => channel == ELoginChannelCode.Email && Session.LinkedEmail != "";

    /// <summary>
    /// What the line about the address says. Only a remote server keeps the party anywhere else than on this machine.
    /// </summary>
    static LocalizedKeyArgs AddressText() => IsLinked(ELoginChannelCode.Email)
        ? new(BuiltInServer.KeyHere("Link_Address"), Session.LinkedEmail)
        : new(BuiltInServer.KeyHere("Link_Why"));

    // ---- signing out ----

    static void AskToLogOut()
    {
        var question = Session.LinkedEmail == "" ? "Link_LogOut_Ask" : "Link_LogOut_Ask_Address";
        MessageBoxes.Ask(new(question), OnLogOut);
    }

    /// <summary>Signs out and quits; the next start shows the sign-in buttons.</summary>
    static void OnLogOut()
    {
        Session.eLoginChannelCode = ELoginChannelCode.eNone;

        // The service may be slow to answer. Until the game quits, there is nothing left to do in it.
        ClientSession.IncWaitingCount(nameof(OnLogOut));
        PlatformLoginEmail.Instance.SignOut(ZURAdmin.QuitApp);
    }

    // ---- linking ----

    void OnClickLinkEmail()
    {
        if (Email.IsExistAccount) OnCompleteProviderLogin();
        else UIPopup_Email_Login.Open(onSignedIn: OnCompleteProviderLogin);
    }

    /// <summary>Links a new address to this party; for one that has a party, offers to switch to that.</summary>
    void OnCompleteProviderLogin()
    {
        Session.Send_QUERY_DEVICE_ACCOUNT_REQ([Email.internalAccountInfo], OnAnswer, onFail: ForgetAddress);

        void OnAnswer(BaseACK answer)
        {
            var owned = ((QUERY_DEVICE_ACCOUNT_ACK)answer).listInfo.Find(i => i.ChannelCode == Email.eChannelCode);
            if (owned is null) Send_ACCOUNT_LINK_REQ(onLinked: TellLinked);
            else AskToSwitch(GameInfoManager.Instance.accountExp.TotalExpToLevel(owned.accountExp));
        }
    }

    static void AskToSwitch(int level) => MessageBoxes.Ask(
        new("계정연동_이메일플레이기록", Email.email, level),
        onYes: () => Send_ACCOUNT_LINK_REQ(onLinked: PartySwitch.Begin),
        onNo: ForgetAddress,
        onDismissed: ForgetAddress);

    static void Send_ACCOUNT_LINK_REQ(Action<ExternalLoginID> onLinked)
    {
        Session.Send_ACCOUNT_LINK_REQ(Email.externalLoginID, OnAnswer, onFail: ForgetAddress);

        void OnAnswer(BaseACK answer)
        {
            if (answer is ACCOUNT_LINK_ACK { result: true } link)
            {
                Session.AccountLinkComplete(link.ID);
                onLinked(link.ID);
                return;
            }
            ForgetAddress();
            MessageBoxes.Tell(new("계정연동_실패"));
        }
    }

    void TellLinked(ExternalLoginID id)
    {
        MessageBoxes.Tell(new("계정연동_성공이메일", id.Email));
        if (this) OnShow();
    }

    /// <summary>
    /// Forgets the address, so that the next try shows the form again. The provider is gone when the game is ending.
    /// </summary>
    static void ForgetAddress()
    {
        if (PlatformLoginEmail.HasInstance()) PlatformLoginEmail.Instance.SignOut();
    }
}
