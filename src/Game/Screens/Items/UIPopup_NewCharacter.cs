using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Presents a hero who has just joined.</summary>
public sealed class UIPopup_NewCharacter : UIPopup
{
    [Authored] public LobbyEntity? lobbyEntity;

    protected override void OnStarted() => lobbyEntity!.PlayAnim();

    [Bindable] public void GotoLobby() => Close();
}
