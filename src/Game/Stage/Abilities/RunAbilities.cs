using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The shelf below the cards: what the hero has taken in this run. A new one flies to its place.</summary>
public sealed class RunAbilities : UiComponent
{
    [Authored] public GridGroup grid = null!;
    [Authored] public SceneObject template = null!;

    /// <summary>The note that is shown while there is nothing on the shelf.</summary>
    [Authored] public SceneObject emptyNote = null!;

    /// <summary>
    /// Canvas units that an icon is wide, while there are few on the
    /// shelf, and when there are more than <see cref="roomyCount"/>.
    /// </summary>
    [Authored] public float roomySize = 72, crowdedSize = 50;

    /// <summary>The most icons that are shown at the larger size.</summary>
    [Authored] public int roomyCount = 14;

    /// <summary>The object that tells what a clicked icon is.</summary>
    [Authored] public SceneObject tooltipRoot = null!;
    [Authored] public Text tooltipName = null!, tooltipDesc = null!;

    /// <summary>The icon that flies from a chosen card to the shelf.</summary>
    [Authored] public Image flyer = null!;

    /// <summary>Real seconds that an icon takes from the card to the shelf.</summary>
    [Authored] public float flightTime = 0.36f;

    /// <summary>The effect that is restarted where the icon lands.</summary>
    [Authored] public SceneObject splash = null!;

    List<UIComponent_Ability_Simple> icons = [];

    /// <summary>The icon on the shelf to which the new one flies; none for an ability used up at once.</summary>
    UIComponent_Ability_Simple? home;
    Vector3 start;
    float startSize, flown;

    /// <param name="ids">The abilities, each as often as it was taken.</param>
    public void Show(List<long> ids)
    {
        var rows = ids.Distinct().Select(GameInfoManager.Instance.ability.Get).OfType<AbilityInfo>().ToList();
        grid.Cell = new(rows.Count <= roomyCount ? roomySize : crowdedSize);
        icons = grid.Rebuild(template, rows, (cell, row) => Fill(cell, row, ids.Count(id => id == row.ID)))
            .ConvertAll(IconOf);
        emptyNote.Active = rows.Count == 0;
        tooltipRoot.Active = splash.Active = flyer.Object.Active = false;
    }

    static UIComponent_Ability_Simple IconOf(SceneObject cell) =>
        cell.Get<UIComponent_Ability_Simple>() ?? throw new InvalidOperationException($"{cell.Name} is no icon");

    void Fill(SceneObject cell, AbilityInfo row, int times)
    {
        var icon = IconOf(cell);
        icon.SetData(row, resetEventOnDisable_: false);
        icon.SetCount(times);
        icon.onClick = ShowTooltip;
    }

    void ShowTooltip(UIComponent_Ability_Simple icon)
    {
        if (icon.asset is not { } asset) return;
        tooltipRoot.Active = true;
        tooltipName.SetKeyArgs(asset.GetName());
        tooltipDesc.SetKeyArgs(asset.GetDesc());
    }

    /// <summary>
    /// Lets the icon fly from the card to the shelf. Call it after <see cref="Show"/> has listed the ability.
    /// </summary>
    public void FlyHome(AbilityInfo row, Image from)
    {
        home = icons.Find(icon => icon.resourceID == row);
        if (home is { count: null or { IsOn: false } }) home.img.Enabled = false;
        start = from.Position;
        startSize = from.Placement.Size.X;
        flown = 0;
        flyer.Sprite = row.LoadAsset<SkillAssetRoot>()?.GetIcon();
        flyer.SetVisible(true);
        Fly(0);
    }

    protected override void OnFrame()
    {
        if (Input.PointerPressed) tooltipRoot.Active = false;
        if (!flyer.IsOn) return;
        flown += Clock.UnscaledFrameTime / flightTime;
        Fly(Ease.BackIn.At(Math.Min(flown, 1)));
        if (flown >= 1) Land();
    }

    /// <summary>Moves the flying icon. Without a place on the shelf it swells and bursts where it is.</summary>
    void Fly(float part)
    {
        flyer.Position = Vector3.Lerp(start, home?.Position ?? start, part);
        flyer.Placement.SizeDelta = new(float.Lerp(startSize, home ? grid.Cell.X : 1.5f * startSize, part));
    }

    void Land()
    {
        home?.img.Enabled = true;
        splash.Placement.Position = flyer.Position;
        splash.Active = true;
        flyer.SetVisible(false);
    }
}
