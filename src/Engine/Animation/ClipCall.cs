using System.Collections.Concurrent;
using System.Reflection;

namespace Velmora.Engine;

/// <summary>A clip event: calls a method on the components of the animator's object.</summary>
[ContentKind]
public abstract class ClipCall
{
    /// <summary>The name of the method that is called. It must be marked [Bindable].</summary>
    [Authored] public string call = "";

    /// <summary>The text that the method gets; none = it gets none.</summary>
    [Authored] public string? text;

    /// <summary>The number that the method gets; none = it gets none.</summary>
    [Authored] public float? number;

    bool wasMissed;

    static readonly ConcurrentDictionary<(Type, string), Action<object, ClipCall>?> known = new();

    /// <summary>Looks the methods up. For a class that is new to it, this takes too long for a frame of play.</summary>
    internal void Prepare(SceneObject on)
    {
        foreach (var c in on.Components) MethodOf(c);
    }

    internal void Run(SceneObject on)
    {
        bool heard = false;
        using var all = Snapshot.Of(on.Components);
        foreach (var c in all.Items)
        {
            if (MethodOf(c) is not { } method) continue;
            heard = true;
            try { method(c, this); } catch (Exception e) { Log.Exception(e, c); }
        }
        if (heard || wasMissed) return;
        wasMissed = true;
        Log.Warn($"A clip calls \"{call}\", which no component here has", on);
    }

    Action<object, ClipCall>? MethodOf(Component c) =>
        known.GetOrAdd((c.GetType(), call), static key => Find(key.Item1, key.Item2));

    internal static bool IsKnownBy(Type component, string method) => Find(component, method) is not null;

    static Action<object, ClipCall>? Find(Type type, string name)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.DeclaredOnly;
        for (var t = type; t is not null; t = t.BaseType)
            foreach (var method in t.GetMethods(own | BindingFlags.Public | BindingFlags.NonPublic))
                if (method.Name == name && method.IsDefined(typeof(BindableAttribute))) return CallerOf(t, method);
        return null;
    }

    static Action<object, ClipCall>? CallerOf(Type component, MethodInfo method)
    {
        var typed = typeof(ClipCall).GetMethod(nameof(TypedCallerOf), BindingFlags.Static | BindingFlags.NonPublic)!;
        return (Action<object, ClipCall>?)typed.MakeGenericMethod(component).Invoke(null, [method]);
    }

    /// <summary>Makes a delegate, so that a call needs no reflection. Null when the parameters don't fit.</summary>
    static Action<object, ClipCall>? TypedCallerOf<C>(MethodInfo method)
    {
        switch (method.GetParameters())
        {
            case []:
                var plain = method.CreateDelegate<Action<C>>();
                return (c, _) => plain((C)c);
            case [var p] when p.ParameterType == typeof(string):
                var withText = method.CreateDelegate<Action<C, string>>();
                return (c, e) => withText((C)c, e.text ?? "");
            case [var p] when p.ParameterType == typeof(float):
                var withNumber = method.CreateDelegate<Action<C, float>>();
                return (c, e) => withNumber((C)c, e.number ?? 0);
            default:
                return null;
        }
    }
}

[ContentKind]
public sealed class ClipEvent : ClipCall
{
    /// <summary>Seconds into the clip at which the method is called.</summary>
    [Authored] public float at;
}

[ContentKind]
public sealed class MarkCall : ClipCall
{
    /// <summary>The name of the mark in the figure's clips at which the method is called.</summary>
    [Authored] public string mark = "";
}
