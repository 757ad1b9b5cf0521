namespace Velmora.DevTools;

/// <summary>What lies over the prototype's battle: one button, with which the host calls a monster.</summary>
public sealed class UIScene_Battle : UIScene
{
    [Authored] public Button btnMenu = null!;

    protected override void OnStarted()
    {
        btnMenu.Click.Listen(OnClickMenu);
        btnMenu.Interactable = RPGNetworkManager.instance.Host is not null;
    }

    public void OnClickMenu()
    {
        if (BattlePlayer.localPlayer is { } player) BattleMonster.CreateInstance(player.Position);
    }

    public override void OnESC() { }
}
