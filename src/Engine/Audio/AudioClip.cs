namespace Velmora.Engine;

/// <summary>
/// A sound from an Ogg Vorbis file. It is decoded in the background, and only when there is a sound device.
/// </summary>
public sealed class AudioClip : IMedium<AudioClip>
{
    /// <summary>
    /// Seconds: longer clips drop their samples while they don't play, since a minute of music takes 11 MB.
    /// </summary>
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

    /// <summary>Seconds that the clip lasts.</summary>
    public float Length => (float)info.Frames / info.Rate;

    internal int Rate => info.Rate;
    internal int Channels => info.Channels;
    internal int Frames => info.Frames;

    /// <summary>The decoded samples, interleaved. A voice keeps the task alive while it plays.</summary>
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
