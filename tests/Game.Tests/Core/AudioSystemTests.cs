/*
 * Tests how AudioSystem decides whether a sound may start, how loud it is and when it ends. The
 * constructor opens a small package with a mixer and a piece of music, then copies the system from
 * a template. Sound makes templates with silent clips, Play starts instances below the system's
 * object, where Sounding counts them together with the music, and stepping the world lets time
 * pass.
 */
namespace Velmora.Core.Tests;

public sealed class AudioSystemTests : IDisposable
{
    const string Mixer = """
        {
          "asset": "AudioMixer",
          "groups": [
            { "name": "Master" }, { "name": "Music" }, { "name": "UI" }, { "name": "Battle" }, { "name": "BattleVoice" }
          ]
        }
        """;

    const string Music = """
        { "object": "BGM", "components": { "AudioSource": { "output": "Music", "loop": true }, "AudioInstance": {} } }
        """;

    readonly ProgramFolder game = new(new AudioPart());
    readonly AudioSystem system;

    public AudioSystemTests()
    {
        // The package must be open before the mixer is loaded from it.
        game.OpenPackage(("Mixer.jsonc", Mixer), ("BGM.jsonc", Music));
        var template = SceneObject.NewTemplate("AudioSystem");
        template.Add<AudioSystem>().mixer = Assets.Load<AudioMixer>("Resources/Mixer");
        system = template.Copy().Get<AudioSystem>()!;
    }

    public void Dispose() => game.Dispose();

    static AudioInstance Sound(string output = "UI", float spatial = 0, float seconds = 5)
    {
        var template = SceneObject.NewTemplate("Sound");
        var source = template.Add<AudioSource>();
        source.output = output;
        source.spatial = spatial;
        var sound = template.Add<AudioInstance>();
        sound.randomClip = [SilentSound.Of(seconds, "a"), SilentSound.Of(seconds, "b")];
        return sound;
    }

    int Sounding => system.Object.GetAllBelow<AudioInstance>().Count;

    [Fact]
    public void The_same_sound_waits_its_turn_and_the_oldest_of_ten_gives_way()
    {
        var sound = Sound();
        string played = "";
        for (int i = 0; i < 4; i++)
        {
            played += system.Play(sound) ? "x" : ".";
            game.World.Step(seconds: 0.03f);
        }
        // The same sound is refused after 0.03 seconds and played again after 0.06.
        Assert.Equal("x.x.", played);

        // Two sounds are still playing, and nine more make eleven. The clips last 5 seconds and
        // less than one passes, so only the limit of ten can end the oldest.
        var oldest = system.Object.GetAllBelow<AudioInstance>()[0].Hold();
        var clips = new List<string>();
        for (int i = 0; i < 9; i++)
        {
            clips.Add(system.Play(sound)!.Object.Get<AudioSource>()!.clip!.Path);
            game.World.Step(seconds: 0.06f);
        }
        Assert.Equal(10, Sounding);
        Assert.Null(oldest.OrNone());
        // Nine clips make eight neighbouring pairs, and all must differ: no clip is chosen twice
        // running.
        Assert.Equal(8, clips.Zip(clips.Skip(1)).Count(pair => pair.First != pair.Second));
    }

    [Fact]
    public void In_the_world_a_sound_repeats_only_elsewhere()
    {
        var sound = Sound("Battle", spatial: 1);
        var here = new SceneObject("here").Placement;
        var there = new SceneObject("there").Placement;
        there.Position = new(2, 0, 0);
        Assert.True(system.Play(sound, here));
        // Refused at the same place in the same moment; two units away it may sound.
        Assert.False(system.Play(sound, here));
        Assert.True(system.Play(sound, there));
        Assert.Equal([0, 2], system.Object.GetAllBelow<AudioInstance>().Select(s => s.Position.X).Order());
    }

    // A blow on many foes must not sound many times as loud, nor a steady rain of blows ever quieter.
    [Fact]
    public void Copies_that_begin_together_are_one_sound_in_full_and_a_few_quiet_ones()
    {
        var sound = Sound("Battle", spatial: 1);
        sound.mostAtOnce = 3;
        int foes = 0;
        string Strike(int count) => string.Join(" ", Enumerable.Range(0, count).Select(_ =>
        {
            var foe = new SceneObject("foe").Placement;
            // Each foe stands 2 further on, so nearness is no reason to refuse a copy.
            foe.Position = new(2 * foes++, 0, 0);
            return system.Play(sound, foe)?.Object.Get<AudioSource>()!.volume ?? 0;
        }));

        Assert.Equal("1 0.25 0.25 0 0", Strike(5));
        game.World.Step(seconds: 0.03f);
        Assert.Equal("0", Strike(1));
        game.World.Step(seconds: 0.03f);
        // After 0.06 seconds a new blow gets its full sound although three copies are still
        // playing, but no quiet one beside it.
        Assert.Equal("1 0", Strike(2));
    }

    [Fact]
    public void Leaving_a_stage_ends_its_sounds_but_not_the_fanfare()
    {
        var fanfare = Sound(seconds: 0.5f);
        fanfare.Object.Add<MusicDucking>();
        Assert.True(system.Play(Sound()));
        Assert.True(system.Play(fanfare));
        system.StopAllAudioInstance();
        // MusicDucking marks what is spared; the fanfare then ends by itself after its half
        // second.
        Assert.NotNull(Assert.Single(system.Object.GetAllBelow<AudioInstance>()).Object.Get<MusicDucking>());
        game.World.Step(40);
        Assert.Equal(0, Sounding);
    }

    [Fact]
    public void Who_held_a_sound_leaves_it_alone_once_it_is_someone_elses()
    {
        // Inactive until the spawner is filled in, for the sound starts when the object becomes
        // active.
        var torch = new SceneObject("torch") { Active = false };
        var spawner = torch.Add<AudioInstanceSpawner>();
        spawner.template = Sound("Battle", spatial: 1, seconds: 0.1f);
        spawner.attach = spawner.stopImmediate = true;
        torch.Active = true;
        game.World.Step(10);
        Assert.Equal(0, Sounding);

        // The torch's sound is over, and this one may have taken its instance. Moving or switching
        // off the torch must no longer move or stop it.
        var other = system.Play(spawner.template)!;
        torch.Placement.Position = new(9, 0, 0);
        game.World.Step();
        torch.Active = false;
        Assert.True(other.Object.IsActive);
        Assert.Equal(0, other.Position.X);
    }

    [Fact]
    public void Music_changes_by_path_and_comes_back_after_a_missing_piece()
    {
        var mixer = Engine.Audio.Mixer;
        system.PlayMusic("Resources/BGM", immediate: true);
        system.StopAllAudioInstance();
        Assert.Equal(1, Sounding);
        Assert.Equal("Resources/BGM", system.GetCurrentBGMPath());
        // A missing piece still ends the old one and clears the path, so asking for the same music
        // again starts it.
        system.PlayMusic("Resources/None", immediate: true);
        Assert.Equal(0, Sounding);
        Assert.Null(system.GetCurrentBGMPath());
        system.PlayMusic("Resources/BGM", immediate: true);
        Assert.Equal(1, Sounding);

        system.SetVolume("Music", 0);
        // A volume of 0 has no finite value in decibels, so -80 serves as silence.
        Assert.Equal(-80, mixer.Get("Music_Volume"));
        // Switching this option off silences Master, and from then on no new sound is started.
        Velmora_Options.data.SetBoolOption("music", false);
        Assert.Equal(-80, mixer.Get("Master_Volume"));
        Assert.Null(system.Play(Sound()));
        Assert.Null(AudioInstance.Play2D(Sound()));
    }
}
