namespace Velmora.Data;

/// <summary>One stat as it is now, and as it would be: after a level, a grade, or in another item.</summary>
public readonly record struct StatChange(EStatCategory Kind, float Now, float Then)
{
    /// <summary>
    /// The difference between the two as they are shown: "403 (+9)" must become 412, whatever the fractions are.
    /// </summary>
    public float Gain => (float)(StatInfo.AsShown(Kind, Then) - StatInfo.AsShown(Kind, Now));

    public bool IsChanged => Gain != 0;

    public string NowText => StatInfo.ValueToString(Kind, Now);
    public string ThenText => StatInfo.ValueToString(Kind, Then);

    /// <summary>The difference with its sign, as in "+24" or "-1.50%".</summary>
    public string GainText => Signed(Kind, Gain);

    /// <summary>Every stat that either side has, in the order of the stat sheet.</summary>
    public static List<StatChange> Between(StatInfo now, StatInfo then)
    {
        var changes = new List<StatChange>();
        for (var kind = EStatCategory.eHP; kind < EStatCategory.eEnd; kind++)
        {
            var change = new StatChange(kind, now.GetStat(kind), then.GetStat(kind));
            if (change.Now != 0 || change.Then != 0) changes.Add(change);
        }
        return changes;
    }

    /// <summary>The stats as they are, with nothing to gain.</summary>
    public static List<StatChange> Of(StatInfo stats) => Between(stats, stats);

    /// <summary>The stats that the item has, and those that it would have one level higher.</summary>
    public static List<StatChange> ToNextLevel(DB_Item item) =>
        Between(item.GetStats(), item.GetStats(item.ItemGrade, item.GetLevel() + 1));

    /// <summary>The stats that the item has, and those that it would have one grade higher.</summary>
    public static List<StatChange> ToNextGrade(DB_Item item) =>
        Between(item.GetStats(), item.GetStats(item.ItemGrade + 1, item.GetLevel()));

    public static string Signed(EStatCategory kind, float value) =>
        (value > 0 ? "+" : "") + StatInfo.ValueToString(kind, value);

    /// <summary>The stat as a line of text on paper: "Attack +412", or "Attack +412 (+24)".</summary>
    public LocalizedKeyArgs ToLine() =>
        IsChanged
            ? new("아이템스탯_Next", LocalizedKeyArgs.FromEnum(Kind), NowText, StatInfo.ValueToString(Kind, Gain))
            : ItemInfoManager.StatLine((Kind, Now));
}
