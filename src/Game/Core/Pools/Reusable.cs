namespace Velmora.Core;

/// <summary>Pools plain objects, so that steady play makes no garbage. They come back as they were left.</summary>
public static class Reusable<T> where T : class, new()
{
    static readonly Stack<T> idle = [];

    // Idle objects may still point at a finished run's scene objects.
    static Reusable() => Runtime.Ended += idle.Clear;

    /// <summary>Makes new ones until so many are idle.</summary>
    public static void Reserve(int count)
    {
        while (idle.Count < count) idle.Push(new());
    }

    public static T Take() => idle.TryPop(out var one) ? one : new();

    public static void Return(T one) => idle.Push(one);
}
