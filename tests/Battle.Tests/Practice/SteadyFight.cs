using Velmora.Data;
using Velmora.Engine;
using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>
/// A fight that neither ends nor thins out: a hero with a pet and a run's worth of abilities uses all his skills
/// in turn, against common foes of every kind. Nobody dies. The figures play it too.
/// </summary>
sealed class SteadyFight
{
    public const float FrameTime = 1 / 60f;

    const int AbilitiesOfARun = 12, FramesBetweenSkills = 60, EndlessHealth = 100_000_000;

    /// <summary>Degrees between one extra shot and the next, which spreads them evenly all round.</summary>
    const float GoldenAngle = 137.5f;

    readonly List<Unit> foes;
    readonly List<(Unit Shooter, TimeScriptList Script)> shots;
    readonly Placement muzzle = new SceneObject("Muzzle").Placement;
    readonly int projectiles;
    int frame, shotsFired;

    /// <param name="units">Hero and pet included.</param>
    /// <param name="projectiles">The foes fire their own shots out of turn until so many fly.</param>
    public SteadyFight(BattleRange range, EHeroType hero, int units, int projectiles)
    {
        this.projectiles = projectiles;
        (Hero, foes) = range.Begin(Plan(hero, units - 2));
        foreach (var unit in foes.Append(Hero)) MakeEndless(unit);
        Units = [.. Entity.activeEntities.OfType<Unit>()];
        shots = [.. Units.Where(unit => unit != Hero).SelectMany(ShotsOf)];
    }

    public Unit Hero { get; }

    /// <summary>The units that began the fight.</summary>
    public List<Unit> Units { get; }

    static FightPlan Plan(EHeroType hero, int foeCount)
    {
        var plan = new FightPlan { Hero = hero, Stage = "forest_big" };
        var pets = RangeContent.Pets();
        plan.Pet = pets[^(1 + (int)hero % pets.Count)];

        var abilities = RangeContent.Abilities(hero).FindAll(row => row.AssetType == "Ability");
        for (int i = 0; i < AbilitiesOfARun; i++)
            plan.Abilities[abilities[i * abilities.Count / AbilitiesOfARun].ID] = 1;

        // A summoner would raise the number of units.
        var kinds = RangeContent.Foes().FindAll(name => name.StartsWith("monster_") && name != "monster_summoner");
        for (int i = 0; i < foeCount; i++)
            plan.Foes[kinds[i % kinds.Count]] = i / kinds.Count + 1;
        return plan;
    }

    public static void MakeEndless(Unit unit)
    {
        var stats = unit.statManager;
        stats.baseStat.hp = EndlessHealth;
        stats.baseStat.dirty = true;
        stats.SetHP(stats.MaxHP);
    }

    static IEnumerable<(Unit, TimeScriptList)> ShotsOf(Unit unit) =>
        from asset in RangeContent.SkillsOf(unit)
        from step in asset.skill.timeScript.projectile.Take(1)
        where step.projectile.moveType != ProjectileMoveType.None
        select (unit, new TimeScriptList { projectile = [step] });

    public void Step()
    {
        if (++frame % FramesBetweenSkills == 0) UseSkill(frame / FramesBetweenSkills);
        for (int missing = projectiles - BattleProjectile.activeBP.Count; missing > 0; missing--) Shoot();
        Runtime.Step(FrameTime);
    }

    void UseSkill(int turn)
    {
        var skills = Hero.skillManager;
        if (skills.skills.Count == 0) return;
        var foe = Hero.target ?? foes[turn % foes.Count];
        Hero.statManager.SetMP(Hero.statManager.MaxMP);
        skills.ResetCooltime();
        skills.ExcuteSkill(turn % skills.skills.Count, foe, foe.Position);
    }

    void Shoot()
    {
        const float Reach = 8, WholeScript = 10;
        var (shooter, script) = shots[shotsFired++ % shots.Count];
        muzzle.Place(shooter.Position, Angles.FromYaw(shotsFired * GoldenAngle % 360));

        using var use = SkillUseData.Borrow(shooter, ESkillType.eActive, null, null);
        use.inputData = new(muzzle.Position + Reach * muzzle.Forward);
        use.inputTargets.Add(use.inputData);
        var running = BattleTimeScriptExcuter.Start(muzzle, use, script);
        running.UpdateTime(WholeScript);
        running.Release();
    }

    /// <summary>
    /// The bytes allocated in a frame, on average. A frame in which a unit is born does not count, nor the one after.
    /// </summary>
    public double MeasureGarbage(int frames)
    {
        long bytes = 0;
        for (int counted = 0, sinceBirth = 2; counted < frames;)
        {
            long newest = Entity.activeEntities[^1].uid, before = GC.GetAllocatedBytesForCurrentThread();
            Step();
            sinceBirth = Entity.activeEntities[^1].uid > newest ? 0 : sinceBirth + 1;
            if (sinceBirth < 2) continue;
            bytes += GC.GetAllocatedBytesForCurrentThread() - before;
            counted++;
        }
        return (double)bytes / frames;
    }
}
