namespace Velmora.DevTools;

using static Velmora.Ui.UISystem;

/// <summary>The windows of the examples. None names its scenes, so they stay open when the scene changes.</summary>
public static class ExampleWindows
{
    const string Folder = "Assets/ExampleProject/Scene/SceneFlow/";

    public static UIDef Main => Named(nameof(UIScene_Main), UIDef.EType.Scene);
    public static UIDef Dungeon => Named(nameof(UIScene_Dungeon), UIDef.EType.Scene);
    public static UIDef PopupTest => Named(nameof(UIScene_PopupTest), UIDef.EType.Popup);

    public static UIDef[] Boxes =>
    [
        Named(nameof(UIMessageBox_YesNo), UIDef.EType.MessageBox),
        Named(nameof(UIMessageBox_OK), UIDef.EType.MessageBox),
    ];

    /// <summary>Creates the window system unless it exists, and replaces its table.</summary>
    public static void Install(List<UIDef> windows)
    {
        GameWindows.InitUISystem();
        UISystem.Instance.SetDefinitions(windows);
    }

    static UIDef Named(string name, UIDef.EType type) => new(name, Folder + name, type);
}
