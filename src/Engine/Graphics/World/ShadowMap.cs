using System.Numerics;

namespace Velmora.Engine;

/// <summary>The shadow map: the depths of the figures as seen from the sun.</summary>
sealed class ShadowMap
{
    public const int Size = 1024;

    /// <summary>
    /// Units by which the map grows and shrinks, so that edges
    /// don't crawl with every step of a foe; and its least size.
    /// </summary>
    const float Grid = 4, Smallest = 8;
    const float Deep = 40;

    DepthTarget? target;
    Matrix4x4 toSunView;
    Vector3 low, high;

    /// <summary>The texture of the map; none before the first shadow.</summary>
    public Texture? Texture => target?.Texture;

    /// <summary>The matrix from the world to the map's clip space.</summary>
    public Matrix4x4 ToMap { get; private set; }

    /// <summary>Half the side of the area that the map covers, in units.</summary>
    public float Reach { get; private set; }

    public void Begin(Vector3 towardSun)
    {
        Matrix4x4.Invert(Matrix4x4.CreateFromQuaternion(Angles.Looking(-towardSun, Vector3.UnitZ)), out toSunView);
        low = new(float.MaxValue);
        high = new(float.MinValue);
    }

    /// <summary>Grows the map's area around a shadow caster; nothing else needs to be in it.</summary>
    public void Cover(Vector3 centre, float radius)
    {
        var seen = Vector3.Transform(centre, toSunView);
        low = Vector3.Min(low, seen - new Vector3(radius));
        high = Vector3.Max(high, seen + new Vector3(radius));
    }

    public bool IsEmpty => low.X > high.X;

    /// <summary>Binds the map for drawing.</summary>
    public void Open()
    {
        var half = (high - low) / 2;
        Reach = Math.Max(Smallest, MathF.Ceiling(Math.Max(half.X, half.Y) / Grid) * Grid);
        float texel = 2 * Reach / Size;
        var centre = Vector3.Round((low + high) / 2 / texel) * texel;
        ToMap =
            toSunView * Matrix4x4.CreateTranslation(-centre) * Matrix4x4.CreateScale(1 / Reach, 1 / Reach, 1 / Deep);
        (target ??= new(Size, Size)).Begin();
    }
}
