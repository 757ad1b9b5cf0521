using Velmora.Core;
using Velmora.Engine;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.ContentBuilder;

/// <summary>
/// Checks the content that a run loads by a name in code. No file refers to it, so nothing else would miss it.
/// </summary>
static class FixedContent
{
    const string LoadingScene = "Velmora_StageLoading";

    static readonly string[] scenes = [LoadingScene, Velmora_SceneManager.StageScene, Velmora_SceneManager.EmptyScene];

    /// <summary>The templates that code loads, each with the component that its loader looks for.</summary>
    static readonly (string Path, Type Kind)[] templates =
    [
        (Velmora_SceneManager.BattleMaster, typeof(Velmora_BattleScene)),
        (Velmora_SceneManager.NewCharacterStage, typeof(Velmora_NewCharacter)),
        (Velmora_Stage_Merchant.MerchantPath, typeof(Velmora_Stage_Merchant)),
        (FarEdge.GatePath, typeof(Velmora_StageGate)),
        (FarEdge.DevilPath, typeof(Velmora_DevilShop)),
        (FarEdge.BossSignPath, typeof(ParticleSystem)),
        (WaveLine.DevilCallPath, typeof(GameEventTrigger)),
    ];

    /// <summary>The console comes with the developers' program. A short break is shown without a window.</summary>
    static readonly string[] windowsWithoutTemplate = ["UIPopup_Cheat", "UIScene_RewardAds"];

    /// <summary>Most windows are named after their class.</summary>
    static readonly ILookup<string, Type> windowClasses =
        typeof(UIBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(UIBase))).ToLookup(type => type.Name);

    public static void Check(Library library, Action<Mistake> tell)
    {
        foreach (string mistake in FindMistakes()) tell(new(library.Source, 1, 1, mistake));
    }

    static IEnumerable<string> FindMistakes()
    {
        foreach (string scene in scenes)
            if (!Assets.HasScene(scene)) yield return $"A run needs the scene \"{scene}\"";
        foreach (var (path, kind) in templates)
            if (!Holds(Load(path), kind)) yield return $"A run needs \"{path}\" with a {kind.Name}";
        foreach (var window in GameWindows.Windows())
        {
            if (windowsWithoutTemplate.Contains(window.name)) continue;
            var kind = windowClasses[window.name].FirstOrDefault(typeof(UIBase));
            if (Holds(Load(window.templatePath), kind)) continue;
            yield return $"{nameof(GameWindows)} lists \"{window.name}\", "
                + $"but there is no template \"{window.templatePath}\" with a {kind.Name}";
        }
        if (Assets.HasScene(LoadingScene) && !Assets.MakeScene(LoadingScene).Any(HasTips))
            yield return $"The scene \"{LoadingScene}\" needs at least one tip";
    }

    /// <summary>Loads a template as the game does, which finds "World/Dunmere" in the bundle "world_dunmere".</summary>
    static SceneObject? Load(string path) => Assets.Load<SceneObject>(path.Replace("World/", "world_"));

    static bool Holds(SceneObject? template, Type kind) =>
        template?.GetAllBelow<Component>(inactiveToo: true).Any(kind.IsInstanceOfType) ?? false;

    static bool HasTips(SceneObject top) => top.GetBelow<Velmora_StageLoading>() is { guids.Count: > 0 };
}
