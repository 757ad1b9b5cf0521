using System.Numerics;

namespace Velmora.Engine;

/// <summary>Finds the field that content means by "Image.colour"; without a component a value of the placement, as in "scale"; or "active".</summary>
static class FieldTarget
{
    static readonly FieldAccess<Vector4> activity = new(static o => new(((SceneObject)o).Active ? 1 : 0, 0, 0, 0), static (o, v) => ((SceneObject)o).Active = v.X > 0.5f, Jumps: true);

    public static (object Owner, FieldAccess<Vector4> Access)? Numbers(SceneObject on, string field)
    {
        if (field == "active") return (on, activity);
        var (owner, name) = Split(on, field);
        return owner is not null && FieldAccess.Numbers(owner.GetType(), name) is { } access ? (owner, access) : null;
    }

    public static (object Owner, FieldAccess<object?> Access)? Reference(SceneObject on, string field)
    {
        var (owner, name) = Split(on, field);
        return owner is not null && FieldAccess.References(owner.GetType(), name) is { } access ? (owner, access) : null;
    }

    static (Component? Owner, string Name) Split(SceneObject on, string field)
    {
        int dot = field.IndexOf('.');
        return (dot < 0 ? on.Placement : on.Components.Find(c => IsKind(c, field.AsSpan(0, dot))), field[(dot + 1)..]);
    }

    /// <summary>By its class or one that it is based on: "Graphic" is any of them.</summary>
    static bool IsKind(Component c, ReadOnlySpan<char> name)
    {
        for (var type = c.GetType(); type is not null; type = type.BaseType) if (name.SequenceEqual(type.Name)) return true;
        return false;
    }
}
