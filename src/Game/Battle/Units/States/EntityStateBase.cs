using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>
/// The state of a living unit: idle, walking or using a skill. It is entered anew for each skill, plays the skill's
/// animation, advances its script at that animation's pace, and ends the skill when the animation is left.
/// </summary>
public class EntityStateBase
{
    /// <summary>Degrees a second by which a hero turns with the stick during a skill that can be steered.</summary>
    const float SteeringTurn = 120;

    /// <summary>A property that the unit has for a part of the state, with its keeper once that has begun.</summary>
    record struct EntityStatePropertyKeepeer(
        EntityProperty Property, float StartTime, float EndTime, EntityPropertyKeepeer? Keeper);

    protected readonly Entity owner;
    readonly List<EntityStatePropertyKeepeer> lstEntityProperies = new(capacity: 4);

    public readonly EntitySkillRunner runner = new();

    /// <summary>The follow-up skill that waits for its moment.</summary>
    public ComboInfo? reserveCombo;

    /// <summary>The animator's state right after this state was entered.</summary>
    protected StateReading animInfo;
    EntityAnimatiorSetting? animSetting;
    int hurriedFrame = -1;

    /// <summary>Seconds that hit stops have lasted too long since the state was entered.</summary>
    float delay;

    public EntityStateBase(Entity owner)
    {
        this.owner = owner;
        runner.onEndAction = OnEndSkillAction;
    }

    /// <summary>Seconds of the unit's animation time since the state was entered.</summary>
    public float accTime { get; private set; }

    protected StateReading Playing => owner.animator?.State() ?? default;

    /// <summary>Whether the animator is in the state of this name or tag.</summary>
    public bool IsName(string name) => Playing.Is(name);

    public bool IsWalkOrIdle() => Playing.State is { name: "Walk" or "Idle" };

    public bool IsSkillAction(ESkillType eSkillType) => runner.IsInSkillAction(eSkillType);

    public bool IsApplyInputDirSkill() => runner.IsApplyInputDirSkill();

    // ---- entering and leaving ----

    public virtual bool IsEnableChange(EntityStateBase nextState) => true;

    public virtual void OnEnterState(string anim)
    {
        accTime = 0;
        delay = 0;
        if (anim == "" || owner.animator is not { } animator) return;
        if (!animator.HasState(anim)) Debug.LogError("anim not match. name : " + anim, owner);

        owner.ChangeAnimation(anim);
        animInfo = animator.State();
        animSetting = animator.Settings<EntityAnimatiorSetting>();
        if (animSetting is not null) HoldPropertiesOf(animSetting);
    }

    public virtual void OnExitState()
    {
        RemoveEntityProperty();
        reserveCombo = null;
        runner.Cancel(CancelReasion.eChangeState);
    }

    public void OnDestoryEntity() => runner.Cancel(CancelReasion.eDestoryEntity);

    // ---- the skill ----

    public void SetSkill(SkillUseData use)
    {
        owner.InputDir = Vector3.Zero;
        owner.Look(use.inputData.GetPosition());
        reserveCombo = use.skill?.timeScript.FindCombo(ComboInfo.EComboInput.None);
        runner.ExcuteSkill(use);
    }

    /// <summary>
    /// Fires the steps at time 0 at once. Input is read after the unit's own frame step, but a swipe must show in the
    /// frame of its input, also out of a hit stop. Only once a frame, or a skill that orders itself would never return.
    /// </summary>
    public void FireFirstSteps()
    {
        if (hurriedFrame == Clock.Frame) return;
        hurriedFrame = Clock.Frame;
        if (owner.StopSecond > 0) owner.ResetStopFrame();
        runner.FireFirstSteps();
    }

    // ---- long frames ----

    /// <summary>
    /// Seconds by which a skill that has just ended is late, since skills and hit stops end with a frame, however long
    /// that is.
    /// </summary>
    public float Lateness => Playing is var playing && playing.IsNamed("Idle") ? delay + Excess(playing.Age) : 0;

    /// <summary>Notes that a hit stop has lasted this much too long.</summary>
    public void NoteDelay(float seconds) => delay += Excess(seconds * owner.statManager.animSpeed);

    /// <summary>
    /// What only long frames lose. Up to a physics step is lost at any frame rate, and fights are tuned with that.
    /// </summary>
    float Excess(float seconds) => Math.Max(0, seconds - Clock.PhysicsStep * owner.statManager.animSpeed);

    /// <summary>Moves a new skill on at once, but by half of it at most: no frame ever has two.</summary>
    public void CatchUp(float seconds)
    {
        float length = animInfo.Length / (animInfo.Speed * animInfo.Factor);
        seconds = Math.Min(seconds, (1 - animInfo.Time) * length / 2);
        owner.animator?.Advance(seconds);
        accTime += seconds;
        UpdateTime(seconds);
    }

    void OnEndSkillAction()
    {
        if (owner.aggroComp is { IsTooFar: true }) owner.target = null;
    }

    /// <summary>Whether new input may interrupt: the animation is over or past its cancel time.</summary>
    public bool IsCancelEnable()
    {
        if (!owner.animator) return runner.IsTimeScriptDone();
        var playing = Playing;
        if (playing.PathHash != animInfo.PathHash) return true;
        return animSetting?.GetCancelTime(owner) <= accTime * playing.Speed * animInfo.Factor;
    }

    /// <summary>Whether a move may replace the running animation by the walk.</summary>
    public bool MayStartWalking() => IsName("Idle") || animSetting?.GetCancelTime(owner) <= accTime;

    // ---- the frame ----

    public void StepFrame(float deltaTime)
    {
        accTime += deltaTime;
        _UpdateProperty();
        UpdateTime(deltaTime);
        owner.DoReservedCommand<EntityCommand_ComboAction>();

        if (reserveCombo is { } combo && IsDue(combo)) StartCombo(combo);
        else if (HasSkillAnimationEnded) runner.Cancel(CancelReasion.eEndAction);
    }

    bool HasSkillAnimationEnded => runner.GetSkillAnimName() is not "" and var anim && !IsName(anim);

    bool IsDue(ComboInfo combo) => combo.ForceSkipCurrentSkill || accTime >= combo.ActionTime;

    void StartCombo(ComboInfo combo)
    {
        // Cleared first: the follow-up enters this same state and may reserve a follow-up of its own.
        reserveCombo = null;
        owner.skillManager.ExcuteSkill(combo.skillAsset, owner.target, owner.Position, SkipPreSkill: true);
    }

    protected virtual void UpdateTime(float deltaTime)
    {
        float animationPace = animInfo.State is null ? 1 : animInfo.Speed * animInfo.Factor;
        runner.UpdateTime(deltaTime * animationPace);
        if (runner.skillUseData is not { } use) return;

        if (runner.IsUpdateLookTarget())
        {
            var look = runner.lookInfo;
            owner.Look(use.inputData.GetPosition(), look?.bImmediate ?? true, look?.degrees ?? 0);
        }
        if (owner.HasController && IsSkillAction(ESkillType.eSpecial) && IsApplyInputDirSkill())
            owner.Look(owner.Position + owner.InputDir, bImmediate: false, SteeringTurn);
    }

    // ---- properties ----

    /// <summary>Gives the unit a property until the state is left.</summary>
    public void AddEntityProperty(EntityProperty property) =>
        lstEntityProperies.Add(new(property, 0, float.MaxValue, owner.AddProperty(property)));

    public void RemoveEntityProperty()
    {
        foreach (var timed in lstEntityProperies)
            if (timed.Keeper is { } keeper) owner.RemoveProperty(keeper);
        lstEntityProperies.Clear();
    }

    /// <summary>Called when the animator has gone from the skill's state to "Idle" or "Walk".</summary>
    public virtual void OnExitAnimation() => RemoveEntityProperty();

    void HoldPropertiesOf(EntityAnimatiorSetting setting)
    {
        foreach (var property in setting.lstEntityProperty) AddEntityProperty(property);
        foreach (var timed in setting.listEntityAnimProperty)
        {
            float endTime = timed.endTime < 0 ? float.MaxValue : timed.endTime;
            lstEntityProperies.Add(new(timed.entityProperty, timed.startTime, endTime, null));
        }

        // A dodge must protect from its very first physics step.
        _UpdateProperty();
    }

    void _UpdateProperty()
    {
        for (int i = lstEntityProperies.Count - 1; i >= 0; i--)
        {
            ref var timed = ref CollectionsMarshal.AsSpan(lstEntityProperies)[i];
            if (accTime >= timed.StartTime) timed.Keeper ??= owner.AddProperty(timed.Property);
            if (accTime <= timed.EndTime) continue;
            if (timed.Keeper is { } keeper) owner.RemoveProperty(keeper);
            lstEntityProperies.RemoveAt(i);
        }
    }
}
