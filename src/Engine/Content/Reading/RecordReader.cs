namespace Velmora.Engine;

/// <summary>What a value may refer to: its text's scope, and the component that it is written at.</summary>
readonly record struct Context(Scope Scope, Component? Sender = null);

/// <summary>Fills the authored members of an object from a record.</summary>
static class RecordReader
{
    /// <summary>Fills every member but those that tell the record's kind.</summary>
    public static void Fill(object one, ContentNode record, Context at, params ReadOnlySpan<string> except)
    {
        foreach (var member in record.Members)
            if (!except.Contains(member.Name)) Fill(one, member, at);
    }

    public static void Fill(object one, in ContentNode.Member member, Context at)
    {
        var kind = Kind.Of(one);
        if (kind.Field(member.Name) is { } field) Fill(one, field, member.Value, at);
        else Problems.Add(member.Value.Source, member.Start, $"{kind.Type.Name} has no \"{member.Name}\"{Problems.Hint(member.Name, kind.Fields.Select(f => f.Name))}");
    }

    public static void Fill(object one, AuthoredField field, ContentNode value, Context at)
    {
        try { field.Set(one, ValueReader.Read(field.Type, value, at, () => field.Get(one))); }
        catch (Fault fault) { fault.Report(); }
    }

    /// <summary>A new record, or a changed copy of the present one when the kind stays the same.</summary>
    public static object Read(Type declared, ContentNode node, Context at, object? present)
    {
        if (node.Kind != NodeKind.Record) throw new Fault(node, $"Expected a record of {declared.Name}, found {node}");
        var type = TypeOf(declared, node, present);
        var made = Kind.Of(type).New();
        if (present?.GetType() == type) Kind.Of(type).CopyFields(present, made);
        Origins.Note(made, node);
        Fill(made, node, at, "kind");
        return made;
    }

    static Type TypeOf(Type declared, ContentNode node, object? present)
    {
        if (node["kind"] is { } kind)
            return Kinds.Find(kind.Text, declared) ?? throw new Fault(kind, $"There is no {declared.Name} of kind {kind}{Problems.Hint(kind.Text, Kinds.Names(declared))}");
        if (present is not null) return present.GetType();
        if (declared.IsAbstract) throw new Fault(node, $"Say which kind of {declared.Name} this is, as in \"kind\": \"{Kinds.Names(declared).FirstOrDefault()}\"");
        return declared;
    }
}
