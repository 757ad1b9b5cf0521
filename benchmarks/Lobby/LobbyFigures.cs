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
    /// Starts the game here and now. The very first start makes a guest, who comes in by himself from then on.
    /// </summary>
    /// <param name="folder">The player's data; null = a new player, of whom nothing remains.</param>
    public static IEnumerable<Figure> Enter(string? folder)
    {
        if (folder is not null) Folders.Persistent = folder;
        var window = new Window("start.lobby");
        Start.Game([new Guest(), .. Parts.For(window)]);
        window.Run();
        using var process = Process.GetCurrentProcess();
        yield return new("start.lobby", (DateTime.Now - process.StartTime).TotalSeconds, "s");
        Runtime.End();
    }

    /// <summary>A player who comes in as guest, agrees to everything, and leaves when he has seen the lobby.</summary>
    sealed class Guest : EnginePart
    {
        protected override void TakeInput()
        {
            if (Scenes.Active.Name == "Velmora_Lobby") Runtime.Quit();
            if (Scenes.Find<Velmora_LoginScene>()?.btnGuest is { IsOn: true } guest) guest.Click.Raise();
            if (Scenes.Find<Velmora_AgreementUI>() is not { IsOn: true } terms) return;
            foreach (var term in terms.listAgreementData) term.toggle.Value = true;
            terms.btnAgree.Click.Raise();
        }
    }
}
