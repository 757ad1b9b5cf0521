namespace Velmora.DevTools;

/// <summary>Asks a new account for the name of its first character.</summary>
public sealed class UIPopup_CharacterCreate : PrototypePopup
{
    [Authored] public InputField nickName = null!;
    [Authored] public Button btnSubmit = null!;

    protected override void OnStarted() => btnSubmit.Click.Listen(OnClickSubmit);

    void OnClickSubmit()
    {
        if (!string.IsNullOrWhiteSpace(nickName.Text)) RPGLobbyPlayer.localPlayer?.CmdCreateCharacter(nickName.Text);
    }
}
