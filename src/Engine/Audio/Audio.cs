namespace Velmora.Engine;

/// <summary>
/// Global audio state. <see cref="AudioSource"/> plays clips, <see cref="AudioPart"/> sends the mix to the device.
/// </summary>
public static class Audio
{
    static readonly List<AudioSource> playing = new(Voices.Usual);

    /// <summary>Pauses every source that does not ignore the pause.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>The mixer with the groups and their volumes. The game brings its own from content.</summary>
    public static AudioMixer Mixer { get; set; } = new();

    internal static Voices Voices { get; private set; } = new();

    /// <summary>Whether a sound device is playing the mix.</summary>
    internal static bool IsHeard { get; set; }

    /// <summary>Starts decoding, so that the clip's first play is not late.</summary>
    public static void Prepare(AudioClip clip)
    {
        if (IsHeard) clip.Decode();
    }

    internal static void Join(AudioSource source)
    {
        if (!playing.Contains(source)) playing.Add(source);
    }

    /// <summary>Hands the state of this frame over to the mixing thread, all at once.</summary>
    internal static void Update()
    {
        var ear = Camera.Main?.Placement;
        lock (Voices.Gate)
        {
            for (int i = playing.Count - 1; i >= 0; i--)
            {
                playing[i].Guide(Voices, ear);
                if (!playing[i].IsPlaying) playing.RemoveAt(i);
            }
            Voices.Clean();
        }
    }

    internal static void Reset()
    {
        playing.Clear();
        IsPaused = false;
        IsHeard = false;
        Mixer = new();
        Voices = new();
    }
}
