using Velmora.Battle;
using Velmora.Data;
using Velmora.Stage;

namespace Velmora.DevTools;

/// <summary>Lists the passives of the running stage's hero, then the devil's, to raise and lower them.</summary>
public sealed class BattleGameAblityTestPanel : Component
{
    [Authored] public UIComponent_BattleGameAblityView template = null!;

    /// <summary>The parent of the rows.</summary>
    [Authored] public SceneObject grid = null!;

    /// <summary>The note that is shown while there is no hero.</summary>
    [Authored] public SceneObject emptyNote = null!;

    protected override void OnStarted() => Object.Active = false;

    protected override void OnEnabled()
    {
        foreach (var row in grid) row.Destroy();
        var unit = Velmora_BattleScene.Instance?.myUnit;
        emptyNote.Active = unit is null;
        if (unit is null) return;

        var ofDevil = GameInfoManager.Instance.ability.FindAllAbilities(EHeroType.eDevil) ?? [];
        foreach (long id in unit.Object.Get<EntityAbilityList>()?.assets ?? []) AddRow(id, unit);
        foreach (var ability in ofDevil) AddRow(ability.ID, unit);
    }

    void AddRow(long id, Entity unit)
    {
        var row = template.Copy(grid);
        row.Object.Active = true;
        row.skillID = id;
        row.Init(unit);
    }
}
