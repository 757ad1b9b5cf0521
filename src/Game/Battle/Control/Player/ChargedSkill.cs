using Velmora.Net;
using static Velmora.Battle.EnityController_VorrinStyle;

namespace Velmora.Battle;

/// <summary>An active skill is readied by a hold or a button, aimed, and then released or cancelled.</summary>
sealed class ChargedSkill(
    Entity owner, ChargeSettings settings, HeroOrders orders, ControlWidgets widgets, ControlUses uses)
{
    static readonly LocalizedKeyArgs msgCoolTime = new("차지스킬쿨타임중");
    static readonly LocalizedKeyArgs msgMana = new("차지스킬마나부족");
    static readonly LocalizedKeyArgs msgTarget = new("차지스킬대상없음");

    /// <summary>The skill slot that a hold on the battlefield readies.</summary>
    public int chargeSkillIndex = EntitySkillManager.ACTIVE_SKILL_START_INDEX;

    /// <summary>The real time at which the finger came to rest; none while no finger rests.</summary>
    double? chargeStartTime;

    /// <summary>The player has been told why the skill is refused, and still holds on.</summary>
    bool showActiveSkillMsg;

    public ChargeSkillInput chargeInput { get; } = new(owner, settings);

    /// <summary>The remote option by which buttons alone ready skills, and holds on the battlefield don't.</summary>
    public bool IsSkillUse_OnlyButton { get; } = RemoteConfigInit.Instance.GetBool("Skill_OnlyButton");

    public bool IsAiming => chargeInput.IsSkillReady;

    /// <summary>False in lessons on other gestures.</summary>
    bool IsAllowed => uses.IsAllowed(EControl.eChargeSkill);

    /// <summary>How full the gauge of a hold is, 0 to 1.</summary>
    public float _GetChargeRate() =>
        chargeStartTime is { } start ? Math.Min(1, (float)(Clock.RealTime - start) / settings.CHARGE_TIME) : 0;

    /// <summary>Called in every frame in which a finger rests on the battlefield.</summary>
    public void Hold(Vector2 screenPosition)
    {
        if (IsSkillUse_OnlyButton || !IsAllowed) return;
        chargeStartTime ??= Clock.RealTime;
        if (_GetChargeRate() < 1) return;
        _ReadyChargeSkill(owner.skillManager.GetSkill(chargeSkillIndex), screenPosition, byButton: false);
    }

    public void ReadyByButton(BattleSkillAsset? asset)
    {
        _CancelChargeSkill();
        if (IsAllowed) _ReadyChargeSkill(asset, Input.PointerPosition, byButton: true);
    }

    void _ReadyChargeSkill(BattleSkillAsset? asset, Vector2 screenPosition, bool byButton)
    {
        if (asset is null || !orders.IsHeroAlive || !IsEnableUseActiveSkill(asset.skill)) return;

        // Without the stick the hero halts, and would forget the target that the player sees ringed.
        var target = owner.target;
        widgets.Stick?.Hide();
        owner.target = target;
        chargeInput.ChargeStart(screenPosition, asset, byButton);
        widgets.ShowCancelArea(true);
    }

    /// <summary>Whether the skill can be used now. If not, the player is told why.</summary>
    bool IsEnableUseActiveSkill(SkillInfo skill)
    {
        if (FindRefusal(skill) is not { } message) return true;
        _ShowActiveSkillMsg(message);
        return false;
    }

    LocalizedKeyArgs? FindRefusal(SkillInfo skill) =>
        owner.skillManager.IsCooling(skill) ? msgCoolTime
        : !owner.skillManager.IsEnoughCost(skill) ? msgMana
        : BattleMap.instance?.stage is { IsStageClear: true } ? msgTarget
        : null;

    void _ShowActiveSkillMsg(LocalizedKeyArgs message)
    {
        if (!showActiveSkillMsg) BattleScene.Instance?.Hud?.AddNewMsg(message, removeOldMsg: true);
        showActiveSkillMsg = true;
    }

    public void Release() => ReleaseAt(chargeInput.skillExcutePos);

    /// <summary>Uses the aimed skill, if any. The aiming ends even if the hero refuses.</summary>
    public void ReleaseAt(Vector3 groundPosition)
    {
        if (chargeInput.curActiveSkill is { } skill) orders.UseAimed(skill, groundPosition);
        _CancelChargeSkill();
    }

    public void _CancelChargeSkill()
    {
        chargeStartTime = null;
        showActiveSkillMsg = false;
        if (!IsAiming) return;
        chargeInput.Reset();
        widgets.ShowCancelArea(false);
    }
}
