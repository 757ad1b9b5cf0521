namespace Velmora.Engine;

/// <summary>The graphics card, while a window is open.</summary>
public static unsafe class Gpu
{
    /// <summary>
    /// Whether there is a window to draw in. Without one nothing is drawn, and textures only know their size.
    /// </summary>
    public static bool IsReady { get; private set; }

    /// <summary>
    /// Whether the driver renders on the processor, because there is no graphics card: then every pixel costs time.
    /// </summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>The memory of the graphics card in MB; 0 where the driver does not tell.</summary>
    public static int Memory { get; private set; }

    /// <summary>The card and its OpenGL version as the driver names them; null before a window was opened.</summary>
    public static string? Name { get; private set; }
    public static string? Version { get; private set; }

    /// <summary>The OpenGL version as a number: 33 for 3.3.</summary>
    public static int ShaderLevel { get; private set; }

    /// <summary>The longest side of a texture, in pixels.</summary>
    public static int MaxTextureSize { get; private set; }

    /// <summary>
    /// The format of depths. In software they lie in the game's own memory, where 16 bits for each pixel have to do.
    /// </summary>
    internal static uint DepthFormat => IsSoftware ? Gl.Depth16 : Gl.Depth24;

    /// <summary>A white 1 × 1 texture, for untextured meshes.</summary>
    internal static Texture White { get; private set; } = null!;

    internal static void Begin()
    {
        IsReady = true;
        White = new(new Pixels(1, 1, [255, 255, 255, 255]));
        GpuHandle.Forget();
        KeptFiles.ForgetMedia();
        DrawState.Forget();
        Gl.PixelStorei(Gl.UnpackAlignment, 1);
        Gl.PixelStorei(Gl.PackAlignment, 1);
        Name = Text(Gl.Renderer);
        Version = Text(Gl.Version);
        IsSoftware = Name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase)
            || Name.Contains("software", StringComparison.OrdinalIgnoreCase);
        ShaderLevel = Number(Gl.MajorVersion) * 10 + Number(Gl.MinorVersion);
        MaxTextureSize = Number(Gl.MaxTextureSize);
        Memory = Number(Gl.DedicatedMemory) / 1024;
    }

    static string Text(uint name) =>
        System.Runtime.InteropServices.Marshal.PtrToStringUTF8((nint)Gl.GetString(name)) ?? "";

    static int Number(uint name)
    {
        int value = 0;
        Gl.GetIntegerv(name, &value);
        return value;
    }

    internal static void End()
    {
        IsReady = false;
        KeptFiles.ForgetMedia();
    }

    /// <summary>Blocks until the GPU has finished drawing; for benchmarks.</summary>
    public static void Finish() => Gl.Finish();
}
