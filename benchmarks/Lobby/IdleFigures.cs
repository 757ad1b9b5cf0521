using System.Diagnostics;
using Velmora.Launcher;
using Velmora.Play.Tests;
using Velmora.Startup;

namespace Velmora.Benchmarks;

/// <summary>Measures what screens cost on which the player does nothing, compared with a running fight.</summary>
static class IdleFigures
{
    const double SettleSeconds = 3, MeasuredSeconds = 5;

    /// <summary>The quality that the lobby sets for a player who comes from the title.</summary>
    const int LobbyQuality = 2;

    public static IEnumerable<Figure> All()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory("velmora-idle-").FullName;
        var folder = Folders.Persistent;
        List<Figure> idle = [Title(), .. Lobby()];
        var fight = Fight();
        Runtime.End();
        Directory.Delete(folder, recursive: true);
        return [.. idle, fight, new("idle.ratio", idle.Max(figure => figure.Value) / fight.Value, "")];
    }

    static Figure Title()
    {
        var window = new Window("idle.title");
        Preferences.Set("EUAgreement", 0);
        Start.Game(Parts.For(window));
        while (Scenes.Find<Velmora_LoginScene>() is not { IsOn: true }) window.PlayFrame();
        return Measure("idle.title", window);
    }

    static IEnumerable<Figure> Lobby()
    {
        var window = new Window("idle.lobby");
        RichAccount.EnterLobby(Parts.For(window));
        Velmora_Options.data.ApplyOnSettingClose(LobbyQuality);
        yield return Measure("idle.lobby", window);
        UISystem.Instance.Show("UIPopup_AccountLink");
        yield return Measure("idle.popup", window);
    }

    /// <summary>Measures the first stage of the first chapter.</summary>
    static Figure Fight()
    {
        var window = new Window("idle.fight");
        var build = new GameData.Balance.Player().CurrentBuild();
        var trial = new Trial("idle", BotKind.Standing, EHeroType.eQuessa, Chapter: 1, build, Seed: 1);
        using var game = new TrialGame(trial, window);
        new WatchedRun(game, trial.Chapter).PlayUntil(() => WatchedRun.IsFighting, WatchedRun.Hurry);
        return Measure("idle.fight", window);
    }

    /// <summary>Measures processor seconds a second, of all threads: those of the software renderer too.</summary>
    static Figure Measure(string name, Window window)
    {
        Play(window, SettleSeconds);
        var before = Environment.CpuUsage.TotalTime;
        var played = Play(window, MeasuredSeconds);
        return new(name, (Environment.CpuUsage.TotalTime - before) / played, "cores");
    }

    static TimeSpan Play(Window window, double seconds)
    {
        var watch = Stopwatch.StartNew();
        while (watch.Elapsed.TotalSeconds < seconds) window.PlayFrame();
        return watch.Elapsed;
    }
}
