using System.Collections;

namespace Velmora.Engine;

/// <summary>Turns written values into the types of the fields that they are for.</summary>
static class ValueReader
{
    /// <param name="present">The field's value so far. A record of the same kind changes only what is written.</param>
    public static object? Read(Type type, ContentNode node, Context at, Func<object?>? present = null)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return node.Kind == NodeKind.None ? null : Read(inner, node, at, present);
        if (node.Kind == NodeKind.None)
            return type.IsValueType ? throw Mistakes.At(node, $"A {Mistakes.Say(type)} can't be null") : null;
        if (!IsRecordOf(type, node) && PlainValues.Reader(type) is { } plain) return plain(node);
        if (type.IsEnum) return EnumReader.Read(type, node);
        if (type.IsAssignableTo(typeof(EventBindings))) return CallReader.ReadEvent(type, node, at);
        if (type.IsArray) return ReadList(type, type.GetElementType()!, node, at);
        if (type.IsGenericType)
        {
            var shape = type.GetGenericTypeDefinition();
            var of = type.GetGenericArguments();
            if (shape == typeof(List<>) || shape == typeof(IReadOnlyList<>)) return ReadList(type, of[0], node, at);
            if (shape == typeof(Dictionary<,>) || shape == typeof(IReadOnlyDictionary<,>))
                return ReadDictionary(of[0], of[1], node, at);
        }
        if (References.Fit(type, node)) return References.Read(type, node, at);
        return RecordReader.Read(type, node, at, present?.Invoke());
    }

    /// <summary>Whether the value is written in full, as a record may be that also has a short form as text.</summary>
    static bool IsRecordOf(Type type, ContentNode node) =>
        node.Kind == NodeKind.Record && type.IsDefined(typeof(ContentKindAttribute), inherit: false);

    /// <summary>Reads a list. A value that stands alone is a list of one.</summary>
    static IList ReadList(Type type, Type element, ContentNode node, Context at)
    {
        var list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        foreach (var item in MayBeWrittenAsList(element) ? node.Elements() : node.Flattened())
            try { list.Add(Read(element, item, at)); } catch (MistakeException e) { e.Report(); }
        if (!type.IsArray) return list;
        var array = Array.CreateInstance(element, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    static bool MayBeWrittenAsList(Type type) =>
        type != typeof(string) && type != typeof(SceneObject)
        && (type.IsValueType || type == typeof(Curve) || type.IsAssignableTo(typeof(IEnumerable)));

    static IDictionary ReadDictionary(Type key, Type value, ContentNode node, Context at)
    {
        var all = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(key, value))!;
        foreach (var (name, source, start, written) in node.AsRecord())
            try { all[Read(key, source.Word(name, start, key), at)!] = Read(value, written, at); }
            catch (MistakeException e) { e.Report(); }
        return all;
    }
}
