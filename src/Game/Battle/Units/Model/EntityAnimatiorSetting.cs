namespace Velmora.Battle;

/// <summary>For each state of a unit's animator: when it may be interrupted, and what the unit has then.</summary>
[ContentKind]
public sealed class EntityAnimatiorSetting : StateSettings
{
    [ContentKind]
    public sealed class EntityAnimProperty
    {
        [Authored] public EntityProperty entityProperty;

        /// <summary>Seconds after the state was entered at which the unit gets the property.</summary>
        [Authored] public float startTime;

        /// <summary>
        /// Seconds after the state was entered at which the unit loses the property; -1 = at the end.
        /// </summary>
        [Authored] public float endTime = -1;
    }

    /// <summary>
    /// Seconds into the clip from which a walk or another skill may interrupt the state. Not given = the clip's mark
    /// "cancel"; without that mark nothing can interrupt.
    /// </summary>
    [Authored] public float? cancelTime;

    [Authored, Links("CancelTime")]
    public EntityParameterLinkInfoList parameters = new();

    /// <summary>Properties that the unit has until it stands or walks again.</summary>
    [Authored] public List<EntityProperty> lstEntityProperty = [];

    /// <summary>Properties that the unit has for a part of the state.</summary>
    [Authored] public List<EntityAnimProperty> listEntityAnimProperty = [];

    /// <summary>The effect that shows on the unit while the state runs.</summary>
    [Authored] public FXInfoBase? fxInfo;

    Held<FXHandler> fxHandler;
    float clipCancelTime;

    Entity? Owner => Animator.Object.Get<BoneTransform>()?.owner;

    public float GetCancelTime(Entity entity) =>
        (cancelTime ?? clipCancelTime) + parameters.GetNumber(entity, "CancelTime");

    protected override void OnEntered()
    {
        clipCancelTime = Animator.Clip()?.Mark("cancel", float.MaxValue) ?? 0;
        CreateFX();
    }

    void CreateFX()
    {
        if (Owner is not { } unit || FXHandler.CreateInstance(fxInfo, unit) is not { } effect) return;
        effect.SetShieldOwner(unit);
        fxHandler = effect.Hold();
    }

    protected override void OnLeft()
    {
        if (Owner?.currentState is { } state && state.IsWalkOrIdle()) state.OnExitAnimation();
        fxHandler.OrNone()?.Stop();
    }
}
