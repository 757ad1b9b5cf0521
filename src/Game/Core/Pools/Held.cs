namespace Velmora.Core;

/// <summary>
/// A reference to a pooled copy that becomes null when the copy is recycled, even if it is spawned again.
/// </summary>
public readonly struct Held<T>(T? component, int loan) where T : Component
{
    /// <summary>The copy; null once it was recycled or destroyed.</summary>
    public T? OrNone() => component.OrNone() is { } c && MonoObjectPool.LoanOf(c.Object) == loan ? c : null;
}
