using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>Another way to steer the unit on its object. Only the practice scene adds one.</summary>
public abstract class PrototypeController : Component
{
    protected Unit owner = null!;

    protected override void OnCreated() =>
        owner = Object.Get<Unit>() ?? throw new InvalidOperationException("A controller needs a Unit on its object");

    protected sealed override void OnFrame()
    {
        if (Entity.IsActiveEntity(owner)) Steer();
    }

    /// <summary>Called in every frame while the unit lives.</summary>
    protected abstract void Steer();

    protected void WalkAlongX(float sign)
    {
        var ahead = owner.Position + Vector3.UnitX * (sign * ControlSpace.WalkAhead);
        owner.moveBehaviour.MoveTo(EMoveType.eForceMove, ahead);
    }

    /// <summary>
    /// Moves the unit where the movement axes point, as the camera sees it. Walls stop this step as they do any walk.
    /// </summary>
    protected void StepAlongAxes(float speed)
    {
        float step = speed * Clock.FrameTime;
        var next = owner.Position + ControlSpace.MouseMoveToWorldDirection(Input.Stick) * step;
        owner.MoveTo(next, sliding: true, step, skipWallCheck: false);
    }
}
