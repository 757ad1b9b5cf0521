using Velmora.Engine;
using Velmora.Stage;

namespace Velmora.ContentBuilder;

/// <summary>What a run loads by a name in code. No file refers to it, so nothing else would miss it.</summary>
static class FixedContent
{
    static readonly string[] scenes = [];

    /// <summary>Each with the component that its loader looks for.</summary>
    static readonly (string Path, Type Kind)[] templates =
    [
        (Stage.Stage.GatePath, typeof(Velmora_StageGate)),
        (Stage.Stage.DevilPath, typeof(Velmora_DevilShop)),
        (Stage.Stage.BossSignPath, typeof(ParticleSystem)),
        (WaveLine.DevilCallPath, typeof(Core.GameEventTrigger)),
    ];

    public static void Check(Library library, Action<ContentProblem> tell)
    {
        foreach (string mistake in FindMistakes()) tell(new(library.Source, 1, 1, mistake));
    }

    static IEnumerable<string> FindMistakes()
    {
        foreach (string scene in scenes)
            if (!Assets.HasScene(scene)) yield return $"A run needs the scene \"{scene}\"";
        foreach (var (path, kind) in templates)
        {
            var components = Assets.Load<SceneObject>(path)?.GetAllBelow<Component>(inactiveToo: true) ?? [];
            if (!components.Any(kind.IsInstanceOfType)) yield return $"A run needs \"{path}\" with a {kind.Name}";
        }
    }
}
