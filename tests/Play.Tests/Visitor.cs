using Velmora.Core;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Startup;

namespace Velmora.Play.Tests;

/// <summary>Somebody who starts the game without a window, again and again on the same machine, and presses what there is to press.</summary>
sealed class Visitor : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("velmora-").FullName;

    /// <summary>Buttons by name, in the order of preference.</summary>
    public string[] Presses { get; set; } = ["adsEUAgreementRandom", "btnAgree", "btnGuest"];

    public bool IsInLobby => Scenes.Active.Name == "Velmora_Lobby";

    public void Start()
    {
        Folders.Persistent = folder;
        Launcher.Start.Game(Parts.Headless());
    }

    /// <summary>Plays on, as fast as the server and the disk allow.</summary>
    public void Until(Func<bool> isDone)
    {
        long end = Environment.TickCount64 + 60_000;
        do
        {
            Assert.True(Environment.TickCount64 < end, "Nothing more happens");
            Thread.Sleep(1);
            Runtime.Step(0.05f);
            Act();
        }
        while (!isDone());
    }

    void Act()
    {
        foreach (var terms in Scenes.FindAll<Velmora_AgreementUI>())
            if (terms.IsOn) foreach (var term in terms.listAgreementData) term.toggle!.Value = true;
        foreach (var name in Presses)
            if (Find(name) is { Interactable: true } button) { button.Click.Raise(); return; }
    }

    /// <summary>Presses a button as soon as it is there. Of several it is that of the upper window.</summary>
    public void Press(string name)
    {
        Until(() => Find(name) is not null);
        Find(name)!.Click.Raise();
    }

    public Button? Find(string name) => Scenes.FindAll<Button>().FindLast(b => b.Name == name && b.IsOn);

    public void Dispose()
    {
        Runtime.End();
        Directory.Delete(folder, recursive: true);
    }
}
