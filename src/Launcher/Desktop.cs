using System.Runtime.InteropServices;
using Velmora.Engine;

namespace Velmora.Launcher;

/// <summary>What a program with a window does around its frames.</summary>
public static class Desktop
{
    /// <summary>
    /// Runs the program, and returns its exit code. A file that is missing, damaged or forbidden ends it with a line.
    /// </summary>
    public static int ExitCodeOf(Action program)
    {
        try
        {
            program();
            return 0;
        }
        catch (Exception e) when (e is InvalidDataException or DllNotFoundException || e.IsFileError())
        {
            Terminal.Complain(e.Message);
            return 1;
        }
    }

    /// <summary>Plays the run that has been started in a window, and ends it.</summary>
    public static void PlayUntilQuit(Action playFrame)
    {
        if (Assets.Load<Texture>("Resources/Title/icon") is { } icon) Window.SetIcon(icon);

        // Ctrl+C and kill end the game in order too, with everything saved.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, EndGame);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, EndGame);
        while (!Runtime.QuitAsked) playFrame();
        Runtime.End();
    }

    static void EndGame(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Runtime.Quit();
    }
}
