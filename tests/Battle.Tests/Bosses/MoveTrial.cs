namespace Velmora.Battle.Tests;

/// <summary>One move of a boss, used again and again on the slowest hero, who stands near it.</summary>
sealed class MoveTrial(Arena arena, string bossName, BattleSkillAsset move)
{
    /// <summary>Seconds that a player needs to see a move, and the most for which one is a danger.</summary>
    const float Reaction = 0.35f, Longest = 9;

    const float Tick = 0.1f;

    /// <param name="Heading">Degrees between the walk and the way straight at the boss.</param>
    /// <param name="Bend">Degrees a second by which the walk bends.</param>
    readonly record struct Walk(float Heading, float Bend, float Seconds);

    static readonly Walk[] walks =
    [
        .. from seconds in new[] { Longest, 0.7f, 1.4f, 0.35f }
           from bend in new[] { -60, 60, 0, -100, 100 }
           from heading in new[] { 90, -90, 135, -135, 180, 45, -45 }
           select new Walk(heading, bend, seconds),
    ];

    /// <summary>The places that the hero tries, since some moves leave safe ground on purpose.</summary>
    static readonly (float X, float Z)[] places = [(0, 0), (1.2f, 1.3f), (-3.6f, -1.8f), (3.6f, -1.8f)];

    /// <summary>Whether the move hurts, or calls those who do.</summary>
    public bool IsDanger() =>
        places.Any(place => IsHurt(place, default) || Entity.activeEntities.Count(unit => unit.IsMonster) > 1);

    public bool HasWayOut() => walks.Any(walk => !IsHurt(places[0], walk));

    public override string ToString() => $"{bossName} {move.skill.animationName}";

    bool IsHurt((float X, float Z) place, Walk walk)
    {
        arena.Range.Begin("forest_small", seed: 1);
        var hero = arena.Hero(EHeroType.eIronveil, place.X, place.Z).Passive();
        var boss = arena.Foe(bossName, 0, 2.5f).Passive();
        arena.Play(Tick);
        boss.target = hero;
        boss.Use(move, hero);
        arena.Play(Reaction);

        for (float time = 0; time < Longest && hero.Lost() == 0 && IsUnderWay(boss); time += Tick)
        {
            Steer(hero, walk, time);
            foreach (var helper in Entity.activeEntities.OfType<Unit>()) helper.Passive();
            arena.Play(Tick);
        }
        return hero.Lost() > 0;
    }

    static bool IsUnderWay(Unit boss) => !boss.currentState.IsWalkOrIdle() || BattleObject.activeObject.Count > 0;

    static void Steer(Unit hero, Walk walk, float time)
    {
        var ahead = Vector3.Transform(Vector3.UnitZ, Angles.FromYaw(walk.Heading + walk.Bend * time));
        if (time >= walk.Seconds) hero.moveBehaviour.Cancel();
        else hero.moveBehaviour.MoveTo(EMoveType.eForceMove, BattleMap.GetNearValidPosition(hero.Position + ahead));
    }
}
