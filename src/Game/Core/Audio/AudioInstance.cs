namespace Velmora.Core;

/// <summary>
/// A pooled sound, on an object with an audio source. A copy plays once and then returns to its pool.
/// </summary>
public sealed class AudioInstance : MonoObjectPoolReservation
{
    /// <summary>How much of the full volume a fade changes in a second.</summary>
    const float FadeSpeed = 0.5f;

    /// <summary>The clips of which one is played at random, never the same twice in a row.</summary>
    [Authored] public List<AudioClip> randomClip = [];

    /// <summary>
    /// The most copies that play at once; beyond that the oldest stops. 0 = ten for 2D sounds, no limit for 3D.
    /// </summary>
    [Authored] public int mostAtOnce;

    /// <summary>
    /// For rising notes: when the sound is played again within this many seconds,
    /// it takes the next clip, else the first. 0 = a random clip each time.
    /// </summary>
    [Authored] public float inTurn;

    /// <summary>The dice that choose among the clips. Not Chance, because sounds must not change a fight.</summary>
    public static ref Random Luck => ref luck.Value;
    static readonly PerRun<Random> luck = new(Random.Shared);

    AudioSource? source;
    Routine? musicFade;
    float loudness, faded;
    int lastClip = -1;
    double lastTime = double.NegativeInfinity;

    AudioSource? Source => source ??= Object.Get<AudioSource>();

    /// <summary>The group of the mixer in which the sound plays.</summary>
    public string audioGroup => Source?.output ?? "";

    /// <summary>Whether the sound is heard equally from everywhere.</summary>
    public bool Is2D() => Source is not { spatial: not 0 };

    /// <summary>Whether the sound pauses with the game.</summary>
    public void SetPauseEnable(bool enablePause)
    {
        if (Source is { } s) s.ignoresPause = !enablePause;
    }

    /// <summary>Plays a copy of a template, ignoring the limits on copies. Null while sound is switched off.</summary>
    public static AudioInstance? Play2D(AudioInstance? template)
    {
        if (!Velmora_Options.data.music || template.Spawn() is not { } copy) return null;
        copy.Play(template!.ChooseClip());
        return copy;
    }

    public void Play2D() => Play(ChooseClip());

    /// <summary>Plays the sound. For events in content, as in "Resources/Audio/ui/tap.Play".</summary>
    [Bindable]
    void Play() => AudioSystem.PlayAudio(this);

    public void Play3D(Placement location)
    {
        if (Is2D()) ZLog.LogWarn("Play3D : spatialBlend = 0");
        Position = location.Position;
        Play2D();
    }

    /// <param name="share">The volume, as a factor of the sound's own.</param>
    internal void Play(AudioClip? clip, float share = 1)
    {
        if (Source is not { } s) return;
        s.clip = clip;
        s.Time = 0;
        s.volume = share * loudness;
        faded = share;
        s.Play();
    }

    internal AudioClip? ChooseClip()
    {
        if (randomClip.Count == 0) return null;
        lastClip = inTurn > 0 ? NextStep() : AnyOther();
        lastTime = Clock.RealTime;
        return randomClip[lastClip];
    }

    /// <summary>The next clip in turn; after the last one it stays there.</summary>
    int NextStep() => Clock.RealTime - lastTime > inTurn ? 0 : Math.Min(lastClip + 1, randomClip.Count - 1);

    /// <summary>A random variant other than the last one.</summary>
    int AnyOther()
    {
        if (lastClip < 0 || randomClip.Count == 1) return Luck.Next(randomClip.Count);
        int next = Luck.Next(Math.Max(0, randomClip.Count - 1));
        return next >= lastClip ? next + 1 : next;
    }

    public void PlayMusic(bool immediate)
    {
        Play2D();
        if (immediate || Source is null) return;
        faded = 0;
        Fade(1, quietFrames: 3);
    }

    /// <param name="immediate">Stops the music without a fade.</param>
    public void StopMusic(bool immediate)
    {
        if (immediate || !Object.IsActive || Source is null) Object.Recycle();
        else Fade(0, quietFrames: 1);
    }

    void Fade(float to, int quietFrames) => RoutineUtil.StartRoutine(ref musicFade, this, FadeSteps(to, quietFrames));

    IEnumerator<Wait?> FadeSteps(float to, int quietFrames)
    {
        source!.volume = faded * loudness;
        while (quietFrames-- > 0) yield return null;
        while (faded != to)
        {
            faded = faded.MovedToward(to, FadeSpeed * Clock.UnscaledFrameTime);
            source.volume = faded * loudness;
            yield return null;
        }
        if (to == 0) Object.Recycle();
    }

    protected override void OnCreated() => loudness = Source?.volume ?? 1;

    protected override void OnFrame()
    {
        if (Source is not { IsPlaying: true }) Object.Recycle();
    }
}
