using Velmora.Net;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>Leaves the open account for that of another identity: signs in again and reloads the lobby.</summary>
static class PartySwitch
{
    /// <summary>
    /// Begins to switch. It runs on the session, because the window that asks for it may be closed meanwhile.
    /// </summary>
    public static void Begin(ExternalLoginID id) => ClientSession.Instance.Run(Switch(id));

    static IEnumerator<Wait?> Switch(ExternalLoginID id)
    {
        bool hasFailed = false;
        ClientSession.Instance.InitSession(id);
        ClientSession.Instance.Send_LOGIN_REQ(id, onFail: () => hasFailed = true);
        while (ClientSession.IsWaitingFor(nameof(LOGIN_ACK))) yield return null;

        if (hasFailed)
        {
            // The old connection is closed, so the party on the screen can't be played any more.
            MessageBoxes.Announce(new("Link_Switch_Failed"), ZURAdmin.QuitApp);
            yield break;
        }
        LobbyScene.ChangeToLobbyScene();
    }
}
