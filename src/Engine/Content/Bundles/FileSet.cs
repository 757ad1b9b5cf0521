namespace Velmora.Engine;

/// <summary>Files by relative path, as in "skills/Volley.jsonc", ignoring case. Thread-safe.</summary>
abstract class FileSet
{
    public abstract IEnumerable<string> Names { get; }

    /// <summary>The name as it is really written; null when there is no such file.</summary>
    public abstract string? Find(string name);

    /// <summary>The bytes of a file that is there; a damaged one is an <see cref="InvalidDataException"/>.</summary>
    public abstract byte[] Read(string name);

    /// <summary>Reads a part of it, whose correctness the caller checks.</summary>
    public abstract void Read(string name, int start, Span<byte> into);

    /// <summary>How messages name a file.</summary>
    public abstract string Describe(string name);
}
