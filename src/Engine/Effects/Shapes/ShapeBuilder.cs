using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws the triangles of an <see cref="EffectShape"/>, layer over layer.</summary>
sealed class ShapeBuilder
{
    readonly List<ShapeCorner> corners = [];
    readonly List<ushort> triangles = [];
    readonly List<Tone> tones = [];

    public EffectShape Done() => new([.. corners], [.. triangles], [.. tones]);

    /// <summary>A point at an angle, which is given in turns: 0 = up, 0.25 = to the right.</summary>
    public static Vector2 At(float turns, float radius) =>
        new(MathF.Sin(turns * MathF.Tau) * radius, MathF.Cos(turns * MathF.Tau) * radius);

    /// <summary>Fills a closed outline from its middle.</summary>
    public ShapeBuilder Fill(Vector2 middle, Tone inside, Tone rim, params ReadOnlySpan<Vector2> outline)
    {
        int centre = Add(middle, inside), first = corners.Count;
        foreach (var p in outline) Add(p, rim);
        for (int i = 0; i < outline.Length; i++) Triangle(centre, first + i, first + (i + 1) % outline.Length);
        return this;
    }

    /// <summary>Fills an area with one tone. All of its outline must be seen from the mean of its points.</summary>
    public ShapeBuilder Fill(Tone tone, params ReadOnlySpan<Vector2> outline)
    {
        var sum = Vector2.Zero;
        foreach (var p in outline) sum += p;
        return Fill(sum / outline.Length, tone, tone, outline);
    }

    /// <summary>Draws a stroke along a way.</summary>
    /// <param name="place">The place on the way, from its start (0) to its end (1).</param>
    public ShapeBuilder Stroke(Tone tone, int parts, Func<float, Vector2> place, Func<float, float> halfWidth)
    {
        const float Near = 0.01f;
        var left = new Vector2[parts + 1];
        var right = new Vector2[parts + 1];
        for (int i = 0; i <= parts; i++)
        {
            float u = (float)i / parts;
            var way = Vector2.Normalize(place(Math.Min(1, u + Near)) - place(Math.Max(0, u - Near)));
            var side = new Vector2(way.Y, -way.X) * halfWidth(u);
            left[i] = place(u) - side;
            right[i] = place(u) + side;
        }
        return Strip(left, right, _ => tone, _ => tone);
    }

    /// <summary>Fills a strip between two rows of points.</summary>
    public ShapeBuilder Strip(
        ReadOnlySpan<Vector2> left, ReadOnlySpan<Vector2> right,
        Func<float, Tone> leftTone, Func<float, Tone> rightTone)
    {
        int first = corners.Count;
        for (int i = 0; i < left.Length; i++)
        {
            float along = i / (left.Length - 1f);
            Add(left[i], leftTone(along));
            Add(right[i], rightTone(along));
            if (i == 0) continue;
            int at = first + i * 2;
            Triangle(at - 2, at - 1, at + 1);
            Triangle(at - 2, at + 1, at);
        }
        return this;
    }

    /// <summary>Draws a ring, or a disc when the inner radius is 0.</summary>
    public ShapeBuilder Ring(float inner, float outer, Tone inside, Tone outside, int parts = 40)
    {
        var a = new Vector2[parts + 1];
        var b = new Vector2[parts + 1];
        for (int i = 0; i <= parts; i++)
        {
            a[i] = At((float)i / parts, inner);
            b[i] = At((float)i / parts, outer);
        }
        return Strip(a, b, _ => inside, _ => outside);
    }

    /// <summary>Draws a star, whose points stand out by turns.</summary>
    public ShapeBuilder Star(int points, float radius, float inner, Tone tone)
    {
        var outline = new Vector2[points * 2];
        for (int i = 0; i < outline.Length; i++)
            outline[i] = At(i / (points * 2f), i % 2 == 0 ? radius : radius * inner);
        return Fill(Vector2.Zero, tone, tone, outline);
    }

    int Add(Vector2 p, Tone tone)
    {
        int known = tones.IndexOf(tone);
        if (known < 0) { known = tones.Count; tones.Add(tone); }
        corners.Add(new(p.X, p.Y, known));
        return corners.Count - 1;
    }

    void Triangle(int a, int b, int c)
    {
        triangles.Add((ushort)a);
        triangles.Add((ushort)b);
        triangles.Add((ushort)c);
    }
}
