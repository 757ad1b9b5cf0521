using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>Whether there is a screen to open a window on. Asked beforehand, because opening one without a screen ends the process.</summary>
static unsafe class Display
{
    public static bool Exists => !OperatingSystem.IsLinux() || Opens();

    static bool Opens()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library)) return false;
        var display = ((delegate* unmanaged<byte*, void*>)NativeLibrary.GetExport(library, "XOpenDisplay"))(null);
        if (display == null) return false;
        ((delegate* unmanaged<void*, int>)NativeLibrary.GetExport(library, "XCloseDisplay"))(display);
        return true;
    }
}

/// <summary>The game needs a window and can't have one.</summary>
public sealed class NoDisplayException() : Exception(
    "No window can be opened: there is no display, or it offers no OpenGL 3.3. On a machine without a screen start the game below a virtual one, as in: xvfb-run ./play");
