using System.Diagnostics;
using Velmora.Core;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Play.Tests;
using Velmora.Screens;
using Velmora.Ui;

namespace Velmora.Benchmarks;

/// <summary>
/// The first opening of each window, filled as in the gallery, to the end of its first drawn frame.
/// Needs a process of its own: whatever was opened before has left its code, letters and pictures behind.
/// </summary>
static class WindowFigures
{
    const float FrameTime = 1 / 60f;

    /// <summary>What the lobby sets for a player who comes from the title.</summary>
    const int LobbyQuality = 2;

    readonly record struct Opening(string Window, double Time, double ThreadTime);

    /// <summary>"window.slowest.cpu" leaves out waiting, and what other threads paint. Each window's times go to the error stream.</summary>
    public static IEnumerable<Figure> Here()
    {
        RichAccount.EnterLobby(Parts.For(new Window("window.slowest")));
        Velmora_Options.data.ApplyOnSettingClose(LobbyQuality);
        Settle(frames: 60);
        var openings = UISystem.Instance.Definitions.Select(Open).OfType<Opening>().OrderByDescending(o => o.Time).ToList();
        Runtime.End();
        foreach (var (window, time, threadTime) in openings) Console.Error.WriteLine($"  {window} {time:0} ms, {threadTime:0} ms cpu");
        return [new("window.slowest", openings[0].Time, "ms"), new("window.slowest.cpu", openings.Max(o => o.ThreadTime), "ms")];
    }

    /// <summary>None for a window without a template. Loading the template is part of the opening.</summary>
    static Opening? Open(UISystem.UIDef def)
    {
        SceneObject? window = null;
        long start = Stopwatch.GetTimestamp();
        double threadTime = ThreadTime.Of(() =>
        {
            if (UISystem.Instance.HasTemplate(def.name)) window = Visits.Open(def.name);
            Runtime.Step(FrameTime);
        });
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (window is null) return null;

        foreach (var kind in Enum.GetValues<UISystem.UIDef.EType>()) UISystem.Instance.CloseAll(kind);
        Velmora_Lobby.ShowLobby(focusToBattle: true);
        Settle(frames: 5);
        return new(def.name, time, threadTime);
    }

    static void Settle(int frames)
    {
        for (int i = 0; i < frames; i++) Runtime.Step(FrameTime);
    }
}
