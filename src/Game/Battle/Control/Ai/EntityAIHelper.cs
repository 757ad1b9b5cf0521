namespace Velmora.Battle;

/// <summary>How a unit without a player uses its skills: which one, aimed where, and when it walks first.</summary>
public static class EntityAIHelper
{
    /// <summary>A blind aim is off by up to this many degrees, and lies at this part of the skill's reach.</summary>
    const float BlindSpread = 10, BlindReach = 0.98f;

    /// <summary>
    /// Chooses a skill against the unit's target, and starts it, or walks into its range and round any wall.
    /// </summary>
    /// <param name="currentPosition">A ground skill is aimed at the end of its reach, not at the target.</param>
    public static SkillExcuteFailReason AutoSkillAttack(Entity owner, bool currentPosition)
    {
        if (owner.target is not { } target) return SkillExcuteFailReason.TargetNeeds;
        if (Choose(owner) is not { } asset) return SkillExcuteFailReason.Cooltime;

        var skill = asset.skill;
        var aim = Aim(owner, target, skill.input, currentPosition);
        if (EntitySkillManager.IsTargetInsideRange(skill, owner, target, aim) && owner.physicsFactor.IsOnGround)
        {
            if (IsBelowObstacle(owner)) return SkillExcuteFailReason.TooFar;
            if (!WayToTarget.LeadsRoundWall(skill, owner, target))
                return owner.skillManager.ExcuteSkill(asset, target, aim);
            owner.moveBehaviour.MoveTo(EMoveType.eSkillMove, target.Position);
            return SkillExcuteFailReason.TooFar;
        }

        if (owner is not Unit) return SkillExcuteFailReason.Cooltime;
        owner.moveBehaviour.MoveTo(EMoveType.eSkillMove, aim, asset, skill.input.range);
        return SkillExcuteFailReason.TooFar;
    }

    static BattleSkillAsset? Choose(Entity owner)
    {
        var allowed = owner.QASwitches;
        var chosen = allowed.IsSkillEnable() ? owner.skillManager.PopSkill() : null;
        return chosen ?? (allowed.IsBaseAttackEnable() ? owner.skillManager.baseAttack : null);
    }

    static Vector3 Aim(Entity owner, Entity target, SkillUseInputInfo input, bool isBlind)
    {
        if (input.inputType != SkillUseInputInfo.InputType.GroundPosition) return target.Position;
        if (!isBlind) return target.Position.Flat;

        var spread = Angles.FromYaw(Chance.Between(-BlindSpread, BlindSpread));
        var direction = Vector3.Transform((target.Position - owner.Position).Normalised, spread);
        return (owner.Position + direction * (input.range * BlindReach)).Flat;
    }

    static bool IsBelowObstacle(Entity owner) =>
        owner.physicsFactor.entityMoveType == EntityMoveType.eUnderGround
        && !BattleMap.IsValidPos(owner.Position, Vector3.Zero, owner.radius, false);
}
