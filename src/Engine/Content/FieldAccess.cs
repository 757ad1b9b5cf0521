using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>Compiled reading and writing of one authored member, for those who do it every frame.</summary>
/// <param name="Jumps">The member's values can't be interpolated.</param>
sealed record FieldAccess<V>(Func<object, V> Read, Action<object, V> Write, bool Jumps);

/// <summary>
/// Compiles accessors for authored members. A backing field is set through its property, so that the setter runs.
/// </summary>
static class FieldAccess
{
    const BindingFlags OfInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly ConcurrentDictionary<(Type, string), FieldAccess<Vector4>?> numbers = new();
    static readonly ConcurrentDictionary<(Type, string), FieldAccess<object?>?> references = new();

    /// <summary>
    /// Access to a member made of up to four numbers, as a vector; a
    /// flag is on above 0.5. Null when there is none of that name.
    /// </summary>
    public static FieldAccess<Vector4>? Numbers(Type owner, string member) =>
        numbers.GetOrAdd((owner, member), static key =>
            Find<Vector4>(key.Item1, key.Item2, IsNumbers, nameof(ToVector), nameof(FromVector)));

    /// <summary>Access to a member that refers to an object or asset. Null when there is none of that name.</summary>
    public static FieldAccess<object?>? References(Type owner, string member) =>
        references.GetOrAdd((owner, member), static key =>
            Find<object?>(key.Item1, key.Item2, IsReference, nameof(ToObject), nameof(FromObject)));

    static FieldAccess<V>? Find<V>(Type owner, string name, Func<Type, bool> fits, string wrap, string unwrap)
    {
        if (Kind.Of(owner).Field(name) is not { } field || !fits(field.Type)) return null;
        var member = PropertyOf(field.Member) ?? field.Member;

        var read = new DynamicMethod("Read" + name, typeof(V), [typeof(object)], owner, skipVisibility: true);
        var il = read.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        if (member is PropertyInfo got) il.Emit(OpCodes.Callvirt, got.GetMethod!);
        else il.Emit(OpCodes.Ldfld, (FieldInfo)member);
        il.Emit(OpCodes.Call, Converter(wrap, field.Type));
        il.Emit(OpCodes.Ret);

        var write = new DynamicMethod("Write" + name, null, [typeof(object), typeof(V)], owner, skipVisibility: true);
        il = write.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Ldarg_1);
        il.Emit(OpCodes.Call, Converter(unwrap, field.Type));
        if (member is PropertyInfo set) il.Emit(OpCodes.Callvirt, set.SetMethod!);
        else il.Emit(OpCodes.Stfld, (FieldInfo)member);
        il.Emit(OpCodes.Ret);

        bool jumps = field.Type == typeof(bool);
        return new(read.CreateDelegate<Func<object, V>>(), write.CreateDelegate<Action<object, V>>(), jumps);
    }

    /// <summary>
    /// The property of an authored backing field, as in <c>[field: Authored] float Alpha { get; set; }</c>.
    /// </summary>
    static PropertyInfo? PropertyOf(MemberInfo member)
    {
        if (!member.Name.EndsWith(">k__BackingField")) return null;
        var name = member.Name[1..member.Name.IndexOf('>')];
        return member.DeclaringType!.GetProperty(name, OfInstance);
    }

    static bool IsReference(Type type) => typeof(EngineObject).IsAssignableFrom(type);

    static bool IsNumbers(Type type)
    {
        if (type == typeof(float) || type == typeof(int) || type == typeof(bool)) return true;
        if (!type.IsValueType || type.IsPrimitive || type.IsEnum) return false;
        var parts = type.GetFields(OfInstance);
        return parts.Length is > 0 and <= 4 && parts.All(part => part.FieldType == typeof(float));
    }

    static MethodInfo Converter(string name, Type type) =>
        typeof(FieldAccess).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type);

    static Vector4 ToVector<T>(T value) where T : unmanaged
    {
        if (typeof(T) == typeof(bool)) return new((bool)(object)value ? 1 : 0, 0, 0, 0);
        if (typeof(T) == typeof(int)) return new((int)(object)value, 0, 0, 0);
        Vector4 v = default;
        Unsafe.WriteUnaligned(ref Unsafe.As<Vector4, byte>(ref v), value);
        return v;
    }

    static T FromVector<T>(Vector4 v) where T : unmanaged
    {
        if (typeof(T) == typeof(bool)) return (T)(object)(v.X > 0.5f);
        if (typeof(T) == typeof(int)) return (T)(object)(int)MathF.Round(v.X);
        return Unsafe.ReadUnaligned<T>(ref Unsafe.As<Vector4, byte>(ref v));
    }

    static object? ToObject<T>(T value) where T : class? => value;
    static T? FromObject<T>(object? value) where T : class => (T?)value;
}
