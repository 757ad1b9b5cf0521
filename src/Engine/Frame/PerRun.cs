namespace Velmora.Engine;

/// <summary>
/// A static field's value that belongs to one run: when the run ends it gets its initial value again, so that the next
/// run in this process begins clean. For the main thread.
/// </summary>
/// <remarks>
/// A list of active objects is a plain field: they leave it as they are disabled, and a run's end disables all.
/// </remarks>
/// <example><c>static readonly PerRun&lt;bool&gt; wasShown = new();</c></example>
public sealed class PerRun<T>
{
    /// <summary>A field, so that it costs no more than a plain static one.</summary>
    public T Value;

    /// <summary>Begins with null, 0 or false.</summary>
    public PerRun() : this(default(T)!) { }

    /// <summary>For values that nobody changes inside, such as numbers and texts.</summary>
    public PerRun(T initial) : this(() => initial) { }

    /// <param name="initial">Makes a new one for each run, such as an empty list.</param>
    public PerRun(Func<T> initial)
    {
        Value = initial();
        Runtime.Ended += () => Value = initial();
    }
}
