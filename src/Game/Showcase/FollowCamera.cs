namespace Velmora.Showcase;

/// <summary>Follows the hero along the stage, and shudders when something heavy happens.</summary>
public sealed class FollowCamera : Component
{
    /// <summary>Seconds in which it catches up.</summary>
    [Authored] public float lag = 0.25f;

    /// <summary>The hero's place along the stage, first and last, between which the picture moves.</summary>
    [Authored] public MinMax range = new(-3, 3);

    /// <summary>Where it stands, from the place it looks at.</summary>
    [Authored] public Vector3 offset = new(0, 20, -14);

    float z, velocity, shake;
    Component? guest;
    double guestUntil;

    public static FollowCamera? Present { get; private set; }

    public void Shake(float strength) => shake = Math.Max(shake, strength);

    /// <summary>Looks at somebody else for a while.</summary>
    public void Visit(Component guest, float seconds) => (this.guest, guestUntil) = (guest, Clock.GameTime + seconds);

    protected override void OnEnabled() => Present = this;

    protected override void OnLate()
    {
        var seen = Clock.GameTime < guestUntil && guest ? guest : Hero.Present;
        if (!seen) return;
        z = z.SmoothedToward(seen.Position.Z.Held(range.Min, range.Max), ref velocity, lag, Clock.FrameTime);
        var tremble = Chance.InDisc() * shake;
        shake *= MathF.Exp(-9 * Clock.FrameTime);
        Position = offset + new Vector3(tremble.X, 0, z + tremble.Y);
    }
}
