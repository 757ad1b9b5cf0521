using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Starts a skill without its cost, range or cooldown. The skill does not know the passive's level.</summary>
public sealed class PassiveSkillAsset_UseSkill : PassiveSkillAsset
{
    /// <summary>
    /// The skill that is started. Without an animation it runs
    /// beside what the owner is doing; with one it takes its place.
    /// </summary>
    [Authored] public BattleSkillAsset skillAsset = null!;

    /// <summary>Where the skill is aimed: eSelf at the owner, all else at the other unit of the event.</summary>
    [Authored] public TargetTeam inputPosition = TargetTeam.eSelf;

    /// <summary>The skill may hit units that the skill that set it off has hit already.</summary>
    [Authored] public bool UseOwnDamageList = true;

    public override bool Apply(in PassiveSkillEventData data, int level)
    {
        var owner = data.me;
        var skills = data.me.skillManager;
        var skill = skillAsset.skill;
        var aimedAt = inputPosition == TargetTeam.eSelf ? owner : data.other;
        if (!owner || !aimedAt) return false;
        if (skills.CreateInputData(skill, aimedAt, aimedAt.Position) is not { } aim) return false;

        int skillLevel = skills.GetSkillLevel(skillAsset.Name);
        using var use = SkillUseData.Borrow(owner, ESkillType.ePassive, skill, this, skillLevel);
        if (!skills.CreateInputTargets(use, aim)) return false;
        if (data.skill is { } cause) Inherit(use, cause);

        // The skill of a death runs on an object of its own, since it must outlive its owner.
        bool isAtDeath = data.type == PassiveSkillEventData.EventType.Die;
        if (skill.SelectAnimation(0) is not "" and var animation) TakeOver(owner, use, animation);
        else skills.ExcuteExtraRunner(use, bExternalTimeScript: isAtDeath);
        return true;
    }

    void Inherit(SkillUseData use, SkillUseData cause)
    {
        // The count goes on, so that a skill whose own hits start it again is cut short.
        use.generation = cause.generation;
        if (!UseOwnDamageList) use.ShareHits(cause);
    }

    static void TakeOver(Entity owner, SkillUseData use, string animation)
    {
        owner.currentState.SetSkill(use);
        owner.ChangeAnimation(animation);
    }
}
