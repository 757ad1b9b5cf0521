using Velmora.Server;

namespace Velmora.DevTools;

/// <summary>
/// Starts the game's engine with the developers' content and a server that accepts cheats. Leaving a scene begins a new
/// run, so whatever the scene has changed is gone: window table, language, volumes, pauses, connections.
/// </summary>
/// <param name="window">None = headless.</param>
public sealed class DevProgram(string dataFolder, Window? window = null)
{
    public const string MenuScene = "Examples";

    static readonly PerRun<string?> askedScene = new();

    public LocalServer Server { get; private set; } = null!;

    /// <summary>Returns to the menu of scenes, between two frames.</summary>
    public static void ReturnToMenu() => RestartIn(MenuScene);

    /// <inheritdoc cref="ReturnToMenu"/>
    public static void RestartIn(string scene) => askedScene.Value = scene;

    /// <exception cref="InvalidDataException">There is no such scene, or the content is damaged.</exception>
    public void Begin(string scene)
    {
        Folders.Persistent = dataFolder;
        Server = new() { AllowCheats = true, MoreOptions = { ["cdnAddress"] = TestPatchServer.Address } };
        DevStart.Scene(scene, [.. window is null ? Parts.Headless() : Parts.For(window), Server]);
        QASetting.IsInUse = true;
        Scenes.Keep(Assets.Load<SceneObject>("exampleproject_scene/MenuButton")!.Copy());
    }

    /// <summary>Starts the run that was asked for. Call it between frames.</summary>
    public void RestartIfAsked()
    {
        if (askedScene.Value is not { } scene || Runtime.QuitAsked) return;

        // Content that is being read ahead would lose its bundles halfway.
        if (Background.IsBusy) return;
        window?.OutlivesRun = true;
        Runtime.End();
        Begin(scene);
        window?.OutlivesRun = false;
    }
}
