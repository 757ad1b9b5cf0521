using Velmora.Engine;
using Velmora.Launcher;
using Velmora.Server;

if (args.Length > 0) Terminal.Open();
SafeConsole.Use();
Application.Describe(typeof(Program).Assembly);
switch (args)
{
    case []:
        return Desktop.ExitCodeOf(Play);
    case ["--server"]:
        return Desktop.ExitCodeOf(() => Serve(ServerFolder.Usual).GetAwaiter().GetResult());
    case ["--server", var folder]:
        return Desktop.ExitCodeOf(() => Serve(folder).GetAwaiter().GetResult());
    default:
        Console.Error.WriteLine("Usage: play [--server [<folder>] | --dev [<scene>]]");
        return 2;
}

static async Task Serve(string dataFolder)
{
    Log.PrintsTime = true;
    LimitMemory();
    await using var server = new StandaloneServer(dataFolder, Folders.Package);
    Console.WriteLine(server.Description);
    await server.WaitForEnd();
}

// A thousand players need less than half of it. Without a limit the runtime lets what strangers send pile up to a
// gigabyte and more before it clears that away. The game itself has none.
static void LimitMemory()
{
    const ulong Most = 300 << 20;
    AppContext.SetData("GCHeapHardLimit", Most);
    GC.RefreshMemoryLimit();
}

static void Play()
{
    Log.PrintsInfo = false;
    // Windows starts a program inside an archive too, but takes nothing else out.
    if (!Directory.Exists(Folders.Package))
        throw new InvalidDataException($"{Folders.Package} is missing. An archive has to be unpacked as a whole.");
    var window = new Window("Velmora");
    Action begin = () =>
    {
        Folders.Persistent = Folders.OfUser;
        Start.Game(Parts.For(window));
    };
    begin();
    Desktop.PlayUntilQuit(() =>
    {
        window.PlayFrame();
        Start.AgainIfAsked(begin, window);
    });
}
