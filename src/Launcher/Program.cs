using System.Runtime.InteropServices;
using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Server;

Application.Describe(typeof(Program).Assembly);
try
{
    switch (args)
    {
        case []:
            Log.PrintsInfo = false;
            Play(Start.Game);
            return 0;
        case ["--scene", var scene]:
            Play(parts => Start.Scene(scene, parts));
            return 0;
        case ["--server"]:
            // Its accounts are kept apart from those of the player on this machine.
            await Serve(Path.Combine(Folders.OfUser, "server"));
            return 0;
        case ["--server", var folder]:
            await Serve(folder);
            return 0;
        default:
            Console.Error.WriteLine("Usage: play [--scene <name> | --server [<folder>]]");
            return 2;
    }
}
catch (Exception e) when (e is IOException or InvalidDataException)
{
    // The content is missing or damaged, or has no such scene.
    Console.Error.WriteLine(e.Message);
    return 1;
}

static async Task Serve(string dataFolder)
{
    await using var server = new AloneServer(dataFolder, Folders.Package);
    Console.WriteLine(server.Description);
    await server.WaitForEnd();
}

static void Play(Action<EnginePart[]> start)
{
    Folders.Persistent = Folders.OfUser;
    var window = new Window("Velmora");
    start(Parts.For(window));
    if (Assets.Load<Texture>("Resources/Title/icon") is { } icon) Window.SetIcon(icon);

    // Ctrl+C and kill end the game in order too, with everything saved.
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndGame);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndGame);
    window.Run();
    Runtime.End();
}

static void EndGame(PosixSignalContext signal)
{
    signal.Cancel = true;
    Runtime.Quit();
}
