/*
 * Layers the figures of solid and hollow things onto the builder that Draw passes in, in general a
 * dark edge first and the highlights last. The builder is changed in place and later areas lie
 * over earlier ones, so the order of calls matters. Tones, Circle and Mirrored are shared with the
 * other figures, while Shrunk derives inner layers from an outer outline.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Shapes of things that could be touched. Like figures they have an outline and are lit from the left.
/// </summary>
static partial class Shapes
{
    static ShapeBuilder Ball(ShapeBuilder to) => to
        .Fill(ink, Circle(default, 1, 20))
        .Fill(colour, Circle(default, 0.82f, 20))
        .Fill(light, Circle(new(-0.04f, 0.05f), 0.5f, 14))
        .Fill(white, Circle(new(-0.05f, 0.07f), 0.38f, 14));

    /// <summary>
    /// Nothing is filled within radius 0.55, so the middle stays open. The first ring ends at 0.92
    /// and the next begins at 0.91, which leaves no gap.
    /// </summary>
    static ShapeBuilder Bubble(ShapeBuilder to) => to
        .Ring(0.55f, 0.92f, new(1, 0), new(1, 0.55f), 32)
        .Ring(0.91f, 1, colour, colour, 32)
        .Ring(0.895f, 0.945f, light, light, 32)
        .Stroke(white, 8, u => ShapeBuilder.At(0.79f + u * 0.16f, 0.76f), u => 0.07f * Bulge(u))
        .Stroke(white, 6, u => ShapeBuilder.At(0.33f + u * 0.1f, 0.8f), u => 0.03f * Bulge(u));

    static ShapeBuilder Dome(ShapeBuilder to)
    {
        // As u goes from 0 to 1 this runs through half a turn. The height is doubled before 1 is
        // taken off, so the feet stand at y = -1 and radius 0.985 peaks at 0.985 * 2 - 1 = 0.97.
        static Vector2 Arc(float u, float radius) =>
            ShapeBuilder.At(u / 2 - 0.25f, radius) * new Vector2(1, 2) - Vector2.UnitY;
        return to
            .Stroke(new(1, 0.25f), 28, u => Arc(u, 0.9f), u => 0.16f * Bulge(u))
            .Stroke(colour, 28, u => Arc(u, 0.985f), _ => 0.024f)
            .Stroke(light, 28, u => Arc(u, 0.98f), _ => 0.009f)
            .Stroke(white, 8, u => Arc(0.17f + u * 0.2f, 0.88f), u => 0.04f * Bulge(u));
    }

    static ShapeBuilder Cloud(ShapeBuilder to)
    {
        (Vector2 Middle, float Radius)[] puffs =
        [
            (new(-0.1f, 0.2f), 0.6f), (new(0.52f, -0.08f), 0.48f),
            (new(-0.6f, -0.22f), 0.4f), (new(0, -0.32f), 0.42f),
        ];
        var towardLight = new Vector2(-0.03f, 0.06f);
        // All puffs get their colour before any gets its light; in a single loop a later puff
        // would cover its neighbours' light.
        foreach (var (middle, radius) in puffs) to.Fill(colour, Circle(middle, radius, 12));
        // The shift is about 0.067 and the radius 0.12 less, so a rim of 0.05 is left on the lit
        // side and 0.19 opposite.
        foreach (var (middle, radius) in puffs) to.Fill(light, Circle(middle + towardLight, radius - 0.12f, 12));
        return to.Fill(white, Circle(new(-0.18f, 0.3f), 0.28f, 10));
    }

    static ShapeBuilder Drop(ShapeBuilder to)
    {
        var outline = Mirrored(new(0, 1), new(0.56f, 0), new(0.68f, -0.4f), new(0.56f, -0.74f), new(0.26f, -0.97f));
        var belly = new Vector2(0, -0.3f);
        return to
            .Fill(dark, outline)
            .Fill(colour, Shrunk(outline, belly, 0.8f))
            .Fill(light, Shrunk(outline, belly - new Vector2(0.16f, 0), 0.55f))
            .Fill(white, Circle(new(-0.2f, -0.25f), 0.15f, 6));
    }

    static ShapeBuilder Shard(ShapeBuilder to) => to
        .Fill(new(0, 1, 0.6f), Mirrored(new(0, 1.1f), new(0.36f, 0.37f), new(0.27f, -0.74f), new(0, -1.08f)))
        .Fill(colour, Mirrored(new(0, 1), new(0.3f, 0.35f), new(0.22f, -0.7f), new(0, -1)))
        .Fill(light, new(0, 1), new(0.02f, -1), new(-0.15f, -0.7f), new(-0.22f, 0.35f))
        .Fill(white, new(-0.02f, 0.75f), new(-0.02f, -0.35f), new(-0.12f, 0.3f));

    static ShapeBuilder Spike(ShapeBuilder to)
    {
        // Corners are picked by index below: 0 is the tip, 3 to 5 are the foot's middle and the
        // left side. Keep this order.
        Vector2[] outline =
            [new(0.1f, 1), new(0.6f, -0.05f), new(1, -0.85f), new(0.1f, -1), new(-1, -0.85f), new(-0.5f, 0.15f)];
        var inner = Shrunk(outline, new(0, -0.45f), 0.85f);
        var ridge = new Vector2(0.2f, -0.2f);
        return to
            .Fill(dark, outline)
            .Fill(colour, inner)
            .Fill(light, inner[0], ridge, inner[3], inner[4], inner[5])
            .Fill(white, inner[0], Vector2.Lerp(inner[0], ridge, 0.4f), Vector2.Lerp(inner[0], inner[5], 0.6f));
    }

    static ShapeBuilder Root(ShapeBuilder to)
    {
        // Climbs from y = -1 to 0.9 at about u = 0.92, then dips to 0.88, so the tip nods.
        static Vector2 Way(float u) => new(0.5f * MathF.Sin(u * 7) * (0.4f + u * 0.7f), 1.9f * MathF.Sin(u * 1.7f) - 1);
        foreach (float at in (ReadOnlySpan<float>)[0.2f, 0.5f])
        {
            var leaf = new Vector2(at < 0.3f ? 0.65f : -0.8f, 0.3f);
            to.Stroke(dark, 4, u => Way(at) + leaf * u * 1.1f, u => 0.2f * Bulge(u));
            to.Stroke(white, 4, u => Way(at) + leaf * u, u => 0.13f * Bulge(u));
        }
        // The stem comes after the leaves and covers their roots.
        return to
            .Stroke(dark, 14, Way, u => 0.28f * (1 - u) + 0.03f)
            .Stroke(colour, 14, Way, u => 0.21f * (1 - u))
            .Stroke(light, 14, u => Way(u) - new Vector2(0.06f * (1 - u), 0), u => 0.1f * (1 - u));
    }

    static ShapeBuilder Chip(ShapeBuilder to)
    {
        Vector2[] outline = [new(-0.3f, 1), new(0.8f, 0.6f), new(0.9f, -0.5f), new(-0.2f, -1), new(-1, -0.1f)];
        return to.Fill(shaded, outline).Fill(light, Shrunk(outline, new(-0.3f, 0.35f), 0.66f));
    }

    static ShapeBuilder Arrow(ShapeBuilder to)
    {
        var head = Mirrored(new(0, 1), new(1, 0.2f), new(0, 0.36f));
        var feathers = Mirrored(new(0, -0.4f), new(0.7f, -0.68f), new(0.7f, -1), new(0, -0.82f));
        var shaft = Mirrored(new(0.3f, 0.5f), new(0.26f, -0.8f));
        // The head is filled around this point, which lies between its notch at y = 0.36 and its
        // point at 1. Shrinking toward it keeps it inside the smaller heads.
        var tip = new Vector2(0, 0.55f);
        return to
            .Fill(shaded, feathers)
            .Fill(shaded, shaft)
            .Fill(tip, shaded, shaded, head)
            .Fill(light, Shrunk(feathers, new(0, -0.7f), 0.6f))
            .Fill(tip, light, light, Shrunk(head, tip, 0.72f))
            .Fill(white, Mirrored(new(0.12f, 0.5f), new(0.08f, -0.7f)))
            .Fill(tip, white, white, Shrunk(head, tip, 0.45f));
    }

    /// <summary>
    /// Returns a new array in the same order; size 1 keeps the outline, 0 collapses it. In Drop,
    /// 0.8 lowers the top from 1 to -0.3 + 1.3 * 0.8 = 0.74.
    /// </summary>
    static Vector2[] Shrunk(Vector2[] outline, Vector2 toward, float size) =>
        [.. outline.Select(p => Vector2.Lerp(toward, p, size))];
}
