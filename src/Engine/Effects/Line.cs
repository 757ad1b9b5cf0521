using System.Numerics;

namespace Velmora.Engine;

/// <summary>A band through given points, as for aiming. Points can be added while it is drawn.</summary>
public sealed class Line : EffectRenderer
{
    /// <summary>In world units.</summary>
    [Authored] public float width = 0.2f;

    [Authored] public Colour startColour = Colour.White;
    [Authored] public Colour endColour = Colour.White;

    /// <summary>Opacity between the two edges, which are drawn in full.</summary>
    [Authored] public float fill = 0.3f;

    /// <summary>Width of the edges.</summary>
    [Authored] public float edge = 0.06f;

    /// <summary>Points that round off each corner; 0 = sharp.</summary>
    [Authored] public int cornerPoints;

    /// <summary>Points are places in the world instead of relative to the object.</summary>
    [Authored] public bool worldSpace;

    [Authored] public List<Vector3> points = [];

    protected internal override void Write(EffectBatch batch) { }
}
