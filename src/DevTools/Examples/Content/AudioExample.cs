/*
 * Rows of options drive the mixer groups they are named after, while buttons start music and
 * effects and a toggle pauses the audio. OnStarted wires the widgets, binds the rows, fills the
 * list of songs and only then starts the first. Later clicks go through the same OnPlayMusic,
 * which steps on through that list.
 */
namespace Velmora.DevTools;

/// <summary>Plays music and effects through the mixer groups.</summary>
public sealed class AudioExample : Component
{
    const string Folder = "Assets/ExampleProject/Scene/Audio/";
    const int Repeats = 100;

    [Authored] public Button btnPlaySound = null!, btnPlayMusic = null!, btnPlaySound100Times = null!;
    [Authored] public UIComponent_Option_Sound Master = null!, Music = null!, UI = null!;
    [Authored] public UIComponent_Option_Sound Battle = null!, BattleVoice = null!;

    /// <summary>The toggle that holds the mixer groups which pause with the game.</summary>
    [Authored] public Toggle tgGamePause = null!;

    readonly List<string> bgmPaths = [];
    UIComponent_Option_Sound[] options = [];
    int bgmIndex = -1;

    static AudioInstance? Effect =>
        ResourceManager.LoadOrCache<AudioInstance>(Folder + "AudioInstanceSample_BattleSFX.jsonc", true);

    protected override void OnStarted()
    {
        btnPlaySound.Click.Listen(OnPlayButton);
        btnPlayMusic.Click.Listen(OnPlayMusic);
        btnPlaySound100Times.Click.Listen(OnPlayEff100Times);
        tgGamePause.Changed.Listen(on => Audio.IsPaused = on);

        options = [Master, Music, UI, Battle, BattleVoice];
        foreach (var row in options) Bind(row);

        bgmPaths.AddRange(Folder + "AudioInstanceSample_Music1.jsonc", Folder + "AudioInstanceSample_Music2.jsonc");
        OnPlayMusic();
    }

    static void Bind(UIComponent_Option_Sound row)
    {
        string group = row.Name;
        // This runs before the listeners are attached, so they don't pass the volume it writes on
        // to the mixer.
        row.SetUserOption();
        // The toggle is on while the group is heard, hence the negation: on becomes SetMute(group,
        // false).
        row.onMuteChange.Listen(on => AudioSystem.Instance?.SetMute(group, !on));
        row.onVolumeChanged.Listen(volume => AudioSystem.Instance?.SetVolume(group, volume));
    }

    public void OnPlayMusic()
    {
        // From -1 the first call gives 0, the next 1, then 0 again. An empty list would make the
        // remainder throw.
        bgmIndex = (bgmIndex + 1) % bgmPaths.Count;
        AudioSystem.Instance?.PlayMusic(bgmPaths[bgmIndex], immediate: false);
    }

    public void OnPlayButton() => AudioSystem.PlayAudio(Effect);

    /// <summary>Plays an effect in each frame, to show how limits on duplicates thin a flood of sounds out.</summary>
    public void OnPlayEff100Times() => Run(PlayRepeatedly());

    static IEnumerator<Wait?> PlayRepeatedly()
    {
        if (Effect is not { } effect) yield break;
        for (int i = 0; i < Repeats; i++)
        {
            AudioSystem.PlayAudio(effect);
            yield return null;
        }
    }
}
