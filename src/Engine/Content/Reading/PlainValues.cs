/*
 * Chooses, by type, the function that turns a content node into a plain value. Reader answers from
 * a table that starts with the built-in types and grows by each parsable type or group of floats
 * it is asked for. The functions return boxed values, parse numbers and texts in the invariant
 * culture, and throw a mistake at the offending node when its form is wrong. Vectors, colours,
 * curves and groups all get their numbers through Number, so its checks hold for them too.
 */
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Velmora.Engine;

/// <summary>How numbers, texts, vectors and the like are written.</summary>
static class PlainValues
{
    static readonly Dictionary<Type, Func<ContentNode, object>> readers = new()
    {
        [typeof(string)] = node => node.AsText(),
        [typeof(bool)] = node => node.AsTruth(),
        [typeof(int)] = node => Number<int>(node),
        [typeof(long)] = node => Number<long>(node),
        [typeof(byte)] = node => Number<byte>(node),
        [typeof(short)] = node => Number<short>(node),
        [typeof(uint)] = node => Number<uint>(node),
        [typeof(float)] = node => Number<float>(node),
        [typeof(double)] = node => Number<double>(node),
        [typeof(decimal)] = node => Number<decimal>(node),
        [typeof(Vector2)] = node => new Vector2(Numbers(node, "x, y", 2)),
        [typeof(Vector3)] = node => new Vector3(Numbers(node, "x, y, z", 3)),
        [typeof(Vector4)] = node => new Vector4(Numbers(node, "x, y, z, w", 4)),
        [typeof(Quaternion)] = node => Angles.ToRotation(new(Numbers(node, "pitch, yaw, roll", 3))),
        [typeof(Colour)] = ReadColour,
        [typeof(Curve)] = ReadCurve,
    };

    /// <summary>
    /// What reads values of a type; null if it has no plain form. Any type
    /// has one that can be parsed from a text, and any group of numbers.
    /// </summary>
    public static Func<ContentNode, object>? Reader(Type type)
    {
        // The table is written on a miss, so lookup and insertion share one lock.
        lock (readers)
        {
            if (readers.TryGetValue(type, out var reader)) return reader;
            if (type.IsEnum) return null;
            // Parsing from text wins over the group form for a type that offers both. A null
            // result is not stored, so such a type is examined again at each call.
            reader = TextReader(type) ?? GroupReader(type);
            return reader is null ? null : readers[type] = reader;
        }
    }

    static Func<ContentNode, object>? TextReader(Type type)
    {
        bool isParsable = type.GetInterfaces()
            .Any(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IParsable<>));
        if (!isParsable) return null;
        // The type is known only at run time, so Parse is closed over it by reflection once; the
        // stored delegate then runs without reflection. Parse returns object so that one delegate
        // type fits every T.
        var parse = typeof(PlainValues).GetMethod(nameof(Parse), BindingFlags.Static | BindingFlags.NonPublic)!;
        return parse.MakeGenericMethod(type).CreateDelegate<Func<ContentNode, object>>();
    }

    /// <summary>
    /// What reads a group of numbers. A lone number stands for all of
    /// them, unless the type converts from a number in its own way.
    /// </summary>
    static Func<ContentNode, object>? GroupReader(Type type)
    {
        // Only a struct with exactly one public constructor qualifies, since otherwise it would be
        // unclear which parameters the list fills.
        if (!type.IsValueType || type.GetConstructors() is not [var group]) return null;
        var parts = group.GetParameters();
        if (parts.Length == 0 || parts.Any(p => p.ParameterType != typeof(float))) return null;

        // Used only in the message for a wrong list: parameters Min and Max are shown as "min,
        // max".
        string names = string.Join(", ", parts.Select(p => char.ToLowerInvariant(p.Name![0]) + p.Name[1..]));
        var fromNumber = type.GetMethod("op_Implicit", [typeof(float)]);
        // With an implicit conversion from float, a lone 2 goes through that operator. Without
        // one, Numbers repeats it, so a constructor of three floats gets 2, 2, 2.
        return node => node.Kind == NodeKind.Number && fromNumber is not null
            ? fromNumber.Invoke(null, [Number<float>(node)])!
            : group.Invoke([.. Numbers(node, names, parts.Length).Cast<object>()]);
    }

    static object Parse<T>(ContentNode node) where T : IParsable<T>
    {
        try
        {
            object parsed = T.Parse(node.Text, CultureInfo.InvariantCulture);
            // Only reference types are noted, as a boxed value has no lasting identity to which an
            // origin could belong.
            if (!typeof(T).IsValueType) Origins.Note(parsed, node);
            return parsed;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            // Turned into a mistake so that the enclosing reader reports it and goes on; other
            // exceptions pass through.
            throw Mistakes.At(node, e.Message);
        }
    }

    /// <summary>
    /// The Float style allows exponents and a zero fraction even for whole types: 1e3 is 1000 as an
    /// int, while 1.5 fails. The finite check rejects 1e40 as a float, which parses to infinity. A
    /// number in quotes is text and is refused.
    /// </summary>
    static T Number<T>(ContentNode node) where T : INumber<T> =>
        node.Kind == NodeKind.Number
        && T.TryParse(node.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        && T.IsFinite(number)
            ? number
            : throw Mistakes.At(node, $"Expected a {Mistakes.Say(typeof(T))}, found {node}");

    /// <summary>Reads a list of the given length, or one number that stands for all of them.</summary>
    static float[] Numbers(ContentNode node, string names, int count)
    {
        if (node.Kind == NodeKind.Number) return [.. Enumerable.Repeat(Number<float>(node), count)];
        if (node.Kind != NodeKind.List || node.Items.Count != count)
            throw Mistakes.At(node, $"Expected [{names}], found {node}");
        return node.Items.Select(Number<float>).ToArray();
    }

    static object ReadColour(ContentNode node)
    {
        if (node.Kind == NodeKind.Text && Colour.TryParse(node.Text, out var colour)) return colour;
        if (node is { Kind: NodeKind.List, Items.Count: 3 or 4 })
        {
            var parts = node.Items.ConvertAll(Number<float>);
            // Alpha is 1, fully opaque, when only three parts are given.
            return new Colour(parts[0], parts[1], parts[2], parts.Count > 3 ? parts[3] : 1);
        }
        throw Mistakes.At(
            node, $"Expected a colour as in \"#FFC440\", \"#FFC44080\" or [red, green, blue], found {node}");
    }

    static object ReadCurve(ContentNode node)
    {
        if (node.Kind == NodeKind.Number) return new Curve(Number<float>(node));
        if (node.Kind != NodeKind.List || node.Items.Count == 0)
            throw Mistakes.At(node, $"Expected a number or a list of keys [time, value], found {node}");
        var keys = new float[node.Items.Count][];
        for (int i = 0; i < keys.Length; i++)
        {
            var key = node.Items[i];
            const string Forms = "[time, value], [time, value, slope] or [time, value, slope before, slope after]";
            if (key is not { Kind: NodeKind.List, Items.Count: >= 2 and <= 4 })
                throw Mistakes.At(key, $"Expected a key: {Forms}, found {key}");
            // Each key keeps its own length of 2 to 4 numbers, which tells how many slopes were
            // written.
            keys[i] = key.Items.Select(Number<float>).ToArray();
            // Times must rise strictly: 0, 1, 1 is refused at the third key. Checking each key
            // against the one before is enough to order the whole list.
            if (i > 0 && keys[i][0] <= keys[i - 1][0])
                throw Mistakes.At(key, "Keys must stand in the order of their times");
        }
        return Curve.Through(keys);
    }
}
