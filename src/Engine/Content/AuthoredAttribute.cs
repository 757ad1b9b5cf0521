namespace Velmora.Engine;

/// <summary>
/// A member that content can set, by its own name or the one given here. Authored fields are copied with their object;
/// all others start at their defaults. An authored property is only a setter for content: it is not copied.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, Inherited = false)]
public sealed class AuthoredAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>Marks a field that is copied with its object although content can't set it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CopiedAttribute : Attribute;

/// <summary>
/// Lets content create this class: a record inside a component, or a data asset. Components need no mark.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ContentKindAttribute : Attribute;

/// <summary>
/// Marks a method that events in content may call, or a property that they may set. It takes one value at most.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class BindableAttribute : Attribute;
