using Velmora.Data;

namespace Velmora.Battle;

/// <summary>Aims a skill on the ground while the game runs in slow motion.</summary>
sealed class ChargeSkillInput(Entity owner, ChargeSettings settings)
{
    const float CHARGE_TIME_SCALE = 0.1f;

    /// <summary>When the hero has no target, the nearest enemy within this distance becomes it.</summary>
    const float SearchDistance = 30;

    /// <summary>
    /// The squared distance on the ground that the finger or mouse
    /// must move before the aim follows, so that it does not tremble.
    /// </summary>
    const float Tremble = 0.2f;

    readonly AimGuides guides = new(settings.templateArrowGuide, settings.templateCircleGuide);

    TimeScaleData? timeScaleData;
    Held<FXHandler> fxHanderCharge;
    EIndicatorType IndicatorType;
    Vector2 screenPos;
    Vector3 touchStartGroundPos, guideObjectStartPos;

    public BattleSkillAsset? curActiveSkill { get; private set; }

    /// <summary>
    /// A button or key has readied the skill. Then the aim lies on the hero's target until the player points, and after
    /// that right under the pointer. After a hold on the battlefield it moves from its origin as the finger does.
    /// </summary>
    public bool IsUseByButton { get; private set; }

    /// <summary>The player has pointed somewhere since a key or button readied the skill.</summary>
    public bool HasPointed { get; private set; }

    public bool IsSkillReady => timeScaleData is not null;

    public Vector3 skillExcutePos => (
        !IsUseByButton ? guideObjectStartPos + deltaPos
        : HasPointed ? BattleMap.GetGroundPosition(screenPos)
        : FindTarget()?.Position ?? owner.Position + owner.Placement.Forward).Flat;

    Vector3 deltaPos
    {
        get
        {
            var way = BattleMap.GetGroundPosition(screenPos) - touchStartGroundPos;
            if (way.LengthSquared() >= Tremble) return way;
            return IndicatorType == EIndicatorType.eCircle ? Vector3.Zero : owner.Placement.Forward;
        }
    }

    public void ChargeStart(Vector2 screenPosition, BattleSkillAsset asset, bool byButton)
    {
        curActiveSkill = asset;
        IndicatorType = asset.skill.input.IndicatorType;
        IsUseByButton = byButton;
        HasPointed = false;
        timeScaleData = GameTimeManager.Instance.ChangeTimeScale(GameTimeManager.Endless, CHARGE_TIME_SCALE);
        PlayAtFullSpeed(settings.fxInfoCharge);
        fxHanderCharge = PlayAtFullSpeed(settings.fxInfoChargeIng)?.Hold() ?? default;

        guideObjectStartPos = (IndicatorType == EIndicatorType.eCircle ? FindTarget() ?? owner : owner).Position;
        touchStartGroundPos = BattleMap.GetGroundPosition(screenPosition);
        UpdateChargeInput(screenPosition);
    }

    FXHandler? PlayAtFullSpeed(FXInfoBase? fxInfo)
    {
        var effect = FXHandler.CreateInstance(fxInfo, owner);
        effect?.SetTimeScale(1 / CHARGE_TIME_SCALE);
        return effect;
    }

    Entity? FindTarget()
    {
        if (Entity.IsActiveEntity(owner.target)) return owner.target;
        var search = new EntityAITargetProcessor(owner, owner.Position);
        return owner.target = search.FindSingleTarget(new(TargetTeam.eEnemy, SearchDistance))?.GetEntity();
    }

    public void Follow(Gesture finger)
    {
        HasPointed = true;
        UpdateChargeInput(IsUseByButton ? finger.Position : screenPos + finger.Way * ControlSpace.AimSpeed);
    }

    /// <summary>Follows the mouse, whose position is known without a button being pressed.</summary>
    public void Hover(Vector2 pointer)
    {
        var way = BattleMap.GetGroundPosition(pointer) - BattleMap.GetGroundPosition(screenPos);
        HasPointed |= way.LengthSquared() >= Tremble;
        UpdateChargeInput(HasPointed ? pointer : screenPos);
    }

    void UpdateChargeInput(Vector2 screenPosition)
    {
        screenPos = screenPosition;
        if (AimGuides.IsArrow(IndicatorType)) guideObjectStartPos = owner.Position;
        var aim = skillExcutePos;
        guides.Show(IndicatorType, owner.Position, aim);
        owner.Look(aim);
    }

    public void Reset()
    {
        if (timeScaleData is { } slowMotion && GameTimeManager.HasInstance())
            GameTimeManager.Instance.RemoveTimeScale(slowMotion);
        fxHanderCharge.OrNone()?.Stop();
        guides.HideGuide();
        timeScaleData = null;
        curActiveSkill = null;
        fxHanderCharge = default;
    }

    public void DestroyGuides() => guides.Destroy();
}
