using System.Buffers.Binary;

namespace Velmora.Engine;

/// <summary>The header data of an Ogg Vorbis file, read without decoding it.</summary>
/// <param name="Frames">The number of samples for each channel.</param>
readonly record struct OggInfo(int Channels, int Rate, int Frames)
{
    static ReadOnlySpan<byte> Page => "OggS"u8;
    static ReadOnlySpan<byte> Head => "\u0001vorbis"u8;

    public static OggInfo Read(string path, ReadOnlySpan<byte> file)
    {
        int head = file.StartsWith(Page) ? file.IndexOf(Head) : -1, lastPage = file.LastIndexOf(Page);
        if (head < 0 || file.Length < Math.Max(head + 16, lastPage + 14))
            throw new InvalidDataException($"{path} is no Ogg Vorbis sound");

        // The last page carries the number of all samples up to its end.
        var info = new OggInfo(
            file[head + 11],
            BinaryPrimitives.ReadInt32LittleEndian(file[(head + 12)..]),
            (int)BinaryPrimitives.ReadInt64LittleEndian(file[(lastPage + 6)..]));
        if (info is { Channels: 1 or 2, Rate: > 0, Frames: > 0 }) return info;
        throw new InvalidDataException($"{path} is damaged, or has more than two channels");
    }
}
