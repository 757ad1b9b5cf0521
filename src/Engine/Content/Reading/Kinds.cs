using System.Reflection;

namespace Velmora.Engine;

/// <summary>The classes that content can make, by name: every component and data asset, and the records that are marked for it. Nothing else can be made from a file.</summary>
public static class Kinds
{
    static readonly Dictionary<string, Type> all = [];
    static readonly HashSet<Assembly> registered = [];

    static Kinds() => Register(typeof(Kinds).Assembly);

    /// <summary>Makes the classes of an assembly known. The game calls it for its own before it opens any content.</summary>
    public static void Register(Assembly assembly)
    {
        lock (all)
        {
            if (!registered.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.IsGenericTypeDefinition || type.IsNestedPrivate || !IsKind(type)) continue;
                var name = type.GetCustomAttribute<ContentKindAttribute>(inherit: false)?.Name ?? type.Name;
                if (!all.TryAdd(name, type)) throw new InvalidOperationException($"Content can't tell {type} from {all[name]}: both are called {name}");
            }
        }
    }

    static bool IsKind(Type type) => type.IsSubclassOf(typeof(Component)) || type.IsSubclassOf(typeof(DataAsset)) || type.IsDefined(typeof(ContentKindAttribute), inherit: false);

    internal static Type? Find(string name, Type baseKind) => all.TryGetValue(name, out var type) && baseKind.IsAssignableFrom(type) ? type : null;

    internal static IEnumerable<string> Names(Type baseKind) => all.Where(k => baseKind.IsAssignableFrom(k.Value)).Select(k => k.Key);
}
