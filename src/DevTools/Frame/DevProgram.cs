using Velmora.Launcher;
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

    static readonly PerRun<string> nextScene = new(MenuScene);

    public LocalServer Server { get; private set; } = null!;

    /// <summary>Returns to the menu of scenes, between two frames.</summary>
    public static void ReturnToMenu() => RestartIn(MenuScene);

    /// <inheritdoc cref="ReturnToMenu"/>
    public static void RestartIn(string scene)
    {
        nextScene.Value = scene;
        Runtime.Restart();
    }

    /// <exception cref="InvalidDataException">There is no such scene, or the content is damaged.</exception>
    public void Begin(string scene)
    {
        Folders.Persistent = dataFolder;
        Server = new() { AllowCheats = true, MoreOptions = { ["cdnAddress"] = TestPatchServer.Address } };
        DevStart.Scene(scene, [.. window is null ? Parts.Headless() : Parts.For(window), Server]);
        QASetting.IsInUse = true;
        Scenes.Keep(Assets.Load<SceneObject>("exampleproject_scene/MenuButton")!.Copy());
    }

    /// <inheritdoc cref="Start.AgainIfAsked"/>
    public void RestartIfAsked()
    {
        if (Runtime.RestartAsked) BeginAgain(nextScene.Value);
    }

    void BeginAgain(string scene) => Start.AgainIfAsked(() => Begin(scene), window);
}
