/*
 * Checks how sounds keep time and how loud they come out. Without an output only the clock of the
 * sources is tested, frame by frame; with a Recorder in place of a device, the tests pull the
 * mixed samples themselves and measure them. The sound that is read from a file may need a while
 * to start, so those tests wait for it before they record.
 */
namespace Velmora.Engine.Tests;

public class AudioTests
{
    static AudioSource Play(float seconds, bool loop = false)
    {
        var source = new SceneObject("sound").Add<AudioSource>();
        source.clip = SilentSound.Of(seconds);
        source.loop = loop;
        source.Play();
        return source;
    }

    [Fact]
    public void Sounds_run_their_course_without_a_device()
    {
        using var world = new World(new AudioPart());
        Clock.TimeFactor = 0.1f;
        var once = Play(0.5f);
        var loop = Play(0.5f, loop: true);
        var paused = Play(0.5f);
        var menu = Play(0.5f);
        world.Step(11);
        // Eleven steps count as ten frames of 0.02 s, since the first only starts the sound.
        // TimeFactor is 0.1 and yet does not slow it.
        Assert.Equal(0.2f, once.Time, 0.001f);

        // A pause counts from the next frame on.
        once.ignoresPause = true;
        loop.ignoresPause = true;
        menu.ignoresPause = true;
        Audio.IsPaused = true;
        world.Step(5);
        // Going inactive ends the sound for good and sets its time back to 0.
        menu.Object.Active = false;
        world.Step(15);
        Assert.False(once.IsPlaying);
        Assert.True(loop.IsPlaying);
        Assert.True(paused.IsPlaying);
        Assert.False(menu.IsPlaying);
        // From 0.2 s on, 20 frames bring 0.4 s: `once` stops at its length of 0.5, and `loop` is
        // at 0.6 - 0.5 = 0.1. `paused` got one more frame before the pause took hold, yet still
        // counts as playing.
        float[] times = [once.Time, loop.Time, paused.Time, menu.Time];
        Assert.Equal([0.5f, 0.1f, 0.22f, 0], times.Select(time => MathF.Round(time, 3)));

        Audio.IsPaused = false;
        once.Play();
        world.Step(2);
        Assert.Equal(0.02f, MathF.Round(once.Time, 3));
        Assert.Equal(0.24f, MathF.Round(paused.Time, 3));
    }

    /// <summary>Stands in for the loudspeakers, and keeps what they would play.</summary>
    sealed class Recorder : IAudioOutput
    {
        AudioFill? fill;

        public bool Begin(AudioFill fill) { this.fill = fill; return true; }
        public void End() { }

        /// <summary>
        /// Plays the part of the device that asks for samples. They lie in pairs, left then right,
        /// hence twice the count. It needs Begin to have been called, since `fill` is null before.
        /// </summary>
        public float[] Record(int pairs)
        {
            var stereo = new float[pairs * 2];
            fill!(stereo);
            return stereo;
        }
    }

    [Fact]
    public void Loops_have_no_gap_and_groups_their_loudness()
    {
        var recorder = new Recorder();
        using var world = new World(new AudioPart(recorder));
        Audio.Mixer.groups.Add(new() { name = "UI" });
        var source = Play(0.5f, loop: true);
        source.clip = AudioClip.Read(new("fill", "ogg", File.ReadAllBytes("fill.ogg")));
        source.output = "UI";
        // Each try steps the world and pulls 480 pairs, 10 ms at 48000 a second; after 5 s without
        // progress the test fails.
        Assert.True(SpinWait.SpinUntil(() => { world.Step(); recorder.Record(480); return source.Time > 0.1f; }, 5000));

        // Exactly one pass of the loop, so two recordings in a row match sample by sample wherever
        // they begin, unless there is a gap. The range check rules out that two silences were
        // compared.
        int round = (int)(source.clip.Length * 48000);
        var first = recorder.Record(round);
        var second = recorder.Record(round);
        Assert.Equal(first, second);
        Assert.InRange(first.Max(), 0.01f, 1);

        // The step hands on the new level, and one whole pass is thrown away so that the next
        // holds nothing of the old one.
        void Turn(string value, float level) { Audio.Mixer.Set(value, level); world.Step(); recorder.Record(round); }
        Turn("UI_Volume", -20);
        Assert.Equal(first.Max() / 10, recorder.Record(round).Max(), 0.001f);
        Turn("Master_Volume", -80);
        // Minus 80 dB alone would leave a ten-thousandth; the exact 0 shows that this level is
        // silence.
        Assert.Equal(0, recorder.Record(round).Max());
        Assert.False(Audio.Mixer.Set("Choir_Volume", 0));
    }

    // The ear is a camera high above the stage.
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.9f)]
    [InlineData(-4, -3.7f)]
    [InlineData(7, 7.5f)]
    [InlineData(-20, -7.5f)]
    public void Left_and_right_differ_in_dB(float x, float expected)
    {
        var recorder = new Recorder();
        using var world = new World(new AudioPart(recorder));
        new SceneObject("ear").Add<Camera>().Position = new(0, 24, 0);
        var source = Play(0.5f, loop: true);
        source.clip = AudioClip.Read(new("fill", "ogg", File.ReadAllBytes("fill.ogg")));
        source.spatial = 1;
        source.Position = new(x, 0, 0);
        Assert.True(SpinWait.SpinUntil(() => { world.Step(); recorder.Record(480); return source.Time > 0.1f; }, 5000));

        // Compares the pair with the loudest left sample, which keeps the division away from
        // values near 0. Above 0 dB the right side is louder, and beyond some distance the
        // difference stays at 7.5 dB.
        var sound = recorder.Record(4800).Chunk(2).MaxBy(pair => Math.Abs(pair[0]))!;
        Assert.Equal(expected, 20 * MathF.Log10(sound[1] / sound[0]), 0.1f);
    }

    [Fact]
    public void A_file_that_is_no_sound_is_named()
    {
        var error = Assert.Throws<InvalidDataException>(() => AudioClip.Read(new("ui/tap", "ogg", new byte[100])));
        Assert.Contains("ui/tap", error.Message);
    }
}
