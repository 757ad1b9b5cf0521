namespace Velmora.Engine;

/// <summary>
/// Rewrites one file into plain values before any reader sees it: patterns are put in, repetitions written out,
/// choices made. It knows nothing of classes and fields, so it works wherever a record or list can stand.
/// </summary>
sealed class Expansion
{
    const int MostCopies = 1000;
    const int MostValues = 200_000;

    int valuesMade;

    /// <summary>
    /// The file with its patterns put in, or the file itself when it has none; null when nothing can be made of it.
    /// </summary>
    public static ContentNode? Of(ContentNode file, string path)
    {
        if (Pattern.Is(file) || IsPlain(file)) return file;
        try
        {
            var expanded = new Expansion().Expand(file, Parameters.OfFile(file, path));
            if (expanded.Members.Count == 0) throw Mistakes.At(file, "A file must come to one record { … }");
            return expanded;
        }
        catch (MistakeException e) { e.Report(); return null; }
    }

    static bool IsPlain(ContentNode node)
    {
        foreach (var item in node.Items)
            if (!IsPlain(item)) return false;
        foreach (var member in node.Members)
            if (Expands(member) || !IsPlain(member.Value)) return false;
        return node.Kind != NodeKind.Text || !node.Text.Contains(Parameters.Mark);
    }

    static bool Expands(in ContentNode.Member member) => member.Name switch
    {
        "each" or "choose" => true,
        "use" => member.Value.Kind != NodeKind.Text || Pattern.IsAt(member.Value.Text),
        _ => false,
    };

    bool HasRunAway => valuesMade > MostValues;

    ContentNode Expand(ContentNode node, Parameters known)
    {
        valuesMade++;
        if (HasRunAway) throw Mistakes.At(node, $"Repetitions and patterns make more than {MostValues} values");
        return node.Kind switch
        {
            NodeKind.Text => known.PutInto(node),
            NodeKind.List => node.WithItems(ExpandItems(node, known)),
            NodeKind.Record when node["each"] is not null => node.WithItems(Repeat(node, known)),
            NodeKind.Record when node["choose"] is { } word => Choose(node, Expand(word, known), known),
            NodeKind.Record when node["use"] is { } use => Use(node, Expand(use, known), known),
            NodeKind.Record => ExpandMembers(node, known),
            _ => node,
        };
    }

    List<ContentNode> ExpandItems(ContentNode list, Parameters known)
    {
        var items = new List<ContentNode>();
        foreach (var item in list.Items)
            try
            {
                if (item["each"] is null) items.Add(Expand(item, known));
                else items.AddRange(Repeat(item, known));
            }
            catch (MistakeException e) when (!HasRunAway) { e.Report(); }
        return items;
    }

    ContentNode ExpandMembers(ContentNode record, Parameters known)
    {
        var members = new List<ContentNode.Member>();
        foreach (var member in record.Members)
            try { members.Add(member with { Value = Expand(member.Value, known) }); }
            catch (MistakeException e) when (!HasRunAway) { e.Report(); }
        return record.WithMembers(members);
    }

    /// <summary>
    /// Writes out a repetition. "each": "i" or "value, i", "of": a count or a list. The other members are the element.
    /// </summary>
    List<ContentNode> Repeat(ContentNode record, Parameters known)
    {
        var names = record["each"]!.AsText().Split(',', StringSplitOptions.TrimEntries);
        var of = record["of"] ?? throw Mistakes.At(record, "\"each\" needs \"of\": a count, or a list of values");
        var element = record.Without("each", "of");
        var copies = new List<ContentNode>();
        foreach (var value in ValuesOf(Expand(of, known)))
        {
            var inner = known.With(names[0], value);
            if (names.Length > 1) inner = inner.With(names[1], record.WithNumber(copies.Count));
            copies.Add(Expand(element, inner));
        }
        return copies;
    }

    static IEnumerable<ContentNode> ValuesOf(ContentNode of)
    {
        if (of.Kind is NodeKind.List or NodeKind.Record) return of.Elements();
        if (of.Kind == NodeKind.Number && int.TryParse(of.Text, out int count) && count is >= 0 and <= MostCopies)
            return Enumerable.Range(0, count).Select(i => of.WithNumber(i));
        throw Mistakes.At(of, $"\"of\" must be a list or a whole number from 0 to {MostCopies}, found {of}");
    }

    /// <summary>Makes a choice. "choose": a word. The member of that name is the value, else the member "*".</summary>
    ContentNode Choose(ContentNode record, ContentNode word, Parameters known)
    {
        var choices = record.Without("choose");
        var name = word.Kind == NodeKind.None ? "null" : word.Text;
        if ((choices[name] ?? choices["*"]) is { } chosen) return Expand(chosen, known);
        throw Mistakes.At(word, $"There is no choice {word}{Mistakes.Hint(name, choices.Members.Select(m => m.Name))}");
    }

    ContentNode Use(ContentNode record, ContentNode use, Parameters known)
    {
        var own = record.Without("use");
        return use.Kind switch
        {
            NodeKind.List => Merging.Join(Parts(use, known), ExpandMembers(own, known)),
            NodeKind.Record => Merging.Override(use, ExpandMembers(own, known)),
            NodeKind.None => ExpandMembers(own, known),
            _ when Pattern.Find(use) is { } pattern => UsePattern(pattern, own, known),
            _ => ExpandMembers(record, known),      // a template or an asset: its reader follows it
        };
    }

    /// <summary>What a list joins: records, and paths of patterns that need nothing.</summary>
    IEnumerable<ContentNode> Parts(ContentNode list, Parameters known) =>
        from part in list.Flattened()
        where part.Kind != NodeKind.None
        select part.Kind == NodeKind.Text
            ? UsePattern(Pattern.Find(part) ?? throw Pattern.Missing(part), part.WithMembers([]), known)
            : part.Expect(NodeKind.Record, "a pattern or a record");

    ContentNode UsePattern(Pattern pattern, ContentNode own, Parameters known)
    {
        var inner = known.Enter(pattern, own);
        foreach (var name in pattern.Needs)
            inner = inner.With(name, Expand(own[name] ?? throw pattern.Lacks(name, own), known));
        foreach (var taken in pattern.Takes)
        {
            var value = own[taken.Name] is { } given ? Expand(given, known) : Expand(taken.Value, inner);
            inner = inner.With(taken.Name, value);
        }
        return Merging.Override(Expand(pattern.Body, inner), ExpandMembers(pattern.OverridesIn(own), known));
    }
}
