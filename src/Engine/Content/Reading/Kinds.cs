using System.Reflection;

namespace Velmora.Engine;

/// <summary>
/// The classes that content can create, by name: components, data assets and records marked [ContentKind], and nothing
/// else. For a quick start only the names are read from the metadata; a class is loaded when a file asks for it.
/// </summary>
public static class Kinds
{
    static readonly HashSet<Assembly> registered = [];
    static readonly Dictionary<string, List<(Assembly Assembly, string FullName)>> classes = [];
    static readonly Dictionary<string, Type?> known = [];

    static Kinds() => Register(typeof(Kinds).Assembly);

    /// <summary>
    /// Registers the classes of an assembly. The game does so with its own before it opens any content.
    /// </summary>
    public static void Register(Assembly assembly)
    {
        lock (classes)
        {
            if (!registered.Add(assembly) || TypeNames.Of(assembly) is not { } names) return;
            known.Clear();
            foreach (var handle in names.TypeDefinitions)
            {
                var type = names.GetTypeDefinition(handle);
                if (type.IsNested || (type.Attributes & (TypeAttributes.Abstract | TypeAttributes.Interface)) != 0)
                    continue;
                var name = names.GetString(type.Name);
                var space = names.GetString(type.Namespace);
                if (!classes.TryGetValue(name, out var all)) classes[name] = all = [];
                all.Add((assembly, space == "" ? name : $"{space}.{name}"));
            }
        }
    }

    internal static Type? Find(string name, Type baseKind)
    {
        lock (classes)
        {
            if (!known.TryGetValue(name, out var type)) known[name] = type = Look(name);
            return baseKind.IsAssignableFrom(type) ? type : null;
        }
    }

    /// <summary>The names of all kinds, for error messages only: this loads every class.</summary>
    internal static IEnumerable<string> Names(Type baseKind)
    {
        lock (classes) return classes.Keys.Where(name => baseKind.IsAssignableFrom(Look(name))).ToArray();
    }

    /// <summary>All types of the registered assemblies.</summary>
    internal static IEnumerable<Type> AllTypes()
    {
        lock (classes) return registered.SelectMany(assembly => assembly.GetTypes()).ToArray();
    }

    static Type? Look(string name)
    {
        if (!classes.TryGetValue(name, out var all)) return null;
        var kinds = all.Select(c => c.Assembly.GetType(c.FullName)).OfType<Type>().Where(IsKind).ToArray();
        if (kinds.Length < 2) return kinds.FirstOrDefault();
        throw new InvalidOperationException($"Content can't tell {kinds[0]} from {kinds[1]}: both are called {name}");
    }

    static bool IsKind(Type type) => !type.IsGenericTypeDefinition
        && (type.IsSubclassOf(typeof(Component))
            || type.IsSubclassOf(typeof(DataAsset))
            || type.IsDefined(typeof(ContentKindAttribute), inherit: false));
}
