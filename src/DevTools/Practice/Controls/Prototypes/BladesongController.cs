using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>The unit runs and jumps on a strip whose two ends are joined. "Fire" uses its first skill.</summary>
public sealed class BladesongController : PrototypeController
{
    const float SkillAhead = 5;

    /// <summary>Units a second upward at the start of a jump.</summary>
    [Authored] public float jumpSpeed = 12;

    /// <summary>Half the strip's length. A unit that passes this end comes in at the other.</summary>
    [Authored] public float boundX = 9;

    protected override void Steer()
    {
        if (Input.Axis("Horizontal") is not 0 and var sign) WalkAlongX(sign);
        else owner.moveBehaviour.Cancel();

        if (Input.IsPressed("Fire"))
            owner.skillManager.ExcuteSkill(0, owner.target, Position + Placement.Forward * SkillAhead);
        if (Input.Axis("Vertical") > 0 && owner.physicsFactor.IsOnGround)
            owner.physicsFactor.vecForceVelocity = Vector3.UnitY * jumpSpeed;
        WrapAround();
    }

    void WrapAround()
    {
        if (Math.Abs(Position.X) <= boundX) return;
        Position = Position with { X = -Math.Sign(Position.X) * boundX };
        Physics.Jumped(Object);
    }
}
