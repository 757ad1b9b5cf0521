namespace Velmora.DevTools;

/// <summary>Plays a figure's walk while its place changes, whoever moves it.</summary>
public sealed class WalkingFigure : Component
{
    /// <summary>Seconds that the figure walks on after the last change: places don't arrive in every frame.</summary>
    const float Overrun = 0.2f;

    [Authored] public Animator animator = null!;

    Vector3 lastPosition;
    double walksUntil;

    protected override void OnEnabled() => lastPosition = Position;

    protected override void OnFrame()
    {
        if (!Position.IsNear(lastPosition)) walksUntil = Clock.GameTime + Overrun;
        lastPosition = Position;
        animator.SetBool("move", Clock.GameTime < walksUntil);
    }
}
