namespace Velmora.Battle;

/// <summary>Gives mana and shortens cooldowns.</summary>
public sealed class PassiveSkillAsset_ManaCooltime : TargetedPassive
{
    /// <summary>Seconds taken off every cooldown, of skills and passives alike.</summary>
    [Authored] public float ChangeCooltime;

    /// <summary>Mana given; negative takes it.</summary>
    [Authored] public float ChangeMana;

    /// <summary>Played on the target, at the size of its body.</summary>
    [Authored, PlaysOnce] public FXInfoBase? fxInfo;

    protected override bool ApplyTo(Entity target, in PassiveSkillEventData data, int level)
    {
        target.statManager.ChangeMP(ChangeMana);
        target.skillManager.UpdateCooltime(ChangeCooltime);
        FXHandler.CreateInstance(fxInfo, target);
        return true;
    }
}
