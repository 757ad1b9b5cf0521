using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>
/// Records every button event of the window's X11 connection, however short the click.
/// The window library keeps only each button's last state and offers no callback, so this hooks Xlib's event decoding.
/// </summary>
sealed unsafe class X11MouseButtons : IMouseButtons
{
    const int ButtonPress = 4, ButtonRelease = 5;
    const uint LeftButton = 1, RightButton = 3;

    /// <summary>The events so far. Whichever thread reads from the connection adds them.</summary>
    static readonly ConcurrentQueue<ButtonEvent> recorded = new();

    /// <summary>Xlib's own decoder, the same for presses and releases.</summary>
    static delegate* unmanaged<nint, XButtonEvent*, nint, int> decode;

    static readonly delegate* unmanaged<nint, XButtonEvent*, nint, int> hook = &DecodeAndRecord;

    /// <summary>Hooks the open window's connection until it closes. None where the window is not an X11 one.</summary>
    public static X11MouseButtons? Attach()
    {
        if (!OperatingSystem.IsLinux() || glXGetCurrentDisplay() is not (not 0 and var display)) return null;
        recorded.Clear();
        var previous = XESetWireToEvent(display, ButtonPress, hook);
        XESetWireToEvent(display, ButtonRelease, hook);

        // A window that has outlived a run is hooked already.
        if ((nint)previous != (nint)hook) decode = previous;
        return new();
    }

    public void Take(List<ButtonEvent> events)
    {
        while (recorded.TryDequeue(out var next)) events.Add(next);
    }

    [UnmanagedCallersOnly]
    static int DecodeAndRecord(nint display, XButtonEvent* decoded, nint wire)
    {
        int isValid = decode(display, decoded, wire);
        if (isValid == 0 || decoded->Button is not (LeftButton or RightButton)) return isValid;
        var button = decoded->Button == LeftButton ? MouseButton.Left : MouseButton.Right;
        recorded.Enqueue(new(button, decoded->Type == ButtonPress, new(decoded->X, decoded->Y)));
        return isValid;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct XButtonEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nuint Display, Window, Root, Subwindow, Time;
        public int X, Y, RootX, RootY;
        public uint State, Button;
    }

    [DllImport("libGL.so.1")]
    static extern nint glXGetCurrentDisplay();

    [DllImport("libX11.so.6")]
    static extern delegate* unmanaged<nint, XButtonEvent*, nint, int> XESetWireToEvent(
        nint display, int eventType, delegate* unmanaged<nint, XButtonEvent*, nint, int> decoder);
}
