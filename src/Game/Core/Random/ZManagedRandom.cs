namespace Velmora.Core;

/// <summary>
/// A seeded random stream. Rules draw from <see cref="currentRandom"/>; for repeatable rolls, make a stream current
/// with <see cref="Use"/>. The server repeats the client's rolls, so the number and order of draws must match.
/// </summary>
public sealed class ZManagedRandom(int seed)
{
    /// <summary>Seeds a stream from the clock.</summary>
    public const int ClockSeed = -1;

    [ThreadStatic] static ZManagedRandom? _baseRandom, _currentRandom;

    public readonly int seed = seed;
    readonly SubtractiveGenerator generator = new(seed == ClockSeed ? Environment.TickCount : seed);

    /// <summary>The stream in use on this thread, else the thread's own clock-seeded one.</summary>
    public static ZManagedRandom currentRandom => _currentRandom ?? (_baseRandom ??= new(ClockSeed));

    /// <summary>From here on this thread's base stream and the engine's chance give the same numbers again.</summary>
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

    /// <summary>Equal bounds take no number from the stream.</summary>
    public float Range(float min, float max)
    {
        if (min == max) return min;
        float low = Math.Min(min, max), span = Math.Max(min, max) - low;
        return low + (float)(generator.NextDouble() * span);
    }

    /// <summary>Both bounds are inclusive. Equal bounds take no number from the stream.</summary>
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
