namespace Velmora.Battle;

/// <summary>
/// A ball that feels for walls along a way. Shots and their warning lines both use it,
/// so a shot stops and bounces exactly where its line does, at any speed and frame rate.
/// </summary>
public struct WallProbe(float radius, int layers)
{
    /// <summary>The gap at which the ball stops short of a wall, so that its next cast starts in the open.</summary>
    const float Clearance = 0.005f;

    /// <summary>
    /// Only the ball's centre is cast, from a wall up to the next
    /// bounce: a cast overlooks what it overlaps at its start.
    /// </summary>
    bool isThin;

    public float Radius { readonly get => Math.Max(field, Clearance); set; } = radius;

    /// <summary>What stops a shot. It flies over water.</summary>
    public static int ShotLayers => 1 << NameToLayer.Wall;

    public static WallProbe ForShot(float radius) => new(radius, ShotLayers);

    /// <summary>Call it where the way starts. True when the ball touches a wall already.</summary>
    public bool StartsInWall(Vector3 position) => isThin = Physics.Touches(position, Radius, layers);

    /// <param name="free">How far the ball gets before it meets a wall.</param>
    /// <param name="bounced">The level direction in which the ball goes on from the wall.</param>
    public bool Meets(in Ray way, float length, out float free, out Vector3 bounced)
    {
        free = length;
        bounced = way.Direction;
        if (!Physics.BallHit(way, isThin ? Clearance : Radius, layers, out var wall, length)) return false;
        free = Math.Max(0, wall.Distance - Clearance);
        bounced = Vector3.Reflect(way.Direction, wall.Normal).Flat.Normalised;
        if (bounced == Vector3.Zero) bounced = -way.Direction;
        StartsInWall(way.At(free));
        return true;
    }
}
