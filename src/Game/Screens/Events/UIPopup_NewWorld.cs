/*
 * Presents one world and the abilities that first appear in it. SetData sets the picture and texts
 * and builds listNewAbility, which FillGrid then turns into icons, one after each pause. Pressing
 * an icon leads to OnClick, which fills the tooltip from it.
 */
using Velmora.Data;
using Velmora.Stage;

namespace Velmora.Screens;

/// <summary>Announces a world, and the abilities that runs offer from there on.</summary>
public sealed class UIPopup_NewWorld : NewContentPopup
{
    [Authored] public UIComponent_Ability_Simple iconTemplate = null!;

    /// <summary>The note for a world that brings no ability.</summary>
    [Authored] public SceneObject noAbility = null!;

    /// <summary>The object that explains the ability that was pressed.</summary>
    [Authored] public SceneObject tooltipRoot = null!;
    [Authored] public UIComponent_Ability_Simple tooltipIcon = null!;
    [Authored] public Text tooltipText = null!;

    public List<AbilityInfo> listNewAbility { get; private set; } = [];

    public void SetData(DungeonDef dungeonDef, EDifficulty difficulty, EWorld world)
    {
        var tables = GameInfoManager.Instance;
        // The picture is that of the world's stage 1. Without such a stage ShowPicture is not
        // called, but the texts are still set.
        if (tables.stage.FindStageInfo(difficulty, world, stageNo: 1, dungeonDef.DungeonType) is { } first)
            ShowPicture(first.WorldImage);
        textWorldName.SetKeyArgs(LocalizedKeyArgs.FromEnum(world));
        textDungeonDesc.SetKeyArgs(new(world.EnumDesc()));
        listNewAbility = [.. tables.ability.table.GetCurrent().Values.Where(row => IsNewIn(world, row))];
        noAbility.Active = listNewAbility.Count == 0;
    }

    /// <summary>
    /// Only an exact match of the first world counts, so abilities of earlier worlds are left out.
    /// </summary>
    static bool IsNewIn(EWorld world, AbilityInfo row) =>
        row.FirstWorld == world && row.IsAbility
        && row.HeroType is not (EHeroType.eAccount or EHeroType.eDevil or EHeroType.eMonster);

    protected override IEnumerator<Wait?> FillGrid()
    {
        yield return null;
        foreach (var ability in listNewAbility)
        {
            yield return Pause;
            var icon = iconTemplate.Spawn(grid);
            icon.SetData(ability, resetEventOnDisable_: false);
            // A press and a long touch share one handler, so both open the tooltip.
            icon.onClick = icon.onLongTouch = OnClick;
        }
    }

    public void OnClick(UIComponent_Ability_Simple icon)
    {
        // An icon without an asset leaves the tooltip as it was, open or closed.
        if (icon.asset is not { } skill) return;
        tooltipRoot.Active = true;
        tooltipIcon.SetData(icon.resourceID);
        tooltipText.SetKeyArgs(skill.GetDesc());
    }
}
