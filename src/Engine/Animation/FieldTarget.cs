using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Finds an animated field by its name in content: "Image.colour", "active", or a value of the placement such as
/// "scale".
/// </summary>
static class FieldTarget
{
    static readonly FieldAccess<Vector4> activity = new(
        static o => new(((SceneObject)o).Active ? 1 : 0, 0, 0, 0),
        static (o, v) => ((SceneObject)o).Active = v.X > 0.5f,
        Jumps: true);

    public static (object Owner, FieldAccess<Vector4> Access)? Numbers(SceneObject on, string field)
    {
        if (field == "active") return (on, activity);
        var (owner, name) = Split(on, field);
        return owner is not null && FieldAccess.Numbers(owner.GetType(), name) is { } access ? (owner, access) : null;
    }

    public static (object Owner, FieldAccess<object?> Access)? Reference(SceneObject on, string field)
    {
        var (owner, name) = Split(on, field);
        if (owner is null) return null;
        return FieldAccess.References(owner.GetType(), name) is { } access ? (owner, access) : null;
    }

    static (Component? Owner, string Name) Split(SceneObject on, string field)
    {
        int dot = field.IndexOf('.');
        var owner = dot < 0 ? on.Placement : on.Components.Find(c => IsKind(c, field.AsSpan(0, dot)));
        return (owner, field[(dot + 1)..]);
    }

    /// <summary>
    /// Whether a component is of this kind, by the name of its class or of a base class, such as "Graphic".
    /// </summary>
    static bool IsKind(Component c, ReadOnlySpan<char> name)
    {
        for (var type = c.GetType(); type is not null; type = type.BaseType)
            if (name.SequenceEqual(type.Name)) return true;
        return false;
    }
}
