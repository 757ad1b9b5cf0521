using Brindle.CheatSystem;
using Velmora.Stage;

namespace Velmora.DevTools;

/// <summary>Starts the whole game as players get it, and stays above it with the developers' tools.</summary>
public sealed class DevGame : Component
{
    public const string SceneName = "Game";

    /// <summary>The template for the panel behind the pause panel's test button.</summary>
    [Authored] public QASwitches switchesTemplate = null!;

    /// <summary>The button that opens the ability panel. It is offered while a stage has a hero.</summary>
    [Authored] public SceneObject btnAbilities = null!;

    protected override void OnStarted()
    {
        Scenes.Keep(Object);
        Velmora_HUD.ShowsDeveloperTools = true;

        // The title's own texts are only loaded while there are no others, and the menu has had some.
        StringManager.Forget();
        StringManager.LoadStartupString();
        Scenes.Load("Logo");
    }

    protected override void OnDestroyed() => Velmora_HUD.ShowsDeveloperTools = false;

    protected override void OnFrame()
    {
        btnAbilities.Active = Velmora_BattleScene.Instance?.myUnit is not null;

        // The game's window system comes with the login screen.
        if (!UISystem.HasInstance()) return;
        UIPopup_Cheat.ToggleByKey();
        if (UISystem.Instance.GetTopMostScene() is Velmora_HUD_Pause { testPanel: { ChildCount: 0 } panel })
            switchesTemplate.Copy(panel);
    }
}
