namespace Velmora.Engine;

/// <summary>A sound as content holds it, an Ogg Vorbis file. It is decoded in the background, and only where somebody listens.</summary>
public sealed class AudioClip : IMedium<AudioClip>
{
    /// <summary>Longer pieces, in seconds, are forgotten when nobody plays them: a minute of music takes 11 MB.</summary>
    const float LongestKept = 10;

    readonly byte[] file;
    readonly OggInfo info;
    readonly WeakReference<Task<short[]>?> decoded = new(null);
    Task<short[]>? kept;

    AudioClip(string path, byte[] file)
    {
        (Path, this.file, info) = (path, file, OggInfo.Read(path, file));
    }

    public static IReadOnlyList<string> Extensions { get; } = ["ogg"];
    public static AudioClip Read(MediaFile file) => new(file.Path, file.Bytes);

    public string Path { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)info.Frames / info.Rate;

    internal int Rate => info.Rate;
    internal int Channels => info.Channels;
    internal int Frames => info.Frames;

    /// <summary>All samples, channels in turn. Whoever plays them holds on to the task.</summary>
    internal Task<short[]> Decode()
    {
        if (decoded.TryGetTarget(out var known)) return known;
        var task = Task.Run(() => OggDecoder.Decode(Path, file, info));
        decoded.SetTarget(task);
        if (Length <= LongestKept) kept = task;
        return task;
    }

    public override string ToString() => Path;
}
