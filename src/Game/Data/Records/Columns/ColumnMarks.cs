namespace Velmora.Data;

/// <summary>
/// The table that holds the rows of a record class. Without one it is the class name and an s, in lower case.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>An auto-increment key.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class KeyAttribute : Attribute;

/// <summary>A key, or part of one, that the program sets.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ExplicitKeyAttribute : Attribute;

/// <summary>Not a column.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ComputedAttribute : Attribute;

/// <summary>Stored procedures never write this column.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBReadOnlyAttribute : Attribute;

/// <summary>Stored procedures write this column only on insert.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBImmutableAttribute : Attribute;

/// <summary>Whether the action log includes the column. By default it includes all but the read-only ones.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBLogAttribute(bool logEnable) : Attribute
{
    public bool logEnable { get; } = logEnable;
}
