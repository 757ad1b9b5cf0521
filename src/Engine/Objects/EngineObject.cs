namespace Velmora.Engine;

/// <summary>
/// Anything that content can name and code can destroy: scene objects, components, data assets.
/// A reference to a destroyed one equals null in every comparison; its plain fields stay readable.
/// </summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>The number of the object. It is unique in the run and never used again, also for templates.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    /// <summary>Whether the object was destroyed. Then every reference to it equals null.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>
    /// The copy made of this one while a tree is being copied, else null. See <see cref="TreeCopier"/>.
    /// </summary>
    internal EngineObject? CopyInProgress;

    static bool Lives(EngineObject? o) => o is not null && !o.IsDestroyed;

    public static bool operator ==(EngineObject? a, EngineObject? b) =>
        ReferenceEquals(a, b) || (!Lives(a) && !Lives(b));
    public static bool operator !=(EngineObject? a, EngineObject? b) => !(a == b);
    public static implicit operator bool([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] EngineObject? o) =>
        Lives(o);

    public sealed override bool Equals(object? other) => ReferenceEquals(this, other);
    public sealed override int GetHashCode() => Id;
    public override string ToString() => $"{GetType().Name} {Name}";
}

public static class EngineObjectExtensions
{
    /// <summary>
    /// The object, or null if it was destroyed. For patterns, ?. and ??, which ignore the overloaded operators.
    /// </summary>
    public static T? OrNone<T>(this T? o) where T : EngineObject => o is { IsDestroyed: false } ? o : null;
}
