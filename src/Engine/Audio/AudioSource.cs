using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Plays a clip. It stops when its object is deactivated;
/// the speed of the game changes neither its pitch nor its progress.
/// </summary>
public sealed class AudioSource : Component
{
    /// <summary>How one-sided a sound can get. At 1 the other ear would hear nothing of it.</summary>
    const float MostSided = 0.7f;

    /// <summary>What it plays.</summary>
    [Authored] public AudioClip? clip;

    /// <summary>Starts again at the end, without a gap.</summary>
    [Authored] public bool loop;

    /// <summary>Loudness, 1 = as recorded.</summary>
    [Authored] public float volume = 1;

    /// <summary>Spatial blend: 0 = the same from everywhere, 1 = attenuated and panned by its position.</summary>
    [Authored] public float spatial;

    /// <summary>Up to this distance from the listener a spatial sound has its full loudness.</summary>
    [Authored] public float near = 15;

    /// <summary>From this distance on a spatial sound is silent.</summary>
    [Authored] public float far = 45;

    /// <summary>So far to the left or right of the listener, a spatial sound is as one-sided as it gets.</summary>
    [Authored] public float aside = 7;

    /// <summary>Group of the mixer that it plays in.</summary>
    [Authored] public string output = "Master";

    /// <summary>Plays on while <see cref="Audio.IsPaused"/>.</summary>
    [Authored] public bool ignoresPause;

    Voice? voice;
    bool starts;
    float time;

    public bool IsPlaying => starts || voice is not null;

    /// <summary>Seconds from the clip's beginning. After the last sound it stays at the clip's length.</summary>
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
    /// Begins at <see cref="Time"/>, or anew when it is playing. All that is started in one frame sounds together.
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
        (voice.WishedLeft, voice.WishedRight, voice.IsLoop, voice.IsPaused) = (left, right, loop, paused);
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
