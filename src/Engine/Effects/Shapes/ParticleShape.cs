using System.Numerics;

namespace Velmora.Engine;

/// <summary>What a particle looks like. All are drawn in three layers: the colour, a lighter one, white.</summary>
public enum ParticleShape
{
    /// <summary>Soft light without an edge.</summary>
    Glow,

    /// <summary>An even area, a little stronger toward its rim.</summary>
    Disc,

    /// <summary>A wave that spreads: bright rim, nothing inside.</summary>
    Ring,

    /// <summary>A circle on the ground with a line inside: magic that works here.</summary>
    Field,

    /// <summary>A circle on the ground that warns of a blow.</summary>
    Warning,

    /// <summary>Four points: the heart of a hit.</summary>
    Star,

    /// <summary>Four thin rays that cross.</summary>
    Glint,

    /// <summary>Eight points, long and short: a heavy hit.</summary>
    Burst,

    /// <summary>A drop with a thin tail: splinters, arrows, rain of light.</summary>
    Streak,

    /// <summary>A small solid cloud, lit from the upper left.</summary>
    Puff,

    /// <summary>The trail of a blow, thin at its start.</summary>
    Slash,

    Flame,

    /// <summary>A crystal with a lit and a dark side.</summary>
    Shard,

    /// <summary>Lightning from top to bottom.</summary>
    Bolt,

    /// <summary>Six arms of ice.</summary>
    Flake,

    /// <summary>The sign of healing.</summary>
    Cross,

    /// <summary>An arrow head that points up: something grows.</summary>
    Chevron,
}

/// <summary>The figures of <see cref="ParticleShape"/>.</summary>
static class Shapes
{
    static readonly Tone colour = new(0, 1), light = new(1, 1), white = new(2, 1);
    static readonly EffectShape[] all = [.. Enum.GetValues<ParticleShape>().Select(Make)];

    public static EffectShape Of(ParticleShape shape) => all[(int)shape];

    static EffectShape Make(ParticleShape shape) => (shape switch
    {
        ParticleShape.Glow => new ShapeBuilder().Ring(0, 0.35f, colour, new(0, 0.62f), 20).Ring(0.35f, 0.68f, new(0, 0.62f), new(0, 0.18f), 20).Ring(0.68f, 1, new(0, 0.18f), new(0, 0), 20),
        ParticleShape.Disc => new ShapeBuilder().Ring(0, 1, new(0, 0.55f), colour),
        ParticleShape.Ring => new ShapeBuilder().Ring(0.55f, 0.92f, new(0, 0), new(0, 0.7f)).Ring(0.84f, 1, colour, colour).Ring(0.87f, 0.97f, light, light).Ring(0.91f, 0.94f, white, white),
        ParticleShape.Field => new ShapeBuilder().Ring(0, 1, new(0, 0.25f), new(0, 0.72f)).Star(6, 0.68f, 0.58f, new(1, 0.1f), new(1, 0.55f)).Ring(0.66f, 0.70f, light, light).Ring(0.92f, 1, light, light),
        ParticleShape.Warning => new ShapeBuilder().Ring(0, 1, new(0, 0.18f), new(0, 0.34f)).Ring(0.94f, 1, colour, colour).Ring(0.905f, 0.93f, light, light),
        ParticleShape.Star => new ShapeBuilder().Star(4, 1, 0.30f, colour, colour).Star(4, 0.81f, 0.32f, light, light).Star(4, 0.58f, 0.36f, white, white),
        ParticleShape.Glint => new ShapeBuilder().Star(4, 1, 0.12f, colour, colour).Star(4, 0.8f, 0.10f, light, light).Star(4, 0.6f, 0.08f, white, white),
        ParticleShape.Burst => Burst(new(), (1, colour), (0.84f, light), (0.62f, white)),
        ParticleShape.Streak => Drop(Drop(Drop(new(), 1, -1, 1, colour), 0.62f, -0.7f, 0.93f, light), 0.3f, -0.3f, 0.86f, white),
        ParticleShape.Puff => new ShapeBuilder().Ring(0, 1, colour, colour, 14).Fill(new(-0.14f, 0.17f), light, light, Circle(new(-0.14f, 0.17f), 0.76f, 14)),
        ParticleShape.Slash => Crescent(Crescent(Crescent(new(), 0, 0.44f, colour), 0.035f, 0.32f, light), 0.07f, 0.18f, white),
        ParticleShape.Flame => Flame(Flame(Flame(new(), 1, colour), 0.68f, light), 0.36f, white),
        ParticleShape.Shard => new ShapeBuilder().Fill(new(0, 0.1f), colour, colour, new(0, 1), new(0.3f, 0.35f), new(0.22f, -0.7f), new(0, -1), new(-0.22f, -0.7f), new(-0.3f, 0.35f))
            .Fill(new(-0.1f, 0.1f), light, light, new(0, 1), new(0.02f, -1), new(-0.15f, -0.7f), new(-0.22f, 0.35f)).Fill(new(-0.05f, 0.3f), white, white, new(-0.02f, 0.75f), new(-0.02f, -0.35f), new(-0.12f, 0.3f)),
        ParticleShape.Bolt => Bolt(Bolt(Bolt(new(), 0.26f, colour), 0.15f, light), 0.07f, white),
        ParticleShape.Flake => new ShapeBuilder().Star(6, 1, 0.16f, colour, colour).Star(6, 0.84f, 0.14f, light, light).Star(6, 0.5f, 0.35f, white, white),
        ParticleShape.Cross => Cross(Cross(Cross(new(), 1, 0.36f, colour), 0.84f, 0.20f, light), 0.66f, 0.08f, white),
        ParticleShape.Chevron => Chevron(Chevron(Chevron(new(), 0, 0.62f, colour), 0.10f, 0.42f, light), 0.2f, 0.2f, white),
        _ => throw new ArgumentOutOfRangeException(nameof(shape)),
    }).Done();

    static Vector2[] Circle(Vector2 middle, float radius, int parts)
    {
        var points = new Vector2[parts];
        for (int i = 0; i < parts; i++) points[i] = middle + ShapeBuilder.At((float)i / parts, radius);
        return points;
    }

    static ShapeBuilder Burst(ShapeBuilder to, params ReadOnlySpan<(float Size, Tone Tone)> layers)
    {
        ReadOnlySpan<float> tips = [1, 0.62f, 0.9f, 0.55f, 1, 0.66f, 0.86f, 0.58f];
        var outline = new Vector2[tips.Length * 2];
        foreach (var (size, tone) in layers)
        {
            for (int i = 0; i < outline.Length; i++) outline[i] = ShapeBuilder.At(i / (float)outline.Length, size * (i % 2 == 0 ? tips[i / 2] : 0.36f));
            to.Fill(Vector2.Zero, tone, tone, outline);
        }
        return to;
    }

    /// <summary>From a faint tail through a wide shoulder to the head.</summary>
    static ShapeBuilder Drop(ShapeBuilder to, float width, float tail, float head, Tone tone)
    {
        float shoulder = float.Lerp(tail, head, 0.8f);
        var faint = new Tone(tone.Layer, 0.25f);
        return to.Strip([new(0, tail), new(-width, shoulder), new(0, head)], [new(0, tail), new(width, shoulder), new(0, head)],
            along => along == 0 ? faint : tone, along => along == 0 ? faint : tone);
    }

    /// <summary>Nearly half of a circle, clockwise, with its widest part near the end.</summary>
    static ShapeBuilder Crescent(ShapeBuilder to, float inset, float width, Tone tone)
    {
        const int Parts = 24;
        var (outer, inner) = (new Vector2[Parts + 1], new Vector2[Parts + 1]);
        for (int i = 0; i <= Parts; i++)
        {
            float u = (float)i / Parts, turns = (u - 0.5f) * 0.46f;
            float thick = width * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(u, 1.9f))), 0.8f);
            (outer[i], inner[i]) = (ShapeBuilder.At(turns, 1 - inset), ShapeBuilder.At(turns, 1 - inset - thick));
        }
        Tone Fading(float u) => tone with { Strength = MathF.Round(MathF.Min(1, 0.35f + u * 1.6f) * 8) / 8 };
        return to.Strip(outer, inner, Fading, Fading);
    }

    /// <summary>Round below, with a tip that leans a little.</summary>
    static ShapeBuilder Flame(ShapeBuilder to, float size, Tone tone)
    {
        Vector2[] outline = [new(0.12f, 1), new(0.26f, 0.45f), new(0.52f, 0.02f), new(0.56f, -0.42f), new(0.36f, -0.82f), new(0, -1), new(-0.36f, -0.82f), new(-0.56f, -0.42f), new(-0.46f, 0.06f), new(-0.12f, 0.5f)];
        for (int i = 0; i < outline.Length; i++) outline[i] = outline[i] * size - new Vector2(0, (1 - size) * 0.82f);
        return to.Fill(new(0, -0.4f * size - (1 - size) * 0.82f), tone, tone, outline);
    }

    static ShapeBuilder Bolt(ShapeBuilder to, float width, Tone tone)
    {
        ReadOnlySpan<float> bends = [0.1f, 0.3f, -0.16f, 0.12f, -0.32f, 0.06f, -0.18f, 0.16f, 0];
        var (left, right) = (new Vector2[bends.Length], new Vector2[bends.Length]);
        for (int i = 0; i < bends.Length; i++)
        {
            float half = width * (i == 0 ? 0.8f : i == bends.Length - 1 ? 0.15f : 1) / 2, y = 1 - 2f * i / (bends.Length - 1);
            (left[i], right[i]) = (new(bends[i] - half, y), new(bends[i] + half, y));
        }
        return to.Strip(left, right, _ => tone, _ => tone);
    }

    static ShapeBuilder Cross(ShapeBuilder to, float arm, float half, Tone tone) => to.Fill(Vector2.Zero, tone, tone,
        new(-half, arm), new(half, arm), new(half, half), new(arm, half), new(arm, -half), new(half, -half),
        new(half, -arm), new(-half, -arm), new(-half, -half), new(-arm, -half), new(-arm, half), new(-half, half));

    /// <param name="inset">Way of the layer's edge inward.</param>
    static ShapeBuilder Chevron(ShapeBuilder to, float inset, float thick, Tone tone)
    {
        float side = 1 - inset, top = 0.8f - inset * 1.2f;
        return to.Strip([new(-side, top - 0.9f * side), new(0, top), new(side, top - 0.9f * side)], [new(-side, top - 0.9f * side - thick), new(0, top - thick), new(side, top - 0.9f * side - thick)], _ => tone, _ => tone);
    }
}
