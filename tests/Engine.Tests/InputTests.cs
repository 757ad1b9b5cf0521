/*
 * Feeds invented fingers, keys and text to the engine between frames and checks which gestures and
 * key states come out. The constructor turns gesture events into words in `heard`, so the order of
 * the words is the order of the events. xUnit makes a new instance for each case, which therefore
 * starts with its own world and an empty list. Input that is fed has no effect on the list until
 * `world.Step` runs a frame.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public sealed class InputTests : IDisposable
{
    readonly World world = new(new InputPart());
    readonly List<string> heard = [];

    public InputTests()
    {
        Gestures.TouchStarted += g => heard.Add($"start{g.Finger}");
        Gestures.Touched += g => heard.Add($"down{g.Finger}");
        Gestures.TouchEnded += g => heard.Add($"up{g.Finger}");
        Gestures.DoubleTapped += g => heard.Add("double");
    }

    public void Dispose() => world.Dispose();

    // One letter a frame of 0.05 s: p press, r release, m move far, n move near, x service off, o on, t a whole tap
    // fed at once, . nothing.
    [Theory]
    [InlineData("p.r", "start0 down0 down0 up0")]
    [InlineData("t..", "start0 down0 up0")]
    [InlineData("prpr", "start0 down0 up0 start0 down0 up0 double")]
    [InlineData("pr..pr", "start0 down0 up0 start0 down0 up0 double")]
    [InlineData("pr.....pr", "start0 down0 up0 start0 down0 up0")]
    [InlineData("prprpr", "start0 down0 up0 start0 down0 up0 double start0 down0 up0")]
    [InlineData("pnrpr", "start0 down0 down0 up0 start0 down0 up0 double")]
    [InlineData("pmrpr", "start0 down0 down0 up0 start0 down0 up0")]
    [InlineData("px.o.rpr", "start0 down0 start0 down0 up0")]
    public void Fingers_make_gestures(string tape, string expected)
    {
        // Gaps between taps are counted in frames: in "pr..pr" the second press comes 4 frames
        // (0.2 s) after the first and makes a double tap, in "pr.....pr" it comes 7 frames (0.35
        // s) after and does not.
        foreach (char frame in tape)
        {
            if (frame is 'p' or 't') InputFeed.Press(0, new(500, 500));
            // 300 units from the press spoil the tap, so "pmrpr" has no "double"; the 10 units of
            // `n` don't.
            if (frame is 'm') InputFeed.Move(0, new(800, 500));
            if (frame is 'n') InputFeed.Move(0, new(510, 500));
            if (frame is 'r' or 't') InputFeed.Release(0);
            if (frame is 'x' or 'o') Gestures.Enabled = frame == 'o';
            world.Step(1, 0.05f);
        }
        Assert.Equal(expected, string.Join(' ', heard));
    }

    // All fed between two frames: "+" presses, "-" releases, the rest is text. Then what each frame sees.
    [Theory]
    [InlineData("an +Tab -Tab pw +Enter -Enter", "an|Tab|pw|Enter")]
    [InlineData("+Backspace -Backspace +Backspace -Backspace x", "Backspace|Backspace|x|")]
    [InlineData("+W +Space -Space +Space", "Space W|Space||")]
    [InlineData("+MouseRight -MouseRight +MouseRight -MouseRight", "MouseRight|MouseRight||")]
    [InlineData("+Tab -Tab +LeftShift +Tab -Tab -LeftShift +Tab", "Tab|Tab shift|Tab|")]
    public void No_key_is_lost_and_none_overtakes_another(string tape, string expected)
    {
        // No frame runs in this loop, so the engine has to spread the entries itself: a second
        // press of Space must wait for frame two, while W and the first Space share frame one.
        foreach (var entry in tape.Split(' '))
        {
            if (entry[0] == '+') InputFeed.Press(Enum.Parse<Key>(entry[1..]));
            else if (entry[0] == '-') InputFeed.Release(Enum.Parse<Key>(entry[1..]));
            else InputFeed.Type(entry);
        }
        Assert.Equal(expected, string.Join('|', Frame(), Frame(), Frame(), Frame()));

        string Frame()
        {
            world.Step();
            // `GetValues` sorts by the number of the key, not by the time of the press, hence
            // "Space W" although W came first.
            var pressed = Enum.GetValues<Key>().Where(key => key != Key.LeftShift && Input.IsPressed(key));
            return Input.Typed + string.Join(' ', pressed) + (Input.IsHeld(Key.LeftShift) ? " shift" : "");
        }
    }

    [Fact]
    public void A_failing_listener_silences_nobody_else()
    {
        // Stands between the constructor's listener and the next one, so "next" is heard only if
        // the call goes on after the exception.
        Gestures.TouchStarted += _ => throw new InvalidOperationException("broken");
        Gestures.TouchStarted += _ => heard.Add("next");
        InputFeed.Press(0, default);
        world.Step();
        Assert.Equal("start0 next down0", string.Join(' ', heard));
        Assert.Single(world.Errors);
    }
}
