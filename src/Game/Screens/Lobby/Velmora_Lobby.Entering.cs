using Velmora.Ui;

namespace Velmora.Screens;

// The way into the lobby, for those who are not there yet.
public sealed partial class Velmora_Lobby
{
    const string SceneName = "Velmora_Lobby";

    /// <summary>The picture may be fine here, whatever the player has chosen for battles.</summary>
    internal const int Quality = 2;

    /// <summary>Opened as soon as the lobby stands, once.</summary>
    public static string reservedUI = "";

    /// <summary>The lobby that gets ready behind the present scene; none while nobody has asked for it.</summary>
    public static SceneLoad? sceneAsyncOperation { get; private set; }

    static Velmora_Lobby() => Runtime.Ended += () => (reservedUI, sceneAsyncOperation) = ("", null);

    /// <summary>Gets the lobby ready behind the present scene.</summary>
    public static void PreloadLobbyScene()
    {
        if (sceneAsyncOperation is not null) return;
        sceneAsyncOperation = Scenes.LoadHeld(SceneName);
        Scenes.ActiveChanged += OnLobbyScene;
    }

    public static void ChangeToLobbyScene()
    {
        PreloadLobbyScene();
        sceneAsyncOperation!.Release();
    }

    static void OnLobbyScene(Scene previous, Scene next)
    {
        if (next.Name != SceneName) return;      // another run began meanwhile
        Scenes.ActiveChanged -= OnLobbyScene;
        sceneAsyncOperation = null;
        Velmora_Options.data.ApplyOnSettingClose(Quality);
        _ShowReservedUI();
    }

    static void _ShowReservedUI()
    {
        if (reservedUI != "") UISystem.Instance.Show(reservedUI);
        reservedUI = "";
    }
}
