using Brindle.CheatSystem;
using Velmora.Stage;

namespace Velmora.DevTools;

/// <summary>Starts the whole game as players get it, and stays above it with the developers' tools.</summary>
public sealed class DevGame : Component
{
    public const string SceneName = "Game";

    /// <summary>Fills the panel behind the pause panel's test button.</summary>
    [Authored] public QASwitches switchesTemplate = null!;

    protected override void OnStarted()
    {
        Scenes.Keep(Object);
        Velmora_HUD.ShowsDeveloperTools = true;
        Scenes.Load("Logo");
    }

    protected override void OnDestroyed() => Velmora_HUD.ShowsDeveloperTools = false;

    protected override void OnFrame()
    {
        // The title has a window system of its own, without the game's table.
        if (!UISystem.HasInstance()) return;
        UIPopup_Cheat.ToggleByKey();
        if (UISystem.Instance.GetTopMostScene() is Velmora_HUD_Pause { testPanel: { ChildCount: 0 } panel })
            switchesTemplate.Copy(panel);
    }
}
