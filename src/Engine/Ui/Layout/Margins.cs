namespace Velmora.Engine;

/// <summary>Distances from the four edges of a rectangle.</summary>
public readonly record struct Margins(float Left, float Bottom, float Right, float Top)
{
    /// <summary>The two distances along an axis: at the left and right, or at the lower and upper edge.</summary>
    public (float Low, float High) Along(Axis axis) => axis == Axis.Horizontal ? (Left, Right) : (Bottom, Top);
}
