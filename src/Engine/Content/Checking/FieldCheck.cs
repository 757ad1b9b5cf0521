using System.Collections;
using System.Reflection;

namespace Velmora.Engine;

/// <summary>
/// Checks the authored fields of one finished file: a reference that is not nullable must be filled,
/// and a record inside a component must be one that copies of the template don't share.
/// Whoever has rules of its own is asked for them, once all that it requires is there.
/// </summary>
sealed class FieldCheck(ContentNode text)
{
    readonly NullabilityInfoContext nullability = new();
    readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    int emptyFields;

    /// <param name="At">The nearest place in the checked file.</param>
    /// <param name="Path">The place for the message, as in "Shop/Row: ItemRow.icons[2]".</param>
    /// <param name="IsCopied">The place lies inside a component. Data assets are shared anyway.</param>
    readonly record struct Place(ContentNode At, string Path, bool IsCopied);

    public void Check(EngineObject top)
    {
        if (top is SceneObject tree) CheckTree(tree, text);
        else CheckFields(top, new(text, top.GetType().Name, IsCopied: false));
    }

    void CheckTree(SceneObject o, ContentNode above)
    {
        if (!seen.Add(o)) return;
        var at = OriginOf(o) ?? above;
        foreach (var component in o.Components)
        {
            var path = $"{o.Path}: {component.GetType().Name}";
            CheckFields(component, new(OriginOf(component) ?? at, path, IsCopied: true));
        }
        foreach (var child in o) CheckTree(child, at);
    }

    void CheckFields(object owner, Place place)
    {
        if (!seen.Add(owner)) return;
        int emptyBefore = emptyFields;
        foreach (var field in Kind.Of(owner).Fields)
            if (field.Member is FieldInfo member)
                CheckField(member, field.Get(owner), place with { Path = $"{place.Path}.{field.Name}" });
        if (owner is IChecked rules && emptyFields == emptyBefore) RuleCheck.Ask(rules, place.At, place.Path);
    }

    void CheckField(FieldInfo member, object? value, Place place)
    {
        CheckValue(value, nullability.Create(member), place);
        if (value is null) return;
        foreach (var rule in member.GetCustomAttributes<FieldRuleAttribute>())
            foreach (var mistake in rule.FindMistakes(value))
                Mistakes.Add(place.At, $"{place.Path}: {mistake}");
    }

    void CheckValue(object? value, NullabilityInfo? declared, Place place)
    {
        switch (value)
        {
            case null or EngineObject { IsDestroyed: true }:
                if (declared?.ReadState != NullabilityState.NotNull) break;
                emptyFields++;
                Report(place, "is required, but left empty");
                break;
            case SceneObject or Component:
                CheckIfInline((value as Component)?.Object ?? (SceneObject)value);
                break;
            case DataAsset { IsInline: true }:
                CheckFields(value, place with { At = OriginOf(value) ?? place.At, IsCopied = false });
                break;
            case EngineObject:      // checked with its own file
                break;
            case IDictionary entries:
                foreach (DictionaryEntry entry in entries) CheckElement(entry.Key, entry.Value, declared, place);
                break;
            case IList items:
                for (int i = 0; i < items.Count; i++) CheckElement(i, items[i], declared, place);
                break;
            default:
                if (Kind.Of(value).Fields.Count > 0) CheckRecord(value, place);
                break;
        }
    }

    void CheckElement(object key, object? value, NullabilityInfo? collection, Place place)
    {
        var declared = collection?.ElementType ?? collection?.GenericTypeArguments.LastOrDefault();
        CheckValue(value, declared, place with { Path = $"{place.Path}[{key}]" });
    }

    void CheckRecord(object record, Place place)
    {
        place = place with { At = OriginOf(record) ?? place.At };
        var type = record.GetType();
        if (place.IsCopied && ValueCopy.Shares(type))
            Report(place, $"would be shared by all copies: mark the class {type.Name} with [ContentKind]");
        CheckFields(record, place);
    }

    /// <summary>Checks a template that is written in place. It has no file of its own to be checked with.</summary>
    void CheckIfInline(SceneObject target)
    {
        if (target.Parent is null && OriginOf(target) is { } at) CheckTree(target, at);
    }

    ContentNode? OriginOf(object made) => Origins.In(text.Source.File, made);

    static void Report(Place place, string mistake) => Mistakes.Add(place.At, $"{place.Path} {mistake}");
}
