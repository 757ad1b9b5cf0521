using Velmora.Engine;
using Velmora.Launcher;

Application.Describe(typeof(Program).Assembly);
Folders.Persistent = Folders.OfUser;
var window = new Window("Velmora");
try
{
    Start.Game(Parts.For(window));
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
window.Run();
Runtime.End();
return 0;
