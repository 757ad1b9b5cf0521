using System.Numerics;

namespace Velmora.Engine;

/// <summary>A clip rectangle in the canvas's own space, with the width of its soft edge.</summary>
readonly record struct Clip(Vector2 Low, Vector2 High, Vector2 Soft)
{
    public static readonly Clip None = new(new(-1e6f), new(1e6f), Vector2.Zero);

    public bool Contains(Vector2 p) => p.X >= Low.X && p.Y >= Low.Y && p.X < High.X && p.Y < High.Y;

    public Clip Within(Clip outer) =>
        new(Vector2.Max(Low, outer.Low), Vector2.Min(High, outer.High), Vector2.Max(Soft, outer.Soft));
}

/// <summary>
/// The alpha and clip that a fade group or mask gives its children. Regions nest as their objects do.
/// </summary>
struct Region(int above, int masked, FadeGroup? fade, Mask? mask)
{
    public readonly int Above = above;

    /// <summary>
    /// The number of the region with the innermost mask. Graphics with the same one are clipped alike.
    /// </summary>
    public readonly int Masked = masked;
    public readonly FadeGroup? Fade = fade;
    public readonly Mask? Mask = mask;
    public float Alpha = 1;
    public bool TakesHits = true;
    public Clip Clip = Clip.None;

    /// <summary>Whether the other region was made for the same objects in the same places.</summary>
    public readonly bool IsLike(in Region other) =>
        Above == other.Above && Masked == other.Masked
        && ReferenceEquals(Fade, other.Fade) && ReferenceEquals(Mask, other.Mask);

    public void Update(in Region outer, RectPlacement canvas)
    {
        Alpha = outer.Alpha;
        TakesHits = outer.TakesHits;
        Clip = outer.Clip;
        if (Fade is not null)
        {
            Alpha *= Fade.Alpha;
            TakesHits = TakesHits && Fade.TakesHits;
        }
        if (Mask is not null) Clip = Area(Mask, canvas).Within(Clip);
    }

    static Clip Area(Mask mask, RectPlacement canvas)
    {
        var rect = mask.Placement.Rect;
        Vector2 a = canvas.FromBelow(mask.Placement, rect.Low), b = canvas.FromBelow(mask.Placement, rect.High);
        return new(Vector2.Min(a, b), Vector2.Max(a, b), mask.Soft);
    }
}
