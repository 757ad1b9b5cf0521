using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Velmora.Engine;

/// <summary>
/// An archive: a header, an index, then the files back to back. It may itself lie inside a larger file.
/// Header: magic number, total length, length of the index, checksum of the index.
/// </summary>
sealed class PackedFiles : FileSet, IDisposable
{
    const int HeadLength = 8 + 8 + 4 + 4;
    static ReadOnlySpan<byte> Mark => "VELMORA1"u8;

    readonly record struct Entry(string Name, long Start, int Length, uint Sum);

    readonly Dictionary<string, Entry> entries = new(StringComparer.OrdinalIgnoreCase);
    readonly SafeFileHandle handle;
    readonly string file;

    public PackedFiles(string file, long offset)
    {
        this.file = file;
        handle = File.OpenHandle(file, options: FileOptions.RandomAccess);
        var head = Read(offset, HeadLength);
        if (!head.AsSpan(0, 8).SequenceEqual(Mark)) throw new InvalidDataException($"{file} is no bundle");
        long whole = BinaryPrimitives.ReadInt64LittleEndian(head.AsSpan(8));
        long there = RandomAccess.GetLength(handle) - offset;
        if (there < whole) throw new InvalidDataException($"{file} is cut off: {there} of {whole} bytes are there");
        int indexLength = BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan(16));
        if (indexLength < 0 || indexLength > whole - HeadLength) throw Damaged(file);
        var index = Read(offset + HeadLength, indexLength);
        if (Sum(index) != BinaryPrimitives.ReadUInt32LittleEndian(head.AsSpan(20))) throw Damaged(file);

        using var reader = new BinaryReader(new MemoryStream(index));
        Name = reader.ReadString();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            var entry =
                new Entry(reader.ReadString(), offset + reader.ReadInt64(), reader.ReadInt32(), reader.ReadUInt32());
            entries.Add(entry.Name, entry);
        }
    }

    /// <summary>The bundle's name, whatever its file is called.</summary>
    public string Name { get; }

    public void Dispose() => handle.Dispose();

    public override IEnumerable<string> Names => entries.Values.Select(e => e.Name);
    public override string? Find(string name) => entries.TryGetValue(name, out var e) ? e.Name : null;
    public override string Describe(string name) => $"{Name}/{name}";

    public override byte[] Read(string name)
    {
        var entry = entries[name];
        var bytes = Read(entry.Start, entry.Length);
        return Sum(bytes) == entry.Sum ? bytes : throw Damaged($"{name} in {file}");
    }

    byte[] Read(long start, int length)
    {
        var bytes = GC.AllocateUninitializedArray<byte>(length);
        for (int done = 0, got; done < length; done += got)
        {
            got = RandomAccess.Read(handle, bytes.AsSpan(done), start + done);
            if (got == 0) throw new InvalidDataException($"{file} is cut off");
        }
        return bytes;
    }

    static InvalidDataException Damaged(string what) => new($"{what} is damaged");

    public static void Write(string target, string bundle, IReadOnlyList<(string Name, byte[] Bytes)> files)
    {
        byte[] Index(long start)
        {
            using var bytes = new MemoryStream();
            using var writer = new BinaryWriter(bytes, Encoding.UTF8);
            writer.Write(bundle);
            writer.Write(files.Count);
            foreach (var (name, content) in files)
            {
                writer.Write(name); writer.Write(start); writer.Write(content.Length); writer.Write(Sum(content));
                start += content.Length;
            }
            return bytes.ToArray();
        }

        int indexLength = Index(0).Length;
        var index = Index(HeadLength + indexLength);
        using var output = new BinaryWriter(File.Create(target));
        output.Write(Mark);
        output.Write(HeadLength + indexLength + files.Sum(f => (long)f.Bytes.Length));
        output.Write(indexLength);
        output.Write(Sum(index));
        output.Write(index);
        foreach (var (_, content) in files) output.Write(content);
    }

    // Optimised at once: it runs over all that the first scene loads, before tiered compilation would get to it.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint Sum(ReadOnlySpan<byte> bytes)
    {
        uint sum = 0;
        foreach (ulong eight in MemoryMarshal.Cast<byte, ulong>(bytes)) sum = BitOperations.Crc32C(sum, eight);
        foreach (byte b in bytes[(bytes.Length & ~7)..]) sum = BitOperations.Crc32C(sum, b);
        return sum;
    }
}
