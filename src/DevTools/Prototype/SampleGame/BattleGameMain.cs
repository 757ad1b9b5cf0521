/*
 * Brings up the prototype's scene. The game's tables are loaded on creation; the start then
 * installs the windows and opens the connection popup, from which login, lobby and battle follow.
 * After that, each frame only polls the key for the cheat window.
 */
using Brindle.CheatSystem;
using Velmora.Data;

namespace Velmora.DevTools;

using static Velmora.Ui.UISystem.UIDef;

/// <summary>The scene of the networked prototype, with its own table of windows and the cheat console.</summary>
public sealed class BattleGameMain : Component
{
    public const string SceneName = "BattleGame";

    [Authored] public Text version = null!;

    /// <summary>The standing heroes need their rows.</summary>
    protected override void OnCreated()
    {
        GameInfoManager.Instance.Init();
        GameInfoManager.Instance.LoadAll();
    }

    protected override void OnStarted()
    {
        version.Content = Application.Version;
        // The first text of an entry is the name given to UISystem's Show and Close, often as
        // nameof of the window's class, so renaming such a class means changing its entry too.
        ExampleWindows.Install(
        [
            new("UIScene_Lobby", "ABResources/UIScene_Lobby", EType.Scene),
            new("UIScene_Battle", "ABResources/UIScene_Battle", EType.Scene),
            new("UIPopup_Connection", "ABResources/UIPopup_Connection", EType.Popup),
            new("UIPopup_Login", "ABResources/UIPopup_Login", EType.Popup),
            new("UIPopup_CharacterCreate", "Resources/UIPopup_CharacterCreate", EType.Popup),
            new("UIPopup_Cheat", "ABResources/UIPopup_Cheat", EType.Popup),
            .. ExampleWindows.Boxes,
            new("Velmora_HUD", "ABResources/UI/BattleHUD_Velmora", EType.Scene, "Stage_*", "Velmora"),
        ]);
        UISystem.Instance.Show("UIPopup_Connection");
    }

    protected override void OnFrame() => UIPopup_Cheat.ToggleByKey();
}
