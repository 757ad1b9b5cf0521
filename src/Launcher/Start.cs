using Velmora.Core;
using Velmora.Engine;
using Velmora.Server;

namespace Velmora.Launcher;

/// <summary>Brings the game to its first scene, whatever parts it is played with.</summary>
public static class Start
{
    const string FirstScene = "FirstLight";

    public static void Game(params EnginePart[] parts)
    {
        Kinds.Register(typeof(MonoSingleton<>).Assembly);
        Runtime.Begin([.. parts, new LocalServer()]);
        Package.Open();
        ContentBundleLoader.LoadAll_FromStreamingAsset();
        Input.Settings = Assets.Load<InputSettings>("Resources/Input") ?? Input.Settings;
        ResourceManager.LoadOrCache<SceneObject>("Resources/Audio/AudioSystem", true)?.Copy();
        Scenes.Load(FirstScene);
    }
}
