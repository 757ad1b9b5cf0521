using Velmora.Engine;

Application.Describe(typeof(Program).Assembly);
Folders.Persistent = Folders.OfUser;
var window = new Window("Velmora");
try
{
    Runtime.Begin(Parts.For(window));
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
window.Run();
Runtime.End();
return 0;
