using System.Globalization;
using System.Reflection;

namespace TolleUtil;

/// <summary>Fills an object's public properties from pairs of words: a name, then its value.</summary>
public static class ArgToProperty
{
    const BindingFlags Members = BindingFlags.Public | BindingFlags.Instance;

    /// <summary>Unknown names are passed over. What was set before a failure stays set.</summary>
    /// <param name="argIndex_">Where the first name stands.</param>
    /// <exception cref="FormatException">The words are no pairs, or a value can't be read.</exception>
    public static void Parse(object obj_, int argIndex_, string[] args_)
    {
        var values = Pairs(args_.AsSpan(argIndex_));
        foreach (var property in GetEditerbalePropertyList(obj_))
        {
            if (!values.TryGetValue(property.Name, out string? text)) continue;
            object value = Read(text, property.PropertyType)
                ?? throw new FormatException($"\"{text}\" is no value for {property.Name}");
            property.SetValue(obj_, value, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
    }

    /// <summary>The properties that can be read and written, in the order of their declaration.</summary>
    public static List<PropertyInfo> GetEditerbalePropertyList(object obj) =>
    [
        .. obj.GetType().GetProperties(Members)
            .Where(property => property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true })
            .OrderBy(property => property.MetadataToken),
    ];

    /// <summary>The names of the public fields, each followed by a blank.</summary>
    public static string GetArgs(Type type) => string.Concat(type.GetFields(Members).Select(field => field.Name + " "));

    /// <summary>Name and value of each editable property that has one, with nothing between the pairs.</summary>
    public static string FieldsToString(object obj) => string.Concat(
        from property in GetEditerbalePropertyList(obj)
        let value = property.GetValue(obj)
        where value is not null
        select $"{property.Name} {value}");

    static Dictionary<string, string> Pairs(ReadOnlySpan<string> words)
    {
        var values = new Dictionary<string, string>();
        for (int i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length) throw new FormatException($"\"{words[i]}\" has no value");
            if (!values.TryAdd(words[i], words[i + 1])) throw new FormatException($"\"{words[i]}\" is given twice");
        }
        return values;
    }

    /// <summary>The text as a value of that type; null when it is none.</summary>
    static object? Read(string text, Type type)
    {
        if (type.IsEnum)
            return Enum.TryParse(type, text, out var member) && Enum.IsDefined(type, member) ? member : null;
        try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }
}
