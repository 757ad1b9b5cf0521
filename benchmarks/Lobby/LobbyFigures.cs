using System.Diagnostics;
using Velmora.Launcher;
using Velmora.Startup;

namespace Velmora.Benchmarks;

/// <summary>Measures the lobby, and the way there.</summary>
static class LobbyFigures
{
    public static IEnumerable<Figure> All() =>
    [
        .. ScreenFigures.All(), .. StartFigures.Apart("windows"), .. StartFigures.Apart("start.lobby"),
        .. IdleFigures.All(), .. PatchFigures.All(),
    ];

    /// <summary>
    /// Starts the game here and now, as a guest who has been here before. The very first start makes him.
    /// </summary>
    public static IEnumerable<Figure> Enter()
    {
        Folders.Persistent = Path.Combine(Path.GetTempPath(), "velmora-start.lobby");
        _ = Device.UniqueId;    // the guest's key is made by its first use
        Preferences.Set("GameDef.ELoginChannelCode", "Guest");
        var window = new Window("start.lobby");
        Start.Game([new Guest(), .. Parts.For(window)]);
        window.Run();
        using var process = Process.GetCurrentProcess();
        yield return new("start.lobby", (DateTime.Now - process.StartTime).TotalSeconds, "s");
        Runtime.End();
    }

    /// <summary>A player who agrees to everything, and leaves when he has seen the lobby.</summary>
    sealed class Guest : EnginePart
    {
        protected override void TakeInput()
        {
            if (Scenes.Active.Name == "Velmora_Lobby") Runtime.Quit();
            if (Scenes.Find<Velmora_AgreementUI>() is not { IsOn: true } terms) return;
            foreach (var term in terms.listAgreementData) term.toggle.Value = true;
            terms.btnAgree.Click.Raise();
        }
    }
}
