using System.Collections.Concurrent;
using System.Reflection;

namespace Velmora.Engine;

/// <summary>What happens at a moment of a clip: a method on the components of the animator's own object.</summary>
[ContentKind]
public abstract class ClipCall
{
    /// <summary>A method that is open to content.</summary>
    [Authored] public string call = "";

    /// <summary>Given to the method when set.</summary>
    [Authored] public string? text;

    /// <summary>Given to the method when set.</summary>
    [Authored] public float? number;

    bool wasMissed;

    static readonly ConcurrentDictionary<(Type, string), Action<object, ClipCall>?> known = new();

    internal void Run(SceneObject on)
    {
        bool heard = false;
        using var all = Snapshot.Of(on.Components);
        foreach (var c in all.Items)
        {
            if (known.GetOrAdd((c.GetType(), call), static key => Find(key.Item1, key.Item2)) is not { } method) continue;
            heard = true;
            try { method(c, this); } catch (Exception e) { Log.Exception(e, c); }
        }
        if (heard || wasMissed) return;
        wasMissed = true;
        Log.Warn($"A clip calls \"{call}\", which no component here has", on);
    }

    internal static bool IsKnownBy(Type component, string method) => Find(component, method) is not null;

    static Action<object, ClipCall>? Find(Type type, string name)
    {
        for (var t = type; t is not null; t = t.BaseType)
            if (t.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .FirstOrDefault(m => m.Name == name && m.IsDefined(typeof(BindableAttribute))) is { } method)
                return (Action<object, ClipCall>?)typeof(ClipCall).GetMethod(nameof(Open), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(t).Invoke(null, [method]);
        return null;
    }

    static Action<object, ClipCall>? Open<C>(MethodInfo method) => method.GetParameters() switch
    {
        [] => method.CreateDelegate<Action<C>>() is var plain ? (c, _) => plain((C)c) : null,
        [var p] when p.ParameterType == typeof(string) => method.CreateDelegate<Action<C, string>>() is var with ? (c, e) => with((C)c, e.text ?? "") : null,
        [var p] when p.ParameterType == typeof(float) => method.CreateDelegate<Action<C, float>>() is var with ? (c, e) => with((C)c, e.number ?? 0) : null,
        _ => null,
    };
}

[ContentKind]
public sealed class ClipEvent : ClipCall
{
    /// <summary>Seconds into the clip.</summary>
    [Authored] public float at;
}

[ContentKind]
public sealed class MarkCall : ClipCall
{
    /// <summary>The mark's name in the figure's clips.</summary>
    [Authored] public string mark = "";
}
