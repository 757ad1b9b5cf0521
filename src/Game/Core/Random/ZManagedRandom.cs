namespace Velmora.Core;

/// <summary>
/// A random stream with its own seed. Rules draw from <see cref="currentRandom"/>; who needs the same rolls again makes a stream current with <see cref="Use"/>.
/// Number and order of draws are an agreement with the server, which repeats them.
/// </summary>
public sealed class ZManagedRandom(int seed)
{
    /// <summary>Seeds a stream from the clock.</summary>
    public const int ClockSeed = -1;

    [ThreadStatic] static ZManagedRandom? _baseRandom, _currentRandom;

    public readonly int seed = seed;
    SubtractiveGenerator? _rd;

    SubtractiveGenerator Generator => _rd ??= new(seed == ClockSeed ? Environment.TickCount : seed);

    /// <summary>The stream in use on this thread, else the thread's own clock-seeded one.</summary>
    public static ZManagedRandom currentRandom => _currentRandom ?? (_baseRandom ??= new(ClockSeed));

    /// <summary>Makes this the thread's current stream until the scope ends. Scopes do not nest: afterwards the thread's own stream is current.</summary>
    public ZManagedRandomBlock Use()
    {
        _currentRandom = this;
        return default;
    }

    /// <summary>Equal bounds draw nothing.</summary>
    public float Range(float min, float max)
    {
        if (min == max) return min;
        float low = Math.Min(min, max), span = Math.Max(min, max) - low;
        return low + (float)(Generator.NextDouble() * span);
    }

    /// <summary>Both bounds included; equal ones draw nothing.</summary>
    public int Range(int min, int max)
    {
        if (min == max) return min;
        int low = Math.Min(min, max), span = Math.Max(min, max) - low + 1;
        return low + Generator.Next() % span;
    }

    public readonly struct ZManagedRandomBlock : IDisposable
    {
        public void Dispose() => _currentRandom = null;
    }
}
