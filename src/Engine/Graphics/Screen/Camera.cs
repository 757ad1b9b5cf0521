using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Looks forward from its object. Cameras are switched by activating their objects; the highest order is drawn last.
/// Screen points are pixels from the bottom left; view points run from 0 to 1.
/// </summary>
public sealed class Camera : Component
{
    static readonly List<Camera> active = [];

    /// <summary>No perspective: far things are as large as near ones.</summary>
    [Authored] public bool orthographic;

    /// <summary>Half the height of the view in world units; only without perspective.</summary>
    [Authored] public float halfHeight = 10.8f;

    /// <summary>Angle between the upper and the lower edge, in degrees; only with perspective.</summary>
    [Authored] public float fieldOfView = 40;

    /// <summary>Nothing nearer is drawn. With perspective, a larger value keeps touching surfaces apart.</summary>
    [Authored] public float near = 0.3f;

    /// <summary>Nothing farther is drawn.</summary>
    [Authored] public float far = 200;

    /// <summary>
    /// How far things lean away from the viewer for each unit of height. Feet stay where they are:
    /// in a steep view figures stand taller and show their faces. Bars, numbers and rays take part in it.
    /// </summary>
    [Authored] public float lean;

    /// <summary>Width of the outlines round figures, in world units.</summary>
    [Authored] public float outlineWidth = 0.022f;

    /// <summary>Cameras of higher order draw over the others.</summary>
    [Authored] public int order;

    /// <summary>It can be the <see cref="Main"/> camera.</summary>
    [Authored] public bool isMain = true;

    /// <summary>Layers that it draws, by name; none = all.</summary>
    [Authored] public string[] layers = [];

    int? layerMask;

    /// <summary>One bit for each layer that it draws.</summary>
    public int LayerMask
    {
        get => layerMask ??= layers.Length == 0 ? -1 : Layers.Mask(layers);
        set => layerMask = value;
    }

    /// <summary>Those that are on, in drawing order.</summary>
    public static IReadOnlyList<Camera> Active => active;

    /// <summary>The last active one that is marked as main; there may be none.</summary>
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

    /// <summary>Only without perspective.</summary>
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
        (camera.orthographic, camera.near, camera.far, camera.isMain) = (true, -1000, 1000, false);
        return camera;
    }

    // ---- matrices ----

    /// <summary>From the world to the camera: x right, y up, z into the picture.</summary>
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

    /// <summary>The direction that looks straight into the camera, as surfaces see it before they lean.</summary>
    internal Vector3 TowardViewer
    {
        get
        {
            var back = -Placement.Forward;
            return Vector3.Normalize(back - LeanWay * back.Y);
        }
    }

    /// <summary>From view space to clip space, −1 to 1 on each axis.</summary>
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

    /// <summary>From the world to clip space.</summary>
    public Matrix4x4 ToClip => ToView * Projection;

    // ---- points ----

    /// <summary>x and y run from 0 to 1 across the view, z tells how far in front of the camera the point is.</summary>
    public Vector3 WorldToView(Vector3 world)
    {
        var seen = Vector3.Transform(world, ToView);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        float w = clip.W == 0 ? 1e-6f : clip.W;
        return new(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, seen.Z);
    }

    /// <summary>x and y in pixels; z tells how far in front of the camera the point is.</summary>
    public Vector3 WorldToScreen(Vector3 world) => WorldToView(world) * new Vector3(Screen.Size, 1);

    /// <param name="point">z: how far in front of the camera.</param>
    public Vector3 ViewToWorld(Vector3 point)
    {
        var across = new Vector2(point.X, point.Y) * 2 - Vector2.One;
        var projection = Projection;
        float depth = orthographic ? 1 : point.Z;
        var seen = new Vector3(across.X * depth / projection.M11, across.Y * depth / projection.M22, point.Z);
        Matrix4x4.Invert(ToView, out var back);
        return Vector3.Transform(seen, back);
    }

    /// <param name="point">z: how far in front of the camera.</param>
    public Vector3 ScreenToWorld(Vector3 point) => ViewToWorld(point / new Vector3(Screen.Size, 1));

    /// <summary>What a point of the screen shows lies on this ray.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        var from = ScreenToWorld(new(point, near));
        return new(from, Vector3.Normalize(ScreenToWorld(new(point, near + 1)) - from));
    }
}
