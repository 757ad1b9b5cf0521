namespace Velmora.Engine;

/// <summary>Files by relative path, as in "skills/Volley.jsonc", ignoring case. Thread-safe.</summary>
abstract class FileSet
{
    public abstract IEnumerable<string> Names { get; }

    /// <summary>The name of the file as it is really written; null when there is no such file.</summary>
    public abstract string? Find(string name);

    /// <summary>Reads a file that is there. A damaged one is an <see cref="InvalidDataException"/>.</summary>
    public abstract byte[] Read(string name);

    /// <summary>Reads a part of a file. The caller checks whether it is correct.</summary>
    public abstract void Read(string name, int start, Span<byte> into);

    /// <summary>The name of a file for messages.</summary>
    public abstract string Describe(string name);
}
