using System.Runtime.InteropServices;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Server;

Application.Describe(typeof(Program).Assembly);
if (args is ["--server", ..])
{
    // Its accounts are not those of whoever plays on this machine.
    var folder = args.ElementAtOrDefault(1) ?? Path.Combine(Folders.OfUser, "server");
    try
    {
        await using var server = new AloneServer(folder, Folders.Package);
        Console.WriteLine(server.Description);
        await server.WaitForEnd();
        return 0;
    }
    catch (Exception e) when (e is IOException or InvalidDataException)
    {
        Console.Error.WriteLine(e.Message);
        return 1;
    }
}

Folders.Persistent = Folders.OfUser;
var window = new Window("Velmora");
if (args is ["--scene", var scene]) Start.Scene(scene, Parts.For(window)); else Start.Game(Parts.For(window));

// Whoever stops the program from outside gets a proper end too.
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndGame);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndGame);
window.Run();
Runtime.End();
return 0;

static void EndGame(PosixSignalContext signal)
{
    signal.Cancel = true;
    Runtime.Quit();
}
