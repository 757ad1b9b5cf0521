using Velmora.Battle.Tests;
using Velmora.Practice;

namespace Velmora.Benchmarks;

/// <summary>Short fights in which every skill, ability, pet, foe and boss appears for the first time.</summary>
static class FirstUses
{
    const int AbilitiesInAFight = 12, FramesForASkill = 120;

    /// <summary>The slowest frame in milliseconds. Loading ends with a fight's first one, which nobody sees.</summary>
    public static double SlowestFrame(BattleRange range) => Plans().Max(plan => Play(range, plan));

    static IEnumerable<FightPlan> Plans()
    {
        var pets = RangeContent.Pets();
        var foes = RangeContent.Foes();
        var builds = RangeContent.Heroes()
            .SelectMany(hero => RangeContent.Abilities(hero).Chunk(AbilitiesInAFight).Select(rows => (hero, rows)))
            .ToList();
        int fights = Math.Max(builds.Count, Math.Max(pets.Count, foes.Count));
        for (int i = 0; i < fights; i++)
        {
            var (hero, abilities) = builds[i % builds.Count];
            var plan = new FightPlan { Hero = hero, Pet = pets[i % pets.Count], Seed = i, Elites = i % 2 == 1 };
            foreach (var ability in abilities) plan.Abilities[ability.ID] = 1;
            plan.Foes["monster_goblin"] = 8;
            string foe = foes[i % foes.Count];
            plan.Foes[foe] = foe.StartsWith("monster_") ? 4 : 1;
            yield return plan;
        }
    }

    /// <summary>
    /// Plays a fight in which all use each of their skills in turn; then the foes fall, and at last the hero.
    /// </summary>
    static double Play(BattleRange range, FightPlan plan)
    {
        var (hero, foes) = range.Begin(plan);
        Runtime.Step(SteadyFight.FrameTime);

        var users = foes.Prepend(hero)
            .Select(unit => (Unit: unit, Skills: RangeContent.SkillsOf(unit).ToList())).ToList();
        foreach (var (unit, _) in users) SteadyFight.MakeEndless(unit);
        double slowest = 0;
        for (int turn = 0; turn < users.Max(user => user.Skills.Count); turn++)
            Watch(() =>
            {
                foreach (var (unit, skills) in users)
                    if (turn < skills.Count) Use(unit, skills[turn], unit == hero ? foes[0] : hero);
            });
        foreach (var unit in foes.Append(hero))
            Watch(() => unit.ChangeHP(-unit.statManager.hp, unit == hero ? null : hero), frames: 20);
        Watch(() => { });
        return slowest;

        void Watch(Action orders, int frames = FramesForASkill)
        {
            for (int i = 0; i < frames; i++)
                slowest = Math.Max(slowest, ThreadTime.Of(() =>
                {
                    if (i == 0) orders();
                    Runtime.Step(SteadyFight.FrameTime);
                }));
        }
    }

    /// <summary>Uses a skill. The user is put within its range first, so that no turn is spent on walking.</summary>
    static void Use(Unit user, BattleSkillAsset asset, Unit opponent)
    {
        if (!Entity.IsActiveEntity(user) || !Entity.IsActiveEntity(opponent)) return;
        if (!EntitySkillManager.CheckSkillInputRange(asset.skill, user, opponent.Position))
        {
            var near = opponent.Position.MovedToward(user.Position, 0.8f * asset.skill.input.range);
            user.Position = BattleMap.GetNearValidPosition(near);
        }
        user.statManager.SetMP(user.statManager.MaxMP);
        user.skillManager.ResetCooltime();
        user.skillManager.ExcuteSkill(asset, opponent, opponent.Position, SkipPreSkill: true);
    }
}
