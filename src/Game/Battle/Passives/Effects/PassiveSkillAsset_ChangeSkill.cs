namespace Velmora.Battle;

/// <summary>Lets another skill stand in for one of the owner's for a while.</summary>
public sealed class PassiveSkillAsset_ChangeSkill : PassiveSkillAsset
{
    /// <summary>Which skill stands in for which, and for how long.</summary>
    [Authored] public ChangeSkillInfo changeSkillInfo = null!;

    public override bool Apply(in PassiveSkillEventData data, int level)
    {
        data.me.skillManager.ApplyChangeSkill(changeSkillInfo);
        return true;
    }
}
