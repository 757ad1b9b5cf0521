using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>
/// Ends the program with a clear message when no window can be had. The native library only notes that down and then crashes,
/// so there is no later moment to do it.
/// </summary>
static unsafe class NoWindow
{
    const string Message = "No window can be opened: there is no display, or it offers no OpenGL 3.3. On a machine without a screen start the game below a virtual one, as in: xvfb-run -a ./play";

    public static void EndIfSo()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values)
    {
        if (!new string(text).StartsWith("GLFW: Failed to initialize", StringComparison.Ordinal)) return;
        Console.Error.WriteLine(Message);
        Environment.Exit(1);
    }
}
