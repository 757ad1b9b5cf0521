/*
 * Reads and writes archives whose index gives the place, length and checksum of each file. The
 * constructor checks the header and the index and keeps the file handle open; contents are read
 * from the disk only when asked for. Both public reads look up the entry and end in one private
 * loop that fills a span from an absolute position. Write lays out the same format, with starts
 * counted from the archive's own beginning.
 */
using System.Buffers.Binary;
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
        // Only too few bytes are an error: more may follow when the archive lies inside a larger
        // file.
        if (there < whole) throw new InvalidDataException($"{file} is cut off: {there} of {whole} bytes are there");
        int indexLength = BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan(16));
        // Checked before the index is read, because its length decides how much is allocated and
        // the checksum can only be tested afterwards.
        if (indexLength < 0 || indexLength > whole - HeadLength) throw Damaged(file);
        var index = Read(offset + HeadLength, indexLength);
        if (Checksum.Of(index) != BinaryPrimitives.ReadUInt32LittleEndian(head.AsSpan(20))) throw Damaged(file);

        using var reader = new BinaryReader(new MemoryStream(index));
        Name = reader.ReadString();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            // Stored starts are relative to the archive, so adding the offset makes them positions
            // in the outer file: 124 in an archive at 1000 becomes 1124.
            var entry =
                new Entry(reader.ReadString(), offset + reader.ReadInt64(), reader.ReadInt32(), reader.ReadUInt32());
            // Add throws on a second name that differs only in case.
            entries.Add(entry.Name, entry);
        }
    }

    /// <summary>The name of the bundle, whatever its file is called.</summary>
    public string Name { get; }

    public void Dispose() => handle.Dispose();

    public override IEnumerable<string> Names => entries.Values.Select(e => e.Name);
    public override string? Find(string name) => entries.TryGetValue(name, out var e) ? e.Name : null;
    public override string Describe(string name) => $"{Name}/{name}";

    public override byte[] Read(string name)
    {
        var entry = entries[name];
        var bytes = Read(entry.Start, entry.Length);
        return Checksum.Of(bytes) == entry.Sum ? bytes : throw Damaged($"{name} in {file}");
    }

    public override void Read(string name, int start, Span<byte> into)
    {
        var entry = entries[name];
        // Subtracting avoids the overflow that start plus length could cause. With 100 bytes in
        // the entry and 40 wanted, 60 is the last valid start. The checksum covers the whole
        // entry, so a part is not verified here.
        if (start < 0 || start > entry.Length - into.Length) throw Damaged($"{name} in {file}");
        Read(entry.Start + start, into);
    }

    byte[] Read(long start, int length)
    {
        // The array need not be zeroed, since the read below fills it completely or throws.
        var bytes = GC.AllocateUninitializedArray<byte>(length);
        Read(start, bytes);
        return bytes;
    }

    void Read(long start, Span<byte> into)
    {
        // One call may return fewer bytes than asked for, so this goes on until the span is full;
        // zero bytes mean the end of the file. Each call passes its own position, so threads share
        // no file pointer.
        for (int done = 0, got; done < into.Length; done += got)
        {
            got = RandomAccess.Read(handle, into[done..], start + done);
            if (got == 0) throw new InvalidDataException($"{file} is cut off");
        }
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
                writer.Write(name);
                writer.Write(start);
                writer.Write(content.Length);
                writer.Write(Checksum.Of(content));
                start += content.Length;
            }
            return bytes.ToArray();
        }

        // The starts depend on the index's length, so a first pass only measures it. Starts have a
        // fixed width of 8 bytes, so the second pass has the same length: with an index of 100
        // bytes, the first file starts at 24 + 100 = 124.
        int indexLength = Index(0).Length;
        var index = Index(HeadLength + indexLength);
        using var output = new BinaryWriter(File.Create(target));
        output.Write(Mark);
        output.Write(HeadLength + indexLength + files.Sum(f => (long)f.Bytes.Length));
        output.Write(indexLength);
        output.Write(Checksum.Of(index));
        output.Write(index);
        // The contents must follow in the order of the index, with no gaps, because the starts
        // were summed up that way.
        foreach (var (_, content) in files) output.Write(content);
    }
}
