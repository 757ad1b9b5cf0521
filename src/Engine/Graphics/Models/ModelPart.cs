namespace Velmora.Engine;

/// <summary>A named thing of a model: a figure in one of its skins, or a piece of a stage.</summary>
public sealed class ModelPart
{
    public ModelPart(string name, ModelMesh fine, ModelMesh? coarse = null) :
        this(name, fine, coarse, BoxAround(fine.Vertices))
    { }

    internal ModelPart(string name, ModelMesh fine, ModelMesh? coarse, Bounds box) =>
        (Name, Fine, Coarse, Box) = (name, fine, coarse ?? fine, box);

    public string Name { get; }

    /// <summary>The mesh at full detail.</summary>
    public ModelMesh Fine { get; }

    /// <summary>A simplified mesh, for the small figures of a battle.</summary>
    public ModelMesh Coarse { get; }

    /// <summary>The box around all vertices at rest.</summary>
    public Bounds Box { get; }

    static Bounds BoxAround(ReadOnlySpan<ModelVertex> vertices)
    {
        var box = Bounds.None;
        foreach (ref readonly var vertex in vertices) box = box.With(vertex.Position);
        return box;
    }
}
