namespace Velmora.Core;

/// <summary>Operations on lists and texts.</summary>
public static class GenericExtensions
{
    /// <summary>Removes the first such element; the others keep their order.</summary>
    public static void RemoveUnorder<T>(this List<T>? list, T item) => list?.Remove(item);

    /// <summary>Shuffles with the current seeded stream. Client and server must draw the same numbers here.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        var random = ZManagedRandom.currentRandom;
        if (list.Count == 2)
        {
            if (random.Range(0, 1) == 1) (list[0], list[1]) = (list[1], list[0]);
            return;
        }
        for (int pass = 0; pass < 5; pass++)
            for (int i = 0; i < list.Count; i++)
            {
                int j = random.Range(0, list.Count - 1);
                (list[i], list[j]) = (list[j], list[i]);
            }
    }

    /// <summary>The element at this index; the default for one out of range.</summary>
    public static T? GetAt<T>(this IReadOnlyList<T> list, int index) =>
        index >= 0 && index < list.Count ? list[index] : default;

    /// <summary>A random element, drawn outside all seeded streams; the default for an empty list.</summary>
    public static T? RandomSelect<T>(this IReadOnlyList<T> list) => list.GetAt(Chance.Between(0, list.Count));

    /// <summary>A number for a text that is the same in every run and on every device.</summary>
    public static int GetStableHashCode(this string text)
    {
        int hash = 23;
        foreach (char c in text) hash = unchecked(hash * 31 + c);
        return hash;
    }

    /// <summary>The keys that more than one element has, each once.</summary>
    public static IEnumerable<TKey> FindDuplicates<T, TKey>(this IEnumerable<T> list, Func<T, TKey> keySelector) =>
        list.GroupBy(keySelector).Where(g => g.Skip(1).Any()).Select(g => g.Key);

    public static bool HasDuplicates<T>(this IReadOnlyCollection<T> list) => list.Distinct().Count() < list.Count;

    public static bool IsInRange<T>(this (T min, T max) range, T value) where T : IComparable<T> =>
        value.IsInRange(range.min, range.max);
    public static bool IsInRange<T>(this T value, T min, T max) where T : IComparable<T> =>
        min.CompareTo(value) <= 0 && max.CompareTo(value) >= 0;

    public static bool IsNullOrEmpty<T>(this IEnumerable<T>? sequence) => sequence is null || !sequence.Any();
}
