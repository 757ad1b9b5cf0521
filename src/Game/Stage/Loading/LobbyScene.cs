using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>Leads into the lobby, from the sign-in and from the end of a run.</summary>
public static class LobbyScene
{
    /// <summary>The level of graphics quality in the lobby, whatever the player has chosen for battles.</summary>
    internal const int Quality = 2;

    /// <summary>The name of a window to open once, as soon as the lobby is active; empty = none.</summary>
    public static string reservedUI => windowToOpen.Value;
    static readonly PerRun<string> windowToOpen = new("");

    /// <summary>The background load of the lobby; null while there is none.</summary>
    public static SceneLoad? sceneAsyncOperation => load.Value;
    static readonly PerRun<SceneLoad?> load = new();

    /// <summary>The run that has just been won, when it was the first in its world.</summary>
    static readonly PerRun<StagePlayData?> lastPlayData = new();

    /// <summary>Loads the lobby in the background without activating it.</summary>
    public static void PreloadLobbyScene()
    {
        if (sceneAsyncOperation is not null) return;
        load.Value = Scenes.LoadHeld(ILobby.SceneName);
        Scenes.ActiveChanged += OnLobbyScene;
    }

    /// <summary>
    /// Preloads the heroes' figures. It needs the tables. The account
    /// is not known yet, but most heroes wear their default avatar.
    /// </summary>
    public static void PreloadHeroes()
    {
        var units = GameInfoManager.Instance.unit;
        foreach (var hero in units.table.GetCurrent().Values)
            units.table_Avatar.Find(hero.DefaultAvatar)?.PreloadAsset();
    }

    public static void ChangeToLobbyScene()
    {
        PreloadLobbyScene();
        sceneAsyncOperation!.Release();
    }

    static void OnLobbyScene(Scene previous, Scene next)
    {
        if (next.Name != ILobby.SceneName) return;      // another run began meanwhile
        Scenes.ActiveChanged -= OnLobbyScene;
        load.Value = null;
        ResourceManager.Instance.isLoadComplete();      // moves the preloaded heroes into the cache
        Velmora_Options.data.ApplyOnSettingClose(Quality);
        _ShowReservedUI();
    }

    /// <summary>Keeps the first win in a world until the lobby celebrates it.</summary>
    public static void KeepWin(StagePlayData run) => lastPlayData.Value = run;

    /// <summary>Hands over the win to celebrate, once; none if there is none.</summary>
    public static StagePlayData? TakeWin()
    {
        var won = lastPlayData.Value;
        lastPlayData.Value = null;
        return won;
    }

    /// <summary>Has a window opened as soon as the lobby is active.</summary>
    public static void Reserve(string window) => windowToOpen.Value = window;

    static void _ShowReservedUI()
    {
        if (reservedUI != "") UISystem.Instance.Show(reservedUI);
        windowToOpen.Value = "";
    }
}
