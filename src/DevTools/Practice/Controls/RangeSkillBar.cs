/*
 * Fills the slots with the hero's skills and passes clicks and drags on to whatever steers him.
 * RangeControls calls Bind again when the hero or the scheme changes, which replaces the fields
 * that the handlers read. A formation, where there is one, takes the clicks before the controller.
 */
using Velmora.Battle;
using Velmora.Stage;

namespace Velmora.Practice;

/// <summary>Shows the hero's skills in the practice scene.</summary>
public sealed class RangeSkillBar : Component
{
    const int FirstButton = EntitySkillManager.ACTIVE_SKILL_START_INDEX;

    /// <summary>A button for each of the hero's skill slots, in their order.</summary>
    [Authored] public List<UIComponent_SkillSlot> slots = [];

    [Authored] public Image cancelArea = null!;

    Unit? hero;
    EnityController_VorrinStyle? controller;
    SkyreachInputManager? formation;

    /// <param name="formation">Takes the buttons' skills in place of the controller.</param>
    public void Bind(Unit hero, EnityController_VorrinStyle controller, SkyreachInputManager? formation)
    {
        this.hero = hero;
        this.controller = controller;
        this.formation = formation;
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].SetController(controller);
            // Slots below FirstButton get null as their handler, so a click on them never reaches
            // OnClick.
            slots[i].SetData(hero, i, hero.skillManager.GetSkill(i), true, null, i < FirstButton ? null : OnClick);
        }
        controller.SetSkillUI([.. slots.Skip(FirstButton).Select(slot => slot.btnSkill)], cancelArea, FirstButton);
    }

    protected override void OnCreated()
    {
        // Listened to here and not in Bind, where each rebinding would add another listener. The
        // skill is looked up as the drag begins, so it is the slot's present one.
        foreach (var slot in slots)
            slot.btnSkill.Object.Add<PointerEvents>().DragBegin.Listen(_ => OnDrag(slot.GetSkillAsset()));
    }

    void OnClick(BattleSkillAsset? skill)
    {
        if (hero is null || skill is null) return;
        if (formation is not null) formation.Command(hero, skill);
        else if (controller is { IsOn: true }) controller.ReadyChargeSkillByBtn(skill);
    }

    void OnDrag(BattleSkillAsset? skill)
    {
        if (hero is not null && skill is not null) formation?.CommandByDrag(hero, skill);
    }
}
