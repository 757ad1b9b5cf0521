namespace Velmora.Engine;

/// <summary>
/// Up to 32 named layers, for collisions, raycasts and camera culling. The game names them in its content.
/// </summary>
public static class Layers
{
    static readonly List<string> names = ["Default"];
    static readonly int[] meets = new int[32];

    public static IReadOnlyList<string> Names => names;

    /// <summary>The number of a layer; −1 when there is none of that name.</summary>
    public static int Number(string name) => names.IndexOf(name);

    /// <summary>Adds a layer, or gives the number of the one that has this name.</summary>
    public static int Define(string name)
    {
        if (Number(name) is >= 0 and var known) return known;
        if (names.Count == 32)
            throw new InvalidOperationException($"No room for layer \"{name}\": there are 32 already");
        names.Add(name);
        return names.Count - 1;
    }

    /// <summary>Lets volumes on these two layers report contacts to each other, from now on.</summary>
    public static void LetMeet(int a, int b)
    {
        meets[a] |= 1 << b;
        meets[b] |= 1 << a;
    }

    /// <summary>The layers that this one reports contacts with, one bit each.</summary>
    public static int MeetingWith(int layer) => meets[layer];

    /// <summary>The layers as rays and cameras take them, one bit each.</summary>
    public static int Mask(params ReadOnlySpan<string> layers)
    {
        int mask = 0;
        foreach (var name in layers)
            mask |= Number(name) is >= 0 and var layer
                ? 1 << layer
                : throw new ArgumentException($"There is no layer \"{name}\". Layers: {string.Join(", ", names)}");
        return mask;
    }

    internal static void Clear()
    {
        names.RemoveRange(1, names.Count - 1);
        Array.Clear(meets);
    }
}
