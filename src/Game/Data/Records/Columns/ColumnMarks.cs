namespace Velmora.Data;

/// <summary>
/// Names the table that holds the rows of a record class. Without it that is the class name and an s, in lower case.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>Marks an auto-increment key.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class KeyAttribute : Attribute;

/// <summary>Marks a key, or a part of one, that the program sets.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ExplicitKeyAttribute : Attribute;

/// <summary>Marks a property that is not a column.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ComputedAttribute : Attribute;

/// <summary>Marks a column that stored procedures never write.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBReadOnlyAttribute : Attribute;

/// <summary>Marks a column that stored procedures write only on insert.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBImmutableAttribute : Attribute;

/// <summary>
/// Says whether the action log includes the column. Without it the log includes all but the read-only ones.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBLogAttribute(bool logEnable) : Attribute
{
    public bool logEnable { get; } = logEnable;
}
