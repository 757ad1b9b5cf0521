using System.Numerics;

namespace Velmora.Engine;

public enum MarkShape
{
    /// <summary>A ring with a field inside that fills up from the middle.</summary>
    Circle,

    /// <summary>A strip that fills up from its near end.</summary>
    Lane,

    /// <summary>A thin ring with an arrow, for the player's own figure.</summary>
    Pointer,

    /// <summary>A disc without an edge: shadows below feet, mist.</summary>
    Soft,

    /// <summary>A disc without an edge that adds light.</summary>
    Glow,

    /// <summary>The texture of the material.</summary>
    Picture,

    /// <summary>Four arcs with tips that point inward: somebody is aimed at.</summary>
    Sight,

    /// <summary>A fine circle, and a faint wave that runs out to it with the fill: how far something reaches.</summary>
    Reach,

    /// <summary>An arrow from the near end to the far one, with a head as wide as the mark.</summary>
    Arrow,
}

/// <summary>
/// A mark on the ground below its object, whose height does not matter. It points where the object looks,
/// or where its upper side points when it looks straight down.
/// </summary>
public sealed class GroundMark : Renderer
{
    internal static readonly Roster<GroundMark> All = new(static (m, slot) => m.slot = slot);
    int slot;

    [Authored] public MarkShape shape;

    /// <summary>Units from the middle of the mark to its side.</summary>
    [Authored] public float halfWidth = 1;

    /// <summary>Units from the middle of the mark to its far end; 0 = as half the width.</summary>
    [Authored] public float halfLength;

    protected internal override void OnEnabled() => All.Join(this);
    protected internal override void OnDisabled() => All.Leave(slot);

    internal override Shading Shading => Shading.Mark;

    /// <summary>The direction in which the mark points on the ground, one unit long.</summary>
    internal Vector3 Ahead
    {
        get
        {
            var way = Placement.Forward;
            if (MathF.Abs(way.Y) > 0.7f) way = Placement.Up;
            way.Y = 0;
            return way.LengthSquared() < 1e-6f ? Vector3.UnitZ : Vector3.Normalize(way);
        }
    }
}
