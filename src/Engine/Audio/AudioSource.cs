using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Plays a clip. It stops when its object is deactivated;
/// the speed of the game changes neither its pitch nor its progress.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>How much of a sound is heard on one side only. At 1 the other ear would hear nothing of it.</summary>
    const float MostSided = 0.7f;

    /// <summary>The clip that is played.</summary>
    [Authored] public AudioClip? clip;

    /// <summary>The clip starts again at its end, without a gap.</summary>
    [Authored] public bool loop;

    /// <summary>The loudness of the sound; 1 = as recorded.</summary>
    [Authored] public float volume = 1;

    /// <summary>
    /// How much the sound's position matters: 0 = it is heard the same
    /// everywhere, 1 = it fades with distance and comes from its side.
    /// </summary>
    [Authored] public float spatial;

    /// <summary>Units from the listener up to which the sound has its full loudness, if its position matters.</summary>
    [Authored] public float near = 15;

    /// <summary>Units from the listener from which on the sound is silent, if its position matters.</summary>
    [Authored] public float far = 45;

    /// <summary>
    /// Units to the left or right of the listener at which the
    /// sound comes wholly from that side, if its position matters.
    /// </summary>
    [Authored] public float aside = 7;

    /// <summary>The group of the mixer in which the sound plays.</summary>
    [Authored] public string output = "Master";

    /// <summary>The sound plays on while <see cref="Audio.IsPaused"/>.</summary>
    [Authored] public bool ignoresPause;

    Voice? voice;
    bool starts;
    float time;

    public bool IsPlaying => starts || voice is not null;

    /// <summary>Seconds into the clip. After the end this stays at the clip's length.</summary>
    public float Time
    {
        get => voice?.Time ?? time;
        set
        {
            time = value;
            if (voice is not null) lock (Audio.Voices.Gate) voice.Time = value;
        }
    }

    /// <summary>
    /// Starts the clip at <see cref="Time"/>, or anew when it is
    /// playing. All that is started in one frame sounds together.
    /// </summary>
    [Bindable]
    public void Play()
    {
        if (clip is null || !IsOn) return;
        LetGo(IsPlaying || time >= clip.Length ? 0 : time);
        starts = true;
        Audio.Join(this);
    }

    [Bindable]
    public void Stop()
    {
        LetGo(0);
        starts = false;
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>Copies its settings to its voice. The caller holds the voices' lock.</summary>
    internal void Guide(Voices voices, Placement? ear)
    {
        bool paused = Audio.IsPaused && !ignoresPause;
        var (left, right) = Loudness(ear);
        if (starts && !paused)
        {
            voice = voices.Start(clip!, loop, time, left, right);
            starts = false;
        }
        if (voice is null) return;
        voice.WishedLeft = left;
        voice.WishedRight = right;
        voice.IsLoop = loop;
        voice.IsPaused = paused;
        if (voice.IsOver) LetGo(voice.Time);
    }

    void LetGo(float time)
    {
        this.time = time;
        if (voice is not null) voice.IsLeft = true;
        voice = null;
    }

    (float Left, float Right) Loudness(Placement? ear)
    {
        float whole = volume * Audio.Mixer.Gain(output);
        if (spatial == 0 || ear is null) return (whole, whole);

        var way = Position - ear.Position;
        float lost = Math.Clamp((way.Length() - near) / (far - near), 0, 1);
        whole *= 1 - spatial * (1 - (1 - lost) * (1 - lost));

        // Constant-power panning, not by the angle: the camera is so far away that all angles are small.
        float side = spatial * MostSided * (Vector3.Dot(way, ear.Right) / aside).Held(-1, 1);
        return (whole * MathF.Sqrt(1 - side), whole * MathF.Sqrt(1 + side));
    }
}
