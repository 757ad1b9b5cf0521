namespace Velmora.GameData;

/// <summary>
/// The stat rows that buffs name by "statID" and "statIDLv", by family.
/// Abilities whose text shows their numbers have their rows beside that text.
/// </summary>
static class BuffStats
{
    /// <summary>The strengths in percent that the buff Soft has. Levels add multiples of the first.</summary>
    static readonly int[] softPercents = [1, 8, 10, 20, 25, 30, 35];

    static readonly Dictionary<string, StatInfo> rows = new()
    {
        // Shared buffs
        ["chill"] = new() { moveSpeed = -200 },
        ["chill_Lv"] = new() { moveSpeed = -80 },

        // Runs
        ["stage_clear"] = new() { moveSpeed = 500 },
        ["next_hero"] = new() { atk_p_ratio = 0.5f, atk_m_ratio = 0.5f, moveSpeed = 200 },

        // Ironveil
        ["heal_banner"] = new() { atk_p_ratio = 0.3f, atk_m_ratio = 0.3f },
        ["rally_horn"] = new() { atk_p_ratio = 0.25f, atk_m_ratio = 0.25f },
        ["shield_wall"] = new() { def_p = 0.4f },
        ["shield_wall_2"] = new() { atk_p_ratio = 0.25f, atk_m_ratio = 0.25f },

        // Tavor
        ["backstab"] = new() { normal_damage = 0.6f },

        // Gear and runes
        ["gear_wind_boots"] = new() { moveSpeed = 400 },
        ["rune_wind_2:Lv.1"] = new() { moveSpeed = 105 },
        ["rune_wind_4:Lv.1"] = new() { evasion = 0.1f },
        ["rune_earth_2:Lv.1"] = new() { def_p = 0.08f },
        ["rune_earth_4"] = new() { def_p = 0.25f },
        ["rune_water_2:Lv.1"] = new() { healRate = 0.2f },
        ["rune_mind_2:Lv.1"] = new() { cooltimeReduceRatio = 0.08f },

        // Pets
        ["pet_hurry"] = new() { moveSpeed = 300 },

        // Elites
        ["elite_quick"] = new() { moveSpeed = 400 },
        ["elite_tough"] = new() { hp_ratio = 0.8f },
        ["elite_shield"] = new() { def_p = 0.6f, def_m = 0.6f },

        // Bosses
        ["boss_rage"] = new() { moveSpeed = 200 },
    };

    public static void Write(Tables to)
    {
        foreach (int percent in softPercents)
            to.stat.Add(Stats.Named(new() { def_p = -percent / 100f, def_m = -percent / 100f }, $"soft_{percent}"));
        foreach (var (key, stats) in rows) to.stat.Add(Stats.Named(stats.Clone(), key));
    }
}
