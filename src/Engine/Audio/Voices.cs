namespace Velmora.Engine;

/// <summary>Mixes all voices. It runs on the audio thread, so it must not touch the game's objects.</summary>
sealed class Voices
{
    public const int Rate = 48000;

    /// <summary>The level up to which the limiter lets everything pass unchanged.</summary>
    public const float Straight = 0.85f;

    /// <summary>How many voices are made at the start: more than a crowded fight needs at once.</summary>
    public const int Usual = 64;

    readonly List<Voice> playing = new(Usual);
    readonly Stack<Voice> spare = new(Enumerable.Range(0, Usual).Select(_ => new Voice()));

    /// <summary>The lock for writing to voices. Voices started under one lock start on the same sample.</summary>
    public Lock Gate { get; } = new();

    public IReadOnlyList<Voice> Playing => playing;

    public Voice Start(AudioClip clip, bool loop, float time, float left, float right)
    {
        var voice = spare.TryPop(out var used) ? used : new Voice();
        voice.Begin(clip, loop, time, left, right);
        playing.Add(voice);
        return voice;
    }

    public void Fill(Span<float> stereo)
    {
        stereo.Clear();
        lock (Gate)
        {
            foreach (var voice in playing) voice.AddTo(stereo);
        }
        foreach (ref float sample in stereo) sample = Limit(sample);
    }

    public void Skip(double seconds)
    {
        lock (Gate)
            foreach (var voice in playing) voice.Skip(seconds);
    }

    /// <summary>
    /// Pools the voices that have faded out. One that a source still holds stays, so that the source sees its end.
    /// </summary>
    public void Clean()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            if (!playing[i].IsLeft || !playing[i].IsDone) continue;
            playing[i].Forget();
            spare.Push(playing[i]);
            playing.RemoveAt(i);
        }
    }

    /// <summary>Soft clipping: loud peaks are compressed, everything else passes unchanged.</summary>
    static float Limit(float sample)
    {
        const float Bend = 1 - Straight;
        float over = Math.Abs(sample) - Straight;
        return over <= 0 ? sample : MathF.CopySign(Straight + Bend * MathF.Tanh(over / Bend), sample);
    }
}
