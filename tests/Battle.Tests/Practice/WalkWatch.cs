namespace Velmora.Battle.Tests;

/// <summary>Notes what each foe that can walk makes of its time around a hero. The figures ask it, too.</summary>
sealed class WalkWatch(Unit hero, IEnumerable<Unit> foes)
{
    /// <summary>Units a second below which a foe does not get on.</summary>
    const float SlowestPace = 0.05f;

    /// <summary>Seconds before which no foe acts.</summary>
    const float FirstMoves = 1.5f;

    sealed class Walker(Unit unit)
    {
        public readonly Unit Unit = unit;
        public Vector3 Place = unit.Position;
        public float Halt;
        public float? FirstBlow;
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
        if (unit.currentState.runner.skillUseData is not null) walker.FirstBlow ??= passed;

        // A hit stops the whole figure for a moment.
        bool isOnTheSpot = !getsOn && unit.currentState.IsName("Walk") && unit.StopSecond <= 0;
        if (isOnTheSpot) onTheSpot += seconds;
        bool waits = !getsOn && unit.currentState.IsName("Idle") && passed > FirstMoves && !Reaches(unit);
        walker.Halt = isOnTheSpot || waits ? walker.Halt + seconds : 0;
        LongestHalt = Math.Max(LongestHalt, walker.Halt);
    }

    bool Reaches(Unit foe) =>
        EntitySkillManager.CheckSkillInputRange(foe.skillManager.baseAttack!.skill, foe, hero.Position);
}
