using System.Numerics;

namespace Velmora.Engine;

/// <summary>0 = without, 1 = with a camera, 2 = in the world.</summary>
public enum RenderMode { Overlay, Camera, World }

/// <summary>
/// Draws the graphics below it. A screen canvas is always 720 × 1280; one in the world has its own size and scale.
/// Switched off, it draws nothing and takes no pointer hits, while the components below it go on running.
/// </summary>
public class Canvas : UiComponent
{
    /// <summary>The size that all widgets are authored for.</summary>
    public static readonly Vector2 AuthoredSize = new(720, 1280);

    /// <summary>Stands in the world, as bars and damage numbers do.</summary>
    [field: Authored("inWorld")] public bool InWorld { get; set { field = value; Canvases.Rearranged(); } }

    /// <summary>Only stored: it has no effect on drawing.</summary>
    [field: Authored("renderMode")] public RenderMode RenderMode { get; set; }

    /// <summary>A canvas below another one is drawn in its place there, unless it has an order of its own.</summary>
    [field: Authored("ownOrder")] public bool OwnOrder { get; set { field = value; Canvases.Rearranged(); } }

    /// <summary>Name of the sorting layer, see <see cref="SortingLayers"/>. The later layer lies above.</summary>
    [field: Authored("sortingLayer")]
    public string SortingLayer { get; set { field = value; Canvases.Rearranged(); } } = SortingLayers.Default;

    /// <summary>Within the layer: the higher order lies above.</summary>
    [field: Authored("order")] public int Order { get; set { field = value; Canvases.Rearranged(); } }

    /// <summary>Raised when the canvas is disabled, for children that must stop then, such as a joystick.</summary>
    public event Action? SwitchedOff;

    public Vector2 Size => Placement.Size;

    /// <summary>The main camera for a canvas in the world, else the UI camera, for which a unit is a pixel.</summary>
    public Camera? Camera => StandsInWorld ? Camera.Main : Camera.Ui;

    /// <summary>Drawn by itself and not as a part of the canvas above it.</summary>
    internal bool StandsAlone => OwnOrder || Above is null;

    internal bool StandsInWorld => Above?.StandsInWorld ?? InWorld;

    internal CanvasContent Content { get; }

    /// <summary>Its triangles, once it has been drawn.</summary>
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
        SwitchedOff.CallEach();
    }

    /// <summary>Scales a screen canvas to fill the picture. Its world units are pixels from the bottom left.</summary>
    internal void FitScreen()
    {
        if (InWorld || Above is not null) return;
        float scale = Screen.Width / AuthoredSize.X;
        if (Placement.LocalScale.X == scale && Placement.SizeDelta == AuthoredSize) return;
        (Placement.AnchorLow, Placement.AnchorHigh, Placement.SizeDelta) = (Vector2.Zero, Vector2.Zero, AuthoredSize);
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
