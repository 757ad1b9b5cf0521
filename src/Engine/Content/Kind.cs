using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;

namespace Velmora.Engine;

/// <summary>
/// Reflection data of a class that content can create: its authored members, and compiled code to create and copy it.
/// Built once for each class, at its first use.
/// </summary>
public sealed class Kind
{
    const BindingFlags Members =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly ConcurrentDictionary<Type, Kind> known = new();

    readonly Lazy<Dictionary<string, MethodInfo>> methods;
    readonly Lazy<Func<object>> create;
    readonly Lazy<Action<object, object>> copy;

    public static Kind Of(Type type) =>
        known.TryGetValue(type, out var kind) ? kind : known.GetOrAdd(type, static t => new Kind(t));
    public static Kind Of(object one) => Of(one.GetType());

    Kind(Type type)
    {
        Type = type;
        Above = type.BaseType is { } above && above != typeof(object) && above != typeof(ValueType) ? Of(above) : null;
        Fields =
        [
            .. Above?.Fields ?? [],
            .. from member in type.GetFields(Members).Concat<MemberInfo>(type.GetProperties(Members))
               where member.IsDefined(typeof(AuthoredAttribute))
               select new AuthoredField(member),
        ];
        methods = new(FindMethods);
        create = new(() => Creator(type));
        copy = new(() => Copier(type));
    }

    /// <summary>The base class's kind; its fields and methods are reused.</summary>
    Kind? Above { get; }

    public Type Type { get; }

    /// <summary>The authored members, those of base classes first, in the order of declaration.</summary>
    public IReadOnlyList<AuthoredField> Fields { get; }

    /// <summary>The methods that events in content may call, by name.</summary>
    public IReadOnlyDictionary<string, MethodInfo> Methods => methods.Value;

    Dictionary<string, MethodInfo> FindMethods()
    {
        var all = Above is null ? [] : new Dictionary<string, MethodInfo>(Above.Methods);
        foreach (var method in Type.GetMethods(Members))
            if (method.IsDefined(typeof(BindableAttribute))) all[method.Name] = method;
        foreach (var property in Type.GetProperties(Members))
            if (property.IsDefined(typeof(BindableAttribute))) all[property.Name] = property.SetMethod!;
        return all;
    }

    public AuthoredField? Field(string name) => Fields.FirstOrDefault(f => f.Name == name);

    public object New() => create.Value();

    /// <summary>
    /// Copies the authored and copied fields:
    /// lists and records by value, references through <see cref="TreeCopier.Follow"/>.
    /// </summary>
    public void CopyFields(object from, object to) => copy.Value(from, to);

    /// <summary>Compiles the code that copies it now, rather than at its first copy.</summary>
    public void CompileCopy() => _ = copy.Value;

    static IEnumerable<Type> Chain(Type type)
    {
        var chain = new Stack<Type>();
        for (Type? t = type; t is not null && t != typeof(object); t = t.BaseType) chain.Push(t);
        return chain;
    }

    static Func<object> Creator(Type type)
    {
        if (type.IsValueType) return () => Activator.CreateInstance(type)!;
        var constructor = type.GetConstructor(Members, [])
            ?? throw new InvalidOperationException($"{type.Name} needs a parameterless constructor for content");
        var method = new DynamicMethod("New" + type.Name, typeof(object), [], type, skipVisibility: true);
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Newobj, constructor);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Func<object>>();
    }

    static Action<object, object> Copier(Type type)
    {
        Type[] fromAndTo = [typeof(object), typeof(object)];
        var method = new DynamicMethod("Copy" + type.Name, null, fromAndTo, type, skipVisibility: true);
        var il = method.GetILGenerator();
        foreach (var field in Chain(type).SelectMany(t => t.GetFields(Members)).Where(Travels))
        {
            il.Emit(OpCodes.Ldarg_1);
            il.Emit(OpCodes.Ldarg_0);
            il.Emit(OpCodes.Ldfld, field);
            if (!ValueCopy.IsPlain(field.FieldType))
            {
                var copier = typeof(ValueCopy<>).MakeGenericType(field.FieldType);
                il.Emit(OpCodes.Call, copier.GetMethod(nameof(ValueCopy<>.Of))!);
            }
            il.Emit(OpCodes.Stfld, field);
        }
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }

    static bool Travels(FieldInfo f) => f.IsDefined(typeof(AuthoredAttribute)) || f.IsDefined(typeof(CopiedAttribute));
}
