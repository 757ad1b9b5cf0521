using System.Numerics;

namespace Velmora.Engine;

/// <summary>The base of boxes, spheres and capsules.</summary>
public abstract class ConvexCollider : Collider
{
    /// <summary>The centre of the collider in the object's own space.</summary>
    [Authored("centre")] Vector3 centre;

    Solid solid;

    /// <summary>The centre at the last search for contacts; none before the first.</summary>
    internal Vector3? LastCentre;

    public Vector3 Centre { get => centre; set { centre = value; Reshaped(); } }

    /// <summary>The shape in the world, as of the last refresh.</summary>
    internal ref readonly Solid Solid => ref solid;

    protected internal override void OnEnabled()
    {
        LastCentre = null;
        base.OnEnabled();
    }

    internal void StartWayHere()
    {
        Refresh();
        LastCentre = solid.Centre;
    }

    private protected abstract Solid Shape(Vector3 centre, Quaternion rotation, Vector3 scale);

    internal sealed override Bounds Place()
    {
        solid = Shape(Placement.PointToWorld(centre), Placement.Rotation, Vector3.Abs(Placement.EffectiveScale));
        return solid.Bounds;
    }

    internal sealed override bool BallEnters(
        in Ray way, float radius, float limit, out float distance, out Vector3 point) =>
        Gap.BallEnters(solid, way, radius, limit, out distance, out point);

    internal sealed override bool Touches(in Solid other) => Gap.Touch(solid, other);
    protected sealed override Vector3 Closest(Vector3 point) => Gap.Closest(solid, point);
}
