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

    static string? askedScene;

    public LocalServer Server { get; private set; } = null!;

    /// <summary>Takes effect after this frame.</summary>
    public static void ReturnToMenu() => RestartIn(MenuScene);

    /// <inheritdoc cref="ReturnToMenu"/>
    public static void RestartIn(string scene) => askedScene = scene;

    /// <exception cref="InvalidDataException">There is no such scene, or the content is damaged.</exception>
    public void Begin(string scene)
    {
        askedScene = null;
        Folders.Persistent = dataFolder;
        Kinds.Register(typeof(DevProgram).Assembly);
        Server = new() { AllowCheats = true, MoreOptions = { ["cdnAddress"] = TestPatchServer.Address } };
        Start.WithAllBundles([.. window is null ? Parts.Headless() : Parts.For(window), Server]);
        OpenOwnContent();
        QASetting.IsInUse = true;
        Start.FirstScene(scene);
        Scenes.Keep(Assets.Load<SceneObject>("exampleproject_scene/MenuButton")!.Copy());
    }

    /// <summary>Call it between frames.</summary>
    public void RestartIfAsked()
    {
        if (askedScene is not { } scene || Runtime.QuitAsked) return;
        window?.OutlivesRun = true;
        Runtime.End();
        Begin(scene);
        window?.OutlivesRun = false;
    }

    /// <summary>The build leaves it beside the game's content. Its package holds the game's too, and replaces it.</summary>
    static void OpenOwnContent()
    {
        string folder = Path.GetFullPath("../devcontent", Folders.Package);
        Bundle.Open(Path.Combine(folder, Package.Name));
        foreach (string file in Directory.GetFiles(Path.Combine(folder, "ContentBundles")))
            if (!Path.HasExtension(file)) ContentBundleLoader.Add(Bundle.Open(file));
    }
}
