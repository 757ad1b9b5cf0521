/*
 * Checks the program over a long run and at a start that must fail: one test steps the Range scene
 * in this process, the other starts the built game as a process of its own.
 */
using System.Diagnostics;
using Velmora.DevTools;

namespace Velmora.Play.Tests;

public class EnduranceTests
{
    [Fact]
    public void Ten_minutes_on_the_range_pass_at_twenty_times_the_speed()
    {
        using var errors = new LoggedErrors();
        DevStart.Scene("Range", Parts.Headless());
        while (Clock.GameTime < 600)
        {
            // Set before every step, so that a change made by the game does not last. A step
            // covers 20 / 60 of a second, which makes about 1800 steps.
            Clock.TimeFactor = 20;
            Runtime.Step(1 / 60f);
        }
        Runtime.End();
        Assert.Empty(errors);
    }

    // The window's library would crash without a display, and without one where somebody answers.
    [Theory]
    [InlineData("")]
    [InlineData(":987")]
    public void Without_a_screen_the_game_says_so_and_ends(string display)
    {
        if (!OperatingSystem.IsLinux()) return;
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Velmora"))
        {
            RedirectStandardError = true, Environment = { ["DISPLAY"] = display },
        };
        using var game = Process.Start(start)!;
        // Reading to the end before waiting keeps a full pipe from blocking the game.
        var said = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.Equal(1, game.ExitCode);
        // The output ends with a line break, so the last piece is empty and [^2] is the last line.
        Assert.StartsWith("No window can be opened", said.Split('\n')[^2]);
    }
}
