namespace Velmora.Core;

/// <summary>What all pools of plain objects share.</summary>
public static class Reusable
{
    /// <summary>Raised to empty all pools; each pool listens.</summary>
    public static event Action? Forgetting;

    static Reusable() => Runtime.Ended += ForgetAll;

    /// <summary>
    /// Empties all pools. Their idle objects still point at whom
    /// they served last, and would keep finished stages in memory.
    /// </summary>
    public static void ForgetAll() => Forgetting?.Invoke();
}

/// <summary>Pools plain objects, so that steady play makes no garbage. They come back as they were left.</summary>
public static class Reusable<T> where T : class, new()
{
    static readonly Stack<T> idle = [];

    static Reusable() => Reusable.Forgetting += idle.Clear;

    /// <summary>Fills the pool until that many objects are idle.</summary>
    public static void Reserve(int count)
    {
        idle.EnsureCapacity(2 * count);     // also for those that are lent now
        while (idle.Count < count) idle.Push(new());
    }

    public static T Take() => idle.TryPop(out var one) ? one : new();

    public static void Return(T one) => idle.Push(one);
}
