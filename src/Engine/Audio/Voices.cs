namespace Velmora.Engine;

/// <summary>Adds up all voices. The sound device calls it on a thread of its own: nothing here knows the game's objects.</summary>
sealed class Voices
{
    public const int Rate = 48000;

    readonly List<Voice> playing = [];
    readonly Stack<Voice> spare = [];

    /// <summary>Hold it while you write to voices. All that is started under one hold starts with the same sample.</summary>
    public Lock Gate { get; } = new();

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

    /// <summary>Takes back the voices that have faded out. One that somebody still holds stays, to tell that it is over.</summary>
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

    /// <summary>Peaks of a crowded battle bend instead of breaking; all else passes untouched.</summary>
    static float Limit(float sample)
    {
        const float straight = 0.85f;
        float over = Math.Abs(sample) - straight;
        return over <= 0 ? sample : MathF.CopySign(straight + (1 - straight) * MathF.Tanh(over / (1 - straight)), sample);
    }
}
