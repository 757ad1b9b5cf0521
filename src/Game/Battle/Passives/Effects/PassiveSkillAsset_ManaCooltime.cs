namespace Velmora.Battle;

/// <summary>Gives mana and shortens cooldowns.</summary>
public sealed class PassiveSkillAsset_ManaCooltime : TargetedPassive
{
    /// <summary>Seconds by which every cooldown of the unit is shortened, of skills and passives alike.</summary>
    [Authored] public float ChangeCooltime;

    /// <summary>Mana that the unit gains; negative takes it away.</summary>
    [Authored] public float ChangeMana;

    /// <summary>The effect that is played on the target, at the size of its body.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    protected override bool ApplyTo(Entity target, in PassiveSkillEventData data, int level)
    {
        target.statManager.ChangeMP(ChangeMana);
        target.skillManager.UpdateCooltime(ChangeCooltime);
        FXHandler.CreateInstance(fxInfo, target);
        return true;
    }
}
