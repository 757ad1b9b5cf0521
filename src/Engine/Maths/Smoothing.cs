using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Follows a target like a critically damped spring. The velocity is carried from step to step, so the target may jump
/// without a jerk.
/// </summary>
public static class Smoothing
{
    /// <param name="time">About the seconds that the way takes.</param>
    public static float SmoothedToward(this float from, float target, ref float velocity, float time, float seconds)
    {
        var carried = new Vector3(velocity, 0, 0);
        float to = new Vector3(from, 0, 0).SmoothedToward(new(target, 0, 0), ref carried, time, seconds).X;
        velocity = carried.X;
        return to;
    }

    /// <inheritdoc cref="SmoothedToward(float, float, ref float, float, float)"/>
    public static Vector3 SmoothedToward(
        this Vector3 from, Vector3 target, ref Vector3 velocity, float time, float seconds)
    {
        if (seconds <= 0) return from;
        float pull = 2 / MathF.Max(0.0001f, time), fade = MathF.Exp(-pull * seconds);
        var offset = from - target;
        var swing = (velocity + pull * offset) * seconds;
        var to = target + (offset + swing) * fade;
        velocity = (velocity - pull * swing) * fade;

        // A velocity from before may shoot past the target: the movement ends there.
        if (Vector3.Dot(offset, to - target) >= 0) return to;
        velocity = Vector3.Zero;
        return target;
    }
}
