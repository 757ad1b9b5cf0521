namespace Velmora.Core;

/// <summary>A pooled copy that may be given back, and taken by someone else, while it is still remembered here.</summary>
public readonly struct Held<T>(T? component, int loan) where T : Component
{
    /// <summary>None once the copy was given back or destroyed.</summary>
    public T? OrNone() => component.OrNone() is { } c && MonoObjectPool.LoanOf(c.Object) == loan ? c : null;
}
