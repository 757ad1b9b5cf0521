using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>Lets the player reach his account in another way too, so that he keeps it when this device is gone.</summary>
public sealed class Velmora_AccountLinkUI : UIPopup
{
    /// <summary>What offers one of the channels.</summary>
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

    /// <summary>How the player has signed in this time.</summary>
    [Authored] public Image curLoginIcon = null!;
    [Authored] public Text text_CurLogin = null!;

    /// <summary>Number of the account, by which others can name it.</summary>
    [Authored] public Text text_UserNo = null!;

    [Authored] public Button btnEmail = null!, btnLogOut = null!;
    [Authored] public List<Component_LinkUI> listLinkUIs = [];
    [Authored] public List<ChannelCodeIcon> listIcons = [];

    static PlatformLoginBase Email => PlatformLoginEmail.Instance;

    protected override void OnStarted()
    {
        btnEmail.Click.Listen(OnClickLinkEmail);
        btnLogOut.Click.Listen(AskToLogOut);
        text_UserNo.Content = $"UserID : {GameDataManager.Instance.data.AccountUID}";
    }

    public override void OnShow()
    {
        var current = ClientSession.Instance.eLoginChannelCode;
        if (listIcons.Find(i => i.channelCode == current)?.Icon is { } icon) curLoginIcon.Sprite = icon;
        text_CurLogin.SetKey("LOGIN:" + current);
        foreach (var row in listLinkUIs) row.mainContainer.Active = row.channelCode != current;
    }

    void AskToLogOut() => UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo")?.SetData(new("Link_LogOut_Ask"), OnLogOut);

    /// <summary>The game ends, and the next start asks again how to sign in.</summary>
    void OnLogOut()
    {
        ClientSession.Instance.eLoginChannelCode = ELoginChannelCode.eNone;
        PlatformLoginEmail.Instance.SignOut(ZURAdmin.QuitApp);
    }

    void OnClickLinkEmail()
    {
        if (Email.IsExistAccount) OnCompleteProviderLogin(Email);
        else if (UISystem.Instance.Show<UIPopup_Email_Login>("UIPopup_Email_Login") is { } popup) popup.onEmailLoginSuccess = _ =>
        {
            popup.OnClickClose();
            OnCompleteProviderLogin(Email);
        };
    }

    /// <summary>Whoever has an account there already is asked first.</summary>
    void OnCompleteProviderLogin(PlatformLoginBase provider) => ClientSession.Instance.Send_QUERY_DEVICE_ACCOUNT_REQ([provider.internalAccountInfo], answer =>
    {
        if (((QUERY_DEVICE_ACCOUNT_ACK)answer).listInfo.Find(i => i.ChannelCode == provider.eChannelCode) is not { } known)
        {
            Send_ACCOUNT_LINK_REQ(provider);
            return;
        }
        int level = GameInfoManager.Instance.accountExp.TotalExpToLevel(known.accountExp);
        UISystem.Instance.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo")?.SetData(new("계정연동_이메일플레이기록", provider.email, level), () => Send_ACCOUNT_LINK_REQ(provider));
    });

    void Send_ACCOUNT_LINK_REQ(PlatformLoginBase provider) => ClientSession.Instance.Send_ACCOUNT_LINK_REQ(provider.externalLoginID, answer =>
    {
        var link = (ACCOUNT_LINK_ACK)answer;
        if (link.result) ClientSession.Instance.AccountLinkComplete(link.ID);
        var box = UISystem.Instance.ShowMsgBox<UIMessageBox_OK>("UIMessageBox_OK");
        box?.SetData(link.result ? new("계정연동_성공이메일", provider.email) : new("계정연동_실패"));
        if (this) OnShow();
    });
}
