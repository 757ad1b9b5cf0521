namespace Velmora.Battle;

public enum SkillExcuteFailReason
{
    Success, TooFar, PrevSkillRunning, Cooltime, TargetNeeds, NotEnoughCost,
    Die, StatChangeError, NotEnoughBullet, NowCC,
}

public static class SkillExcuteFailReasonExt
{
    /// <summary>True when the unit has taken the order, even if it has to walk into range first.</summary>
    public static bool ToBoolean(this SkillExcuteFailReason reason) =>
        reason is SkillExcuteFailReason.Success or SkillExcuteFailReason.TooFar;
}

/// <summary>Using a skill.</summary>
public sealed partial class EntitySkillManager
{
    /// <summary>Called with the outcome of each attempt to use a skill, unless the unit is dead or stunned.</summary>
    public Action<SkillExcuteFailReason>? callBackExcuteSkill;

    /// <summary>The skill that was started last.</summary>
    public SkillInfo? currentSkill { get; private set; }

    public void ResetCurrentSkill() => currentSkill = null;

    public bool ExcuteSkill(int idx, Entity? target, Vector3 groundPosition) =>
        GetSkill(idx) is { } asset && ExcuteSkill(asset, target, groundPosition).ToBoolean();

    public bool ExcuteBaseAttack(Entity target) =>
        baseAttack && ExcuteSkill(baseAttack, target, Vector3.Zero).ToBoolean();

    public bool ExcuteBaseAttack(Vector3 position) => baseAttack && ExcuteSkill(baseAttack, null, position).ToBoolean();

    public SkillExcuteFailReason ExcuteBossDirectingSkill()
    {
        if (bossDirectingSkill is null) return SkillExcuteFailReason.TargetNeeds;
        var ahead = myEntity.Position + myEntity.Placement.Forward;
        return ExcuteSkill(bossDirectingSkill, myEntity, ahead, SkipPreSkill: true, notChangeColor: true);
    }

    /// <summary>Starts the skill, or walks into its range first, or tells why neither can be done.</summary>
    /// <param name="SkipPreSkill">The skill starts even while another one is running.</param>
    /// <param name="notChangeColor">A monster does not flush red before it strikes.</param>
    public SkillExcuteFailReason ExcuteSkill(
        BattleSkillAsset skillAsset, Entity? targetEntity, Vector3 groundPosition,
        bool SkipPreSkill = false, bool notChangeColor = false)
    {
        if (!Entity.IsActiveEntity(myEntity)) return SkillExcuteFailReason.Die;
        if (myEntity.HasProperty(EntityProperty.CC)) return SkillExcuteFailReason.NowCC;

        var skill = skillAsset.skill;
        var result =
            IsCooling(skill) ? SkillExcuteFailReason.Cooltime
            : !SkipPreSkill && !CheckPrevSkillEnd(skill) ? SkillExcuteFailReason.PrevSkillRunning
            : !IsEnoughCost(skill) ? SkillExcuteFailReason.NotEnoughCost
            : AimAndStart(skillAsset, targetEntity, groundPosition);

        bool warns = myEntity.IsMonster && !notChangeColor && !skill.harmless;
        if (result == SkillExcuteFailReason.Success && warns) myEntity.FlushRed();
        callBackExcuteSkill?.Invoke(result);
        return result;
    }

    SkillExcuteFailReason AimAndStart(BattleSkillAsset asset, Entity? targetEntity, Vector3 groundPosition)
    {
        var skill = asset.skill;
        if (CreateInputData(skill, targetEntity, groundPosition) is not { } aim)
            return SkillExcuteFailReason.TargetNeeds;
        if (!CheckSkillInputRange(skill, myEntity, aim.GetPosition()))
        {
            currentSkill = null;
            myEntity.target = targetEntity;
            myEntity.moveBehaviour.MoveTo(EMoveType.eSkillMove, groundPosition, asset, targetEntity);
            return SkillExcuteFailReason.TooFar;
        }

        using var use = SkillUseData.Borrow(myEntity, skill.Kind, skill, asset, GetSkillLevel(asset.Name));
        return CreateInputTargets(use, aim) ? Start(asset, use) : SkillExcuteFailReason.TargetNeeds;
    }

    SkillExcuteFailReason Start(BattleSkillAsset asset, SkillUseData use)
    {
        var skill = asset.skill;
        float late = Follows(skill) ? myEntity.currentState.Lateness : 0;
        int earlierUses = myEntity.battleRecord.UpdateHistory(asset, 1).count - 1;
        currentSkill = skill;
        SetCooltime(skill, skill.coolTime);
        if (myEntity.ChangeState<EntityStateBase>(skill.SelectAnimation(earlierUses)) is not { } state)
            return SkillExcuteFailReason.StatChangeError;

        myEntity.statManager.ChangeMP(-skill.mana);
        state.SetSkill(use);
        myEntity.moveBehaviour.Cancel();
        if (skill.Kind == ESkillType.eSpecial && myEntity.HasController)
        {
            myEntity.RemoveBuff(BuffProperty.Debuff, "", 0);
            SetGlobalCooltime(skill.coolTime);
        }
        _IncreaseChangedSkillCount(asset);
        if (skill.ForceSkipPreAction && myEntity.HasController) state.FireFirstSteps();
        if (late > 0) state.CatchUp(late);
        return SkillExcuteFailReason.Success;
    }

    /// <summary>Whether this is the next of several swings, and the one before has ended in the last frame.</summary>
    bool Follows(SkillInfo next) => next.baseAttack && next == currentSkill && freeTime == 0;

    // ---- the checks ----

    /// <summary>Whether the running skill, if any, lets this one start.</summary>
    public bool CheckPrevSkillEnd(SkillInfo nextSkill) =>
        currentSkill is null
        || nextSkill.ForceSkipPreAction
        || (currentSkill.baseAttack && !nextSkill.baseAttack)
        || myEntity.IsStateCancelEnable();

    public bool IsEnoughCost(SkillInfo skill) =>
        myEntity && myEntity.statManager.mp >= skill.mana && myEntity.statManager.hp >= skill.hp;

    public bool IsEnoughCost(int idx) => GetSkill(idx) is { } asset && IsEnoughCost(asset.skill);

    /// <summary>What the skill is aimed at, as its input asks; none when it needs a unit and there is none.</summary>
    public TargetData? CreateInputData(SkillInfo skill, Entity? targetEntity, Vector3 groundPosition)
    {
        switch (skill.input.inputType)
        {
            case SkillUseInputInfo.InputType.None: return new(myEntity);
            case SkillUseInputInfo.InputType.GroundPosition: return new(groundPosition);
            case SkillUseInputInfo.InputType.Entity when targetEntity: return new(targetEntity);
        }
        currentSkill = null;
        return null;
    }

    /// <summary>Aims the use and gathers its targets. False when it needs one and finds none.</summary>
    public bool CreateInputTargets(SkillUseData use, TargetData aim)
    {
        use.inputData = aim;
        use.skill?.target.Search(myEntity, aim.GetPosition(), use.inputTargets);
        if (use.inputTargets.Count > 0) return true;
        use.inputTargets.Add(aim);
        return use.skill is { needTarget: false };
    }

    public static bool CheckSkillInputRange(SkillInfo skill, Entity me, Vector3 aim)
    {
        float range = skill.input.GetFinalRange(me);
        return range <= 0 || Vector3.DistanceSquared(me.Position, aim) <= range * range;
    }

    public static bool IsTargetInsideRange(SkillInfo skill, Entity me, Entity target, Vector3 targetPosition)
    {
        bool aimsAtUnit = skill.input.inputType == SkillUseInputInfo.InputType.Entity;
        return CheckSkillInputRange(skill, me, aimsAtUnit ? target.Position : targetPosition);
    }
}
