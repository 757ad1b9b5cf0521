namespace Velmora.Engine;

/// <summary>
/// One playing clip. The game sets target volumes, and the mixer ramps to them to avoid clicks.
/// Both hold <see cref="Voices.Gate"/>.
/// </summary>
sealed class Voice
{
    /// <summary>
    /// Seconds in which the volume rises from silence to full, when
    /// a voice starts in the middle of a wave, stops or changes.
    /// </summary>
    const float Fade = 0.05f;

    AudioClip clip = null!;
    Task<short[]>? sound;
    float left, right;

    public AudioClip Clip => clip;

    /// <summary>The loudness that each side is to reach.</summary>
    public float WishedLeft, WishedRight;
    public bool IsLoop;

    /// <summary>The voice pauses.</summary>
    public bool IsPaused;

    /// <summary>The source has let go of the voice, which fades out.</summary>
    public bool IsLeft;

    /// <summary>How far the voice has played, in samples of the clip.</summary>
    double at;

    /// <summary>Seconds from the clip's beginning.</summary>
    public float Time
    {
        get => (float)(at / clip.Rate);
        set => at = Math.Clamp(Math.Round((double)value * clip.Rate), 0, clip.Frames);
    }

    public bool IsOver => !IsLoop && at >= clip.Frames;

    /// <summary>Whether the voice has finished playing.</summary>
    public bool IsDone => IsOver || (IsLeft && left == 0 && right == 0);

    public void Begin(AudioClip clip, bool loop, float time, float wishedLeft, float wishedRight)
    {
        this.clip = clip;
        IsLoop = loop;
        Time = time;
        IsPaused = false;
        IsLeft = false;
        WishedLeft = wishedLeft;
        WishedRight = wishedRight;
        bool fromMiddle = loop || time > 0;
        (left, right) = fromMiddle ? (0, 0) : (wishedLeft, wishedRight);
    }

    /// <summary>Drops its clip while it waits in the pool.</summary>
    public void Forget() => sound = null;

    /// <summary>Moves the voice on without mixing it.</summary>
    public void Skip(double seconds)
    {
        if (IsLeft) left = right = 0;
        else if (!IsPaused) Advance(seconds * clip.Rate);
    }

    void Advance(double samples)
    {
        at += samples;
        if (at >= clip.Frames) at = IsLoop ? at % clip.Frames : clip.Frames;
    }

    public void AddTo(Span<float> stereo)
    {
        sound ??= clip.Decode();
        if (!sound.IsCompletedSuccessfully) return;
        var samples = sound.Result;
        bool silenced = IsPaused || IsLeft;
        float wishedLeft = silenced ? 0 : WishedLeft, wishedRight = silenced ? 0 : WishedRight;
        double step = (double)clip.Rate / Voices.Rate;
        for (int i = 0; i < stereo.Length && !IsOver; i += 2)
        {
            left = Toward(left, wishedLeft);
            right = Toward(right, wishedRight);
            if (silenced && left == 0 && right == 0) return;

            int frame = (int)at, next = frame + 1 < clip.Frames ? frame + 1 : IsLoop ? 0 : frame;
            float between = (float)(at - frame);
            if (clip.Channels == 1)
            {
                float mono = Mix(samples[frame], samples[next], between);
                stereo[i] += mono * left;
                stereo[i + 1] += mono * right;
            }
            else
            {
                stereo[i] += Mix(samples[frame * 2], samples[next * 2], between) * left;
                stereo[i + 1] += Mix(samples[frame * 2 + 1], samples[next * 2 + 1], between) * right;
            }
            Advance(step);
        }
    }

    static float Mix(short a, short b, float between) => (a + (b - a) * between) / 32768f;

    static float Toward(float now, float wished)
    {
        const float step = 1 / (Fade * Voices.Rate);
        return now < wished ? Math.Min(now + step, wished) : Math.Max(now - step, wished);
    }
}
