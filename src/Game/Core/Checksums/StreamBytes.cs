namespace Velmora.Core;

static class StreamBytes
{
    /// <summary>Reads a whole stream; null when it is too long for an array.</summary>
    public static byte[]? ReadWhole(this Stream stream)
    {
        if (stream.Length >= int.MaxValue) return null;
        var bytes = new byte[stream.Length];
        stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
        return bytes;
    }
}
