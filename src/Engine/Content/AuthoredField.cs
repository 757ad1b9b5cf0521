/*
 * Wraps a reflected field or property so that content code can read and write both in the same
 * way.
 */
using System.Reflection;

namespace Velmora.Engine;

/// <summary>One member that content can write.</summary>
public sealed class AuthoredField(MemberInfo member)
{
    /// <summary>
    /// The member must carry the attribute, or this throws; without a name in it, the member's own
    /// name counts.
    /// </summary>
    public string Name { get; } = member.GetCustomAttribute<AuthoredAttribute>()!.Name ?? member.Name;

    public Type Type { get; } = member is PropertyInfo p ? p.PropertyType : ((FieldInfo)member).FieldType;

    internal MemberInfo Member => member;

    public object? Get(object owner) =>
        member is PropertyInfo p ? p.GetValue(owner) : ((FieldInfo)member).GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (member is PropertyInfo p) p.SetValue(owner, value);
        else ((FieldInfo)member).SetValue(owner, value);
    }
}
