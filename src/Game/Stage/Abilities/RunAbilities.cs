using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>The shelf below the cards: what the hero has taken in this run. A new one flies to its place.</summary>
public sealed class RunAbilities : UiComponent
{
    [Authored] public GridGroup grid = null!;
    [Authored] public SceneObject template = null!;

    /// <summary>Shown while there is nothing on the shelf.</summary>
    [Authored] public SceneObject emptyNote = null!;

    /// <summary>Up to <see cref="roomyCount"/> icons have the first size, more of them the second.</summary>
    [Authored] public float roomySize = 72, crowdedSize = 50;
    [Authored] public int roomyCount = 14;

    /// <summary>Tells what a clicked icon is.</summary>
    [Authored] public SceneObject tooltipRoot = null!;
    [Authored] public Text tooltipName = null!, tooltipDesc = null!;

    /// <summary>The icon on its way from the card, and the real seconds that it takes.</summary>
    [Authored] public Image flyer = null!;
    [Authored] public float flightTime = 0.36f;

    /// <summary>Restarted where the icon lands.</summary>
    [Authored] public SceneObject splash = null!;

    List<UIComponent_Ability_Simple> icons = [];

    /// <summary>Where the flyer lands; none for an ability that is used up at once.</summary>
    UIComponent_Ability_Simple? home;
    Vector3 start;
    float startSize, flown;

    /// <param name="ids">One for each time that an ability was taken.</param>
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

    /// <summary>Call after <see cref="Show"/> has listed the ability.</summary>
    public void FlyHome(AbilityInfo row, Image from)
    {
        home = icons.Find(icon => icon.resourceID == row);
        if (home is { count: null or { IsOn: false } }) home.img.Enabled = false;
        (start, startSize, flown) = (from.Position, from.Placement.Size.X, 0);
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

    /// <summary>Without a home it swells and bursts where it is.</summary>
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
