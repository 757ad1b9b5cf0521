using System.Numerics;
using System.Runtime.InteropServices;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;
using Velmora.Engine;

namespace Velmora.ContentBuilder;

/// <summary>
/// Reads a .glb of the modelling kit. Such files are right-handed; x is turned round here, and nowhere else.
/// Seen from the viewer the triangles keep their sense by that, since the camera is turned round too.
/// </summary>
static class GlbReader
{
    /// <param name="notes">What the animator wrote beside the file about its clips; none for things that don't
    /// move.</param>
    public static ModelData Read(byte[] file, byte[]? notes, string name)
    {
        try
        {
            var root = ModelRoot.ReadGLB(new MemoryStream(file), new ReadSettings { Validation = ValidationMode.Skip });
            var skin = root.LogicalSkins.FirstOrDefault();
            var parts = root.LogicalNodes.Where(node => node.Mesh is not null)
                .ToDictionary(node => node.Name, node => ReadPart(node, isFigure: skin is not null));
            if (skin is null) return new() { Name = name, Parts = parts };

            var figure = new SkeletonReader(skin);
            var clips = figure.ReadClips(root.LogicalAnimations, ClipNotes.Read(notes));
            return new() { Name = name, Parts = parts, Skeleton = figure.Skeleton, Clips = clips };
        }
        catch (Exception e) when (e is not InvalidDataException)
        {
            throw new InvalidDataException($"{name}: not a model of the kit ({e.Message})", e);
        }
    }

    public static Vector3 ToGame(Vector3 v) => new(-v.X, v.Y, v.Z);
    public static Quaternion ToGame(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    /// <summary>Reads a part of the model. That of a figure is simplified, since battles show figures small.</summary>
    static ModelPart ReadPart(Node node, bool isFigure)
    {
        var fine = ReadMesh(node.Mesh);
        return new(node.Name, fine, isFigure ? MeshSimplifier.Simplify(fine) : null);
    }

    static ModelMesh ReadMesh(SharpGLTF.Schema2.Mesh mesh)
    {
        var vertices = new List<ModelVertex>();
        var indices = new List<uint>();
        foreach (var primitive in mesh.Primitives)
        {
            uint first = (uint)vertices.Count;
            AddVertices(primitive, vertices);
            foreach (uint i in primitive.GetIndices()) indices.Add(first + i);
        }
        return new(vertices.ToArray(), indices.ToArray());
    }

    static void AddVertices(MeshPrimitive from, List<ModelVertex> to)
    {
        var positions = from.GetVertexAccessor("POSITION").AsVector3Array();
        var normals = from.GetVertexAccessor("NORMAL").AsVector3Array();
        var inPalette = from.GetVertexAccessor("TEXCOORD_0").AsVector2Array();
        var shade = from.GetVertexAccessor("COLOR_0").AsVector4Array();
        var bones = from.GetVertexAccessor("JOINTS_0")?.AsVector4Array();
        var weights = from.GetVertexAccessor("WEIGHTS_0")?.AsVector4Array();

        var outward = new Dictionary<Vector3, Vector3>(positions.Count);
        for (int i = 0; i < positions.Count; i++)
            CollectionsMarshal.GetValueRefOrAddDefault(outward, OnGrid(positions[i]), out _) += normals[i];

        for (int i = 0; i < positions.Count; i++)
        {
            var sum = outward[OnGrid(positions[i])];
            var away = sum.Length() > 0.05f ? Vector3.Normalize(sum) : normals[i];
            var follows = bones is null ? default : TwoBones(bones[i], weights![i]);
            to.Add(new(
                ToGame(positions[i]), ToGame(normals[i]), inPalette[i], shade[i].X, shade[i].W, ToGame(away), follows));
        }
    }

    /// <summary>The numbers of the first two bones, and the weight of the first.</summary>
    static Vector3 TwoBones(Vector4 bones, Vector4 weights) =>
        new(bones.X, bones.Y, weights.X / Math.Max(weights.X + weights.Y, 1e-6f));

    /// <summary>
    /// Rounds a place to a grid, on which points that an exporter has split at a hard edge fall together again.
    /// </summary>
    static Vector3 OnGrid(Vector3 v) => Vector3.Round(v * 4096);
}
