namespace Velmora.Engine;

/// <summary>Draws canvases: those that stand in the world, seen by a camera, and those on the screen.</summary>
public interface ICanvasPainter
{
    /// <summary>
    /// Draws the canvases in the world above everything else that
    /// the camera sees, through its <see cref="Camera.ToClip"/>.
    /// </summary>
    void PaintWorld(Camera camera);

    /// <summary>
    /// Draws the canvases on the screen above all cameras, in pixels of the screen, see <see cref="Camera.Ui"/>.
    /// </summary>
    void PaintScreen();

    /// <summary>Without a camera: whether the screen's canvases look different from what the target holds.</summary>
    /// <param name="isBlank">The target is new and holds nothing yet.</param>
    bool FindChanges(RenderTarget target, bool isBlank);

    /// <summary>Repaints the parts that <see cref="FindChanges"/> has found.</summary>
    void PaintChanges(RenderTarget target);
}

/// <summary>The inner picture: what the cameras see, then the canvases.</summary>
public static class Picture
{
    /// <summary>The width that canvases are authored for.</summary>
    const int LowWidth = 720;

    static RenderTarget? target;
    static WorldPainter world = null!;

    /// <summary>Draws the canvases. Set it when your part begins.</summary>
    public static ICanvasPainter? Canvases { get; set; }

    /// <summary>The last picture that was drawn.</summary>
    public static RenderTarget Target =>
        target ?? throw new InvalidOperationException("Without a window there is no picture");

    public static void Save(string path) => Target.Read().Save(path);

    /// <summary>
    /// Forgets the picture, so that the next one is painted from scratch, whether anything has changed or not.
    /// </summary>
    public static void Discard()
    {
        target?.Dispose();
        target = null;
    }

    internal static void Begin() => world = new();

    internal static void ForgetStage() => world.ForgetStage();

    /// <summary>
    /// Compiles the shaders, for a loading screen. If not, each is compiled in the frame that first needs it.
    /// </summary>
    public static void CompileShaders() => world.CompileShaders();

    /// <param name="shownWidth">Pixels that the picture is wide in the window.</param>
    /// <returns>False when the picture is the same as before.</returns>
    internal static bool Draw(float shownWidth)
    {
        GpuHandle.DeleteUnused();
        if (Camera.Active.Count == 0) return DrawCanvasesOnly(shownWidth);
        DrawCameras();
        return true;
    }

    static void DrawCameras()
    {
        FitTarget(Screen.Width, Quality.Now.Samples);
        ModelPicture.PrepareAll(Screen.Width, isRequested: true);
        ModelPicture.PaintRequested(world);
        bool isNewStage = false;
        for (int i = 0; i < Camera.Active.Count; i++) isNewStage |= world.Paint(Camera.Active[i], Target, over: i > 0);
        Target.Resolve();
        if (Camera.Main is { } main) Canvases?.PaintWorld(main);
        Canvases?.PaintScreen();

        // Tidied up now: the frame takes long anyway, and all shaders of a fight are there.
        if (isNewStage) UnusedMemory.GiveBackOfDriver();
    }

    /// <summary>Paints only what has changed on the canvases, since menus mostly stand still.</summary>
    static bool DrawCanvasesOnly(float shownWidth)
    {
        // In software every pixel costs, and a small window can't show more of them anyway.
        int width = Gpu.IsSoftware && shownWidth <= LowWidth ? LowWidth : Screen.Width;
        bool isBlank = FitTarget(width, samples: 1);    // canvases have smooth edges of their own
        if (Canvases is null)
        {
            Target.Begin(new(0, 0, 0, 1));
            return true;
        }
        ModelPicture.PrepareAll(width, isRequested: false);
        if (!Canvases.FindChanges(Target, isBlank)) return false;
        ModelPicture.PaintRequested(world);
        Canvases.PaintChanges(Target);
        return true;
    }

    /// <summary>Makes a render target of that size, unless it is there.</summary>
    /// <returns>Whether a new one had to be made.</returns>
    static bool FitTarget(int width, int samples)
    {
        if (target is not null && target.Width == width && target.Samples == samples) return false;
        target?.Dispose();
        target = new(width, width * Screen.Height / Screen.Width, samples);
        return true;
    }
}
