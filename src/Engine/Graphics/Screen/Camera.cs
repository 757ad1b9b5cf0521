using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Looks forward from its object. Cameras are switched by activating their objects; the highest order is drawn last.
/// Screen points are pixels from the bottom left; view points run from 0 to 1.
/// </summary>
public sealed class Camera : Component
{
    static readonly List<Camera> active = [];

    /// <summary>The camera has no perspective: far things are as large as near ones.</summary>
    [Authored] public bool orthographic;

    /// <summary>Units from the middle of the view to its upper edge. Only without perspective.</summary>
    [Authored] public float halfHeight = 10.8f;

    /// <summary>Degrees between the upper and the lower edge of the view. Only with perspective.</summary>
    [Authored] public float fieldOfView = 40;

    /// <summary>
    /// Units from the camera within which nothing is drawn. With
    /// perspective, a larger value keeps touching surfaces apart.
    /// </summary>
    [Authored] public float near = 0.3f;

    /// <summary>Units from the camera beyond which nothing is drawn.</summary>
    [Authored] public float far = 200;

    /// <summary>
    /// How far things lean away from the viewer for each unit of height. Feet stay where they are: in a steep view
    /// figures stand taller and show their faces. Bars, numbers and rays take part in it.
    /// </summary>
    [Authored] public float lean;

    /// <summary>Units that the outlines round figures are wide.</summary>
    [Authored] public float outlineWidth = 0.022f;

    /// <summary>The order of the cameras: those with a higher one draw over the others.</summary>
    [Authored] public int order;

    /// <summary>The camera can be the <see cref="Main"/> one.</summary>
    [Authored] public bool isMain = true;

    /// <summary>The names of the layers that the camera draws; empty = all.</summary>
    [Authored] public string[] layers = [];

    int? layerMask;

    /// <summary>The layers that the camera draws, one bit each.</summary>
    public int LayerMask
    {
        get => layerMask ??= layers.Length == 0 ? -1 : Layers.Mask(layers);
        set => layerMask = value;
    }

    /// <summary>The cameras that are on, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> Active => active;

    /// <summary>The last active camera that is marked as main; there may be none.</summary>
    public static Camera? Main
    {
        get
        {
            for (int i = active.Count - 1; i >= 0; i--) if (active[i].isMain) return active[i];
            return null;
        }
    }

    /// <summary>
    /// The camera of all screen canvases. One unit is one pixel, so world and screen positions are the same.
    /// </summary>
    public static Camera Ui { get; } = MakeUi();

    /// <summary>Pixels that a unit takes. Only without perspective.</summary>
    internal float PixelsPerUnit => Screen.Height / 2f / halfHeight;

    /// <summary>Width of the view for each unit of its height.</summary>
    public float Aspect => (float)Screen.Width / Screen.Height;

    protected internal override void OnEnabled()
    {
        int at = active.Count;
        while (at > 0 && active[at - 1].order > order) at--;
        active.Insert(at, this);
    }

    protected internal override void OnDisabled() => active.Remove(this);

    static Camera MakeUi()
    {
        var camera = SceneObject.NewTemplate("UI camera").Add<Camera>();
        camera.orthographic = true;
        camera.near = -1000;
        camera.far = 1000;
        camera.isMain = false;
        return camera;
    }

    // ---- matrices ----

    /// <summary>The matrix from the world to the camera: x right, y up, z into the picture.</summary>
    public Matrix4x4 ToView
    {
        get
        {
            if (this == Ui) return Matrix4x4.CreateTranslation(-Screen.Width / 2f, -Screen.Height / 2f, 0);
            var place = Placement;
            var toWorld = Matrix4x4.CreateFromQuaternion(place.Rotation) * Matrix4x4.CreateTranslation(place.Position);
            Matrix4x4.Invert(toWorld, out var view);
            if (lean != 0) view = Leaning(LeanWay) * view;
            if (!orthographic) return view;
            // Without perspective the picture moves by whole pixels, so that what stands still stays sharp.
            view.M41 = MathF.Round(view.M41 * PixelsPerUnit) / PixelsPerUnit;
            view.M42 = MathF.Round(view.M42 * PixelsPerUnit) / PixelsPerUnit;
            return view;
        }
    }

    static Matrix4x4 Leaning(Vector3 way) => Matrix4x4.Identity with { M21 = way.X, M23 = way.Z };

    /// <summary>The shear of the lean: how far a point moves for each unit of its height.</summary>
    Vector3 LeanWay
    {
        get
        {
            var away = Placement.Forward with { Y = 0 };
            return away.LengthSquared() < 1e-6f ? new(0, 0, lean) : Vector3.Normalize(away) * lean;
        }
    }

    /// <summary>The direction that leads straight into the camera, as surfaces see it before they lean.</summary>
    internal Vector3 TowardViewer
    {
        get
        {
            var back = -Placement.Forward;
            return Vector3.Normalize(back - LeanWay * back.Y);
        }
    }

    /// <summary>The matrix from the camera's space to clip space, −1 to 1 on each axis.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            float deep = far - near;
            if (orthographic)
            {
                float half = this == Ui ? Screen.Height / 2f : halfHeight;
                return new(
                    1 / (half * Aspect), 0, 0, 0,
                    0, 1 / half, 0, 0,
                    0, 0, 2 / deep, 0,
                    0, 0, -(far + near) / deep, 1);
            }
            float f = 1 / MathF.Tan(fieldOfView * Angles.ToRadians / 2);
            return new(f / Aspect, 0, 0, 0, 0, f, 0, 0, 0, 0, (far + near) / deep, 1, 0, 0, -2 * far * near / deep, 0);
        }
    }

    /// <summary>The matrix from the world to clip space.</summary>
    public Matrix4x4 ToClip => ToView * Projection;

    // ---- points ----

    /// <summary>
    /// Where a point of the world is seen. x and y run from 0 to 1
    /// across the view, z tells how far in front of the camera it is.
    /// </summary>
    public Vector3 WorldToView(Vector3 world)
    {
        var seen = Vector3.Transform(world, ToView);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        float w = clip.W == 0 ? 1e-6f : clip.W;
        return new(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, seen.Z);
    }

    /// <summary>
    /// Where a point of the world is seen. x and y are pixels, z tells how far in front of the camera it is.
    /// </summary>
    public Vector3 WorldToScreen(Vector3 world) => WorldToView(world) * new Vector3(Screen.Size, 1);

    /// <param name="point">A point of the view, with z as the distance in front of the camera.</param>
    public Vector3 ViewToWorld(Vector3 point)
    {
        var across = new Vector2(point.X, point.Y) * 2 - Vector2.One;
        var projection = Projection;
        float depth = orthographic ? 1 : point.Z;
        var seen = new Vector3(across.X * depth / projection.M11, across.Y * depth / projection.M22, point.Z);
        Matrix4x4.Invert(ToView, out var back);
        return Vector3.Transform(seen, back);
    }

    /// <param name="point">A point of the screen, with z as the distance in front of the camera.</param>
    public Vector3 ScreenToWorld(Vector3 point) => ViewToWorld(point / new Vector3(Screen.Size, 1));

    /// <summary>The ray on which everything lies that is seen at a point of the screen.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var from = ScreenToWorld(new(point, near));
        return new(from, Vector3.Normalize(ScreenToWorld(new(point, near + 1)) - from));
    }
}
