namespace Velmora.Battle.Tests;

/// <summary>
/// A boss against a hero who neither strikes nor dies. It notes the animator states that the boss
/// goes through, and fails as soon as the boss hangs or stands where it can't be.
/// </summary>
sealed class BossFight : IDisposable
{
    /// <summary>
    /// The stage in which the bosses are fought. None is met before it, so none takes the fight for a rematch.
    /// </summary>
    const int FirstBossStage = 10;

    /// <summary>
    /// Seconds that a boss may stay in a state: the longest move with its opening, or a slow walk across a big stage.
    /// </summary>
    const float LongestState = 12;

    /// <summary>Seconds for which the hero stands, runs round the middle, or hugs the boss.</summary>
    const float Spell = 6;

    const float Tick = 0.1f;

    readonly StageInfo? stageBefore = BattleMap.stageInfo;
    float time, stateSince, heroFreeAt;

    public BossFight(Arena arena, string name, string stage = "forest_small", int stageNo = FirstBossStage)
    {
        Arena = arena;
        Arena.Range.Begin(stage, seed: 1);
        Hero = Arena.Range.AddHero(EHeroType.eIronveil, BattleMap.GetNearValidPosition(new(0, 0, -4)));
        Hero.Passive().With(stat => stat.hp = 1_000_000);
        Boss = Arena.Foe(name, 0, 4);
        BattleMap.CountAs(new() { StageNo = stageNo });
        Arena.Play(Tick);
    }

    public Arena Arena { get; }
    public Unit Hero { get; }
    public Unit Boss { get; }

    /// <summary>
    /// How far away the hero stays, in units: he stands while the boss
    /// is free, and walks off whenever it is busy. None = he doesn't.
    /// </summary>
    public float? Distance { get; init; }

    /// <summary>The states that the boss has entered, in their order.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>The boss's moves, their follow-ups and their openings, as far as they have not come yet.</summary>
    public IEnumerable<string> Unseen =>
        Boss.animator!.data!.layers[0].states.Where(state => state.exitTime > 2 * Tick)
            .Select(state => state.name).Except(Seen);

    string State => Boss.animator!.State().State?.name ?? "";

    public void Enter() => Assert.Equal(SkillExcuteFailReason.Success, Boss.skillManager.ExcuteBossDirectingSkill());

    /// <summary>Plays with the boss at this share of its health, and tells the states that were new.</summary>
    public List<string> Play(float health, float seconds, Func<bool>? isDone = null)
    {
        var before = Seen.ToList();
        Boss.statManager.SetHP(health * Boss.statManager.MaxHP);
        for (float end = time + seconds; time < end && isDone?.Invoke() != true; time += Tick)
        {
            SteerHero();
            Arena.Play(Tick);
            Watch();
        }
        return [.. Seen.Except(before)];
    }

    void SteerHero()
    {
        Vector3? goal = ((int)(time / Spell) % 3) switch
        {
            _ when Distance is { } distance => Boss.currentState.IsWalkOrIdle() ? null : FromBoss(distance),
            1 => 4 * new Vector3(MathF.Sin(time), 0, MathF.Cos(time)),
            2 => FromBoss(2),
            _ => null,
        };
        if (goal is { } place) Hero.moveBehaviour.MoveTo(EMoveType.eForceMove, BattleMap.GetNearValidPosition(place));
    }

    Vector3 FromBoss(float distance) => Boss.Position + distance * (Hero.Position - Boss.Position).Flat.Normalised;

    void Watch()
    {
        if (Seen.LastOrDefault() != State)
        {
            Seen.Add(State);
            stateSince = time;
        }
        bool flies = Boss.physicsFactor.entityMoveType == EntityMoveType.eAir;
        bool mayBeOverObstacle = flies || State is not ("Idle" or "Walk");
        Expect(time - stateSince < LongestState, "It hangs");
        Expect(BattleMap.MayStandAt(Boss.Position, mayBeOverObstacle), $"It can't be at {Boss.Position}");

        // A walking hero may graze a corner.
        if (BattleMap.MayStandAt(Hero.Position)) heroFreeAt = time;
        Expect(time - heroFreeAt < 0.5f, $"The hero sticks at {Hero.Position}");
    }

    void Expect(bool isSo, string otherwise)
    {
        if (!isSo) Assert.Fail($"{otherwise}, at {time:0.#} s, after {string.Join(", ", Seen.TakeLast(5))}");
    }

    public void Dispose() => BattleMap.CountAs(stageBefore);
}
