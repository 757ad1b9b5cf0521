namespace Velmora.Engine;

/// <summary>An animation curve through a few keys. It is constant before the first key and after the last.</summary>
/// <remarks>
/// Content writes a number, or a list of keys: [time, value], [time, value, slope] or [time, value, slope before, slope
/// after].
/// Keys without a slope are passed smoothly and never overshot, so two of them make a straight line.
/// </remarks>
public sealed class Curve
{
    /// <param name="In">The slope on the way to the key.</param>
    /// <param name="Out">The slope after the key.</param>
    public readonly record struct Key(float Time, float Value, float In, float Out);

    readonly Key[] keys;

    /// <summary>Keys in the order of their times.</summary>
    public Curve(params Key[] keys) => this.keys = keys.Length > 0 ? keys : [default];

    /// <summary>A curve that has the same value at all times.</summary>
    public Curve(float value) : this(new Key(0, value, 0, 0)) { }

    /// <summary>The curve from 0 to 1 in one second, evenly.</summary>
    public static Curve Line { get; } = new(new Key(0, 0, 1, 1), new Key(1, 1, 1, 1));

    /// <summary>The curve from 0 to 1 in one second, with a soft start and end.</summary>
    public static Curve Soft { get; } = new(new Key(0, 0, 0, 0), new Key(1, 1, 0, 0));

    /// <summary>Makes a curve from keys as content writes them: time, value and up to two slopes.</summary>
    internal static Curve Through(float[][] written)
    {
        var keys = new Key[written.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            var w = written[i];
            float? before = i > 0 ? Rise(written[i - 1], w) : null;
            float? after = i + 1 < keys.Length ? Rise(w, written[i + 1]) : null;
            float smooth = w.Length > 2 ? 0 : Smooth(before, after);
            keys[i] = w.Length > 2 ? new(w[0], w[1], w[2], w[^1]) : new(w[0], w[1], smooth, smooth);
        }
        return new(keys);
    }

    static float Rise(float[] from, float[] to) => (to[1] - from[1]) / (to[0] - from[0]);

    /// <summary>
    /// A key's slope: flat at a peak or trough, else near the flatter side, so that nothing overshoots.
    /// </summary>
    static float Smooth(float? before, float? after) =>
        before is not { } b ? after ?? 0 : after is not { } a ? b : a * b <= 0 ? 0 : 2 * a * b / (a + b);

    public IReadOnlyList<Key> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    public float At(float time)
    {
        if (!(time > keys[0].Time)) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int i = 1;
        while (keys[i].Time <= time) i++;
        return Between(keys[i - 1], keys[i], time);
    }

    /// <summary>The value between two keys, on the cubic that leaves one and meets the next at their slopes.</summary>
    static float Between(in Key a, in Key b, float time)
    {
        float span = b.Time - a.Time, t = (time - a.Time) / span, rest = 1 - t;
        float fromA = a.Value + (a.Value * 2 + a.Out * span) * t;
        float fromB = b.Value + (b.Value * 2 - b.In * span) * rest;
        return fromA * rest * rest + fromB * t * t;
    }
}
