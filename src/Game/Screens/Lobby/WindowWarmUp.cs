using System.Diagnostics;
using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// Does a little in each lobby frame of what a window would else do at its first opening: reading its template,
/// readying its code, and packing its small pictures. Large pictures wait until they are shown, to save memory.
/// </summary>
public sealed class WindowWarmUp : Component
{
    /// <summary>Milliseconds of each frame that it may take.</summary>
    [Authored] public float frameBudget = 4;

    static readonly string[] namespacesOfWindows = ["Velmora.Ui", "Velmora.Screens", "Velmora.Stage"];

    readonly ContentWalk walk = new();

    protected override void OnStarted()
    {
        if (Window.IsOpen) Run(WarmUp());
    }

    IEnumerator<Wait?> WarmUp()
    {
        foreach (var wait in InSlices(Code(), ZPrecomplie.Pre_JIT)) yield return wait;
        foreach (var def in UISystem.Instance.Definitions)
        {
            var load = Assets.LoadLater<SceneObject>(def.templatePath);
            yield return load;
            if (load.Result is null) continue;
            foreach (var wait in InSlices(SpritesOf(def.Template), Pack)) yield return wait;
        }
        foreach (var wait in InSlices(IconsOfOwnItems(), Pack)) yield return wait;
        foreach (var skill in SkillsOfCurrentHero())
        {
            yield return Assets.LoadLater<SkillAssetRoot>(skill.AssetPath);
            Pack(skill.LoadAsset<SkillAssetRoot>()?.GetIcon());
        }
    }

    /// <summary>Works through them, and waits for the next frame whenever the budget is used up.</summary>
    IEnumerable<Wait?> InSlices<T>(IEnumerable<T> things, Action<T> work)
    {
        var slice = Stopwatch.StartNew();
        foreach (var thing in things)
        {
            work(thing);
            if (slice.Elapsed.TotalMilliseconds < frameBudget) continue;
            yield return null;
            slice.Restart();
        }
    }

    static void Pack(Sprite? sprite) => sprite?.Pack();

    static IEnumerable<Type> Code() =>
        typeof(WindowWarmUp).Assembly.GetTypes().Where(type => namespacesOfWindows.Contains(type.Namespace));

    IEnumerable<Sprite?> SpritesOf(SceneObject? window) =>
        from template in walk.FindNew(window).OfType<SceneObject>()
        from image in template.GetAllBelow<Image>(inactiveToo: true)
        select image.Sprite;

    static List<AbilityInfo> SkillsOfCurrentHero() =>
        GameInfoManager.Instance.ability.FindAllAbilities(GameDataManager.Instance.currentHeroType)
            ?.FindAll(row => row.IsActiveSkill || row.IsCommandSkill) ?? [];

    static IEnumerable<Sprite?> IconsOfOwnItems() =>
        from path in GameDataManager.Instance.data.inventory.items.Select(i => i.info?.IconPath).Distinct().ToList()
        where !string.IsNullOrEmpty(path)
        select ResourceManager.LoadOrCache<Sprite>(path, true);
}
