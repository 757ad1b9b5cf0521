using System.Numerics;

namespace Velmora.Engine;

/// <summary>The one stream of random numbers for everything that need not repeat. Rules that must repeat keep a seeded stream of their own.</summary>
public static class Chance
{
    static Random stream = new();

    /// <summary>From here on the same numbers come again: for tests.</summary>
    public static void Seed(int seed) => stream = new Random(seed);

    /// <summary>A whole number from low up to, but without, high; low when there is none.</summary>
    public static int Between(int low, int high) => high > low ? stream.Next(low, high) : low;

    /// <summary>Both bounds can come up.</summary>
    public static float Between(float low, float high) => float.Lerp(low, high, Part);

    /// <summary>0 to 1, both included.</summary>
    public static float Part => stream.Next((1 << 24) + 1) / (float)(1 << 24);

    /// <summary>A point not farther than 1 from the middle, each as likely as the next.</summary>
    public static Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(Part * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Part);
    }
}
