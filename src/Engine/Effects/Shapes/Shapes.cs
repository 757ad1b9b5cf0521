/*
 * Builds a finished EffectShape for every ParticleShape when the class is first used; after that,
 * Of only looks them up. Draw picks the figure and sends a new builder through its layers, usually
 * colour, light and white from the widest to the narrowest, and Done completes it. The helpers
 * compute outlines, or pairs of edges for a strip, and return the builder so that calls can be
 * chained.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The figures of <see cref="ParticleShape"/>. Those of light are here, areas and solid things beside.
/// </summary>
static partial class Shapes
{
    /// <summary>
    /// The first number is the layer, the second the strength. The tones must stay above the array
    /// of shapes: static fields are initialised in the order of the text, and drawing the shapes
    /// reads them.
    /// </summary>
    static readonly Tone colour = new(0, 1), light = new(1, 1), white = new(2, 1);
    static readonly Tone shaded = new(0, 1, 0.75f), dark = new(0, 1, 0.45f), ink = new(0, 1, 0.22f);
    /// <summary>
    /// Of uses the enum's number as the index, so the values must run from 0 without gaps or
    /// duplicates. A value without a case in Draw throws here, and then any use of the class fails
    /// with a TypeInitializationException.
    /// </summary>
    static readonly EffectShape[] all = [.. Enum.GetValues<ParticleShape>().Select(shape => Draw(new(), shape).Done())];

    public static EffectShape Of(ParticleShape shape) => all[(int)shape];

    static ShapeBuilder Draw(ShapeBuilder to, ParticleShape shape) => shape switch
    {
        ParticleShape.Glow => Glow(to),
        ParticleShape.Disc => to.Ring(0, 1, new(0, 0.55f), colour),
        ParticleShape.Ring => Wave(to),
        ParticleShape.Field => Field(to),
        ParticleShape.Star => to.Star(4, 1, 0.30f, colour).Star(4, 0.81f, 0.32f, light).Star(4, 0.58f, 0.36f, white),
        ParticleShape.Glint => to.Star(4, 1, 0.12f, colour).Star(4, 0.8f, 0.10f, light).Star(4, 0.6f, 0.08f, white),
        ParticleShape.Burst => Burst(to, (1, colour), (0.84f, light), (0.62f, white)),
        ParticleShape.Streak =>
            to.Streak(1, -1, 1, colour).Streak(0.62f, -0.7f, 0.93f, light).Streak(0.3f, -0.3f, 0.86f, white),
        ParticleShape.Puff =>
            to.Fill(colour, Circle(default, 1, 14)).Fill(light, Circle(new(-0.14f, 0.17f), 0.76f, 14)),
        ParticleShape.Slash => to.Crescent(0, 0.44f, colour).Crescent(0.03f, 0.33f, light).Crescent(0.05f, 0.2f, white),
        ParticleShape.Flame => to.Flame(1, colour).Flame(0.68f, light).Flame(0.36f, white),
        ParticleShape.Shard => Shard(to),
        ParticleShape.Bolt => to.Bolt(0.3f, colour).Bolt(0.19f, light).Bolt(0.1f, white),
        ParticleShape.Flake => to.Star(6, 1, 0.16f, colour).Star(6, 0.84f, 0.14f, light).Star(6, 0.5f, 0.35f, white),
        ParticleShape.Cross => to.Cross(1, 0.42f, shaded).Cross(0.84f, 0.27f, light).Cross(0.7f, 0.13f, white),
        ParticleShape.Chevron => to.Chevron(0, 0.85f, shaded).Chevron(0.11f, 0.58f, light).Chevron(0.2f, 0.2f, white),
        ParticleShape.Rim => Rim(to),
        ParticleShape.Dashes => Dashes(to),
        ParticleShape.Swirl => to.Swirl(0.07f, colour).Swirl(0.043f, light).Swirl(0.018f, white),
        ParticleShape.Cracks => Cracks(to),
        ParticleShape.Puddle => Puddle(to),
        ParticleShape.Beam => to.Band(1, colour).Band(0.72f, light).Band(0.4f, white),
        ParticleShape.Ball => Ball(to),
        ParticleShape.Bubble => Bubble(to),
        ParticleShape.Dome => Dome(to),
        ParticleShape.Drop => Drop(to),
        ParticleShape.Dizzy => to.Star(5, 1, 0.54f, dark).Star(5, 0.78f, 0.52f, light).Star(5, 0.3f, 0.6f, white),
        ParticleShape.Spike => Spike(to),
        ParticleShape.Root => Root(to),
        ParticleShape.Chip => Chip(to),
        ParticleShape.Arrow => Arrow(to),
        ParticleShape.Cloud => Cloud(to),
        _ => throw new ArgumentOutOfRangeException(nameof(shape)),
    };

    /// <summary>
    /// Neighbouring rings agree where they meet, with strength 0.62 at radius 0.35 and 0.18 at
    /// 0.68, so the fade has no step. Change both sides together.
    /// </summary>
    static ShapeBuilder Glow(ShapeBuilder to) => to
        .Ring(0, 0.35f, colour, new(0, 0.62f), 20)
        .Ring(0.35f, 0.68f, new(0, 0.62f), new(0, 0.18f), 20)
        .Ring(0.68f, 1, new(0, 0.18f), new(0, 0), 20);

    /// <summary>
    /// The two ends lie on the axis and are not mirrored, so these four corners make six.
    /// </summary>
    static ShapeBuilder Band(this ShapeBuilder to, float halfWidth, Tone tone) =>
        to.Fill(tone, Mirrored(new(0, 1), new(halfWidth, 0.95f), new(halfWidth, -0.9f), new(0, -1)));

    /// <summary>Makes a whole outline from its right half, top to bottom.</summary>
    static Vector2[] Mirrored(params Vector2[] right) =>
        [.. right, .. Enumerable.Reverse(right).Where(p => p.X != 0).Select(p => p with { X = -p.X })];

    static Vector2[] Circle(Vector2 middle, float radius, int parts)
    {
        var points = new Vector2[parts];
        // Without the cast this would be an integer division, and all points would fall on the
        // first. The first point is not repeated at the end.
        for (int i = 0; i < parts; i++) points[i] = middle + ShapeBuilder.At((float)i / parts, radius);
        return points;
    }

    static ShapeBuilder Burst(ShapeBuilder to, params ReadOnlySpan<(float Size, Tone Tone)> layers)
    {
        ReadOnlySpan<float> tips = [1, 0.62f, 0.9f, 0.55f, 1, 0.66f, 0.86f, 0.58f];
        var outline = new Vector2[tips.Length * 2];
        foreach (var (size, tone) in layers)
        {
            // Even points are tips, odd ones the notches between them. Point 2 of the layer of
            // size 0.84 lies at 0.84 * 0.62 = 0.52. The next layer overwrites the array, so Fill
            // must be done with it when it returns.
            for (int i = 0; i < outline.Length; i++)
                outline[i] = ShapeBuilder.At(i / (float)outline.Length, size * (i % 2 == 0 ? tips[i / 2] : 0.36f));
            to.Fill(Vector2.Zero, tone, tone, outline);
        }
        return to;
    }

    /// <summary>Draws a streak, from a faint tail through a wide shoulder to the head.</summary>
    static ShapeBuilder Streak(this ShapeBuilder to, float width, float tail, float head, Tone tone)
    {
        // Four fifths of the way to the head: for a tail at -1 and a head at 1 this is 0.6.
        float shoulder = float.Lerp(tail, head, 0.8f);
        var faint = new Tone(tone.Layer, 0.25f);
        // Both edges share their first and last points, which makes the two ends pointed.
        return to.Strip(
            [new(0, tail), new(-width, shoulder), new(0, head)], [new(0, tail), new(width, shoulder), new(0, head)],
            along => along == 0 ? faint : tone, along => along == 0 ? faint : tone);
    }

    /// <summary>Draws a crescent: nearly half of a circle, clockwise, with its widest part near the end.</summary>
    static ShapeBuilder Crescent(this ShapeBuilder to, float inset, float width, Tone tone)
    {
        const int Parts = 24;
        var outer = new Vector2[Parts + 1];
        var inner = new Vector2[Parts + 1];
        for (int i = 0; i <= Parts; i++)
        {
            float u = (float)i / Parts, turns = (u - 0.5f) * 0.46f;
            // The power 1.9 moves the widest place from u = 0.5 to about 0.69. At u = 1 the
            // rounded sine falls just below 0, and without Max the outer power would give NaN.
            float thick = width * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(u, 1.9f))), 0.8f);
            outer[i] = ShapeBuilder.At(turns, 1 - inset);
            inner[i] = ShapeBuilder.At(turns, 1 - inset - thick);
        }
        // Strength rises in eighths, from 0.375 at the start through 0.75 at u = 0.25 to 1 at
        // about u = 0.37.
        Tone Fading(float u) => tone with { Strength = MathF.Round(MathF.Min(1, 0.35f + u * 1.6f) * 8) / 8 };
        return to.Strip(outer, inner, Fading, Fading);
    }

    /// <summary>Draws a flame, round below, with a tip that leans a little.</summary>
    static ShapeBuilder Flame(this ShapeBuilder to, float size, Tone tone)
    {
        Vector2[] outline =
        [
            new(0.12f, 1), new(0.26f, 0.45f), new(0.52f, 0.02f), new(0.56f, -0.42f), new(0.36f, -0.82f),
            new(0, -1), new(-0.36f, -0.82f), new(-0.56f, -0.42f), new(-0.46f, 0.06f), new(-0.12f, 0.5f),
        ];
        // Scales around y = -0.82, so that the smaller layers sit low in the flame: at size 0.36
        // the tip drops from 1 to 0.36 - 0.64 * 0.82 = -0.16.
        for (int i = 0; i < outline.Length; i++) outline[i] = outline[i] * size - new Vector2(0, (1 - size) * 0.82f);
        // The middle follows the same scaling, from -0.4, and so stays inside its layer.
        return to.Fill(new(0, -0.4f * size - (1 - size) * 0.82f), tone, tone, outline);
    }

    static ShapeBuilder Bolt(this ShapeBuilder to, float width, Tone tone)
    {
        ReadOnlySpan<float> bends = [0.1f, 0.3f, -0.16f, 0.12f, -0.32f, 0.06f, -0.18f, 0.16f, 0];
        var left = new Vector2[bends.Length];
        var right = new Vector2[bends.Length];
        for (int i = 0; i < bends.Length; i++)
        {
            // The top is a little narrower and the end nearly a point: width 0.3 gives halves of
            // 0.12, then 0.15, and 0.0225 at the end.
            float half = width * (i == 0 ? 0.8f : i == bends.Length - 1 ? 0.15f : 1) / 2;
            float y = 1 - 2f * i / (bends.Length - 1);
            left[i] = new(bends[i] - half, y);
            right[i] = new(bends[i] + half, y);
        }
        return to.Strip(left, right, _ => tone, _ => tone);
    }

    /// <summary>
    /// The corners run clockwise from the top left; half must be less than arm for the outline to
    /// be a cross.
    /// </summary>
    static ShapeBuilder Cross(this ShapeBuilder to, float arm, float half, Tone tone) => to.Fill(tone,
        new(-half, arm), new(half, arm), new(half, half), new(arm, half), new(arm, -half), new(half, -half),
        new(half, -arm), new(-half, -arm), new(-half, -half), new(-arm, -half), new(-arm, half), new(-half, half));

    /// <param name="inset">How far the layer's edge lies inward.</param>
    static ShapeBuilder Chevron(this ShapeBuilder to, float inset, float thick, Tone tone)
    {
        // The ends lie 0.9 * side below the top, so the edges of all layers are parallel. Inset
        // 0.2 gives side 0.8, top 0.56 and ends at -0.16.
        float side = 1 - inset, top = 0.8f - inset * 1.2f;
        Vector2[] upper = [new(-side, top - 0.9f * side), new(0, top), new(side, top - 0.9f * side)];
        return to.Strip(upper, [.. upper.Select(p => p with { Y = p.Y - thick })], _ => tone, _ => tone);
    }
}
