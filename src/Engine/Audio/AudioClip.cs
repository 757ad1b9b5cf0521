namespace Velmora.Engine;

/// <summary>A sound as content holds it, an Ogg Vorbis file. It is decoded in the background, and only where somebody listens.</summary>
public sealed class AudioClip : IMedium<AudioClip>
{
    readonly byte[] file;
    readonly OggInfo info;
    Task<short[]>? decoding;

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

    /// <summary>All samples, channels in turn; null while they are on their way. Asking is what sets them off.</summary>
    internal short[]? Samples
    {
        get
        {
            decoding ??= Task.Run(() => OggDecoder.Decode(Path, file, info));
            return decoding.IsCompletedSuccessfully ? decoding.Result : null;
        }
    }

    public override string ToString() => Path;
}
