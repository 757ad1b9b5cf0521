using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velmora.Core;

/// <summary>Compiles methods before their first call, so that the first fight does not stutter.</summary>
public static class ZPrecomplie
{
    const BindingFlags OwnMethods = BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly HashSet<Type> DoneType = [];
    static readonly HashSet<string> DoneNamespace = [];

    public static void Pre_JIT(Type type)
    {
        if (!DoneType.Add(type) || type.ContainsGenericParameters) return;
        foreach (var method in type.GetMethods(OwnMethods)) Compile(method);
    }

    /// <summary>Never throws: a method that can't be compiled now is compiled at its first call.</summary>
    static void Compile(MethodInfo method)
    {
        try
        {
            // Abstract, external and delegate methods have no body.
            bool hasBody = !method.IsAbstract && method.MethodImplementationFlags == MethodImplAttributes.IL;
            if (hasBody && !method.ContainsGenericParameters) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception e)
        {
            Debug.LogWarning($"{method.DeclaringType}.{method.Name} was not precompiled: {e.Message}");
        }
    }

    public static void Pre_JIT_By_Namespace(string name)
    {
        if (!DoneNamespace.Add(name)) return;
        foreach (var type in typeof(ZPrecomplie).Assembly.GetTypes())
            if (type.Namespace == name) Pre_JIT(type);
    }
}
