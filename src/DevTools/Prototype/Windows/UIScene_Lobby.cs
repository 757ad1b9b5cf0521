namespace Velmora.DevTools;

/// <summary>The prototype's lobby: who is logged in, and the way into the battle.</summary>
public sealed class UIScene_Lobby : UIScene
{
    [Authored] public Text textAccount = null!;

    /// <summary>The button for the inventory. Nothing is bound to it.</summary>
    [Authored] public Button btnInventory = null!;

    [Authored] public Button btnBattle = null!;

    protected override void OnStarted()
    {
        btnBattle.Click.Listen(OnClickBattle);
        if (RPGLobbyPlayer.localPlayer is { } me)
            textAccount.Content = $"{me.NickName}\nAccount {me.AccountUID()}, character {me.CharUID()}";
    }

    static void OnClickBattle() => RPGLobbyPlayer.localPlayer?.Cmd_StartBattle();

    /// <summary>Keeps the window open: nothing would open it again.</summary>
    public override void OnESC() { }
}
