using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// A walker's place on a circle around its goal, which others want to reach too: the free one that is the smallest turn
/// away. While all are taken it walks around the others.
/// </summary>
sealed class OwnPlace(AvoidanceAgent walker)
{
    /// <summary>Seconds between two searches for a place.</summary>
    const float LookGap = 0.2f;

    /// <summary>Units by which the circle is narrower than asked for, since the goal may have moved a little.</summary>
    const float Inset = 0.15f;

    /// <summary>The part by which two places may overlap: neighbours come apart by themselves.</summary>
    const float Overlap = 0.15f;

    /// <summary>Degrees around the goal that a walker covers at a time on its way around the others.</summary>
    const float Stride = 40;

    /// <summary>Units of room that the walker leaves between itself and those whom it passes.</summary>
    const float PassingRoom = 0.2f;

    /// <summary>The bodies around the present walker's goal, and the distance that each of them demands.</summary>
    static readonly List<(Vector3 Spot, float Reach)> taken = new(capacity: 64);

    Vector3 goal;
    float distance, untilLook;

    /// <summary>
    /// Where the walker stands and where its place is, in degrees around the goal. The difference is the way that it
    /// takes, which may be the longer one.
    /// </summary>
    float yaw, placeYaw;

    float placeDistance;
    bool isFound;

    /// <summary>
    /// The side on which the walker looks first: 1 = right, -1 = left. It keeps to one, or it would dither.
    /// </summary>
    int side = 1;

    /// <summary>The place where the walker is going to stand; none while it has found none.</summary>
    public Vector3? Spot => isFound ? On(placeDistance, placeYaw) : null;

    /// <summary>The distance from the goal at which the walker gets around all who stand on the circle.</summary>
    float Outside => distance + 2 * walker.radius + PassingRoom;

    /// <summary>Half of the degrees that the walker's body covers on the circle.</summary>
    float HalfWidth => MathF.Asin(MathF.Min(1, walker.radius / distance)) * Angles.ToDegrees;

    /// <summary>
    /// Gives the place up, since the walker goes elsewhere. When it comes back to a goal it looks for one at once.
    /// </summary>
    public void Leave()
    {
        isFound = false;
        untilLook = 0;
    }

    /// <summary>The point to walk to next, and how much of its way lies behind that.</summary>
    public (Vector3 Point, float Beyond) Next(Vector3 goal, float within, float seconds)
    {
        this.goal = goal;
        distance = within - Inset;
        var way = walker.Position - goal;
        yaw += Angles.Difference(yaw, MathF.Atan2(way.X, way.Z) * Angles.ToDegrees);
        untilLook -= seconds;
        if (untilLook <= 0) Look();

        float turn = placeYaw - yaw;
        if (Spot is { } spot && MathF.Abs(turn) < HalfWidth) return (spot, 0);
        float stride = turn.Held(-Stride, Stride);
        float beyond = isFound ? MathF.Abs(turn - stride) * Angles.ToRadians * Outside : 0;
        return (On(Outside, yaw + stride), beyond);
    }

    void Look()
    {
        untilLook = LookGap;
        NoteTaken();
        float step = HalfWidth / 2;
        bool isOpen = true, isOtherOpen = true;
        for (float turn = 0; turn < 360 && (isOpen || isOtherOpen); turn += step)
        {
            if (isOpen && Takes(side * turn)) return;
            if (isOtherOpen && Takes(-side * turn)) return;

            // Nobody gets past a wall, so what lies behind it must be reached from the other side.
            isOpen = isOpen && IsGround(Outside, yaw + side * turn);
            isOtherOpen = isOtherOpen && IsGround(Outside, yaw - side * turn);
        }
        if (walker.Velocity == Vector3.Zero) side = -side;
        isFound = false;
        placeYaw = yaw + side * 2 * Stride;
    }

    bool Takes(float turn)
    {
        if (!IsFree(On(distance, yaw + turn))) return false;
        float room = Room(yaw + turn);
        if (room == 0 || !IsFree(On(room, yaw + turn))) return false;
        isFound = true;
        placeYaw = yaw + turn;
        placeDistance = room;
        if (turn != 0) side = Math.Sign(turn);
        return true;
    }

    /// <summary>
    /// How far from the goal a place may lie in that direction:
    /// less where a wall cuts the circle off; 0 = there is none.
    /// </summary>
    float Room(float yaw)
    {
        float room = distance;
        while (room > 0 && !IsGround(room, yaw)) room -= 2 * walker.radius;
        return MathF.Max(0, room);
    }

    bool IsGround(float distance, float yaw) => walker.MayStep(On(distance, yaw), On(1, yaw) - goal);

    /// <summary>
    /// Notes the places that are taken: by those who stand there, and by the nearest of those who walk there.
    /// </summary>
    void NoteTaken()
    {
        taken.Clear();
        foreach (int index in Crowd.FindNear(goal, distance + 2 * walker.radius))
        {
            var other = Crowd.At(index);
            if ((other.layer & walker.avoids) == 0 || ReferenceEquals(other, walker)) continue;
            float reach = (1 - Overlap) * (walker.radius + other.radius);
            if (other.Velocity == Vector3.Zero) taken.Add((other.Position, reach));
            else if (other.Place is { } claim && IsNearer(other, claim)) taken.Add((claim, reach));
        }
    }

    bool IsNearer(AvoidanceAgent other, Vector3 spot) =>
        (other.Position - spot).Flat.LengthSquared() < (walker.Position - spot).Flat.LengthSquared();

    bool IsFree(Vector3 spot)
    {
        foreach (var (other, reach) in taken)
            if ((other - spot).Flat.LengthSquared() < reach * reach) return false;
        return true;
    }

    Vector3 On(float distance, float yaw) => goal + distance * Vector3.Transform(Vector3.UnitZ, Angles.FromYaw(yaw));
}
