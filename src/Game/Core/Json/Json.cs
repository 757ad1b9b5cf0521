using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Velmora.Core;

/// <summary>
/// The one JSON form of messages, records and settings: public fields and properties under their own names,
/// enumerations as numbers. Members that can't be set are left out, and so is what is marked
/// <see cref="System.Text.Json.Serialization.JsonIgnoreAttribute"/>. Missing members keep the constructor's values;
/// unknown ones are skipped.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        // JSON here is never part of a web page, and Korean stays readable.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { SkipGetOnly, IgnoreNullAndInfinite } },
    };

    static readonly JsonSerializerOptions indentedOptions = new(options) { WriteIndented = true };

    public static string Write(object? value, bool indented = false) =>
        JsonSerializer.Serialize(value, indented ? indentedOptions : options);

    /// <summary>
    /// Reads a text. Null for the text "null"; throws a <see cref="JsonException"/>
    /// that names the place when the text has another form.
    /// </summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);

    /// <inheritdoc cref="Read{T}(string)"/>
    /// <param name="utf8">A long message needs less memory when it is not made a text before.</param>
    public static T? Read<T>(ReadOnlySpan<byte> utf8) => JsonSerializer.Deserialize<T>(utf8, options);

    public static object? Read(string text, Type type) => JsonSerializer.Deserialize(text, type, options);

    /// <summary>
    /// For the log. The parser's own message and path quote the sender's text, which must not get there.
    /// </summary>
    public static string PlaceOf(JsonException failure) =>
        $"line {failure.LineNumber ?? 0}, byte {failure.BytePositionInLine ?? 0}";

    /// <summary>
    /// Inspects a class ahead of its first reading or writing, which would be slow otherwise. Any thread may call it.
    /// </summary>
    public static void Prepare(Type type)
    {
        options.MakeReadOnly();     // only then does it keep what it finds out
        options.GetTypeInfo(type);
    }

    /// <summary>Skips get-only properties, which would otherwise be written when they are collections.</summary>
    static void SkipGetOnly(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member is { Set: null, AttributeProvider: PropertyInfo }) member.Get = null;
    }

    /// <summary>Ignores null for members that are not nullable, and infinite floats.</summary>
    static void IgnoreNullAndInfinite(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.IsSetNullable || member.Set is not { } set) continue;
            member.Set = (owner, value) =>
            {
                if (value is not (null or float.PositiveInfinity or float.NegativeInfinity)) set(owner, value);
            };
        }
    }
}
