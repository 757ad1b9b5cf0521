using Velmora.Core;
using Velmora.Engine;
using Velmora.Net;
using Velmora.Server;

namespace Velmora.Launcher;

/// <summary>Starts the engine with the given parts (window or headless) and loads the first scene.</summary>
public static class Start
{
    /// <summary>Starts the game as players do, with the logo. The patch scene opens the bundles.</summary>
    public static void Game(params EnginePart[] parts)
    {
        const string First = "Logo";
        WarmUp.Begin();
        parts = WithServer(parts);
        Begin(parts, static () => Scenes.LoadHeld(First));
        // A build for a remote server may come without the content that a server needs.
        if (BuiltInServer.IsInUse) StartServer(parts);
        Scenes.Load(First);
    }

    /// <summary>
    /// Ends a run that has asked for another one, and begins that in the same window. Call it between frames.
    /// </summary>
    /// <param name="window">None = headless.</param>
    public static void AgainIfAsked(Action begin, Window? window)
    {
        // Content that is being read ahead would lose its bundles halfway.
        if (!Runtime.RestartAsked || Runtime.QuitAsked || Background.IsBusy) return;
        window?.OutlivesRun = true;
        Runtime.End();
        begin();
        window?.OutlivesRun = false;
    }

    /// <summary>Starts directly in a scene, with all bundles open: for tests and figures.</summary>
    public static void Scene(string name, params EnginePart[] parts) =>
        Scene(name, static () => { }, WithServer(parts));

    /// <param name="openMore">Opens what the scene needs besides the game's own content.</param>
    /// <param name="parts">Without a <see cref="LocalServer"/> nobody answers requests.</param>
    public static void Scene(string name, Action openMore, EnginePart[] parts)
    {
        Begin(parts, () =>
        {
            ContentBundleLoader.LoadAllInPlace();
            if (ContentBundleLoader.failCount > 0)
                throw new InvalidDataException("Not all content that came with the program can be used");
            openMore();
            if (!Assets.HasScene(name)) throw new InvalidDataException($"There is no scene \"{name}\"");
            Scenes.LoadHeld(name);
        });
        StartServer(parts);
        AudioSystem.CreateIfMissing();
        Velmora_Options.data.ApplyOnSettingClose(-1);
        Scenes.Load(name);
    }

    public static EnginePart[] WithServer(EnginePart[] parts) =>
        parts.OfType<LocalServer>().Any() ? parts : [.. parts, new LocalServer()];

    static void StartServer(EnginePart[] parts) => parts.OfType<LocalServer>().SingleOrDefault()?.Start();

    /// <param name="openContent">Also asks for the first scene, which is then read while the window opens.</param>
    static void Begin(EnginePart[] parts, Action openContent)
    {
        Kinds.Register(typeof(MonoSingleton<>).Assembly);
        var content = new OpeningContent(openContent);
        Runtime.Begin([content, .. parts]);
        content.Wait();
        WebRoutes.KnownCertificate = ZURAdminSetting.Instance?.settings.serverFingerprint ?? "";
        Input.Settings = Assets.Load<InputSettings>("Resources/Input") ?? Input.Settings;
    }

    /// <summary>Opens the content while the other parts begin: the window takes long.</summary>
    sealed class OpeningContent(Action openMore) : EnginePart
    {
        BackgroundWork<bool>? work;

        protected override void Begin() => work = Background.Run(() =>
        {
            Package.Open();
            openMore();
        });

        /// <summary>Waits until the content is open, and throws what was wrong with it.</summary>
        public void Wait() => _ = work!.Result;
    }
}
