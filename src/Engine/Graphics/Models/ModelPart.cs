using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>A named thing of a model: a figure in one of its skins, or a piece of a stage.</summary>
public sealed class ModelPart
{
    public ModelPart(string name, ModelMesh fine, ModelMesh? coarse = null)
    {
        (Name, Fine, Coarse) = (name, fine, coarse ?? fine);
        (Low, High) = Corners(fine.Vertices);
    }

    public string Name { get; }

    /// <summary>The mesh at full detail.</summary>
    public ModelMesh Fine { get; }

    /// <summary>A simplified mesh, for the small figures of a battle.</summary>
    public ModelMesh Coarse { get; }

    /// <summary>The corners of its bounding box.</summary>
    public Vector3 Low { get; }
    public Vector3 High { get; }

    // Optimised at once: it runs over every vertex of the first scene, before tiered compilation would get to it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static (Vector3, Vector3) Corners(ReadOnlySpan<ModelVertex> vertices)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var v in vertices)
            (low, high) = (Vector3.Min(low, v.Position), Vector3.Max(high, v.Position));
        return (low, high);
    }
}
