using System.Numerics;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// Random numbers for everything that need not repeat. Rules that must repeat keep a seeded stream of their own.
/// </summary>
public static class Chance
{
    [ThreadStatic] static Random? ofThisThread;

    static Random Stream => ofThisThread ??= new();

    /// <summary>Starts the thread's stream from a seed, so that it gives the same numbers again: for tests.</summary>
    public static void Seed(int seed) => ofThisThread = new(seed);

    /// <summary>A whole number from low up to, but without, high; low when there is none.</summary>
    public static int Between(int low, int high) => high > low ? Stream.Next(low, high) : low;

    /// <summary>A whole number from one bound to the other, in either order. Both can come up.</summary>
    public static int Within(int a, int b) => (int)Within((long)a, b);

    /// <inheritdoc cref="Within(int, int)"/>
    public static long Within(long a, long b) => Stream.NextInt64(Math.Min(a, b), Math.Max(a, b) + 1);

    /// <summary>A number between the bounds, both included.</summary>
    public static float Between(float low, float high) => float.Lerp(low, high, Part);

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Part => Stream.Next((1 << 24) + 1) / (float)(1 << 24);

    /// <summary>Whether something happens that is as likely as this: never at 0, surely at 1.</summary>
    public static bool Of(float probability) => Stream.NextSingle() < probability;

    /// <summary>Puts the list into a random order, each as likely as the next.</summary>
    public static void Shuffle<T>(List<T> list) => Stream.Shuffle(CollectionsMarshal.AsSpan(list));

    /// <summary>A point not farther than 1 from the middle, each as likely as the next.</summary>
    public static Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(Part * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Part);
    }
}
