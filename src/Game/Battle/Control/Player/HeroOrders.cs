using static Velmora.Battle.EnityController_VorrinStyle;

namespace Velmora.Battle;

/// <summary>What the player can tell his hero to do, whether by finger or by key.</summary>
sealed class HeroOrders(Entity owner, ControlUses uses)
{
    public bool IsHeroAlive => Entity.IsActiveEntity(owner) && !owner.IsDead;

    public void Walk(Vector3 direction)
    {
        owner.InputDir = direction;
        owner.currentState.reserveCombo = null;
        if (!uses.IsAllowed(EControl.eMove)) return;

        var move = owner.moveBehaviour;
        if (move.moveType != EMoveType.eForceMove && owner.currentState.MayStartWalking()) EndHitStop();
        move.joystickType = true;
        move.MoveTo(EMoveType.eForceMove, owner.Position + direction * ControlSpace.WalkAhead);
        uses.LogControl(EControl.eMove, sendEventLog_: false);
    }

    /// <summary>The hero stops and forgets his target, and so strikes at whoever is nearest now.</summary>
    public void Halt()
    {
        owner.InputDir = Vector3.Zero;
        if (owner.moveBehaviour.moveType != EMoveType.eForceMove) return;
        owner.target = null;
        owner.moveBehaviour.Cancel();
    }

    public void Swipe(Vector3 direction)
    {
        var skill = owner.skillManager.GetSkill(EntitySkillManager.SWIPE_SKILL_INDEX_);

        // Choose the target anew: after a dash, as after a walk, the nearest foe is another one.
        if (Use(EControl.eSwipe, skill, owner.Position + direction)) owner.target = null;
    }

    public void DoubleTap()
    {
        var skill = owner.skillManager.GetSkill(EntitySkillManager.DOUBLETAP_SKILL_INDEX);
        Use(EControl.eDoubleTab, skill, owner.Position + owner.Placement.Forward);
    }

    public void UseAimed(BattleSkillAsset skill, Vector3 groundPosition) =>
        Use(EControl.eChargeSkill, skill, groundPosition);

    /// <summary>True when the skill has started. For gestures, a walk into its range is logged as a use too.</summary>
    bool Use(EControl control, BattleSkillAsset? skill, Vector3 groundPosition)
    {
        if (skill is null || !uses.IsAllowed(control)) return false;
        var result = owner.skillManager.ExcuteSkill(skill, owner.target, groundPosition);
        bool hasStarted = result == SkillExcuteFailReason.Success;
        if (hasStarted) EndHitStop();
        bool countsAsUse = control == EControl.eChargeSkill ? hasStarted : result.ToBoolean();
        if (countsAsUse) uses.LogControl(control, sendEventLog_: true);
        return hasStarted;
    }

    /// <summary>Ends the hero's hit stop, which would hold the order back for some frames and feel like lag.</summary>
    void EndHitStop()
    {
        if (owner.StopSecond > 0) owner.ResetStopFrame();
    }
}
