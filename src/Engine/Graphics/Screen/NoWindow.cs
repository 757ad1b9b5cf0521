using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>
/// Ends the program with a clear message when no window can be opened. The native library only logs the failure and
/// then crashes, so this has to happen in its log callback.
/// </summary>
static unsafe partial class NoWindow
{
    public static void EndIfSo()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values)
    {
        if (Failure().Match(Logging.GetLogMessage((nint)text, (nint)values)) is not { Success: true } failure) return;
        Console.Error.WriteLine(
            $"No window can be opened ({failure.Groups[1]}). "
            + "The game needs a display with OpenGL 3.3; "
            + "on a machine without a screen start it below a virtual one, as in: xvfb-run -a ./play");
        Environment.Exit(1);
    }

    /// <summary>The fatal error codes: no display, or no suitable OpenGL. The others are only warnings.</summary>
    [GeneratedRegex("^GLFW: Error: (?:6554[2-5]|65550) Description: (.*)")]
    private static partial Regex Failure();
}
