using System.Numerics;

namespace Velmora.Engine;

/// <summary>A camera's matrices for one frame, for culling.</summary>
readonly struct CameraView(Camera camera)
{
    readonly Matrix4x4 projection = camera.Projection;
    readonly float reach = 1 + camera.lean;

    readonly int layers = camera.LayerMask;

    public readonly Matrix4x4 ToClip = camera.ToClip;

    public bool Draws(SceneObject what) => (layers & 1 << what.Layer) != 0;

    public bool Sees(Vector3 centre, float radius)
    {
        var p = Vector4.Transform(new Vector4(centre, 1), ToClip);
        float r = radius * reach;
        return MathF.Abs(p.X) <= p.W + r * (projection.M11 + projection.M34)
            && MathF.Abs(p.Y) <= p.W + r * (projection.M22 + projection.M34)
            && p.W > -r;
    }

    /// <summary>Pixels of the screen that a unit takes at that place.</summary>
    public float PixelsPerUnit(Vector3 at) =>
        projection.M22 * Screen.Height / 2 / Math.Max(0.1f, Vector4.Transform(new Vector4(at, 1), ToClip).W);

    /// <summary>Where a point is seen, 0 to 1 across the view. Only without perspective.</summary>
    public Vector2 Project(Vector3 point)
    {
        var p = Vector3.Transform(point, ToClip);
        return new(p.X * 0.5f + 0.5f, p.Y * 0.5f + 0.5f);
    }

    /// <summary>The most of the view that a length can take, 0 to 1.</summary>
    public Vector2 Project(float length) => new Vector2(projection.M11, projection.M22) * (length * reach / 2);
}
