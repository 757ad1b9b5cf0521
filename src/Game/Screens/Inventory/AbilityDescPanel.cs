using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Lies over the item popup, and explains the named abilities of the item and of the worn one.</summary>
public sealed class AbilityDescPanel : UiComponent
{
    [Authored] public LayoutGroup curAbilityParent = null!, equipedAbilityParent = null!;
    [Authored] public SceneObject container_equipedAbility = null!;
    [Authored] public RectPlacement bodyAbilityDesc = null!;
    [Authored] public UIComponent_AbilityDesc rowTemplate = null!;

    /// <summary>The item's abilities that have a name. Rolled stats and skill levels need no explanation.</summary>
    public static List<ItemGradeAbilityData> NamedAbilities(DB_Item? item) =>
        item?.gradeAbility.FindAll(rolled => rolled.abilityInfo is not null) ?? [];

    public void Show(DB_Item item, DB_Item? worn)
    {
        var own = NamedAbilities(item);
        var ofWorn = NamedAbilities(worn);
        Object.Active = own.Count > 0;
        container_equipedAbility.Active = ofWorn.Count > 0;
        curAbilityParent.Rebuild(rowTemplate.Object, own, Fill);
        equipedAbilityParent.Rebuild(rowTemplate.Object, ofWorn, Fill);
        Canvases.RebuildNow(bodyAbilityDesc);
    }

    [Bindable] public void Hide() => Object.Active = false;

    static void Fill(SceneObject row, ItemGradeAbilityData ability) =>
        row.Get<UIComponent_AbilityDesc>()!.SetData(ability);
}
