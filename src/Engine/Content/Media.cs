/*
 * Lets callers that hold only a Type reach the static members of IMedium, by closing a generic
 * method over that type with reflection and caching the outcome, null for other types included.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Velmora.Engine;

/// <summary>How a type of media is read, found once for each type that has <see cref="IMedium{TSelf}"/>.</summary>
sealed record Media(IReadOnlyList<string> Extensions, Func<MediaFile, object> Read)
{
    static readonly ConcurrentDictionary<Type, Media?> known = new();

    public static Media? Of(Type type) => known.GetOrAdd(type, static t => IsMedium(t) ? Describe(t) : null);

    public static IReadOnlyList<string> ExtensionsOf(Type type) => Of(type)?.Extensions ?? [];

    /// <summary>
    /// A class that merely inherits the IMedium of its base is refused, as it would break the
    /// constraint of For.
    /// </summary>
    static bool IsMedium(Type type) => type.GetInterfaces().Any(i =>
        i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IMedium<>) && i.GenericTypeArguments[0] == type);

    static Media Describe(Type type)
    {
        var method = typeof(Media).GetMethod(nameof(For), BindingFlags.Static | BindingFlags.NonPublic)!;
        return (Media)method.MakeGenericMethod(type).Invoke(null, null)!;
    }

    static Media For<T>() where T : class, IMedium<T> => new(T.Extensions, T.Read);
}
