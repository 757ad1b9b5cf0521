/*
 * Opens a real window and lets xdotool click in it while a frame is held up, to show that no click
 * is lost or put at the wrong place. ClickCounter runs as a component in the frame loop: it starts
 * the clicks, counts what Input reports in the frames after, and quits, which lets Run return to
 * the checks.
 */
using System.Diagnostics;

namespace Velmora.Play.Tests;

/// <summary>A real window on the tests' virtual screen, and a mouse that is driven from outside.</summary>
public sealed class WindowInputTests
{
    [Fact]
    public void Clicks_between_two_frames_all_count_each_at_its_place()
    {
        // Elsewhere than on Linux, or where no window can be opened, the test returns early and
        // counts as passed.
        if (!OperatingSystem.IsLinux() || !Window.IsPossible) return;
        var window = new Window("Clicks");
        Runtime.Begin(new WindowInput(), new InputPart(), window);
        try
        {
            var counter = new SceneObject("counter").Add<ClickCounter>();
            window.Run();
            Assert.Equal(3, counter.LeftClicks.Count);
            Assert.Equal(2, counter.RightClicks);
            // Holds only if the x values rise strictly: two clicks reported at one place, or in
            // the wrong order, would differ from the sorted list without duplicates.
            Assert.Equal(counter.LeftClicks.Order().Distinct(), counter.LeftClicks);
        }
        finally { Runtime.End(); }
    }

    sealed class ClickCounter : Component
    {
        int frame;

        /// <summary>The x of each click with the left button.</summary>
        public List<float> LeftClicks { get; } = [];
        public int RightClicks { get; private set; }

        protected override void OnFrame()
        {
            if (++frame == 5) ClickWithinThisFrame();
            if (Input.PointerReleased) LeftClicks.Add(Input.PointerPosition.X);
            if (Input.IsPressed(Key.MouseRight)) RightClicks++;
            // A frame adds at most one click of each button, so the frames from 5 to 30 leave room
            // for all five to arrive one after another.
            if (frame == 30) Runtime.Quit();
        }

        static void ClickWithinThisFrame()
        {
            const string Step = "mousemove_relative 40 0";
            const string Clicks = $"click 1 {Step} click 1 {Step} click 1 click 3 click 3";
            using var mouse =
                Process.Start("xdotool", $"search --name ^Clicks$ mousemove --window %1 100 200 {Clicks}");
            // Blocks the frame until all clicks are sent, so that they fall between two readings
            // of the input.
            mouse.WaitForExit();
        }
    }
}
