namespace Velmora.Engine;

/// <summary>How a value goes from one end to the other: "In" starts slowly, "Out" ends slowly, "Back" swings beyond its goal.</summary>
public enum Ease { Linear, In, Out, InOut, CubicIn, CubicOut, BackIn, BackOut, Bounce, Step }

public static class Easing
{
    /// <summary>How far "Back" swings beyond: a tenth of the way.</summary>
    const float Swing = 1.70158f;

    /// <summary>The part of the way that is done after that part of the time, both 0 to 1.</summary>
    public static float At(this Ease ease, float t)
    {
        float rest = 1 - t;
        return ease switch
        {
            Ease.In => t * t,
            Ease.Out => 1 - rest * rest,
            Ease.InOut => t * t * (3 - 2 * t),
            Ease.CubicIn => t * t * t,
            Ease.CubicOut => 1 - rest * rest * rest,
            Ease.BackIn => t * t * ((Swing + 1) * t - Swing),
            Ease.BackOut => 1 - rest * rest * ((Swing + 1) * rest - Swing),
            Ease.Bounce => Bounce(t),
            Ease.Step => t < 1 ? 0 : 1,
            _ => t,
        };
    }

    /// <summary>Falls to its goal and hops there three times, lower each time.</summary>
    static float Bounce(float t)
    {
        const float Fall = 7.5625f, Part = 1 / 2.75f;
        if (t < Part) return Fall * t * t;
        if (t < 2 * Part) return Fall * (t -= 1.5f * Part) * t + 0.75f;
        if (t < 2.5f * Part) return Fall * (t -= 2.25f * Part) * t + 0.9375f;
        return Fall * (t -= 2.625f * Part) * t + 0.984375f;
    }
}
