using System.Diagnostics;
using Velmora.Launcher;
using Velmora.Play.Tests;

namespace Velmora.Benchmarks;

/// <summary>
/// Measures the first opening of each window, filled as in the gallery, to the end of its first drawn frame. It needs a
/// process of its own: whatever was opened before has left its code, letters and pictures behind.
/// </summary>
static class WindowFigures
{
    const float FrameTime = 1 / 60f;

    /// <summary>The quality that the lobby sets for a player who comes from the title.</summary>
    const int LobbyQuality = 2;

    /// <summary>Frames that a player spends in the lobby before his first press.</summary>
    const int FirstLook = 180;

    static readonly UISystem.UIDef.EType[] layers = Enum.GetValues<UISystem.UIDef.EType>();

    readonly record struct Opening(string Window, double Time, double ThreadTime);

    /// <summary>
    /// "window.slowest.cpu" leaves out waiting, and what other threads paint. Each window's times go to the error
    /// stream.
    /// </summary>
    public static IEnumerable<Figure> Here()
    {
        var watch = new FirstFrameWatch();
        var screen = new Window("window.slowest");
        RichAccount.EnterLobby([.. Parts.For(screen), watch]);
        Velmora_Options.data.ApplyOnSettingClose(LobbyQuality);
        for (int i = 0; i < FirstLook; i++) screen.PlayFrame();
        var openings = UISystem.Instance.Definitions.Select(watch.Open).OfType<Opening>()
            .OrderByDescending(opening => opening.Time)
            .ToList();
        Runtime.End();
        foreach (var (window, time, threadTime) in openings)
            Console.Error.WriteLine($"  {window} {time:0} ms, {threadTime:0} ms cpu");
        return
        [
            new("window.slowest", openings[0].Time, "ms"),
            new("window.slowest.cpu", openings.Max(opening => opening.ThreadTime), "ms"),
        ];
    }

    static void Play(int frames)
    {
        for (int i = 0; i < frames; i++) Runtime.Step(FrameTime);
    }

    /// <summary>
    /// Notes the end of each frame, as its last part. It stops the clock,
    /// since some of the gallery's visits play on for many frames.
    /// </summary>
    sealed class FirstFrameWatch : EnginePart
    {
        Opening? started, drawn;

        static double Now => Stopwatch.GetElapsedTime(0).TotalMilliseconds;

        /// <summary>Opens a window; null for one without a template. Loading the template counts as well.</summary>
        public Opening? Open(UISystem.UIDef def)
        {
            started = new(def.name, Now, ThreadTime.Now());
            drawn = null;
            if (UISystem.Instance.HasTemplate(def.name)) Visits.Open(def.name);
            Play(frames: 1);
            started = null;
            foreach (var layer in layers) UISystem.Instance.CloseAll(layer);
            Velmora_Lobby.ShowLobby(focusToBattle: true);
            Play(frames: 5);
            return drawn;
        }

        protected override void Draw()
        {
            if (started is not { } start || layers.Sum(UISystem.Instance.GetChildCount) == 0) return;
            drawn = new(start.Window, Now - start.Time, ThreadTime.Now() - start.ThreadTime);
            started = null;
        }
    }
}
