using System.Buffers.Binary;
using System.Text;

namespace Velmora.Engine;

/// <summary>
/// The tables of a TrueType or OpenType file; of a collection, those of its first font. Only what is asked for is read.
/// </summary>
sealed class FontTables
{
    readonly Stream file;

    /// <summary>What a font begins with: for each table its name, checksum, place and length.</summary>
    readonly byte[] list;

    /// <exception cref="EndOfStreamException">The file is cut short.</exception>
    public FontTables(Stream file)
    {
        this.file = file;
        var start = Read(0, 16);
        long first = Ascii.Equals(start.AsSpan(0, 4), "ttcf") ? U32(start, 12) : 0;
        int count = BinaryPrimitives.ReadUInt16BigEndian(Read(first + 4, 2));
        list = Read(first, 12 + 16 * count);
        for (int entry = 12; entry < list.Length; entry += 16)
            if (U32(list, entry + 8) + U32(list, entry + 12) > file.Length) throw new EndOfStreamException();
    }

    public bool Has(string name) => EntryOf(name) != 0;

    /// <summary>Reads a table; it is empty when there is none of that name.</summary>
    public byte[] Read(string name) =>
        EntryOf(name) is not 0 and var entry ? Read(U32(list, entry + 8), U32(list, entry + 12)) : [];

    /// <summary>
    /// Makes a single font of a collection that is in memory. The places of tables count from the beginning of the file
    /// in both, so only the list has to go there.
    /// </summary>
    public void MakeSingle(byte[] bytes) => list.CopyTo(bytes, 0);

    int EntryOf(string name)
    {
        for (int entry = 12; entry < list.Length; entry += 16)
            if (Ascii.Equals(list.AsSpan(entry, 4), name)) return entry;
        return 0;
    }

    byte[] Read(long from, long length)
    {
        var bytes = new byte[length];
        file.Position = from;
        file.ReadExactly(bytes);
        return bytes;
    }

    static long U32(byte[] bytes, int at) => BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(at));
}
