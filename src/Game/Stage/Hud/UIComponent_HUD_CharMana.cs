using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The hero's mana, with a mark where his first skill can be paid.</summary>
public sealed class UIComponent_HUD_CharMana : Component
{
    [Authored] public Bar manaSlider = null!;

    /// <summary>The mark on the bar. It stands where the mana suffices for the skill.</summary>
    [Authored] public RectPlacement? manaStamp;

    [Authored] public Text? manaNumber;

    Unit? owner;

    public void SetOwner(Unit owner) => this.owner = owner;

    /// <summary>
    /// The mana that a unit's first skill with a price costs. Those before it, swipe and double tap, are free.
    /// </summary>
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
