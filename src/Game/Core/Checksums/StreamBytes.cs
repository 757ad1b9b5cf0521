namespace Velmora.Core;

static class StreamBytes
{
    /// <summary>All of a stream, which checksums take as one piece; null when it is too long for that.</summary>
    public static byte[]? ReadWhole(this Stream stream)
    {
        if (stream.Length >= int.MaxValue) return null;
        var bytes = new byte[stream.Length];
        stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
        return bytes;
    }
}
