using Velmora.Core;
using Velmora.Engine;
using Velmora.Server;

namespace Velmora.Launcher;

/// <summary>Brings the game to its first scene, whatever parts it is played with.</summary>
public static class Start
{
    /// <summary>As players start it: from the logo on. The content is opened on the way.</summary>
    public static void Game(params EnginePart[] parts)
    {
        Begin(parts);
        Scenes.Load("Logo");
    }

    /// <summary>Right in a scene, with all content at hand.</summary>
    public static void Scene(string name, params EnginePart[] parts)
    {
        Begin(parts);
        ContentBundleLoader.LoadAll_FromStreamingAsset();
        if (ContentBundleLoader.failCount > 0) throw new InvalidDataException("Not all content that came with the program can be used");
        ResourceManager.LoadOrCache<SceneObject>("Resources/Audio/AudioSystem", true)?.Copy();
        Velmora_Options.data.ApplyOnSettingClose(-1);
        Scenes.Load(name);
    }

    static void Begin(EnginePart[] parts)
    {
        Kinds.Register(typeof(MonoSingleton<>).Assembly);
        Runtime.Begin([.. parts, new LocalServer()]);
        Package.Open();
        WebRoutes.KnownCertificate = ZURAdminSetting.Instance?.settings.serverFingerprint ?? "";
        Input.Settings = Assets.Load<InputSettings>("Resources/Input") ?? Input.Settings;
    }
}
