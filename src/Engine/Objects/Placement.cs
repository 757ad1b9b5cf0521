using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Where an object stands: x right, y up, z forward; a positive yaw turns +z toward +x, a positive pitch looks down.
/// World values are right immediately after any change, also of an ancestor.
/// </summary>
public class Placement : Component
{
    [Copied] Quaternion localRotation = Quaternion.Identity;

    /// <summary>The rotation relative to the parent: pitch, yaw and roll in degrees.</summary>
    [Authored("turn")]
    public Vector3 LocalAngles
    {
        get => Angles.Of(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    // Only own changes are counted. The sum up to the root tells whether cached world values still hold, so a change
    // costs nothing below it, and no reader can miss one.
    long changes = 1, knownVersion;
    Matrix4x4 toWorld;
    Quaternion rotation;
    Vector3 effectiveScale;

    Placement? Above => Object?.Parent?.Placement;

    /// <summary>
    /// Grows with every change of this placement or an ancestor's. Readers remember the last value that they saw.
    /// </summary>
    public long Version => changes + (Above?.Version ?? 0);

    /// <summary>
    /// Notes a change. Call it after any change of what <see cref="LocalPosition"/> and the other local values tell.
    /// </summary>
    protected internal void Changed() { changes++; AllChanges++; }

    /// <summary>
    /// Counts the changes of all placements together. While it stays the same, nothing in the world has moved.
    /// </summary>
    internal static long AllChanges { get; private set; } = 1;

    /// <summary>Called when a child came, went, changed its place among the others or was switched on or off.</summary>
    protected internal virtual void ChildrenChanged() { }

    /// <summary>Keeps <see cref="Version"/> growing when the object moves below another parent.</summary>
    internal void ParentLeft(long versionBefore) { changes = versionBefore; Changed(); }

    /// <summary>The place relative to the parent, in units: right, up and forward.</summary>
    [Authored("position")]
    [field: Copied]
    public virtual Vector3 LocalPosition
    {
        get;
        set { if (IsDestroyed) return; field = value; Changed(); }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set { if (IsDestroyed) return; localRotation = value; Changed(); }
    }

    /// <summary>The size relative to the parent along each axis; 1 = as authored.</summary>
    [field: Authored("scale")]
    public Vector3 LocalScale
    {
        get;
        set { if (IsDestroyed) return; field = value; Changed(); }
    } = Vector3.One;

    public new Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Above is { } above ? above.PointToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get { Refresh(); return rotation; }
        set => LocalRotation = Above is { } above
            ? Quaternion.Normalize(Quaternion.Inverse(above.Rotation) * value)
            : value;
    }

    /// <summary>The rotation in the world: pitch, yaw and roll in degrees.</summary>
    public Vector3 WorldAngles { get => Angles.Of(Rotation); set => Rotation = Angles.ToRotation(value); }

    /// <summary>The heading in the world in degrees. Most of a battle is about this angle.</summary>
    public float Yaw { get => WorldAngles.Y; set => Rotation = Angles.ToRotation(new(0, value, 0)); }

    public Vector3 EffectiveScale { get { Refresh(); return effectiveScale; } }

    /// <summary>The matrix from local space to the world.</summary>
    public Matrix4x4 ToWorld { get { Refresh(); return toWorld; } }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, Rotation);
        set => Rotation = Angles.Looking(value, Vector3.UnitY);
    }

    public Vector3 Up
    {
        get => Vector3.Transform(Vector3.UnitY, Rotation);
        set => Rotation = Angles.Between(Vector3.UnitY, value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public void LookAt(Vector3 point) => Forward = point - Position;

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);
    public Vector3 PointToLocal(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out var back) ? Vector3.Transform(world, back) : Vector3.Zero;

    public void Place(Vector3 position, Quaternion rotation) { Position = position; Rotation = rotation; }

    /// <summary>
    /// Sets the local values that keep the world placement when the object moves below the new parent.
    /// </summary>
    internal void KeepWorld(Placement? parent)
    {
        var position = Position;
        var turn = Rotation;
        var scale = EffectiveScale;
        if (parent is not null)
        {
            var s = parent.EffectiveScale;
            position = parent.PointToLocal(position);
            turn = Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * turn);
            scale = new(Share(scale.X, s.X), Share(scale.Y, s.Y), Share(scale.Z, s.Z));
        }
        PrepareFor(parent, position);
        LocalRotation = turn;
        LocalScale = scale;
        static float Share(float whole, float part) => part == 0 ? 1 : whole / part;
    }

    /// <summary>Sets the place that the object will have below its next parent.</summary>
    internal virtual void PrepareFor(Placement? parent, Vector3 position) => LocalPosition = position;

    void Refresh()
    {
        // A destroyed object keeps its last world placement.
        if (IsDestroyed && knownVersion != 0) return;
        long version = Version;
        if (version == knownVersion) return;
        knownVersion = version;
        var position = LocalPosition;
        toWorld = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        toWorld.Translation = position;
        rotation = localRotation;
        effectiveScale = LocalScale;
        if (Above is not { } above) return;
        toWorld *= above.ToWorld;
        rotation = above.rotation * localRotation;
        effectiveScale = above.effectiveScale * LocalScale;
    }

    /// <summary>Caches the world placement, for code that reads it after the object was destroyed.</summary>
    internal void Freeze() => Refresh();
}
