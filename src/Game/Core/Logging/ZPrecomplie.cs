using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Runtime.CompilerServices;

namespace Velmora.Core;

/// <summary>Compiles methods before their first call, so that the first fight does not stutter.</summary>
/// <remarks>It reads them from the metadata: reflection would keep a record of each.</remarks>
public static class ZPrecomplie
{
    static readonly HashSet<Type> DoneType = [];
    static readonly HashSet<string> DoneNamespace = [];

    public static void Pre_JIT(Type type)
    {
        if (!DoneType.Add(type) || type.ContainsGenericParameters) return;
        if (TypeNames.Of(type.Assembly) is not { } names) return;
        var definition = names.GetTypeDefinition((TypeDefinitionHandle)MetadataTokens.EntityHandle(type.MetadataToken));
        foreach (var method in definition.GetMethods())
            if (CanCompile(names.GetMethodDefinition(method))) Compile(type, MetadataTokens.GetToken(method));
    }

    /// <summary>
    /// Whether a method is worth compiling now. Abstract, external
    /// and delegate methods have no body; constructors can wait.
    /// </summary>
    static bool CanCompile(MethodDefinition method) =>
        method.RelativeVirtualAddress != 0
        && !method.Attributes.HasFlag(MethodAttributes.RTSpecialName)
        && method.GetGenericParameters().Count == 0;

    /// <summary>Compiles a method. It never throws: one that fails now is compiled at its first call.</summary>
    static void Compile(Type type, int method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(type.Module.ModuleHandle.ResolveMethodHandle(method));
        }
        catch (Exception e)
        {
            Debug.LogWarning($"{type.Module.ResolveMethod(method)} of {type} was not precompiled: {e.Message}");
        }
    }

    public static void Pre_JIT_By_Namespace(string name)
    {
        if (!DoneNamespace.Add(name)) return;
        foreach (var type in TypeNames.TypesIn(typeof(ZPrecomplie).Assembly, name)) Pre_JIT(type);
    }
}
