/*
 * Turns a model into two byte arrays and back. The first array holds the version, the parts, an
 * optional skeleton and the clips, one after another without tags, so the writing and the reading
 * methods must keep the same order and change together. Vertices and indices go into the second
 * array; the first keeps only where each mesh starts, its counts and a checksum, with which
 * MeshInFile loads it later. Number arrays are stored as they lie in memory.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>
/// A model as the content build packs it: everything computed, so that loading is little more than copying.
/// Its triangles are apart, in a file beside it, since most of them are never asked for.
/// </summary>
public static class ModelFile
{
    /// <summary>The format's version: raise it to have all models packed again.</summary>
    public const int Format = 8;

    /// <summary>The extension of the file that holds the triangles.</summary>
    public const string MeshExtension = "mesh";

    public static (byte[] Model, byte[] Meshes) Write(ModelData model)
    {
        MemoryStream bytes = new(), meshes = new();
        using var to = new BinaryWriter(bytes);
        to.Write(Format);
        to.Write(model.Parts.Count);
        foreach (var part in model.Parts.Values) Write(to, part, meshes);
        to.Write(model.Skeleton is not null);
        if (model.Skeleton is { } bones)
        {
            to.Write(bones.Count);
            foreach (var bone in bones.Names) to.Write(bone);
            Write(to, bones.Parents);
            Write(to, bones.Joints);
        }
        to.Write(model.Clips.Count);
        // Each clip is stored with the skeleton's bone count, so a model with clips must have a
        // skeleton.
        foreach (var clip in model.Clips.Values) Write(to, clip, model.Skeleton!.Count);
        return (bytes.ToArray(), meshes.ToArray());
    }

    static void Write(BinaryWriter to, ModelPart part, MemoryStream meshes)
    {
        to.Write(part.Name);
        Write<Bounds>(to, [part.Box]);
        Write(to, part.Fine, meshes);
        // This compares references: ModelPart uses the fine mesh as the coarse one when it gets
        // none. Only the flag is stored then, and reading passes null, which restores the sharing.
        to.Write(part.Coarse != part.Fine);
        if (part.Coarse != part.Fine) Write(to, part.Coarse, meshes);
    }

    static void Write(BinaryWriter to, ModelMesh mesh, MemoryStream meshes)
    {
        // A vertex takes 64 bytes and an index 4, so after a first mesh of 100 vertices and 300
        // indices the next one starts at 7600.
        int start = (int)meshes.Position;
        meshes.Write(MemoryMarshal.AsBytes(mesh.Vertices));
        meshes.Write(MemoryMarshal.AsBytes(mesh.Indices));
        to.Write(start); to.Write(mesh.Vertices.Length); to.Write(mesh.Indices.Length);
        // The stream's buffer can be longer than what was written, so the sum covers just this
        // mesh's slice.
        to.Write(Checksum.Of(meshes.GetBuffer().AsSpan(start, (int)meshes.Position - start)));
    }

    static void Write(BinaryWriter to, SkeletalClip clip, int bones)
    {
        to.Write(clip.Name); to.Write(clip.Length); to.Write(clip.Loops); to.Write(bones);
        Write(to, clip.Keys);
        to.Write(clip.Marks.Count);
        foreach (var (mark, times) in clip.Marks) { to.Write(mark); Write<float>(to, times); }
    }

    /// <summary>
    /// Stores the number of elements, not of bytes, then their raw memory. Reordering the fields of
    /// such a struct therefore changes the format.
    /// </summary>
    static void Write<T>(BinaryWriter to, ReadOnlySpan<T> values) where T : unmanaged
    {
        to.Write(values.Length);
        to.Write(MemoryMarshal.AsBytes(values));
    }

    internal static ModelData Read(MediaFile file)
    {
        var bytes = file.Bytes;
        var name = file.Path;
        var meshes = file.FileBeside(MeshExtension);
        // The buffer must be publicly visible, or GetBuffer in Values would throw.
        using var from =
            new BinaryReader(new MemoryStream(bytes, 0, bytes.Length, writable: false, publiclyVisible: true));
        try
        {
            if (from.ReadInt32() != Format)
                throw new InvalidDataException($"{name}: a model of another version; build the content again");
            // ToDictionary runs the lazy Many to its end here, before the skeleton's flag is read.
            // Two parts of one name make it throw.
            var parts = Many(from, reader => ReadPart(reader, meshes)).ToDictionary(p => p.Name);
            var skeleton = from.ReadBoolean() ? ReadSkeleton(from) : null;
            var clips = Many(from, ReadClip).ToDictionary(clip => clip.Name);
            return new() { Name = name, Parts = parts, Skeleton = skeleton, Clips = clips };
        }
        catch (EndOfStreamException e) { throw new InvalidDataException($"{name}: the model is cut off", e); }
    }

    static Skeleton ReadSkeleton(BinaryReader from)
    {
        string[] names = [.. Many(from, static reader => reader.ReadString())];
        var parents = Values<int>(from).ToArray();
        return new(names, parents, Values<System.Numerics.Vector3>(from).ToArray());
    }

    static ModelPart ReadPart(BinaryReader from, ContentFile? meshes)
    {
        var name = from.ReadString();
        var box = Values<Bounds>(from).Span[0];
        var fine = ReadMesh(from, meshes);
        // The stored box spares the constructor from measuring the vertices, which would load the
        // mesh.
        return new(name, fine, from.ReadBoolean() ? ReadMesh(from, meshes) : null, box);
    }

    /// <summary>
    /// Arguments are evaluated from left to right, which matches the stored order: start, vertices,
    /// indices, checksum.
    /// </summary>
    static ModelMesh ReadMesh(BinaryReader from, ContentFile? meshes) =>
        new(new MeshInFile(meshes, from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadUInt32()));

    static SkeletalClip ReadClip(BinaryReader from) => new(
        from.ReadString(), from.ReadSingle(), from.ReadBoolean(), from.ReadInt32(), Values<BoneKey>(from),
        Many(from, static r => (r.ReadString(), Values<float>(r).ToArray())).ToDictionary());

    /// <summary>
    /// Nothing is read, not even the count, until the result is enumerated, so callers must use it
    /// up before their next read.
    /// </summary>
    static IEnumerable<T> Many<T>(BinaryReader from, Func<BinaryReader, T> read)
    {
        for (int n = Count(from); n > 0; n--) yield return read(from);
    }

    static ReadOnlyMemory<T> Values<T>(BinaryReader from) where T : unmanaged
    {
        // With 40 bytes left and elements of 12, a count above 3 is refused, so the view can't
        // pass the end.
        int size = Unsafe.SizeOf<T>(), count = Count(from, size);
        var file = (MemoryStream)from.BaseStream;
        var values = new ValuesInFile<T>(file.GetBuffer(), (int)file.Position, count);
        // The view doesn't advance the stream, so its bytes are skipped by hand.
        file.Position += count * size;
        return values.Memory;
    }

    /// <summary>Reads a count, and refuses one that is larger than the rest of the file could hold.</summary>
    static int Count(BinaryReader from, int size = 1) =>
        from.ReadInt32() is >= 0 and var count && count <= (from.BaseStream.Length - from.BaseStream.Position) / size
            ? count
            : throw new EndOfStreamException();
}
