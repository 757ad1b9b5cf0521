namespace Velmora.Ui;

/// <summary>What pages and carousels have in common.</summary>
static class Flick
{
    /// <summary>Canvas units a second from which a short drag counts as a flick to the neighbour.</summary>
    const float Speed = 500;

    /// <summary>Where a flick leads: 1 = to the next one, −1 = to the one before, 0 = it was no flick.</summary>
    public static int Way(ScrollView view) => view.Velocity.X < -Speed ? 1 : view.Velocity.X > Speed ? -1 : 0;

    /// <summary>The lerp factor of this frame for easing towards a snap position.</summary>
    public static float Step(ScrollView view) => MathF.Min(1, view.elasticity * 100 * Clock.UnscaledFrameTime);
}
