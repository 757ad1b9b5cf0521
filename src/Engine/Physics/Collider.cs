using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A volume that follows its object: rays hit it, and when it or the other one is a trigger it reports whom it touches.
/// Nothing ever pushes it. It lies on the layer of its object.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>Reports contacts with everything on the layers that meet its own; others only report contacts with triggers.</summary>
    [Authored] public bool isTrigger;

    /// <summary>The groups that it belongs to, as bits with a meaning of the game's own, such as teams.</summary>
    public int Group { get; set; } = 1;

    /// <summary>It has contacts only with colliders of these groups; all others cost next to nothing. Not for rays.</summary>
    public int MetGroups { get; set; } = -1;

    long placedAt;
    Bounds bounds;

    /// <summary>A new number each time that it is switched on, 0 while it is off. So whoever was off for a moment counts as a newcomer.</summary>
    internal int Visit;

    /// <summary>Where it stands in the list of its layer.</summary>
    internal int Slot;

    protected internal override void OnEnabled() => Colliders.Enter(this, Object.Layer);
    protected internal override void OnDisabled() => Colliders.Leave(this);
    internal override void LayerChanged(int before)
    {
        if (IsOn) Colliders.Move(this, before, Object.Layer);
    }

    // ---- questions ----

    /// <summary>The upright box around it in the world.</summary>
    public Bounds Bounds { get { Refresh(); return bounds; } }

    /// <summary>The point of it that is nearest to the given one, which is that itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point) { Refresh(); return Closest(point); }

    /// <summary>Asks this one only, whatever its layer.</summary>
    /// <param name="startInside">When the ray starts inside, that counts as a hit at distance 0; else this volume is left out.</param>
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

    /// <summary>Finds its place in the world anew and tells the box around it.</summary>
    internal abstract Bounds Place();

    /// <summary>Where the ray's line enters; a negative distance when that lies behind the start.</summary>
    internal abstract bool Enter(in Ray ray, out float distance, out Vector3 normal);

    /// <summary>First contact of a ball that flies along the ray, unless it touches from the start.</summary>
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
