namespace Velmora.Bots;

/// <summary>
/// Ground on which the hero's feet must not be: all within the radius of the line between two points.
/// </summary>
/// <param name="Velocity">The velocity of a shot; a mark lies still.</param>
/// <param name="Weight">How bad it is to stand there; 1 = as bad as a blow.</param>
readonly record struct Danger(Vector3 From, Vector3 To, float Radius, Vector3 Velocity = default, float Weight = 1)
{
    public static Danger Circle(Vector3 centre, float radius, Vector3 velocity = default) =>
        new(centre.Flat, centre.Flat, radius, velocity.Flat);

    /// <param name="time">Seconds from now.</param>
    public bool Covers(Vector3 place, float time)
    {
        var offset = place - From - Velocity * time;
        var line = To - From;
        float along = From == To ? 0 : Math.Clamp(Vector3.Dot(offset, line) / line.LengthSquared(), 0, 1);
        return (offset - line * along).LengthSquared() < Radius * Radius;
    }
}
