namespace Velmora.Battle.Tests;

/// <summary>Notes what each foe that can walk makes of its time around a hero. The figures ask it, too.</summary>
sealed class WalkWatch(Unit hero, IEnumerable<Unit> foes)
{
    /// <summary>Units a second below which a foe does not get on.</summary>
    const float SlowestPace = 0.05f;

    /// <summary>Seconds before which no foe acts.</summary>
    const float FirstMoves = 1.5f;

    /// <summary>Seconds from a foe's choice until its blow begins. The hero may be pushed behind a wall meanwhile.</summary>
    const float LatestPush = 0.2f;

    sealed class Walker(Unit unit)
    {
        public readonly Unit Unit = unit;
        public Vector3 Place = unit.Position;
        public float Halt;
        public float? FirstBlow;

        /// <summary>Seconds for which a wall has stood between the foe and the hero.</summary>
        public float Blocked;

        /// <summary>The blow that the foe is striking, and whether it was blocked as it began.</summary>
        public SkillInfo? Blow;
        public bool IsInVain;
    }

    readonly List<Walker> walkers = [.. foes.Where(foe => foe.statManager.IsEnableMove).Select(foe => new Walker(foe))];
    float passed, lived, onTheSpot;

    /// <summary>The part of the foes' lives in which they run on the spot.</summary>
    public float ShareOnTheSpot => onTheSpot / lived;

    /// <summary>The most seconds for which a foe ran on the spot, or stood where it could not reach the hero.</summary>
    public float LongestHalt { get; private set; }

    /// <summary>When the last foe began its first blow; the end of the fight if one never did.</summary>
    public float LastFirstBlow => walkers.Select(walker => walker.FirstBlow ?? passed).DefaultIfEmpty().Max();

    public void Note(float seconds)
    {
        passed += seconds;
        foreach (var walker in walkers) Note(walker, seconds);
    }

    void Note(Walker walker, float seconds)
    {
        var unit = walker.Unit;
        bool getsOn = (unit.Position - walker.Place).Flat.Length() > SlowestPace * seconds;
        walker.Place = unit.Position;
        lived += seconds;
        NoteBlow(walker, seconds);

        // A hit stops the whole figure for a moment.
        bool isOnTheSpot = !getsOn && unit.currentState.IsName("Walk") && unit.StopSecond <= 0;
        if (isOnTheSpot) onTheSpot += seconds;
        bool waits = !getsOn && unit.currentState.IsName("Idle") && passed > FirstMoves && !Reaches(walker);
        walker.Halt = isOnTheSpot || waits || walker.IsInVain ? walker.Halt + seconds : 0;
        LongestHalt = Math.Max(LongestHalt, walker.Halt);
    }

    void NoteBlow(Walker walker, float seconds)
    {
        var unit = walker.Unit;
        bool isBlocked = WayToTarget.LeadsRoundWall(BaseAttack(unit), unit, hero);
        walker.Blocked = isBlocked ? walker.Blocked + seconds : 0;

        var blow = unit.currentState.runner.skillUseData?.skill;
        if (blow != walker.Blow) walker.IsInVain = blow == BaseAttack(unit) && walker.Blocked > LatestPush;
        walker.Blow = blow;
        if (blow is not null && !walker.IsInVain) walker.FirstBlow ??= passed;
    }

    bool Reaches(Walker walker) =>
        walker.Blocked == 0
        && EntitySkillManager.CheckSkillInputRange(BaseAttack(walker.Unit), walker.Unit, hero.Position);

    static SkillInfo BaseAttack(Unit unit) => unit.skillManager.baseAttack!.skill;
}
