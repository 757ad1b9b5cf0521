using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Practice;

/// <summary>The axes move the unit while it faces the mouse. "Fire1" and "Fire2" use two skills there.</summary>
public sealed class EnityController_MoravelStyle : PrototypeController
{
    const float SearchDistance = 10;

    /// <summary>The factor by which the unit walks faster than usual.</summary>
    [Authored] public float moveSpeedMul = 2;

    /// <summary>Searches around the place where the unit stood at the start.</summary>
    EntityAITargetProcessor targetProcessor;

    protected override void OnStarted() => targetProcessor = new(owner, Position);

    protected override void Steer()
    {
        bool isMoving = Input.Stick != default;
        if (isMoving && owner.currentState.IsName("Walk")) StepAlongAxes(owner.statManager.moveSpeed * moveSpeedMul);
        owner.animator?.SetBool("move", isMoving);
        owner.target ??= targetProcessor.FindSingleTarget(new(TargetTeam.eEnemy, SearchDistance))?.GetEntity();

        if (!BattleMap.GetMouseGroundPosition(out var mouse)) return;
        if (owner.currentState.IsWalkOrIdle()) owner.Look(mouse);
        if (Input.IsPressed("Fire1")) owner.skillManager.ExcuteSkill(0, owner.target, mouse);
        if (Input.IsPressed("Fire2")) owner.skillManager.ExcuteSkill(1, owner.target, mouse);
    }
}
