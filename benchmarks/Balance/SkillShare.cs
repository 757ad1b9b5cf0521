using System.Numerics;
using Velmora.Battle;
using Velmora.Bots;
using Velmora.Data;
using Velmora.DevTools;
using Velmora.Engine;
using Velmora.Practice;

namespace Velmora.Benchmarks;

/// <summary>
/// How much of a hero's damage comes from his skills while he has no abilities, on the practice range.
/// </summary>
static class SkillShare
{
    const int Fights = 8, HeroLevel = 10;

    /// <summary>
    /// How long a fight lasts: as long as a few stages, so that the full mana
    /// of the start counts no more than in a run. And how tough the foes are.
    /// </summary>
    const float Seconds = 120, Toughness = 3;

    static readonly string[] wave = ["monster_goblin", "monster_goblin", "monster_slime", "monster_archer"];
    static readonly Mark percent = new(35, 50);

    public static IEnumerable<Figure> All(IEnumerable<EHeroType> heroes)
    {
        DevStart.Scene("Range", Parts.Headless());
        Runtime.Step(Clock.PhysicsStep);
        var range = (BattleRange)BattleScene.Instance!;
        foreach (var hero in heroes)
        {
            double share = Enumerable.Range(0, Fights).Average(seed => Fight(range, hero, seed));
            yield return percent.Judge($"{hero.Word}.skills", 100 * share, "%", Fights);
        }
        Runtime.End();
    }

    static float Fight(BattleRange range, EHeroType type, int seed)
    {
        range.Begin("forest_small", seed);
        var hero = range.AddHero(type, Vector3.Zero, HeroLevel);
        var bot = new DodgingFighter(seed);
        for (float time = 0; time < Seconds; time += Clock.FrameTime)
        {
            if (!Entity.HasActiveMonsters()) AddWave(range);
            hero.statManager.SetHP(hero.statManager.MaxHP);
            bot.Fight(hero);
            Runtime.Step(Clock.PhysicsStep);
        }
        bot.Controls.Steer(Vector3.Zero);
        var uses = hero.battleRecord.listHIstory;
        return 1 - hero.battleRecord.Find(hero.skillManager.baseAttack!)!.Value.damage / uses.Sum(use => use.damage);
    }

    static void AddWave(BattleRange range)
    {
        foreach (var name in wave)
        {
            var stats = range.AddFoe(name, new(Chance.Between(-4f, 4f), 0, Chance.Between(-6f, 6f))).statManager;
            stats.baseStat.hp *= Toughness;
            stats.baseStat.dirty = true;
            stats.SetHP(stats.MaxHP);
        }
    }
}
