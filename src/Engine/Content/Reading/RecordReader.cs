namespace Velmora.Engine;

/// <summary>What a value may refer to: its text's scope, and the component that it is written at.</summary>
/// <param name="Field">The field for which the value is meant. An inline asset is named after it.</param>
readonly record struct Context(Scope Scope, Component? Sender = null, string Field = "");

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
        else Mistakes.AddUnknown(member, kind.Type.Name, kind.Fields.Select(f => f.Name));
    }

    public static void Fill(object one, AuthoredField field, ContentNode value, Context at)
    {
        at = at with { Field = field.Name };
        try { field.Set(one, ValueReader.Read(field.Type, value, at, () => field.Get(one))); }
        catch (MistakeException e) { e.Report(); }
    }

    /// <summary>Makes a new record, or a changed copy of the present one when the kind stays the same.</summary>
    public static object Read(Type declared, ContentNode node, Context at, object? present)
    {
        if (node.Kind != NodeKind.Record)
            throw Mistakes.At(node, $"Expected a record of {declared.Name}, found {node}");
        if (declared.IsAssignableTo(typeof(DataAsset)))
            return at.Scope.Inline.Read(declared, node, at, present as DataAsset);
        if (node["use"] is { } use) throw Pattern.Missing(use);
        var type = TypeOf(declared, node["kind"], node, present);
        var made = Kind.Of(type).New();
        if (present?.GetType() == type) Kind.Of(type).CopyFields(present, made);
        Origins.Note(made, node);
        Fill(made, node, at, "kind");
        return made;
    }

    public static Type TypeOf(Type declared, ContentNode? kind, ContentNode record, object? present)
    {
        if (kind is not null) return Kinds.Find(kind.Text, declared) ?? throw Unknown(declared, kind);
        if (present is not null) return present.GetType();
        if (!declared.IsAbstract) return declared;
        var example = Kinds.Names(declared).FirstOrDefault();
        throw Mistakes.At(record, $"Say which kind of {declared.Name} this is, as in \"kind\": \"{example}\"");
    }

    static MistakeException Unknown(Type declared, ContentNode kind) =>
        new(kind, $"There is no {declared.Name} of kind {kind}{Mistakes.Hint(kind.Text, Kinds.Names(declared))}");
}
