namespace Velmora.Engine;

/// <summary>How many things a record uses. It decides what happens when the record overrides another one.</summary>
enum Usage : byte
{
    /// <summary>The record uses nothing, and changes the members that it names.</summary>
    None,

    /// <summary>The record starts from something else, so it takes the other one's place.</summary>
    One,

    /// <summary>The record joins several things, and its lists are added to the other one's.</summary>
    Several,
}

/// <summary>Puts what patterns bring together with what their user writes.</summary>
static class Merging
{
    /// <summary>Lays one record over another. Records change member by member, lists and all else as a whole.</summary>
    public static ContentNode Override(ContentNode used, ContentNode own)
    {
        if (used.Kind == NodeKind.Record) return Merge(used, own, OverrideValue, Usage.One);
        if (own.Members.Count == 0) return used;        // a pattern that only chooses or repeats
        throw Mistakes.At(own, $"What is used here is {used}, and has no \"{own.Members[0].Name}\"");
    }

    /// <summary>
    /// Lays records over each other as <see cref="Override"/> does,
    /// but the lists of all follow each other, the user's own last.
    /// </summary>
    public static ContentNode Join(IEnumerable<ContentNode> used, ContentNode own) =>
        used.SelectMany(part => part.Flattened())
            .Append(own)
            .Aggregate(own.WithMembers([]), (sum, part) => Merge(sum, part, JoinValue, Usage.Several));

    static ContentNode OverrideValue(ContentNode below, ContentNode above)
    {
        if (!AreAlike(below, above) || above.Usage == Usage.One || above["use"] is not null) return above;
        return Merge(below, above, above.Usage == Usage.Several ? JoinValue : OverrideValue, below.Usage);
    }

    /// <summary>Joins two values in both ways: only the field's type tells a list from a vector or record.</summary>
    static ContentNode JoinValue(ContentNode first, ContentNode second)
    {
        if (first.Kind == NodeKind.None) return second;
        var single = AreAlike(first, second) ? Merge(first, second, JoinValue, second.Usage) : second;
        return single.JoinedFrom([.. first.Elements(), .. second.Elements()]);
    }

    static bool AreAlike(ContentNode a, ContentNode b) =>
        a.Kind == NodeKind.Record && b.Kind == NodeKind.Record && (KindOf(b) is not { } kind || kind == KindOf(a));

    static string? KindOf(ContentNode record) => (record["kind"] ?? record["asset"])?.Text;

    static ContentNode Merge(
        ContentNode below, ContentNode above, Func<ContentNode, ContentNode, ContentNode> both, Usage usage)
    {
        var members = new List<ContentNode.Member>(below.Members);
        foreach (var member in above.AsRecord())
        {
            int known = members.FindIndex(m => m.Name == member.Name);
            if (known >= 0) members[known] = member with { Value = both(members[known].Value, member.Value) };
            else members.Insert(member.Name is "asset" or "scene" or "object" or "rect" ? 0 : members.Count, member);
        }
        return above.WithMembers(members, usage);
    }
}
