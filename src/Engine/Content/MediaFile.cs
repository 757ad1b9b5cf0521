namespace Velmora.Engine;

/// <summary>A picture, sound, font or model as it lies in the content.</summary>
/// <param name="Path">The path by which content names the file, without extension.</param>
/// <param name="Extension">The extension in small letters, without the dot.</param>
public sealed record MediaFile(string Path, string Extension, byte[] Bytes)
{
    /// <summary>The contents of the file with the same name and this extension; null when there is none.</summary>
    public byte[]? Beside(string extension) => FileBeside(extension)?.Read();

    internal ContentFile? FileBeside(string extension) => Bundle.Find(Path, extension);
}
