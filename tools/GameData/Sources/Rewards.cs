namespace Velmora.GameData;

/// <summary>A part of a reward: an item, or any item of some families.</summary>
/// <param name="Chance">0 to 1 where every part is rolled by itself; a weight where one part is picked.</param>
/// <param name="Grade">The grade of equipment. All else has the grade of its item.</param>
sealed record Part(long Item, string Families, int From, int To, float Chance, EItemGrade Grade)
{
    public static Part Of(long item, (int From, int To) count, float chance = 1) =>
        new(item, "", count.From, count.To, chance, EItemGrade.eEnd);

    public static Part Of(long item, int count = 1, float chance = 1) => Of(item, (count, count), chance);

    public static Part Any(string families, (int From, int To) count, float chance = 1) =>
        new(0, families, count.From, count.To, chance, EItemGrade.eEnd);

    public static Part Any(string families, int count = 1, float chance = 1, EItemGrade grade = EItemGrade.eEnd) =>
        new(0, families, count, count, chance, grade);
}

/// <summary>Writes rewards with their parts.</summary>
static class Rewards
{
    const long FirstID = 50000;

    /// <summary>A reward that rolls every part by its own chance.</summary>
    public static RewardInfo All(Tables to, string key, params IEnumerable<Part> parts) =>
        Add(to, key, ERewardType.eNormal, parts);

    /// <summary>A reward that gives exactly one part, picked by weight.</summary>
    public static RewardInfo One(Tables to, string key, params IEnumerable<Part> parts) =>
        Add(to, key, ERewardType.eRandomPick, parts);

    /// <summary>A reward from which the player picks one part.</summary>
    public static RewardInfo Choice(Tables to, string key, params IEnumerable<Part> parts) =>
        Add(to, key, ERewardType.eSelectBox, parts);

    /// <summary>Lets players see the reward itself, with a name, before they know what it holds.</summary>
    public static RewardInfo Shown(
        this RewardInfo reward, Tables to, string icon, EItemGrade grade, Localized name, Localized about)
    {
        reward.IconPath = icon;
        reward.Grade = grade;
        to.Say($"{reward.ID}_Name", name);
        to.Say($"{reward.ID}_Desc", about);
        return reward;
    }

    /// <summary>Lets the reward look like an item, and have its name.</summary>
    public static RewardInfo ShownAs(this RewardInfo reward, Tables to, long item)
    {
        var icon = to.Item[item].Icon;
        var grade = to.Item[item].ItemMinGrade;
        return reward.Shown(to, icon, grade, to.TextOf($"{item}_Name"), to.TextOf($"{item}_Desc"));
    }

    /// <summary>
    /// The key of a reward that gives just so many of one item. It is made when somebody first asks for it.
    /// </summary>
    public static string Gift(Tables to, long item, int count)
    {
        var key = $"gift_{item}_{count}";
        if (!to.reward.Any(reward => reward.StringKey == key))
            All(to, key, Part.Of(item, count)).ShownAs(to, item);
        return key;
    }

    static RewardInfo Add(Tables to, string key, ERewardType type, IEnumerable<Part> parts)
    {
        long id = FirstID + to.reward.Count + 1;
        to.rewardsub.Add(parts.Select(part => new RewardSubInfo
        {
            RewardID = id, Give_ItemID = part.Item, RuleBaseTag = part.Families,
            Amount_Free_Min = part.From, Amount_Free_Max = part.To, Grade = GradeOf(to, part),
            RandomPick_Ratio = type == ERewardType.eRandomPick ? (long)part.Chance : 0,
            Drop_Rate = type == ERewardType.eNormal ? part.Chance : 0,
        }));
        return to.reward.Add(new RewardInfo { ID = id, StringKey = key, Type = type });
    }

    /// <summary>The grade in which players get the part.</summary>
    public static EItemGrade GradeOf(Tables to, Part part)
    {
        if (part.Grade != EItemGrade.eEnd) return part.Grade;
        if (part.Item != 0) return to.Item[part.Item].ItemMinGrade;

        var families = GameInfoBase.BuildRuleBaseTag(part.Families)!;
        return to.Item.Where(item => item.listRuleBaseTag?.Intersect(families).Any() == true)
            .Select(item => item.ItemMinGrade)
            .Distinct()
            .Single();
    }
}
