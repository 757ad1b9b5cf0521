using System.Globalization;

namespace Velmora.GameData;

/// <summary>What all abilities have in common.</summary>
static class Abilities
{
    /// <summary>The folder of skills that more than one hero can have.</summary>
    public const string Folder = "entity_commonskill/";

    /// <summary>An ability whose skill lies in that folder, with all else left at its default.</summary>
    public static AbilityInfo New(long id, string type, EHeroType hero, string picture) =>
        new() { ID = id, AssetType = type, HeroType = hero, AssetPath = Folder + picture };

    public static void Add(Tables to, AbilityInfo ability, Localized name, Localized does)
    {
        to.Ability.Add(ability);
        to.Say($"{ability.ID}_PreFix", name);
        to.Say($"{ability.ID}_Suffix", name);
        to.Say($"{ability.ID}_AbilityDesc", does);
    }

    /// <summary>
    /// An ability that changes stats. Its rows are named after its asset and the level, as in "talent_big_heart:Lv.3".
    /// </summary>
    /// <param name="level">The stats that each level gives; none where the skill does something of its own.</param>
    /// <param name="does">The description. {0} is the first stat of a level, {1} the second.</param>
    public static void Add(Tables to, AbilityInfo ability, StatInfo? level, Localized name, Localized does)
    {
        Add(to, ability, name, WithNumbers(does, level));
        if (level is null) return;

        var asset = Path.GetFileName(ability.AssetPath);
        for (int n = 1; n <= ability.maxLevel; n++)
            to.stat.Add(Stats.Named(level.Times(n), $"{asset}:Lv.{n}"));
    }

    /// <summary>Says what an ability adds when a run offers it again. {0} and {1} are as in the description.</summary>
    public static void SayAgain(Tables to, AbilityInfo ability, StatInfo? level, Localized adds) =>
        to.Say($"{ability.ID}_AbilityAgain", WithNumbers(adds, level));

    static Localized WithNumbers(Localized text, StatInfo? stats)
    {
        if (stats is null) return text;
        var numbers = Enumerable.Range(0, (int)EStatCategory.eEnd)
            .Select(i => (EStatCategory)i)
            .Where(kind => stats.GetStat(kind) != 0)
            .Select(kind => Show(kind, stats.GetStat(kind)))
            .ToArray<object>();
        return (string.Format(text.EN, numbers), string.Format(text.KO, numbers));
    }

    static string Show(EStatCategory kind, float value)
    {
        // The value is reckoned from a plain blow, but players compare with the critical hits that they had.
        if (kind == EStatCategory.eCriticalDamage) value /= Heroes.CriticalHit;
        bool isRate = StatInfo.IsRateStat(kind);
        float shown = MathF.Abs(isRate ? value * 100 : value);
        return shown.ToString("0.##", CultureInfo.InvariantCulture) + (isRate ? "%" : "");
    }
}
