using System.Numerics;

namespace Velmora.Engine;

/// <summary>Triangles of a model at rest. They reach the graphics card at their first use.</summary>
public sealed class ModelMesh
{
    readonly MeshShape known;
    readonly MeshInFile? file;
    Mesh? mesh;
    Bounds[]? boundsByBone;

    public ModelMesh(ReadOnlyMemory<ModelVertex> vertices, ReadOnlyMemory<uint> indices) =>
        known = new(vertices, indices);

    internal ModelMesh(MeshInFile file) => this.file = file;

    public ReadOnlySpan<ModelVertex> Vertices => Shape.Vertices.Span;
    public ReadOnlySpan<uint> Indices => Shape.Indices.Span;

    MeshShape Shape => file?.Read() ?? known;

    /// <summary>The boxes that tell what the mesh hides. They are made at their first use.</summary>
    internal MeshBoxes Boxes => field ??= new(this);

    internal Mesh OnCard => mesh ??= file?.Upload() ?? Mesh.Of(Vertices, Indices);

    /// <summary>A box that is sure to hold every vertex.</summary>
    /// <param name="bones">How each bone has moved from its rest; empty for a model that nobody moves.</param>
    internal Bounds BoundsInPose(ReadOnlySpan<Matrix4x4> bones, in Matrix4x4 place)
    {
        boundsByBone ??= MeasureBones();
        var all = Bounds.None;
        for (int bone = 0; bone < boundsByBone.Length; bone++)
            if (boundsByBone[bone] != Bounds.None)
                all = all.With(boundsByBone[bone].Transformed(bone < bones.Length ? bones[bone] * place : place));
        return all;
    }

    /// <summary>For each bone, the box around the vertices that follow it.</summary>
    Bounds[] MeasureBones()
    {
        var boxes = new Bounds[SurfaceBuffer.MostBones];
        Array.Fill(boxes, Bounds.None);
        foreach (ref readonly var vertex in Vertices)
        {
            int first = (int)vertex.Bones.X;
            int second = (int)vertex.Bones.Y;
            float firstShare = vertex.Bones.Z;
            boxes[first] = boxes[first].With(vertex.Position);
            if (firstShare < 1) boxes[second] = boxes[second].With(vertex.Position);
        }
        return boxes;
    }
}
