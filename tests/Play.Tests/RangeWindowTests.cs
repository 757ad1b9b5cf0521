/*
 * Plays the Range scene in a real window for about six seconds of game time, with a Robot in the
 * scene that feeds the input from a timed plan. The plan takes one picture before the first press
 * and one at the end, goes through quality levels 1 and 2 on the way, and quits last so that Run
 * comes back. Only then are the logged errors and the two pictures judged.
 */
using Velmora.DevTools;

namespace Velmora.Play.Tests;

public class RangeWindowTests
{
    /// <summary>Plays a plan: does what a player does, each thing at its second of the game.</summary>
    sealed class Robot(params (float Second, Action Act)[] plan) : EnginePart
    {
        /// <summary>
        /// Index of the first act still to be done. The plan must be sorted by second, since an act
        /// that is not yet due holds back those behind it.
        /// </summary>
        int next;

        /// <summary>
        /// One long frame may make several acts due: they all run in it, in the order of the plan.
        /// </summary>
        protected override void TakeInput()
        {
            while (next < plan.Length && Clock.GameTime >= plan[next].Second) plan[next++].Act();
        }
    }

    readonly List<Pixels> pictures = [];

    [WindowFact]
    public void The_range_can_be_played_at_every_quality()
    {
        void Look() => pictures.Add(Picture.Target.Read());

        var window = new Window("Velmora");
        var robot = new Robot(
            (1, Look),
            (1, () => InputFeed.Press(0, new(540, 500))),
            (1.1f, () => InputFeed.Move(0, new(660, 620))),
            (2.5f, () => InputFeed.Release(0)),
            (2.6f, () => InputFeed.Press(Key.W)),
            (3.6f, () => InputFeed.Press(Key.Space)),
            (3.7f, () => InputFeed.Release(Key.Space)),
            (4.5f, () => InputFeed.Release(Key.W)),
            (4.7f, () => Quality.Level = 1),
            (5.2f, () => Quality.Level = 2),
            (6, Look),
            (6, Runtime.Quit));
        using var errors = new LoggedErrors();
        DevStart.Scene("Range", [robot, .. Parts.For(window)]);
        window.Run();
        Picture.Save("Range.png");
        Runtime.End();

        Assert.Empty(errors);
        foreach (var picture in pictures) Expect.Above(200, Colours(picture), "The picture is as good as empty");
        // Equal bytes would mean that five seconds of turning, walking and jumping left no trace
        // in the picture.
        Assert.NotEqual(pictures[0].Bytes, pictures[1].Bytes);
    }

    /// <summary>
    /// Counts the different values in a sample: each step of 388 bytes reads one four-byte pixel
    /// and passes over 96.
    /// </summary>
    static int Colours(Pixels picture)
    {
        var seen = new HashSet<int>();
        for (int i = 0; i < picture.Bytes.Length; i += 4 * 97) seen.Add(BitConverter.ToInt32(picture.Bytes, i));
        return seen.Count;
    }
}

/// <summary>A test that opens a window; without a screen it is left out.</summary>
sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (!Window.IsPossible) Skip = "There is no screen; ./test brings a virtual one";
    }
}
