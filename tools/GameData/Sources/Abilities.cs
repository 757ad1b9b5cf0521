using System.Globalization;

namespace Velmora.GameData;

/// <summary>What all abilities have in common.</summary>
static class Abilities
{
    /// <summary>Where skills lie that more than one hero can have.</summary>
    public const string Folder = "entity_commonskill/";

    public static void Add(Tables to, AbilityInfo ability, Text name, Text does)
    {
        to.Ability.Add(ability);
        to.Say($"{ability.ID}_PreFix", name);
        to.Say($"{ability.ID}_Suffix", name);
        to.Say($"{ability.ID}_AbilityDesc", does);
    }

    /// <summary>An ability that changes stats. Its rows are named after its asset and the level, as in "talent_big_heart:Lv.3".</summary>
    /// <param name="level">What each level gives.</param>
    /// <param name="does">{0} is the first stat of a level, {1} the second.</param>
    public static void Add(Tables to, AbilityInfo ability, StatInfo level, Text name, Text does)
    {
        Add(to, ability, name, WithNumbers(does, level));
        var asset = ability.AssetPath[(ability.AssetPath.LastIndexOf('/') + 1)..];
        for (int n = 1; n <= ability.maxLevel; n++) to.stat.Add(Stats.Named(level.Times(n), $"{asset}:Lv.{n}"));
    }

    static Text WithNumbers(Text text, StatInfo stats)
    {
        var numbers = Enumerable.Range(0, (int)EStatCategory.eEnd).Select(i => (EStatCategory)i).Where(kind => stats.GetStat(kind) != 0).Select(kind => Show(kind, stats.GetStat(kind))).ToArray<object>();
        return (string.Format(text.EN, numbers), string.Format(text.KO, numbers));
    }

    static string Show(EStatCategory kind, float value)
    {
        float shown = MathF.Abs(StatInfo.IsRateStat(kind) ? value * 100 : value);
        return shown.ToString("0.##", CultureInfo.InvariantCulture) + (StatInfo.IsRateStat(kind) ? "%" : "");
    }
}
