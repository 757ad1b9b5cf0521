namespace Velmora.GameData.Balance;

/// <summary>
/// Guesses how a run of ten stages goes for a hero with certain stats, without fighting it. The numbers stand for a player of average skill;
/// once real battles can be watched, they are what to correct.
/// </summary>
static class Fight
{
    /// <summary>Blows of a hero in a second, how many foes each finds, and what skills add.</summary>
    const float HeroBlows = 1.3f, FoesAtOnce = 1.5f, Skills = 0.5f;

    /// <summary>Blows of a foe in a second, how many foes strike at a time, and the share of blows that the player does not avoid.</summary>
    const float FoeBlows = 0.45f, Strikers = 2.5f, Clumsiness = 0.36f;

    /// <summary>How much stronger and tougher each choice in a run makes the hero.</summary>
    const float ChoiceAttack = 1.14f, ChoiceGuard = 1.06f;

    /// <summary>Health from hearts in a stage, from a level of the run, and the angel's share of all health.</summary>
    const float Hearts = 450, LevelUp = 250, Angel = 0.4f;

    /// <summary>Seconds to walk from foe to foe, and from stage to stage.</summary>
    const float NextFoe = 0.6f, NextStage = 9;

    static readonly Dictionary<string, Arena> arenas = Worlds.All.SelectMany(world => world.AllArenas.Select(arena => (Path: world.PathOf(arena), arena)))
        .ToDictionary(a => a.Path, a => a.arena);

    /// <param name="Stages">Cleared, up to ten.</param>
    /// <param name="Kills">Normal foes and bosses together.</param>
    public sealed record Outcome(int Stages, int Kills, float Seconds);

    /// <param name="skillLevels">Of all skills beyond the first.</param>
    public static Outcome Play(StatInfo hero, int skillLevels, IReadOnlyList<StageInfo> chapter, Random luck)
    {
        float health = hero.MAX_HP, left = health, seconds = 0;
        float blow = (hero.ATK_P + hero.ATK_M) * (1 + Math.Clamp(hero.critical_ratio, 0, 1) * (0.3f + hero.critical_damage));
        float damage = blow * HeroBlows * FoesAtOnce * (1 + hero.attackSpeed) * (1 + hero.normal_damage + Skills * (1 + hero.skill_damage + 0.04f * skillLevels));
        float guard = (1 - Math.Clamp(hero.def_p, -1, 0.8f)) * (1 - Math.Clamp(hero.evasion, 0, 0.8f));
        int kills = 0;
        foreach (var (no, stage) in chapter.Index())
        {
            var foes = FoesOf(stage, luck);
            float strength = damage * MathF.Pow(ChoiceAttack, no), weakness = guard / MathF.Pow(ChoiceGuard, no), time = 0, pain = 0;
            foreach (var (foe, count) in foes)
            {
                bool isBoss = foe.eMonsterGrade == MonsterGrade.eBoss;
                float body = foe.hp * (isBoss ? stage.Boss_HP_Multiple : stage.HP_Multiple), attack = foe.atk_p * (isBoss ? stage.Boss_ATK_Multiple : stage.ATK_Multiple);
                float needed = count * (body / (1 - foe.def_p) / strength * (isBoss ? FoesAtOnce : 1) + NextFoe);
                time += needed;
                pain += needed * attack * FoeBlows * Clumsiness * (isBoss ? 1.5f : Strikers);
            }
            left -= pain * weakness * (0.8f + 0.4f * luck.NextSingle());
            seconds += time + NextStage;
            if (left <= 0) return new(no, kills, seconds);
            kills += foes.Sum(f => f.Count);
            float mended = Hearts + LevelUp + hero.levelupHeal + (no + 1 == Worlds.AngelStage ? Angel * health : 0);
            left = Math.Min(health, left + mended * (1 + hero.healRate));
        }
        return new(chapter.Count, kills, seconds);
    }

    static (StatInfo Foe, int Count)[] FoesOf(StageInfo stage, Random luck)
    {
        var tables = GameInfoManager.Instance;
        var paths = stage.Prefab.StartsWith("BOSS", StringComparison.Ordinal)
            ? tables.stage.table_Boss.FindByOwner(int.Parse(stage.Prefab[(stage.Prefab.IndexOf(':') + 1)..]))!.ConvertAll(b => b.PrefabName).ToArray()
            : stage.Prefab.Split('\n');
        return [.. arenas[paths[luck.Next(paths.Length)]].Foes.Select(f => (tables.unitStat.FindByStringKey(f.Foe)!, f.Count))];
    }
}
