using Raylib_cs;

namespace Velmora.Sound;

/// <summary>
/// Stands in for the loudspeakers. It mixes as fast as the game is played, without the limiter and each voice apart.
/// </summary>
public sealed class Recorder : IAudioOutput
{
    readonly List<Cry> open = [];
    float[] mix = [], own = [];

    /// <summary>Whether each cry was masked, by its sound.</summary>
    public List<(string Sound, bool IsMasked)> Cries { get; } = [];

    public bool Begin(AudioFill fill)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);       // it would tell of each decoded file
        return true;
    }

    public void End() => open.Clear();

    /// <summary>
    /// Mixes what the running frame adds, left and right in turn. The result is valid until the next frame.
    /// </summary>
    public ReadOnlySpan<float> MixFrame()
    {
        int length = 2 * (int)MathF.Round(Clock.UnscaledFrameTime * Voices.Rate);
        if (mix.Length != length)
        {
            mix = new float[length];
            own = new float[length];
        }
        Array.Clear(mix);

        var voices = Audio.Voices.Playing;
        foreach (var voice in voices)
            if (voice.Time == 0 && Cry.IsOne(SoundOf(voice))) open.Add(new(SoundOf(voice)));
        foreach (var voice in voices) Add(voice);
        JudgeCries();
        return mix;
    }

    void Add(Voice voice)
    {
        // A voice that is asked for the first time begins to decode.
        voice.AddTo([]);
        voice.Clip.Decode().Wait();

        Array.Clear(own);
        voice.AddTo(own);
        for (int i = 0; i < mix.Length; i++) mix[i] += own[i];
        foreach (var cry in open) cry.Hear(SoundOf(voice), own);
    }

    void JudgeCries()
    {
        foreach (var cry in open) cry.Advance(mix.Length / 2);
        Cries.AddRange(open.Where(cry => cry.IsComplete).Select(cry => (cry.Sound, cry.IsMasked)));
        open.RemoveAll(cry => cry.IsComplete);
    }

    /// <summary>The name of a voice's sound, without the number of its variant.</summary>
    static string SoundOf(Voice voice) => Path.GetFileName(voice.Clip.Path).TrimEnd([.. "_0123456789"]);
}
