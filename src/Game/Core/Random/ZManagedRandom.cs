namespace Velmora.Core;

/// <summary>
/// A seeded random stream. Rules draw from <see cref="currentRandom"/>; for repeatable rolls, make a stream current
/// with <see cref="Use"/>. The server repeats the client's rolls, so the number and order of draws must match.
/// </summary>
public sealed class ZManagedRandom(int seed)
{
    /// <summary>The seed that makes a stream start from the clock.</summary>
    public const int ClockSeed = -1;

    [ThreadStatic] static ZManagedRandom? _baseRandom, _currentRandom;

    public readonly int seed = seed;
    readonly SubtractiveGenerator generator = new(seed == ClockSeed ? Environment.TickCount : seed);

    /// <summary>The stream in use on this thread, else the thread's own clock-seeded one.</summary>
    public static ZManagedRandom currentRandom => _currentRandom ?? (_baseRandom ??= new(ClockSeed));

    /// <summary>
    /// Restarts this thread's own stream and the engine's Chance from a seed, so that they give the same numbers again.
    /// </summary>
    public static void SeedThisThread(int seed)
    {
        _baseRandom = new(seed);
        Chance.Seed(seed);
    }

    /// <summary>
    /// Makes this the thread's current stream until the scope ends. Scopes do not nest: afterwards the thread's own
    /// stream is current.
    /// </summary>
    public ZManagedRandomBlock Use()
    {
        _currentRandom = this;
        return default;
    }

    /// <summary>A random number between the bounds. Equal bounds take no number from the stream.</summary>
    public float Range(float min, float max)
    {
        if (min == max) return min;
        float low = Math.Min(min, max), span = Math.Max(min, max) - low;
        return low + (float)(generator.NextDouble() * span);
    }

    /// <summary>
    /// A random whole number between the bounds, both included. Equal bounds take no number from the stream.
    /// </summary>
    public int Range(int min, int max)
    {
        if (min == max) return min;
        int low = Math.Min(min, max), span = Math.Max(min, max) - low + 1;
        return low + generator.Next() % span;
    }

    public readonly struct ZManagedRandomBlock : IDisposable
    {
        public void Dispose() => _currentRandom = null;
    }
}
