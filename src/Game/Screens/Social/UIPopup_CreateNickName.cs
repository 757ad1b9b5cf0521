using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Asks once for the name that other players see. It closes itself when the server has accepted one.</summary>
public sealed class UIPopup_CreateNickName : UIPopup
{
    [Authored] public InputField nickNameField = null!;
    [Authored] public Button btnClose = null!, btnCreate = null!;

    /// <summary>The text that says why a name is needed.</summary>
    [Authored] public Text text_Status = null!;
    [Authored] public ErrorLine text_Error = null!;

    /// <summary>The sign at the player's house, which shows the name as it is typed.</summary>
    [Authored] public Text signText = null!;
    [Authored] public Animator signSwing = null!;

    [Authored] public AudioInstance? typeSound, acceptedSound;

    readonly WindowRequest request = new();
    string name = "";

    protected override void OnCreated()
    {
        btnClose.Click.Listen(Close);
        btnCreate.Click.Listen(OnClickCreate);
        text_Status.SetKey("UI_친구기능제한");
    }

    [Bindable]
    public void OnValueChanged(string text)
    {
        string before = name;
        name = nickNameField.Text = text.Trim();
        signText.Content = name == "" ? "?" : name;
        signSwing.Play("Swing");
        // A space at the end vanishes as it is typed: without a word the key would seem broken.
        if (name == before || name.Contains(' ')) text_Error.Show(new("UI_닉네임공백있음"));
        else AudioSystem.PlayAudio(typeSound);
    }

    void OnClickCreate()
    {
        if (FaultOf(name) is { } fault) text_Error.Show(fault);
        else request.Send<REGISTER_NICKNAME_ACK>(Register, Recv_REGISTER_NICKNAME_ACK, locks: btnCreate);

        void Register(Action<BaseACK> onAnswer, Action onFail) =>
            ClientSession.Instance.Send_REGISTER_NICKNAME_REQ(name, onAnswer, onFail, text_Error.ShowVerbatim);
    }

    /// <summary>What is wrong with a name, as far as the client can tell; none if it may be sent.</summary>
    static LocalizedKeyArgs? FaultOf(string name) => REGISTER_NICKNAME_REQ.IsValidNickName(name) switch
    {
        ENickNameCheckResult.OK => null,
        ENickNameCheckResult.SpaceBar => new("UI_닉네임공백있음"),
        ENickNameCheckResult.TooLong => new("UI_닉네임길이오버", DB_Account.MAX_NICKNAME_LENGTH),
        _ => new("UI_닉네임비어있음"),
    };

    void Recv_REGISTER_NICKNAME_ACK(REGISTER_NICKNAME_ACK answer)
    {
        if (string.IsNullOrEmpty(GameDataManager.Instance.data.account.dbAccount.NickName)) return;
        AudioSystem.PlayAudio(acceptedSound);
        Close();
    }
}
