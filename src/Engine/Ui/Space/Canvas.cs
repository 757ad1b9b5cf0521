using System.Numerics;

namespace Velmora.Engine;

/// <summary>How a canvas is drawn: 0 = without a camera, 1 = with one, 2 = in the world.</summary>
public enum RenderMode { Overlay, Camera, World }

/// <summary>
/// Draws the graphics below it. A screen canvas is always 720 × 1280; one in the world has its own size and scale.
/// Switched off, it draws nothing and takes no pointer hits, while the components below it go on running.
/// </summary>
public class Canvas : UiComponent
{
    /// <summary>The size of the screen for which all widgets are authored, in canvas units.</summary>
    public static readonly Vector2 AuthoredSize = new(720, 1280);

    /// <summary>The canvas stands in the world, as bars and damage numbers do. If not, it fills the screen.</summary>
    [field: Authored("inWorld")] public bool InWorld { get; set { field = value; Canvases.Rearranged(); } }

    /// <summary>How the canvas is drawn. The value is only stored, and has no effect.</summary>
    [field: Authored("renderMode")] public RenderMode RenderMode { get; set; }

    /// <summary>The canvas has its own order. If not, one below another canvas is drawn in its place there.</summary>
    [field: Authored("ownOrder")] public bool OwnOrder { get; set { field = value; Canvases.Rearranged(); } }

    /// <summary>
    /// The name of the sorting layer, see <see cref="SortingLayers"/>. Later layers lie above earlier ones.
    /// </summary>
    [field: Authored("sortingLayer")]
    public string SortingLayer { get; set { field = value; Canvases.Rearranged(); } } = SortingLayers.Default;

    /// <summary>The order within the sorting layer: a higher one lies above.</summary>
    [field: Authored("order")] public int Order { get; set { field = value; Canvases.Rearranged(); } }

    public Vector2 Size => Placement.Size;

    /// <summary>
    /// The camera that draws the canvas: the main one in the world,
    /// else the one of the interface, for which a unit is a pixel.
    /// </summary>
    public Camera? Camera => StandsInWorld ? Camera.Main : Camera.Ui;

    /// <summary>Whether the canvas is drawn by itself, and not as a part of the canvas above it.</summary>
    internal bool StandsAlone => OwnOrder || Above is null;

    internal bool StandsInWorld => Above?.StandsInWorld ?? InWorld;

    internal CanvasContent Content { get; }

    /// <summary>The triangles of the canvas, once it has been drawn.</summary>
    internal CanvasPicture? Picture;

    Canvas? Above => Object.Parent?.GetAbove<Canvas>();

    public Canvas() => Content = new(this);

    protected internal override void OnEnabled()
    {
        Canvases.Add(this);
        FitScreen();
    }

    protected internal override void OnDisabled()
    {
        Canvases.Remove(this);
        PointerTracks.LetGo(this);
    }

    /// <summary>Whether the object is drawn on this canvas, if need be as a part of one below it.</summary>
    internal bool Shows(SceneObject? o)
    {
        var canvas = o.OrNone()?.GetAbove<Canvas>();
        while (canvas is not null && canvas != this) canvas = canvas.StandsAlone ? null : canvas.Above;
        return canvas is not null;
    }

    /// <summary>Scales a screen canvas to fill the picture. Its world units are pixels from the bottom left.</summary>
    internal void FitScreen()
    {
        if (InWorld || Above is not null) return;
        float scale = Screen.Width / AuthoredSize.X;
        if (Placement.LocalScale.X == scale && Placement.SizeDelta == AuthoredSize) return;
        Placement.AnchorLow = Vector2.Zero;
        Placement.AnchorHigh = Vector2.Zero;
        Placement.SizeDelta = AuthoredSize;
        Placement.LocalScale = new(scale);
        Placement.Position = new(Screen.Size * Placement.Pivot, 0);
    }

    /// <summary>Projects a point of the screen onto the canvas's plane, in world space.</summary>
    internal bool Finds(Vector2 point, out Vector3 place)
    {
        place = new(point, Placement.Position.Z);
        if (!StandsInWorld) return true;
        var normal = Placement.Forward;
        var plane = new Plane(normal, -Vector3.Dot(normal, Placement.Position));
        return Camera is { } camera && camera.ScreenRay(point).Meets(plane, out place);
    }
}
