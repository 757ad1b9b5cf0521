using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>The hero's skills in the practice scene.</summary>
public sealed class RangeSkillBar : Component
{
    /// <summary>One for each of the hero's skill slots, in their order.</summary>
    [Authored] public List<RangeSkillButton> slots = [];

    [Authored] public Image cancelArea = null!;

    /// <param name="formation">Takes the buttons' skills in place of the controller.</param>
    public void Bind(Unit hero, EnityController_VorrinStyle controller, SkyreachInputManager? formation)
    {
        const int FirstButton = EntitySkillManager.ACTIVE_SKILL_START_INDEX;
        for (int slot = 0; slot < slots.Count; slot++) slots[slot].Bind(hero, slot, controller, formation);
        controller.SetSkillUI([.. slots.Skip(FirstButton).Select(slot => slot.button)], cancelArea, FirstButton);
    }
}
