namespace Velmora.Core;

/// <summary>For the few draws that nobody has to repeat. They take nothing from a seeded stream.</summary>
public static class UnseededRandom
{
    /// <summary>Both bounds included, in either order.</summary>
    public static int Range(int a, int b) => (int)Range((long)a, b);

    /// <inheritdoc cref="Range(int, int)"/>
    public static long Range(long a, long b) => Random.Shared.NextInt64(Math.Min(a, b), Math.Max(a, b) + 1);

    /// <summary>From 0 up to, but not including, 1.</summary>
    public static float Roll() => Random.Shared.NextSingle();
}
