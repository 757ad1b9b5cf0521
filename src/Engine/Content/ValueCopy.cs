using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>A value that knows how to copy itself together with the tree that it belongs to.</summary>
public interface ICopied<T>
{
    T CopyWithTree();
}

static class ValueCopy
{
    static readonly ConcurrentDictionary<Type, bool> contentKinds = new();

    /// <summary>
    /// Whether values of this type can simply be assigned: they hold no reference into the tree and no shared state.
    /// </summary>
    public static bool IsPlain(Type type) =>
        type == typeof(string) || (type.IsValueType && !CopiesItself(type)) || typeof(Delegate).IsAssignableFrom(type);

    /// <summary>
    /// Whether a record of this type is shared: it is not copied with its owner, and all copies get the same one.
    /// </summary>
    public static bool Shares(Type record) =>
        !record.IsValueType && !IsContentKind(record) && !CopiesItself(record);

    /// <summary>
    /// Whether a type is marked [ContentKind]. The answer is
    /// remembered, since this is asked for each record of each copy.
    /// </summary>
    static bool IsContentKind(Type type) =>
        contentKinds.GetOrAdd(type, static one => one.IsDefined(typeof(ContentKindAttribute)));

    static bool CopiesItself(Type type) => type.GetInterfaces().Any(i => Is(i, typeof(ICopied<>)));

    static bool Is(Type type, Type generic) => type.IsGenericType && type.GetGenericTypeDefinition() == generic;

    public static Func<T, T> For<T>()
    {
        var type = typeof(T);
        if (typeof(EngineObject).IsAssignableFrom(type)) return static v => Link(v);
        if (typeof(ICopied<T>).IsAssignableFrom(type))
            return static v => v is null ? v : ((ICopied<T>)v).CopyWithTree();
        if (type.IsArray) return Made<T>(nameof(CopyArray), type.GetElementType()!);
        if (Is(type, typeof(List<>))) return Made<T>(nameof(CopyList), type.GetGenericArguments());
        if (Is(type, typeof(Dictionary<,>))) return Made<T>(nameof(CopyDictionary), type.GetGenericArguments());
        return static v => CopyRecord(v);
    }

    static Func<T, T> Made<T>(string method, params Type[] of) =>
        typeof(ValueCopy).GetMethod(method, BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(of)
            .CreateDelegate<Func<T, T>>();

    static T Link<T>(T value)
    {
        if (value is not EngineObject one) return value;
        var linked = TreeCopier.Follow(one);
        return Unsafe.As<EngineObject, T>(ref linked);
    }

    static E[]? CopyArray<E>(E[]? from) => from is null ? null : Array.ConvertAll(from, static e => ValueCopy<E>.Of(e));

    static List<E>? CopyList<E>(List<E>? from)
    {
        if (from is null) return null;
        var to = new List<E>(from.Count);
        foreach (var e in from) to.Add(ValueCopy<E>.Of(e));
        return to;
    }

    static Dictionary<K, V>? CopyDictionary<K, V>(Dictionary<K, V>? from) where K : notnull =>
        from?.ToDictionary(e => e.Key, e => ValueCopy<V>.Of(e.Value));

    /// <summary>Copies a [ContentKind] record; an instance of any other class stays shared.</summary>
    static T CopyRecord<T>(T from)
    {
        if (from is null || from is EngineObject) return Link(from);
        if (!IsContentKind(from.GetType())) return from;
        var kind = Kind.Of(from);
        object to = kind.New();
        kind.CopyFields(from, to);
        return (T)to;
    }
}

/// <summary>The copy function for one type, chosen once.</summary>
static class ValueCopy<T>
{
    static readonly Func<T, T> how = ValueCopy.IsPlain(typeof(T)) ? static v => v : ValueCopy.For<T>();

    public static T Of(T value) => how(value);
}
