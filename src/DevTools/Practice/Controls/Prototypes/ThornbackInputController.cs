using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>The unit always looks the camera's way. The axes move it, "Fire1" strikes ahead.</summary>
public sealed class ThornbackInputController : PrototypeController
{
    /// <summary>Units a second at which the unit walks.</summary>
    [Authored] public float moveSpeed = 2;

    protected override void Steer()
    {
        if (Camera.Main is { } camera) owner.Look(Position + camera.Placement.Forward);
        bool isMoving = Input.Stick != default;
        if (isMoving) StepAlongAxes(moveSpeed);

        // The target is handed on for base attacks that can only be aimed at a unit.
        if (Input.IsPressed("Fire1") && owner.skillManager.baseAttack is { } attack)
            owner.skillManager.ExcuteSkill(attack, owner.target, Position + Placement.Forward);
        owner.animator?.SetBool("move", isMoving);
    }
}
