using System.Runtime.CompilerServices;

namespace Velmora.Core;

/// <summary>Plays the game's sound: effects, with limits on duplicates, and one music track at a time.</summary>
public sealed class AudioSystem : Component
{
    /// <summary>Seconds that the music takes to duck under an important sound, and to come back.</summary>
    const float DuckingTime = 0.3f;

    /// <summary>The mixer with its groups and their volumes.</summary>
    [Authored] public AudioMixer? mixer;

    /// <summary>The limit on sounds that play at once, which keeps a crowded fight audible.</summary>
    [Authored] public VoiceLimit battleVoices = new();

    static AudioSystem? _instance;
    static readonly PerRun<bool> isSilenced = new();

    readonly MixerGroup[] audioGroups =
        [
            new("Master"), new("Music"), new("UI"),
            new("Battle", pauseEnable: true), new("BattleVoice", pauseEnable: true, mostInBurst: 2),
        ];

    /// <summary>
    /// The playing copies by the sound's template. An entry ends
    /// with its template, when the lobby unloads a run's content.
    /// </summary>
    readonly ConditionalWeakTable<AudioInstance, DuplicateInstance> playing = [];

    Held<AudioInstance> playingBGM;
    string? playBGMPath;
    bool applicationQuit;

    MixerGroup masterGroup => audioGroups[0];
    MixerGroup musicGroup => audioGroups[1];

    /// <summary>The sound system; null until a start-up scene has created it.</summary>
    public static AudioSystem? Instance => _instance.OrNone();

    public static void CreateIfMissing()
    {
        if (Instance is null) ResourceManager.LoadOrCache<SceneObject>("Resources/Audio/AudioSystem", true)?.Copy();
    }

    protected override void OnCreated()
    {
        _instance = this;
        Scenes.Keep(Object);
        if (mixer.OrNone() is { } own) Engine.Audio.Mixer = own;
        foreach (var group in audioGroups)
            if (Engine.Audio.Mixer.Find(group.Name) is null) ZLog.LogError("AudioMixer goup not found : " + group.Name);
        SetMute(masterGroup.Name, !Velmora_Options.data.music);
    }

    protected override void OnQuitting() => applicationQuit = true;

    // ---- effects ----

    public static AudioInstance? PlayAudio(AudioInstance? template, Placement? location = null) =>
        Instance?.Play(template, location);

    public AudioInstance? Play(SceneObject? template, Placement? location = null) =>
        Play(template.OrNone()?.Get<AudioInstance>(), location);

    /// <summary>Plays a sound. Null when it is muted, or a limit on duplicates holds it back.</summary>
    /// <param name="location">The position of a 3D sound.</param>
    public AudioInstance? Play(AudioInstance? template, Placement? location = null)
    {
        if (applicationQuit || isSilenced.Value || template.OrNone() is not { } t || !masterGroup.NeedPlay) return null;
        if (Group(t.audioGroup) is not { } group)
        {
            ZLog.LogError("Mixer group error : " + t.Name);
            return null;
        }
        if (!group.NeedPlay) return null;
        var copies = CopiesOf(t);
        if (!copies.TakesAnother(t, location) || !(battleVoices.IsUrgent(t) || group.TakesAnother())) return null;

        copies.MakeRoom(t);
        if (!battleVoices.MakeRoom(t)) return null;
        var copy = t.Spawn(Object, location?.Position ?? default)!;
        copy.SetPauseEnable(group.PauseEnable);
        copy.Play(t.ChooseClip(), copies.NextVolume);
        copies.Add(copy);
        battleVoices.Add(t, copy);
        return copy;
    }

    DuplicateInstance CopiesOf(AudioInstance template) => playing.GetValue(template, static _ => new());

    /// <summary>Does the bookkeeping of a sound's first play in advance.</summary>
    public void Prepare(AudioInstance template)
    {
        CopiesOf(template);
        battleVoices.RankOf(template);
    }

    /// <summary>Lets no effect start during the work. Those that are playing go on.</summary>
    public static void Silently(Action work)
    {
        isSilenced.Value = true;
        try { work(); }
        finally { isSilenced.Value = false; }
    }

    /// <summary>
    /// Ends all effects now. The music goes on, and so do sounds for which it makes way: a fanfare is heard to its end.
    /// </summary>
    public void StopAllAudioInstance()
    {
        foreach (var (sound, copies) in playing)
            if (sound.Object.Get<MusicDucking>() is null) copies.StopAll();
    }

    // ---- music ----

    public string? GetCurrentBGMPath() => playBGMPath;

    /// <param name="audioPath">The path of the music's template; null for silence.</param>
    /// <param name="immediate">Changes the music without fades.</param>
    public void PlayMusic(string? audioPath, bool immediate)
    {
        if (applicationQuit || audioPath == playBGMPath) return;
        playingBGM.OrNone()?.StopMusic(immediate);
        playingBGM = default;
        playBGMPath = null;
        if (string.IsNullOrEmpty(audioPath)) return;
        var template = ResourceManager.LoadOrCache<SceneObject>(audioPath, true)?.Get<AudioInstance>();
        if (template.Spawn(Object) is not { } music) return;
        playingBGM = music.Hold();
        playBGMPath = audioPath;
        music.SetPauseEnable(false);
        music.PlayMusic(immediate);
    }

    protected override void OnFrame()
    {
        float volume = musicGroup.Ducking.MovedToward(MusicDucking.Volume, Clock.UnscaledFrameTime / DuckingTime);
        if (volume == musicGroup.Ducking) return;
        musicGroup.Ducking = volume;
        musicGroup.Apply();
    }

    // ---- groups ----

    MixerGroup? Group(string name)
    {
        foreach (var group in audioGroups) if (group.Name == name) return group;
        return null;
    }

    public void SetMute(string groupName, bool mute)
    {
        if (Group(groupName) is not { } group) return;
        group.Mute = mute;
        group.Apply();
    }

    /// <param name="volume0_1">The volume; 1 = as recorded.</param>
    public void SetVolume(string groupName, float volume0_1)
    {
        if (applicationQuit || Group(groupName) is not { } group) return;
        group.Volume = volume0_1;
        group.Apply();
    }

    /// <summary>Whether the group's sounds pause with the game.</summary>
    public bool IsPauseChannel(string group) => Group(group) is { PauseEnable: true };

    /// <param name="param">"True" when the game is paused.</param>
    public void GamePaused(object? sender, string param) => Engine.Audio.IsPaused = param == "True";
}
