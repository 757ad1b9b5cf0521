using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velmora.Core;

/// <summary>Compiles methods before their first call, so that the first fight does not stutter.</summary>
public static class ZPrecomplie
{
    static readonly HashSet<Type> DoneType = [];
    static readonly HashSet<string> DoneNamespace = [];

    public static void Pre_JIT(Type type)
    {
        if (!DoneType.Add(type) || type.ContainsGenericParameters) return;
        foreach (var method in type.GetMethods(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly))
            if (!method.IsAbstract && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }

    public static void Pre_JIT_By_Namespace(string name)
    {
        if (!DoneNamespace.Add(name)) return;
        foreach (var type in typeof(ZPrecomplie).Assembly.GetTypes())
            if (type.Namespace == name) Pre_JIT(type);
    }
}
