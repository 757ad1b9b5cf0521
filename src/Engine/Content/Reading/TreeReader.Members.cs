/*
 * Carries the members of a record over to its object, once Apply has handled the record's "use"
 * and "kind". Set sorts each member by name: the format's own words act on the object directly,
 * and other names are offered to the parameters of used templates before they count as fields.
 * Names, tags and children take effect at once, while component fields, except "enabled", are
 * queued with Assets.Later, so that they can refer to objects made afterwards. Forward and Change
 * lead back into Set and Apply, using the draft kept for each object.
 */
namespace Velmora.Engine;

/// <summary>Reads the members of an object's record.</summary>
sealed partial class TreeReader
{
    /// <summary>
    /// Feeds only the list of known names for an unknown member. Set's switch decides what is
    /// accepted, so a new case there needs its name here too.
    /// </summary>
    static readonly string[] own =
    [
        "kind", "use", "abstract", "takes", "name", "as", "layer", "tag", "active", "components", "children", "change",
    ];

    /// <summary>
    /// isWord marks the member that the record begins with. parameters limits the search to that
    /// many of the draft's innermost templates.
    /// </summary>
    void Set(Draft draft, in ContentNode.Member member, Scope scope, bool isWord = false, int parameters = int.MaxValue)
    {
        var o = draft.Object;
        var value = member.Value;
        switch (member.Name)
        {
            case "kind" or "use" or "abstract" or "takes": break;
            case "name": o.Name = value.AsText(); break;
            case "as": FillOwner(draft, value, scope); break;
            // Kept in the draft until SpreadLayers runs, where an object without a layer takes its
            // parent's.
            case "layer": draft.Layer = LayerOf(value); break;
            case "tag": o.Tag = value.AsText(); break;
            case "active": o.Active = value.AsTruth(); break;
            case "components": foreach (var c in value.AsRecord()) SetComponents(o, c, scope); break;
            // TryMake reports a child's mistake itself, so the siblings after it are still made.
            case "children":
                foreach (var child in value.Expect(NodeKind.List, "a list [ … ]").Flattened()) TryMake(child, o, scope);
                break;
            case "change": foreach (var (path, _, _, what) in value.AsRecord()) Change(o, path, what, scope); break;
            default:
                if (isWord && value is { Kind: NodeKind.Text, Text: "" }) break;      // as in { "text": "" }
                // Parameters come before fields, so a name in "takes" hides a field of the same
                // name.
                if (Forward(draft, member, scope, parameters)) break;
                if (isWord) FillOwner(draft, value, scope);
                else if (Words.Placement(member.Name) is not null) o.Name = value.AsText();
                else SetField(draft, member, scope);
                break;
        }
    }

    void SetField(Draft draft, ContentNode.Member member, Scope scope)
    {
        // The placement wins over the main component when both have the field.
        Component? holder = Kind.Of(draft.Object.Placement).Field(member.Name) is not null ? draft.Object.Placement
            : draft.Main is { } main && Kind.Of(main).Field(member.Name) is not null ? main : null;
        if (holder is not null) { Assets.Later(() => RecordReader.Fill(holder, member, new(scope, holder))); return; }

        var known = own.Concat(Kind.Of(draft.Object.Placement).Fields.Select(f => f.Name))
            .Concat(draft.Main is null ? [] : Kind.Of(draft.Main).Fields.Select(f => f.Name))
            .Concat(draft.Parameters.SelectMany(p => p.Takes.Members.Select(m => m.Name)));
        Mistakes.AddUnknown(member, draft.Object.Name, known);
    }

    static int LayerOf(ContentNode name)
    {
        int layer = Layers.Number(name.AsText());
        return layer >= 0 ? layer : throw Mistakes.Unknown(name, $"There is no layer {name}", name.Text, Layers.Names);
    }

    /// <summary>
    /// One entry of "components": a record of fields, a list of records for several of one kind, or null to remove one
    /// that a used template brought.
    /// </summary>
    static void SetComponents(SceneObject o, in ContentNode.Member member, Scope scope)
    {
        // A lone null becomes a list of one, so it removes the first component of that kind.
        var records = member.Value.Kind == NodeKind.List ? member.Value.Items : [member.Value];
        for (int i = 0; i < records.Count; i++)
        {
            // Takes the i-th component of exactly this type, or adds one. With one light present,
            // two records change that light and add a second.
            var c = Component(o, member.Name, member.Value, i);
            var record = records[i];
            if (record.Kind == NodeKind.None) { c.DestroyNow(); continue; }
            Origins.Note(c, record);
            if (record["enabled"] is { } enabled) c.Enabled = enabled.AsTruth();
            Assets.Later(() => RecordReader.Fill(c, record, new(scope, c), "enabled"));
        }
    }

    /// <summary>Overrides or removes an object deep inside the used template.</summary>
    void Change(SceneObject o, string path, ContentNode what, Scope scope)
    {
        // With the object as its only root, the path is relative to it, and an empty path means
        // the object itself.
        var inner = new Scope(scope.Path, null) { Roots = { o } }.Find(path, what);
        if (what.Kind == NodeKind.None) inner.DestroyNow();
        else Apply(what, drafts[inner], scope);
    }

    /// <summary>
    /// Passes a parameter to where the used template's "takes" wants it. That may be a parameter of an inner template.
    /// </summary>
    bool Forward(Draft draft, in ContentNode.Member member, Scope scope, int parameters)
    {
        // Goes from the outermost template inwards, and the first that takes the name wins.
        for (int i = Math.Min(parameters, draft.Parameters.Count) - 1; i >= 0; i--)
        {
            var (takes, inner) = draft.Parameters[i];
            if (takes[member.Name] is not { } goal) continue;
            foreach (var one in goal.Kind == NodeKind.List ? goal.Items : [goal])
                Forward(draft, one, member, scope, inner, i);
            return true;
        }
        return false;
    }

    void Forward(Draft draft, ContentNode goal, in ContentNode.Member member, Scope scope, Scope inner, int parameters)
    {
        var value = member.Value;
        if (goal.Kind == NodeKind.Record)
        {
            var choices = goal.Members.Select(m => m.Name);
            var choice = Choice(goal, value.Text)
                ?? throw Mistakes.Unknown(value, $"There is no {member.Name} {value}", value.Text, choices);
            // The chosen overrides belong to the template, so their names are looked up in its
            // scope, not the user's.
            Apply(choice, draft, inner);
            return;
        }
        // "Body/Lamp:Light.color" gives object "Body/Lamp", component "Light" and field "color".
        // Without a dot the target is empty, which finds the template's top object.
        int dot = goal.Text.LastIndexOf('.');
        var target = dot < 0 ? "" : goal.Text[..dot];
        var name = goal.Text[(dot + 1)..];
        int colon = target.IndexOf(':');
        var o = inner.Find(colon < 0 ? target : target[..colon], goal);
        var forwarded = member with { Name = name };
        // On the same object only templates further in are asked again: from index 1, just index
        // 0. This keeps a parameter that forwards to its own name from looping. Another object has
        // its own parameters, all of which may apply.
        if (colon < 0) Set(drafts[o], forwarded, scope, parameters: o == draft.Object ? parameters : int.MaxValue);
        else if (References.Component(o, target[(colon + 1)..], goal) is var component)
            Assets.Later(() => RecordReader.Fill(component, forwarded, new(scope, component)));
    }

    /// <summary>The overrides for a word: its own, or else those of "*/*" for a path and of "*" for any word.</summary>
    static ContentNode? Choice(ContentNode choices, string word) =>
        choices[word]
        ?? (word.Contains('/') ? choices["*/*"]?.With(word) : null)
        ?? choices["*"]?.With(word);

    /// <summary>
    /// Assigns the object to the field of that name in the nearest "kind", or adds it when the field is a list.
    /// </summary>
    static void FillOwner(Draft draft, ContentNode name, Scope scope)
    {
        draft.Object.Name = name.AsText();
        var owner = scope.Owner ?? throw Mistakes.At(name,
            $"Nothing here has a \"kind\" that could know {name}. If it is only a name, write \"name\": {name}");
        var kind = Kind.Of(owner);
        var fieldNames = kind.Fields.Select(f => f.Name);
        var field = kind.Field(name.Text)
            ?? throw Mistakes.Unknown(name, $"{kind.Type.Name} has no field {name}", name.Text, fieldNames);
        // The field is checked beforehand, but the assignment waits. Apply's catch no longer
        // covers a callback that runs later, so mistakes are reported inside it.
        Assets.Later(() =>
        {
            try { References.Put(draft.Object, owner, field, name); } catch (MistakeException e) { e.Report(); }
        });
    }
}
