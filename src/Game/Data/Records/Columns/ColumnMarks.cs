namespace Velmora.Data;

/// <summary>The table that holds the rows of a record class. Without one it is the class name and an s, in lower case.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>A key that the store numbers when the row is inserted.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class KeyAttribute : Attribute;

/// <summary>A key, or a part of one, that the program gives.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ExplicitKeyAttribute : Attribute;

/// <summary>Not a column.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ComputedAttribute : Attribute;

/// <summary>Procedures read the column and never change it.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBReadOnlyAttribute : Attribute;

/// <summary>Procedures get the column when the row is made, and not again.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBImmutableAttribute : Attribute;

/// <summary>Whether the action log keeps the column. Without a say it keeps all but the read-only ones.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class DBLogAttribute(bool logEnable) : Attribute
{
    public bool logEnable { get; } = logEnable;
}
