namespace Velmora.Engine;

/// <summary>The graphics card, while a window is open.</summary>
public static unsafe class Gpu
{
    /// <summary>False in a headless run: nothing is drawn then, and textures only know their size.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>Some driver offers it in software only; then every pixel counts.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>In MB; 0 where the driver does not tell.</summary>
    public static int Memory { get; private set; }

    /// <summary>A single white pixel, for what shows only its own colours.</summary>
    internal static Texture White { get; private set; } = null!;

    internal static void Begin()
    {
        IsReady = true;
        White = new(new Pixels(1, 1, [255, 255, 255, 255]));
        GpuHandle.Forget();
        DrawState.Forget();
        Gl.PixelStorei(Gl.UnpackAlignment, 1);
        Gl.PixelStorei(Gl.PackAlignment, 1);
        var name = System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)Gl.GetString(Gl.Renderer)) ?? "";
        IsSoftware = name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("software", StringComparison.OrdinalIgnoreCase);
        int kilobytes = 0;
        Gl.GetIntegerv(Gl.DedicatedMemory, &kilobytes);
        Memory = kilobytes / 1024;
    }

    internal static void End() => IsReady = false;

    /// <summary>Waits until all that was asked for is drawn: for measuring.</summary>
    public static void Finish() => Gl.Finish();
}
