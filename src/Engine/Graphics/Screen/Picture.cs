using System.Numerics;

namespace Velmora.Engine;

/// <summary>Draws canvases: those that stand in the world, seen by a camera, and those on the screen.</summary>
public interface ICanvasPainter
{
    /// <summary>Above everything else that the camera sees. Triangles in world units reach the screen through <see cref="Camera.ToClip"/>.</summary>
    void PaintWorld(Camera camera);

    /// <summary>Above all cameras, in pixels of the screen, see <see cref="Camera.Ui"/>.</summary>
    void PaintScreen();
}

/// <summary>The inner picture: what the cameras see, then the canvases.</summary>
public static class Picture
{
    static RenderTarget? target;
    static WorldPainter? world;

    /// <summary>Who draws the canvases; set it when your part begins.</summary>
    public static ICanvasPainter? Canvases { get; set; }

    /// <summary>The last picture that was drawn.</summary>
    public static RenderTarget Target => target ?? throw new InvalidOperationException("Without a window there is no picture");

    public static void Save(string path) => Target.Read().Save(path);

    internal static void Begin() => world = new();

    internal static void Draw()
    {
        GpuHandle.DeleteUnused();
        var cameras = Camera.Active;
        int samples = cameras.Count == 0 ? 1 : Quality.Now.Samples;     // canvases have smooth edges of their own
        if (target is null || target.Width != Screen.Width || target.Samples != samples)
        {
            target?.Dispose();
            target = new(Screen.Width, Screen.Height, samples);
        }
        ModelPicture.PaintAll(world!);
        if (cameras.Count == 0) target.Begin(new(0, 0, 0, 1));
        for (int i = 0; i < cameras.Count; i++) world!.Paint(cameras[i], target, over: i > 0);
        target.Resolve();
        if (Camera.Main is { } main) Canvases?.PaintWorld(main);
        Canvases?.PaintScreen();
    }

    internal static void End()
    {
        target?.Dispose();
        target = null;
    }
}
