using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A volume that follows its object and lies on its layer. Rays hit it, and it has contacts with triggers.
/// There is no collision response: nothing ever pushes it.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>
    /// A trigger has contacts with all colliders on the layers that meet its own; others only with triggers.
    /// </summary>
    [Authored] public bool isTrigger;

    /// <summary>The groups that it belongs to, one bit each; the game gives them a meaning, such as teams.</summary>
    public int Group { get; set; } = 1;

    /// <summary>It has contacts only with colliders of these groups. Rays are not affected.</summary>
    public int MetGroups { get; set; } = -1;

    long placedAt;
    Bounds bounds;

    /// <summary>
    /// A new number each time that it is enabled, 0 while disabled. So enabling it again reports its contacts anew.
    /// </summary>
    internal int Visit;

    /// <summary>Its index in the list of its layer.</summary>
    internal int Slot;

    protected internal override void OnEnabled() => Colliders.Enter(this, Object.Layer);
    protected internal override void OnDisabled() => Colliders.Leave(this);
    internal override void LayerChanged(int before)
    {
        if (IsOn) Colliders.Move(this, before, Object.Layer);
    }

    // ---- queries ----

    /// <summary>Its axis-aligned bounding box in the world.</summary>
    public Bounds Bounds { get { Refresh(); return bounds; } }

    /// <summary>Its point nearest to the given one; a point inside is returned unchanged.</summary>
    public Vector3 ClosestPoint(Vector3 point) { Refresh(); return Closest(point); }

    /// <summary>A raycast against this collider alone, whatever its layer.</summary>
    /// <param name="startInside">A ray that starts inside hits at distance 0; else such a ray misses.</param>
    public bool RayHit(in Ray ray, out RayHit hit, float limit = float.PositiveInfinity, bool startInside = false)
    {
        hit = default;
        if (!IsOn) return false;
        Refresh();
        if (!Enter(ray, out float distance, out var normal)) return false;
        if (distance < 0)
        {
            if (!startInside || !Touches(Solid.Ball(ray.Origin, 0))) return false;
            (distance, normal) = (0, -ray.Direction);
        }
        if (distance > limit) return false;
        hit = new(this, ray.At(distance), normal, distance);
        return true;
    }

    // ---- what each shape knows ----

    /// <summary>Computes its shape in world space and returns the bounding box.</summary>
    internal abstract Bounds Place();

    /// <summary>Where the ray's line enters; a negative distance when that lies behind the start.</summary>
    internal abstract bool Enter(in Ray ray, out float distance, out Vector3 normal);

    /// <summary>A sphere cast: the first contact along the ray. False when it overlaps from the start.</summary>
    internal abstract bool BallEnters(in Ray way, float radius, float limit, out float distance, out Vector3 point);

    internal abstract bool Touches(in Solid other);
    protected abstract Vector3 Closest(Vector3 point);

    /// <summary>Call after any change of shape.</summary>
    protected void Reshaped() => Object?.Placement.Changed();

    internal void Refresh()
    {
        long version = Placement.Version;
        if (version == placedAt) return;
        placedAt = version;
        bounds = Place();
    }
}
