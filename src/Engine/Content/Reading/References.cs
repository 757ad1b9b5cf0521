/*
 * Resolves a node to a scene object, component or other asset. Read splits the forms: text with
 * "#" is looked up in the scope's tree, other text is an asset path, and a record is built as an
 * inline tree. Where a scene object results, Part picks the object or the component that suits the
 * wanted type. Put uses the same choice to fill a field or extend a list. Failures are thrown as
 * mistakes at the node.
 */
using System.Collections;

namespace Velmora.Engine;

/// <summary>
/// Reads references: "#path" inside the same tree, an asset by its path, or a template written inline.
/// </summary>
static class References
{
    /// <summary>
    /// Scene objects, components and media fit whatever the node's kind, so a wrong form gets the
    /// message from Read. Other engine objects and interfaces fit only as text; a record for them
    /// is not a reference.
    /// </summary>
    public static bool Fit(Type type, ContentNode node) =>
        type.IsAssignableTo(typeof(SceneObject)) || type.IsAssignableTo(typeof(Component)) || Media.Of(type) is not null
        || (node.Kind == NodeKind.Text && (type.IsAssignableTo(typeof(EngineObject)) || type.IsInterface));

    public static object Read(Type type, ContentNode node, Context at)
    {
        if (node.Kind == NodeKind.Text && node.Text.StartsWith('#'))
            return Inside(type, node.Text[1..], node, at.Scope);
        if (node.Kind == NodeKind.Text) return Asset(type, node.Text, node);
        if (node.Kind == NodeKind.Record && Media.Of(type) is null)
            return Part(TreeReader.ReadInline(node, at.Scope), type, node);
        throw Mistakes.At(node, $"Expected the path of a {type.Name}, found {node}");
    }

    static object Inside(Type type, string path, ContentNode at, Scope scope)
    {
        // "Body:SphereCollider" splits into the path "Body" and the class name "SphereCollider".
        int colon = path.LastIndexOf(':');
        if (colon < 0) return Part(scope.Find(path, at), type, at);
        return Component(scope.Find(path[..colon], at), path[(colon + 1)..], at);
    }

    /// <summary>The component of an object that has the named kind: "#Body:SphereCollider".</summary>
    public static Component Component(SceneObject o, string kind, ContentNode at)
    {
        // Compares the exact class name, so a base class name finds nothing, unlike the type test
        // in Part. The first match wins.
        return o.Components.Find(c => c.GetType().Name == kind)
            ?? throw Mistakes.Unknown(at, $"{o.Name} has no {kind}", kind, ComponentNames(o));
    }

    static object Asset(Type type, string path, ContentNode at)
    {
        // Tested before the asset lookup, so that the author is told how to use a pattern.
        if (Media.Of(type) is null && Pattern.IsAt(path))
            throw Mistakes.At(at, $"\"{path}\" is a pattern: write {{ \"use\": \"{path}\" }}");
        if (Assets.Find(type, path) is not { } asset)
        {
            var known = Bundle.Paths(Media.Of(type)?.Extensions ?? [ParsedFiles.Extension]);
            throw Mistakes.At(at, $"There is no {type.Name} \"{path}\"{Mistakes.Hint(path, known)}");
        }
        if (Origins.AreKept && Media.Of(type) is null && Words.IsAbstract(path, ParsedFiles.Find(path, at)))
            throw Mistakes.At(at, $"\"{path}\" is abstract: start from it with \"use\" instead of referring to it");
        return asset;
    }

    /// <summary>The object itself, or its component of the wanted type.</summary>
    static object Part(SceneObject o, Type type, ContentNode at)
    {
        // The object comes before its components, and of several fitting components the first in
        // order is taken.
        if (type.IsInstanceOfType(o)) return o;
        foreach (var c in o.Components) if (type.IsInstanceOfType(c)) return c;
        throw Mistakes.At(at, $"{o.Name} has no {type.Name}; it has {string.Join(", ", ComponentNames(o))}");
    }

    static IEnumerable<string> ComponentNames(SceneObject o) => o.Components.Select(c => c.GetType().Name);

    /// <summary>Fills a field with an object or its fitting component; a list grows by it.</summary>
    public static void Put(SceneObject o, object owner, AuthoredField field, ContentNode at)
    {
        if (!field.Type.IsAssignableTo(typeof(IList))) { field.Set(owner, Part(o, field.Type, at)); return; }
        var element = field.Type.IsArray ? field.Type.GetElementType()! : field.Type.GenericTypeArguments[0];
        var present = (IList?)field.Get(owner);
        // The present list is copied, not extended, so others that hold it see no change. Part
        // runs before the field is set, so a mistake leaves the old value in place.
        var grown = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(element))!;
        foreach (var one in present ?? Array.Empty<object>()) grown.Add(one);
        grown.Add(Part(o, element, at));
        // An array can't grow, so the list is copied into a new one: two elements and the added
        // one give an array of three.
        if (field.Type.IsArray)
        {
            var array = Array.CreateInstance(element, grown.Count);
            grown.CopyTo(array, 0);
            grown = array;
        }
        field.Set(owner, grown);
    }
}
