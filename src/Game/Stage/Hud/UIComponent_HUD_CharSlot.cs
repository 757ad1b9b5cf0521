using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>All skills of one unit in a row, with a gauge of three points of mana.</summary>
public sealed class UIComponent_HUD_CharSlot : Component
{
    const float FullMana = 3;

    [Authored] public Image MP = null!;

    Unit? owner;

    public List<UIComponent_SkillSlot> slots => field ??= Object.GetAllBelow<UIComponent_SkillSlot>(inactiveToo: true);

    /// <param name="owner">The unit whose skills are shown; none hides the row.</param>
    public void SetData(Unit? owner)
    {
        this.owner = owner;
        this.SetVisible(owner is not null);
        if (owner is null) return;
        for (int i = 0; i < slots.Count; i++)
            slots[i].SetData(owner, i, owner.skillManager.GetSkill(i), true, null, null);
    }

    protected override void OnFrame()
    {
        if (owner) MP.FillAmount = owner.statManager.mp / FullMana;
    }
}
