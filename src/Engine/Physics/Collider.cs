using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A volume that follows its object and lies on its layer. Rays hit it, and it has contacts with triggers.
/// There is no collision response: nothing ever pushes it.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>
    /// The volume only detects what touches it. A trigger has contacts with all
    /// colliders on the layers that meet its own; others only with triggers.
    /// </summary>
    [Authored] public bool isTrigger;

    /// <summary>
    /// The groups to which the collider belongs, one bit each. The game gives them a meaning, such as teams.
    /// </summary>
    public int Group { get; set; } = 1;

    /// <summary>The groups with whose colliders this one has contacts, one bit each. Rays are not affected.</summary>
    public int MetGroups { get; set; } = -1;

    long placedAt;
    Bounds bounds;

    /// <summary>
    /// A number that is new each time that the collider is enabled, and 0
    /// while it is disabled. So enabling it again reports its contacts anew.
    /// </summary>
    internal int Visit;

    /// <summary>The collider's index in the list of its layer.</summary>
    internal int Slot;

    protected internal override void OnEnabled() => Colliders.Enter(this, Object.Layer);
    protected internal override void OnDisabled() => Colliders.Leave(this);
    internal override void LayerChanged(int before)
    {
        if (IsOn) Colliders.Move(this, before, Object.Layer);
    }

    // ---- queries ----

    /// <summary>The upright box around the collider in the world.</summary>
    public Bounds Bounds { get { Refresh(); return bounds; } }

    /// <summary>The collider's point that is nearest to the given one. A point inside is returned unchanged.</summary>
    public Vector3 ClosestPoint(Vector3 point) { Refresh(); return Closest(point); }

    /// <summary>Casts a ray against this collider alone, whatever its layer.</summary>
    /// <param name="startInside">A ray that starts inside hits at distance 0. If not, such a ray misses.</param>
    public bool RayHit(in Ray ray, out RayHit hit, float limit = float.PositiveInfinity, bool startInside = false)
    {
        hit = default;
        if (!IsOn) return false;
        Refresh();
        if (!Enter(ray, out float distance, out var normal)) return false;
        if (distance < 0)
        {
            if (!startInside || !Touches(Solid.Ball(ray.Origin, 0))) return false;
            distance = 0;
            normal = -ray.Direction;
        }
        if (distance > limit) return false;
        hit = new(this, ray.At(distance), normal, distance);
        return true;
    }

    // ---- what each shape knows ----

    /// <summary>Computes the shape in the world, and returns the box around it.</summary>
    internal abstract Bounds Place();

    /// <summary>
    /// Where the line of a ray enters the collider. The distance is negative when that lies behind the ray's start.
    /// </summary>
    internal abstract bool Enter(in Ray ray, out float distance, out Vector3 normal);

    /// <summary>
    /// Casts a ball against the collider: the first contact along the way. False when they overlap from the start.
    /// </summary>
    internal abstract bool BallEnters(in Ray way, float radius, float limit, out float distance, out Vector3 point);

    internal abstract bool Touches(in Solid other);
    protected abstract Vector3 Closest(Vector3 point);

    /// <summary>Notes a change of the shape. Call it after any.</summary>
    protected void Reshaped() => Object?.Placement.Changed();

    internal void Refresh()
    {
        long version = Placement.Version;
        if (version == placedAt) return;
        placedAt = version;
        bounds = Place();
    }
}
