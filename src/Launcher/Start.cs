using Velmora.Core;
using Velmora.Engine;
using Velmora.Net;
using Velmora.Server;

namespace Velmora.Launcher;

/// <summary>Starts the engine with the given parts (window or headless) and loads the first scene.</summary>
public static class Start
{
    /// <summary>The normal start, with the logo. The patch scene opens the bundles.</summary>
    public static void Game(params EnginePart[] parts)
    {
        WarmUp.Begin();
        parts = WithServer(parts);
        Begin(parts);
        // A build for a remote server may come without the content that a server needs.
        if (BuiltInServer.IsInUse) StartServer(parts);
        Scenes.Load("Logo");
    }

    /// <summary>For tests and figures: opens all bundles and starts directly in a scene.</summary>
    public static void Scene(string name, params EnginePart[] parts)
    {
        WithAllBundles(WithServer(parts));
        FirstScene(name);
    }

    /// <summary>Starts the engine and opens all bundles, but no scene yet.</summary>
    public static void WithAllBundles(EnginePart[] parts)
    {
        Begin(parts);
        StartServer(parts);
        ContentBundleLoader.LoadAllInPlace();
        if (ContentBundleLoader.failCount > 0)
            throw new InvalidDataException("Not all content that came with the program can be used");
    }

    /// <summary>Follows <see cref="WithAllBundles"/>.</summary>
    public static void FirstScene(string name)
    {
        if (!Assets.HasScene(name)) throw new InvalidDataException($"There is no scene \"{name}\"");

        AudioSystem.CreateIfMissing();
        Velmora_Options.data.ApplyOnSettingClose(-1);
        Scenes.Load(name);
    }

    public static EnginePart[] WithServer(EnginePart[] parts) =>
        parts.OfType<LocalServer>().Any() ? parts : [.. parts, new LocalServer()];

    static void StartServer(EnginePart[] parts) => parts.OfType<LocalServer>().SingleOrDefault()?.Start();

    static void Begin(EnginePart[] parts)
    {
        Kinds.Register(typeof(MonoSingleton<>).Assembly);
        Runtime.Begin(parts);
        Package.Open();
        WebRoutes.KnownCertificate = ZURAdminSetting.Instance?.settings.serverFingerprint ?? "";
        Input.Settings = Assets.Load<InputSettings>("Resources/Input") ?? Input.Settings;
    }
}
