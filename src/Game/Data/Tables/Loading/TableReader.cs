/*
 * Turns table text into row objects in one forward pass over the JSON tokens, setting members by
 * reflection. ReadRows finds DataBody and gives each row to ReadObject, which looks up the type's
 * cached Members and calls ReadValue; that goes back into ReadObject for nested objects and into
 * ReadList for lists. They share one reader by reference, and each must leave it on the last token
 * of its value, because the caller's loop reads on from there. A failure inside a row gains the
 * member's name and the row's id on its way up.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Velmora.Data;

/// <summary>
/// Reads table rows. Members match by name, exactly or else ignoring case; unknown ones are skipped, and null keeps the
/// default. Enums may be names or numbers.
/// </summary>
static class TableReader
{
    /// <summary>
    /// Shared by all threads that read tables; when two meet a new type at once, both may build its
    /// Members, but only one is kept.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Members> known = new();

    public static Dictionary<long, T> ReadRows<T>(string text) where T : new()
    {
        var options = new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), options);
        var rows = new Dictionary<long, T>();
        // Empty text already throws here, and GameInfoLoader.LoadFromString turns that into a
        // logged null.
        reader.Read();
        Expect(reader, JsonTokenType.StartObject);
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            bool isBody = reader.ValueTextEquals("DataBody");
            reader.Read();
            // Skip jumps to the end of an object or array and stays put on a single value, so the
            // next Read meets the next name either way.
            if (!isBody) { reader.Skip(); continue; }
            Expect(reader, JsonTokenType.StartObject);
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var key = reader.GetString()!;
                if (!long.TryParse(key, out long id))
                    throw new FormatException($"row \"{key}\": a key is a whole number");
                reader.Read();
                // A repeated id replaces the earlier row without an error; "7" and "07" are the
                // same id.
                try { rows[id] = (T)ReadObject(ref reader, typeof(T)); }
                catch (Exception e) { throw new FormatException($"row {id}, {e.Message}", e); }
            }
        }
        return rows;
    }

    static object ReadObject(ref Utf8JsonReader reader, Type type)
    {
        Expect(reader, JsonTokenType.StartObject);
        var members = known.GetOrAdd(type, static t => new Members(t));
        // Field initializers run here, which gives absent members their defaults. Held as object,
        // a struct stays in one box that the setters can change.
        object made = Activator.CreateInstance(type, nonPublic: true)!;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var name = reader.GetString()!;
            reader.Read();
            if (reader.TokenType == JsonTokenType.Null || members.Find(name) is not { } member)
            {
                reader.Skip();
                continue;
            }
            try { member.Set(made, ReadValue(ref reader, member.Type)); }
            catch (Exception e) { throw new FormatException($"{name}: {e.Message}", e); }
        }
        return made;
    }

    static object? ReadValue(ref Utf8JsonReader reader, Type type)
    {
        if (type == typeof(string)) return reader.GetString();
        // Enums must be caught before the switch: their type code is that of the underlying
        // integer, so a name would end in GetInt32 and throw.
        if (type.IsEnum && reader.TokenType == JsonTokenType.Number) return Enum.ToObject(type, reader.GetInt32());
        if (type.IsEnum) return Enum.Parse(type, reader.GetString()!, ignoreCase: true);
        if (typeof(IList).IsAssignableFrom(type)) return ReadList(ref reader, type);
        // The ReadObject arm makes the whole switch an object, so each number is boxed as its own
        // type instead of being widened to double. A type without an arm, such as decimal, goes to
        // ReadObject and throws unless the JSON holds an object.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => reader.GetBoolean(),
            TypeCode.Int32 => reader.GetInt32(),
            TypeCode.Int64 => reader.GetInt64(),
            TypeCode.Single => reader.GetSingle(),
            TypeCode.Double => reader.GetDouble(),
            _ => ReadObject(ref reader, type),
        };
    }

    /// <summary>
    /// The type needs a parameterless constructor and its element type as first generic argument,
    /// as List has; an array passes the IList test but can't be created here. Null elements are not
    /// skipped: a null string is added, a null number throws.
    /// </summary>
    static IList ReadList(ref Utf8JsonReader reader, Type type)
    {
        Expect(reader, JsonTokenType.StartArray);
        var list = (IList)Activator.CreateInstance(type)!;
        var of = type.GetGenericArguments()[0];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(ReadValue(ref reader, of));
        return list;
    }

    static void Expect(in Utf8JsonReader reader, JsonTokenType token)
    {
        if (reader.TokenType != token) throw new FormatException($"{token} expected, found {reader.TokenType}");
    }

    readonly record struct Member(Type Type, Action<object, object?> Set);

    sealed class Members
    {
        const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        readonly Dictionary<string, Member> exact = [];
        readonly Dictionary<string, Member> anyCase = new(StringComparer.OrdinalIgnoreCase);

        public Members(Type type)
        {
            // Fields go in before properties and TryAdd keeps the first, so a field wins over a
            // property whose name differs only in case.
            foreach (var f in type.GetFields(All)) Add(f.Name, new(f.FieldType, f.SetValue));
            foreach (var p in type.GetProperties(All).Select(AsDeclared))
                if (p.CanWrite) Add(p.Name, new(p.PropertyType, p.SetValue));
        }

        /// <summary>
        /// The property of the class that declares it: each property object
        /// compiles a setter of its own, and all rows inherit the same ones.
        /// </summary>
        static PropertyInfo AsDeclared(PropertyInfo p) =>
            p.DeclaringType == p.ReflectedType ? p : p.DeclaringType!.GetProperty(p.Name, All)!;

        void Add(string name, Member member)
        {
            if (name[0] == '<') return;     // a property's backing field
            exact.TryAdd(name, member);
            anyCase.TryAdd(name, member);
        }

        /// <summary>
        /// Asking for the exact spelling first keeps two members reachable whose names differ only
        /// in case.
        /// </summary>
        public Member? Find(string name) =>
            exact.TryGetValue(name, out var member) || anyCase.TryGetValue(name, out member) ? member : null;
    }
}
