/*
 * Turns a content node into a boxed value of an enumeration type, or throws a mistake at the node
 * that lists or hints at the valid names.
 */
namespace Velmora.Engine;

/// <summary>Reads enumerations by name or number; flags as "A, B" or ["A", "B"].</summary>
static class EnumReader
{
    public static object Read(Type type, ContentNode node)
    {
        bool isFlags = type.IsDefined(typeof(FlagsAttribute), false);
        switch (node.Kind)
        {
            // Flags take whole numbers without a named value, such as 3 for 1 and 2 together.
            // Other enumerations need a declared value, and 1.5 falls through to the mistake
            // below.
            case NodeKind.Number when long.TryParse(node.Text, out long number) && (isFlags || IsDefined(type, number)):
                return Enum.ToObject(type, number);
            case NodeKind.Text when !isFlags:
                return One(type, node.Text, node);
            case NodeKind.Text:
                var names =
                    node.Text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
                return Join(type, names.Select(name => One(type, name, node)));
            case NodeKind.List when isFlags:
                return Join(type, node.Items.Select(item => One(type, item.Text, item)));
            default:
                throw Mistakes.At(
                    node, $"{node} is not a {type.Name}. There are: {string.Join(", ", Enum.GetNames(type))}");
        }
    }

    /// <summary>
    /// The name must match exactly, case included. Checking first matters, because Enum.Parse alone
    /// would also take "7" or "A, B".
    /// </summary>
    static object One(Type type, string name, ContentNode at) =>
        Enum.GetNames(type).Contains(name)
            ? Enum.Parse(type, name)
            : throw Mistakes.Unknown(at, $"There is no {type.Name} \"{name}\"", name, Enum.GetNames(type));

    static bool IsDefined(Type type, long number) =>
        Enum.IsDefined(type, Convert.ChangeType(number, Enum.GetUnderlyingType(type)));

    /// <summary>
    /// Values 1 and 4 give 5; an empty list gives 0.
    /// </summary>
    static object Join(Type type, IEnumerable<object> flags) =>
        Enum.ToObject(type, flags.Aggregate(0L, (sum, flag) => sum | Convert.ToInt64(flag)));
}
