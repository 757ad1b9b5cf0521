namespace Velmora.Battle;

/// <summary>
/// A ball that feels for walls along a way. Shots and their warning lines both use it,
/// so a shot stops and bounces exactly where its line does, at any speed and frame rate.
/// </summary>
public struct WallProbe(float radius, int layers)
{
    /// <summary>It stops this far short of a wall, so that its next cast starts in the open.</summary>
    const float Clearance = 0.005f;

    /// <summary>
    /// A cast overlooks what it overlaps at its start. So from a wall it casts only its centre, up to the next bounce.
    /// </summary>
    bool isThin;

    public float Radius { readonly get => Math.Max(field, Clearance); set; } = radius;

    /// <summary>Shots fly over water.</summary>
    public static WallProbe ForShot(float radius) => new(radius, Layers.Mask("Wall"));

    /// <summary>Call it where the way starts. True when the ball touches a wall already.</summary>
    public bool StartsInWall(Vector3 position) => isThin = Physics.Touches(position, Radius, layers);

    /// <param name="free">How far it gets.</param>
    /// <param name="bounced">Its level direction after the wall.</param>
    public bool Meets(in Ray way, float length, out float free, out Vector3 bounced)
    {
        (free, bounced) = (length, way.Direction);
        if (!Physics.BallHit(way, isThin ? Clearance : Radius, layers, out var wall, length)) return false;
        free = Math.Max(0, wall.Distance - Clearance);
        bounced = Vector3.Reflect(way.Direction, wall.Normal).Flat.Normalised;
        if (bounced == Vector3.Zero) bounced = -way.Direction;
        StartsInWall(way.At(free));
        return true;
    }
}
