using System.Buffers.Binary;

namespace Velmora.Engine.Tests;

static class SilentSound
{
    /// <summary>The frame of a sound file: enough to tell its length, nothing to hear.</summary>
    public static AudioClip Of(float seconds, string path = "ui/tap")
    {
        var file = new byte[60];
        "OggS"u8.CopyTo(file);
        "\u0001vorbis"u8.CopyTo(file.AsSpan(20));
        file[31] = 1;
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(32), 48000);
        "OggS"u8.CopyTo(file.AsSpan(40));
        BinaryPrimitives.WriteInt64LittleEndian(file.AsSpan(46), (long)(seconds * 48000));
        return AudioClip.Read(new(path, "ogg", file));
    }
}
