using System.Diagnostics;
using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>
/// Does a little in each lobby frame of what a window would otherwise do at its first opening: reading its template,
/// preparing its code, its letters and its pictures. Pictures of middle size wait until they are shown, to save memory.
/// </summary>
public sealed class WindowWarmUp : Component
{
    /// <summary>Milliseconds of each frame that the preparation may take.</summary>
    [Authored] public float frameBudget = 4;

    /// <summary>
    /// The number of pixels from which a picture is prepared: it would take most of the frame that first shows it.
    /// </summary>
    [Authored] public int hugePicture = 1_000_000;

    static readonly string[] namespacesOfWindows = ["Velmora.Ui", "Velmora.Screens", "Velmora.Stage"];

    readonly ContentWalk walk = new();

    protected override void OnStarted()
    {
        if (!Window.IsOpen) return;

        // They run side by side, since the templates mostly wait for another thread.
        Run(ReadyCodeAndLetters());
        Run(ReadyTemplatesAndPictures());
    }

    IEnumerator<Wait?> ReadyCodeAndLetters()
    {
        foreach (var wait in InSlices(Code(), ZPrecomplie.Pre_JIT)) yield return wait;
        foreach (var style in Enum.GetValues<FontStyle>())
            foreach (var wait in InSlices(AsciiLetters(), Fonts.Of(style).Prepare)) yield return wait;
    }

    IEnumerator<Wait?> ReadyTemplatesAndPictures()
    {
        foreach (var def in UISystem.Instance.Definitions)
        {
            var load = Assets.LoadLater<SceneObject>(def.templatePath);
            yield return load;
            if (load.Result is null) continue;
            var parts = PartsOf(def.Template).ToList();
            Background.Run(() => parts.ForEach(static part => Kind.Of(part).CompileCopy()));
            foreach (var wait in InSlices(parts.OfType<Image>().Select(i => i.Sprite), Pack)) yield return wait;
        }
        foreach (var wait in InSlices(PicturesFromTables(), Pack)) yield return wait;
        foreach (var skill in SkillsOfCurrentHero())
        {
            yield return Assets.LoadLater<SkillAssetRoot>(skill.AssetPath);
            Pack(skill.LoadAsset<SkillAssetRoot>()?.GetIcon());
        }

        // The first collection after all this has much to move. Better now than when a window opens.
        GC.Collect(generation: 1);
    }

    /// <summary>
    /// Does the work for one thing after the other, and waits for the next frame whenever the budget is used up.
    /// </summary>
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

    void Pack(Sprite? sprite)
    {
        if (sprite is null) return;
        if (sprite.Picture.Width * sprite.Picture.Height >= hugePicture) sprite.Upload();
        else sprite.Pack();
    }

    static IEnumerable<char> AsciiLetters() => Enumerable.Range('!', '~' - ' ').Select(code => (char)code);

    static IEnumerable<Type> Code() => TypeNames.TypesIn(typeof(WindowWarmUp).Assembly, namespacesOfWindows);

    /// <summary>
    /// The components of a window and of the templates that it names, unless an earlier window has named them.
    /// </summary>
    IEnumerable<Component> PartsOf(SceneObject? window) =>
        from template in walk.FindNew(window).OfType<SceneObject>()
        from part in template.GetAllBelow<Component>(inactiveToo: true)
        select part;

    static List<AbilityInfo> SkillsOfCurrentHero() =>
        GameInfoManager.Instance.ability.FindAllAbilities(GameDataManager.Instance.currentHeroType)
            ?.FindAll(row => row.IsActiveSkill || row.IsCommandSkill) ?? [];

    static IEnumerable<string?> IconsOfOwnItems() =>
        GameDataManager.Instance.data.inventory.items.Select(item => item.info?.IconPath);

    static IEnumerable<string?> PicturesOfLadder() =>
        GameInfoManager.Instance.quest.GetCurrentRankSeasonQuest(GameDataManager.Instance.rankData.monthRankSeason)
            ?.Select(row => row.ImagePath) ?? [];

    /// <summary>The pictures that only the tables name, and no template.</summary>
    static IEnumerable<Sprite?> PicturesFromTables() =>
        from path in IconsOfOwnItems().Concat(PicturesOfLadder()).Distinct().ToList()
        where !string.IsNullOrEmpty(path)
        select ResourceManager.LoadOrCache<Sprite>(path, true);
}
