using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

// The panel in which a newcomer enters the code of whoever invited them.
public sealed partial class UIPopup_Friend
{
    const int CodeLength = 12;

    [Authored] public SceneObject objSubPopup = null!;
    [Authored] public Button btnOpenSubPopup = null!, btnCloseSubPopup = null!, btnSubmitInviteCode = null!;
    [Authored] public InputField inviteCodeField = null!;
    [Authored] public ErrorLine text_Error = null!;
    [Authored] public AudioInstance? newFriendSound;

    /// <summary>The sheet with the list. It also takes the room of the entry button once that has gone.</summary>
    [Authored] public RectPlacement sheet = null!;

    /// <summary>Canvas units that the list's sheet is high once the entry button has gone.</summary>
    [Authored] public float sheetHeightWithoutButton;

    /// <summary>
    /// The UID of the rival who sends every newcomer a letter with an
    /// invite code. It is known here because a taken letter is gone.
    /// </summary>
    [Authored] public long neighbourUID;
    [Authored] public Text textNeighbour = null!;

    readonly WindowRequest request = new();

    /// <summary>Tells that there is one try only, and whose code may be used when no friend has one.</summary>
    LocalizedKeyArgs NeighbourHint => new(
        "Friend_Neighbour",
        REGISTER_NICKNAME_REQ.AccountUIDToHashKey(neighbourUID).AppendColorTag(codeColour),
        DB_Account.HighestLevelOfNewcomers);

    void BindCodeEntry()
    {
        btnOpenSubPopup.Click.Listen(OnClickOpenSubPopup);
        btnCloseSubPopup.Click.Listen(OnCloseSubPopup);
        btnSubmitInviteCode.Click.Listen(OnSubmitInviteCode);
        textNeighbour.SetKeyArgs(NeighbourHint);
    }

    void ShowWayToCodeEntry()
    {
        if (Account.dbAccount.MayNameInviter()) return;
        btnOpenSubPopup.SetVisible(false);
        sheet.SetSize(Axis.Vertical, sheetHeightWithoutButton);
    }

    public void OnClickOpenSubPopup()
    {
        objSubPopup.Active = true;
        inviteCodeField.Focus();
    }

    [Bindable] public void OnCloseSubPopup() => objSubPopup.Active = false;

    public override void OnESC()
    {
        if (objSubPopup.Active) OnCloseSubPopup(); else Close();
    }

    [Bindable]
    public void OnInviteCodeValueChanged(string code) => inviteCodeField.Text = code.Trim().ToUpperInvariant();

    void OnSubmitInviteCode()
    {
        string code = inviteCodeField.Text;
        long inviter = code.Length == CodeLength ? REGISTER_NICKNAME_REQ.NickNameHashToAccountUID(code) : 0;
        if (string.IsNullOrWhiteSpace(code)) text_Error.Show(new("UI_초대코드비어있음"));
        else if (inviter == 0) text_Error.Show(new("UI_초대코드포멧오류"));
        else NameInviter(inviter);
    }

    void NameInviter(long inviter)
    {
        text_Error.Clear();
        request.Send<REGISTER_INVITER_ACK>(Register, OnBefriended, locks: btnSubmitInviteCode);

        void Register(Action<BaseACK> onAnswer, Action onFail) =>
            ClientSession.Instance.Send_REGISTER_INVITER_REQ(inviter, onAnswer, onFail, text_Error.ShowVerbatim);
    }

    void OnBefriended(REGISTER_INVITER_ACK answer)
    {
        ClientSession.Instance.Recv_REGISTER_INVITER_ACK(answer);
        if (nowClose) return;
        AudioSystem.PlayAudio(newFriendSound);
        OnCloseSubPopup();
        UpdateUI();
    }
}
