using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Velmora.Engine;

/// <summary>What an assembly contains, read from its metadata: unlike reflection, that loads no class.</summary>
public static class TypeNames
{
    /// <summary>The metadata of an assembly; null for code that was made while the program runs.</summary>
    public static unsafe MetadataReader? Of(Assembly assembly) =>
        assembly.TryGetRawMetadata(out byte* start, out int length) ? new(start, length) : null;

    /// <summary>Loads the types of these namespaces, nested ones too.</summary>
    public static IEnumerable<Type> TypesIn(Assembly assembly, params string[] namespaces)
    {
        if (Of(assembly) is not { } names) yield break;
        foreach (var handle in names.TypeDefinitions)
            if (namespaces.Contains(NamespaceOf(names, handle)))
                yield return assembly.ManifestModule.ResolveType(MetadataTokens.GetToken(handle));
    }

    /// <summary>The namespace of a type. A nested one has none of its own: that of the outermost one counts.</summary>
    static string NamespaceOf(MetadataReader names, TypeDefinitionHandle handle)
    {
        var type = names.GetTypeDefinition(handle);
        while (type.IsNested) type = names.GetTypeDefinition(type.GetDeclaringType());
        return names.GetString(type.Namespace);
    }
}
