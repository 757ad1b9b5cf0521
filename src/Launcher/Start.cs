using Velmora.Core;
using Velmora.Engine;

namespace Velmora.Launcher;

/// <summary>Brings the game to its first scene, whatever parts it is played with.</summary>
public static class Start
{
    const string FirstScene = "FirstLight";

    public static void Game(params EnginePart[] parts)
    {
        Kinds.Register(typeof(MonoSingleton<>).Assembly);
        Runtime.Begin(parts);
        Package.Open();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Folders.Package, "ContentBundles")))
            if (Path.GetExtension(file) == "") Bundle.Open(file);
        Input.Settings = Assets.Load<InputSettings>("Resources/Input") ?? Input.Settings;
        Audio.Mixer = Assets.Load<AudioMixer>("Resources/Audio/Mixer") ?? Audio.Mixer;
        Scenes.Load(FirstScene);
    }
}
