/*
 * Starts the developers' program at the scene named by the one optional argument, or else at the
 * menu scene.
 */
using Velmora.DevTools;
using Velmora.Launcher;

SafeConsole.Use();
Application.Describe(typeof(DevProgram).Assembly);
if (args.Length > 1)
{
    // Wrong usage ends with code 2 before a window is made.
    Console.Error.WriteLine("Usage: play --dev [<scene>]");
    return 2;
}

return Desktop.ExitCodeOf(() =>
{
    var window = new Window("Velmora for developers");
    var program = new DevProgram(Folders.OfUser, window);
    program.Begin(args is [var scene] ? scene : DevProgram.MenuScene);
    Desktop.PlayUntilQuit(() =>
    {
        window.PlayFrame();
        program.RestartIfAsked();
    });
});
