using System.Runtime.InteropServices;
using Velmora.Engine;
using Velmora.Launcher;

Application.Describe(typeof(Program).Assembly);
Folders.Persistent = Folders.OfUser;
var window = new Window("Velmora");
if (args is ["--scene", var scene]) Start.Scene(scene, Parts.For(window)); else Start.Scene("FirstLight", Parts.For(window));

// Whoever stops the program from outside gets a proper end too.
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndGame);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndGame);
window.Run();
Runtime.End();

static void EndGame(PosixSignalContext signal)
{
    signal.Cancel = true;
    Runtime.Quit();
}
