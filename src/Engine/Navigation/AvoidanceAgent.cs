using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Local avoidance: keeps walkers apart in a crowd. Its unit asks for each step; an agent that avoids nobody
/// walks straight. Heights are ignored.
/// </summary>
public sealed class AvoidanceAgent : Component
{
    /// <summary>How quickly a walker takes up a new velocity, per second; the higher, the more nervous.</summary>
    const float Agility = 12;

    /// <summary>Seconds without progress after which a walker stands still until a way opens.</summary>
    const float Patience = 1.5f;

    /// <summary>Seconds that a walker stands blocked before it makes a detour.</summary>
    const float LongestWait = 0.6f;

    /// <summary>Seconds for which a detour leads aside, and how many degrees off the straight way.</summary>
    const float DetourTime = 0.6f, DetourTurn = 100;

    /// <summary>The part of its speed below which a walker stands still: it would seem to walk on the spot.</summary>
    const float SlowestPace = 0.03f;

    /// <summary>The part of its length that a step must keep when a wall turns it aside.</summary>
    const float LeastGlance = 0.8f;

    /// <summary>Seconds between two searches for a way, of a walker and of one who stands blocked.</summary>
    const float LookGap = 0.05f, BlockedLookGap = 0.1f;

    /// <summary>The gap within which neighbours are looked for first; it grows until there are enough.</summary>
    const float FirstSearch = 0.5f;

    /// <summary>The headings that a walker tries, the smallest turn first and right before left.</summary>
    static readonly Quaternion[] turns =
        [.. new[] { 0f, 25, -25, 50, -50, 75, -75, 95, -95 }.Select(Angles.FromYaw)];

    static readonly Surroundings around = new();

    /// <summary>The agent's radius on the ground, in units.</summary>
    [Authored] public float radius = 0.25f;

    /// <summary>The agent's own layer, one bit, which others name in <see cref="avoids"/>.</summary>
    [Authored] public int layer = 1;

    /// <summary>The layers of the agents around which this one walks, one bit each; 0 = it avoids nobody.</summary>
    [Authored] public int avoids;

    /// <summary>The velocity of the agent. Set it to zero when the unit stands still for a reason of its own.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>
    /// Tells whether the ground lets the unit stand at a point and go on in a direction; none = everywhere.
    /// </summary>
    public Func<Vector3, Vector3, bool>? Ground { get; set; }

    /// <summary>The place to which the agent walks among those who crowd around a goal.</summary>
    internal Vector3? Place => place.Spot;

    readonly OwnPlace place;

    // The distance to the target, the smallest that it has been, and the seconds since it last shrank.
    float rest, nearest, stuck;

    /// <summary>The velocity that it chose when it last looked for a way.</summary>
    Vector3 wish;
    float untilLook;

    // The seconds that are left of a detour, and its side: 1 = right, -1 = left.
    float detour;
    int detourSide = 1;

    public AvoidanceAgent() => place = new(this);

    protected internal override void OnEnabled() => Crowd.Join(this);
    protected internal override void OnDisabled() => Crowd.Leave(this);

    /// <summary>
    /// The step toward a target in that time. It is never faster than the speed, and never leads past the target.
    /// </summary>
    /// <param name="within">
    /// How near to the target the agent has to come. One who avoids others looks for a place around it.
    /// </param>
    public Vector3 Step(Vector3 target, float speed, float seconds, float within = 0)
    {
        if (avoids != 0) Crowd.CountStep();
        float beyond = 0;
        if (avoids == 0 || within < radius) place.Leave();
        else (target, beyond) = place.Next(target, within, seconds);

        var way = target - Position;
        float length = way.Flat.Length();
        rest = length + beyond;
        if (seconds <= 0 || length < 1e-4f) { Velocity = Vector3.Zero; return Vector3.Zero; }

        speed = MathF.Min(speed, length / seconds);
        var ahead = way.Flat / length;
        Velocity = avoids == 0 ? ahead * speed : Among(ahead, speed, seconds);
        var step = Velocity * seconds;
        return step with { Y = way.Y * (step.Length() / length) };
    }

    internal bool MayStep(Vector3 point, Vector3 direction) => Ground is null || Ground(point, direction);

    /// <summary>The way to go to keep that gap from the agents that it avoids; zero when it has room.</summary>
    public Vector3 WayOut(float gap)
    {
        Crowd.CountStep();
        var here = Position;
        var way = Vector3.Zero;
        foreach (int index in Crowd.FindNear(here, radius + gap))
        {
            var other = Crowd.At(index);
            if ((other.layer & avoids) == 0 || ReferenceEquals(other, this)) continue;
            var away = (here - other.Position).Flat;
            float overlap = radius + other.radius + gap - away.Length();
            if (overlap > 0) way += overlap * (away.Normalised == Vector3.Zero ? -Placement.Forward : away.Normalised);
        }
        return way;
    }

    /// <summary>The velocity toward the target, steered around the neighbours.</summary>
    Vector3 Among(Vector3 ahead, float speed, float seconds)
    {
        CountStandstill(seconds);
        detour -= seconds;
        untilLook -= seconds;
        if (untilLook <= 0) LookForWay(ahead, speed, seconds);
        else if (stuck > 0 && Velocity == Vector3.Zero) return Vector3.Zero;
        else NoteNeighbours(speed * seconds);

        var choice = around.KeepApart(wish, seconds);
        bool isSwaying = detour <= 0 && stuck > Patience && Vector3.Dot(choice, ahead) < 0.15f * speed;
        if (isSwaying) choice = Vector3.Zero;

        var velocity = around.KeepApart(Velocity.Toward(choice, 1 - MathF.Exp(-Agility * seconds)), seconds);
        float slowest = choice == Vector3.Zero ? 0.1f : SlowestPace;
        if (velocity.Length() < slowest * speed) return Vector3.Zero;
        return velocity.Length() > speed ? velocity.Normalised * speed : velocity;
    }

    /// <summary>Looks for a way. The nearer the target, the sooner it looks again.</summary>
    void LookForWay(Vector3 ahead, float speed, float seconds)
    {
        LookAround(speed);
        wish = Choose(DetourFrom(ahead), speed, seconds);
        untilLook = wish == Vector3.Zero ? BlockedLookGap : MathF.Min(LookGap, 0.5f * rest / speed);
    }

    /// <summary>The direction to try: straight ahead, or to one side and then the other if there is no way.</summary>
    Vector3 DetourFrom(Vector3 ahead)
    {
        bool isBlocked = stuck > LongestWait && Velocity == Vector3.Zero;
        if (detour <= 0 && isBlocked)
        {
            detour = DetourTime;
            detourSide = -detourSide;
        }
        return detour > 0 ? Vector3.Transform(ahead, Angles.FromYaw(detourSide * DetourTurn)) : ahead;
    }

    void LookAround(float speed)
    {
        float widest = 2 * speed * Surroundings.Foresight;
        for (float gap = FirstSearch; ; gap *= 3)
        {
            NoteNeighbours(MathF.Min(gap, widest));
            if (around.IsFull || !(gap < widest)) return;
        }
    }

    void NoteNeighbours(float widestGap)
    {
        var here = Position;
        around.Clear(widestGap);
        foreach (int index in Crowd.FindNear(here, radius + widestGap))
        {
            var other = Crowd.At(index);
            if ((other.layer & avoids) == 0 || ReferenceEquals(other, this)) continue;
            around.Note((other.Position - here).Flat, other.Velocity, radius + other.radius, GivesWayTo(other));
        }
    }

    /// <summary>
    /// Whether the agent lets another one pass. Of two in each other's
    /// way, the one nearer to its target goes first, so no doorway jams.
    /// </summary>
    bool GivesWayTo(AvoidanceAgent other) =>
        other.Velocity == Vector3.Zero || other.rest < rest || (other.avoids & layer) == 0;

    void CountStandstill(float seconds)
    {
        bool isNewWay = rest > nearest + 0.5f;
        if (rest < nearest - 0.05f || isNewWay)
        {
            nearest = rest;
            stuck = 0;
        }
        else stuck += seconds;
    }

    /// <summary>
    /// The velocity with the best score: toward the target, unobstructed, and close to the present heading. Zero
    /// when none scores better than standing still.
    /// </summary>
    Vector3 Choose(Vector3 ahead, float speed, float seconds)
    {
        var best = Vector3.Zero;
        float most = (Velocity == Vector3.Zero ? 0.3f : 0.15f) + (detour > 0 ? 0 : 0.25f * MathF.Min(1, stuck));

        // Others whom the walker would only meet behind its target are not in its way.
        float foresight = MathF.Min(Surroundings.Foresight, rest / speed);
        foreach (var turn in turns)
        {
            var direction = Vector3.Transform(ahead, turn);
            float fullProgress = 0.3f + Vector3.Dot(direction, ahead);
            float steadiness = 0.2f * Vector3.Dot(direction, Velocity) / speed;
            if (fullProgress + steadiness <= most) continue;

            float free = around.FreePart(direction * speed, foresight);
            float worth = free * fullProgress + steadiness;
            if (worth <= most || !IsOpen(direction, speed * seconds)) continue;
            best = direction * (speed * MathF.Min(1, 2 * free));
            most = worth;
            if (free == 1 && direction == ahead) break;
        }
        if (best == Vector3.Zero) detour = 0;
        return best;
    }

    /// <summary>Whether the ground allows a step in that direction, or one that glances off along a wall.</summary>
    bool IsOpen(Vector3 direction, float length)
    {
        if (MayStep(Position + direction * length, direction)) return true;
        var along = MathF.Abs(direction.X) > MathF.Abs(direction.Z)
            ? new Vector3(direction.X, 0, 0)
            : new Vector3(0, 0, direction.Z);
        return along.Length() > LeastGlance && MayStep(Position + along * length, along);
    }
}
