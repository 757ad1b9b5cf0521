using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The hero's mana, with a mark where his first skill can be paid.</summary>
public sealed class UIComponent_HUD_CharMana : Component
{
    [Authored] public Bar manaSlider = null!;

    /// <summary>The mark: it stands at the skill's share of its parent's width.</summary>
    [Authored] public RectPlacement? manaStamp;

    [Authored] public Text? manaNumber;

    Unit? owner;

    public void SetOwner(Unit owner) => this.owner = owner;

    /// <summary>Of the first skill that costs mana: swipe and double tap, in the slots before it, are free.</summary>
    internal static int FirstSkillCost(Unit unit) => unit.skillManager.GetSkill(ESkillType.eSpecial)?.skill.mana ?? 0;

    protected override void OnLate()
    {
        if (!owner) return;
        var stats = owner.statManager;
        manaSlider.Value = stats.mpRate;
        manaNumber?.ShowNumber((int)stats.mp);
        if (!manaStamp) return;

        float share = stats.MaxMP > 0 ? FirstSkillCost(owner) / stats.MaxMP : 0;
        manaStamp.SetVisible(share is > 0 and < 1);
        manaStamp.AnchorLow = manaStamp.AnchorLow with { X = share };
        manaStamp.AnchorHigh = manaStamp.AnchorHigh with { X = share };
    }
}
