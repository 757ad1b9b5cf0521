using System.Runtime.InteropServices;
using Velmora.Engine;

namespace Velmora.Launcher;

/// <summary>
/// The terminal. On Windows the program begins without one, so that no black window opens beside the game.
/// </summary>
static partial class Terminal
{
    const int OfParent = -1;
    const uint ErrorIcon = 0x10;

    /// <summary>
    /// Lets the program print: where it was started, or else in a terminal of its own. To be called before anything
    /// uses <see cref="Console"/>.
    /// </summary>
    public static void Open()
    {
        if (!OperatingSystem.IsWindows() || Console.OpenStandardOutput() != Stream.Null) return;
        if (!AttachConsole(OfParent)) AllocConsole();
    }

    /// <summary>Says why the program ends. Whoever has started it by a click sees it in a message box.</summary>
    public static void Complain(string message)
    {
        Console.Error.WriteLine(message);
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null)
            MessageBox(0, message, Application.Identifier, ErrorIcon);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AllocConsole();

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
