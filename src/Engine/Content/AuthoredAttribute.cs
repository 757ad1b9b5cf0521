namespace Velmora.Engine;

/// <summary>
/// A value that content sets, by the member's name or the one given here. Authored fields travel with every copy of an object;
/// all others start at their defaults. On a property it only names a way to write the fields behind it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, Inherited = false)]
public sealed class AuthoredAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}

/// <summary>A field that travels with copies although content does not name it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CopiedAttribute : Attribute;

/// <summary>Lets content create this class: a record inside a component, or a data asset. Components need no mark.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ContentKindAttribute : Attribute;

/// <summary>A method that events in content may call, or a property that they may set. It takes one value at most.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class BindableAttribute : Attribute;
