using System.Runtime.InteropServices;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Server;

Application.Describe(typeof(Program).Assembly);
Window window;
try
{
    if (args is ["--server", ..])
    {
        // Its accounts are not those of whoever plays on this machine.
        await using var server = new AloneServer(args.ElementAtOrDefault(1) ?? Path.Combine(Folders.OfUser, "server"), Folders.Package);
        Console.WriteLine(server.Description);
        await server.WaitForEnd();
        return 0;
    }
    Folders.Persistent = Folders.OfUser;
    var parts = Parts.For(window = new("Velmora"));
    if (args is ["--scene", var scene]) Start.Scene(scene, parts); else Start.Game(parts);
}
catch (Exception e) when (e is IOException or InvalidDataException)
{
    // What came with the program is gone or damaged.
    Console.Error.WriteLine(e.Message);
    return 1;
}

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
