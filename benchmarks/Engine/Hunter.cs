namespace Velmora.Benchmarks;

/// <summary>
/// Chases the hero as monsters do: a way around the walls, room for the others, and a look at the ground before each
/// step.
/// </summary>
public sealed class Hunter : Component
{
    [Authored] public float speed = 2.5f;

    /// <summary>How far the hero may go, in units, before a new way to him is looked for.</summary>
    [Authored] public float patience = 0.1f;

    PathSeeker seeker = null!;
    AvoidanceAgent agent = null!;
    List<Vector3>? way;
    Vector3 goal = new(float.PositiveInfinity);
    int next;

    protected override void OnCreated()
    {
        seeker = Object.Get<PathSeeker>()!;
        agent = Object.Get<AvoidanceAgent>()!;
    }

    protected override void OnFrame()
    {
        var hero = SteadyBattle.Hero.Position;
        if (Vector3.Distance(hero, goal) > patience)
        {
            way = seeker.Find(Position, hero);
            goal = hero;
            next = 1;
        }
        while (way is not null && next < way.Count - 1 && Vector3.Distance(way[next], Position) < 0.4f) next++;

        var step = agent.Step(way?[next] ?? hero, speed, Clock.FrameTime);
        if (SteadyBattle.IsFree(Position + step)) Position += step;
        Placement.Yaw = MathF.Atan2(step.X, step.Z) * Angles.ToDegrees;
    }
}
