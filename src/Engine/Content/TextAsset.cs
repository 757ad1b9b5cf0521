using System.Text;

namespace Velmora.Engine;

/// <summary>A file that the game reads itself, such as a table.</summary>
public sealed class TextAsset(byte[] bytes) : IMedium<TextAsset>
{
    public static IReadOnlyList<string> Extensions { get; } = ["json", "txt", "csv", "xml", "bytes"];

    public static TextAsset Read(MediaFile file) => new(file.Bytes);

    public byte[] Bytes => bytes;

    /// <summary>The text of the file, decoded anew at each call.</summary>
    public string Text =>
        Encoding.UTF8.GetString(bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? bytes.AsSpan(3) : bytes);
}
