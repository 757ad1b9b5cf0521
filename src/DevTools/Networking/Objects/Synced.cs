namespace Velmora.DevTools;

/// <summary>State of a <see cref="SharedObject"/> that the host sets and its observers follow.</summary>
public abstract class Synced
{
    /// <summary>Whether the value has changed since the observers were last told.</summary>
    internal bool HasChanged { get; set; }

    internal abstract void Write(WireWriter writer);

    internal abstract void Read(WireReader reader);

    public static Synced<int> Int(int initial = 0) => new(initial, (w, value) => w.Int(value), r => r.Int());

    public static Synced<float> Float(float initial) => new(initial, (w, value) => w.Float(value), r => r.Float());

    public static Synced<string> Text(string initial) => new(initial, (w, value) => w.Text(value), r => r.Text());

    public static Synced<Vector3> Vector(Vector3 initial = default) =>
        new(initial, (w, value) => w.Vector(value), r => r.Vector());
}

/// <summary>A single synchronised value.</summary>
public sealed class Synced<T>(T initial, Action<WireWriter, T> write, Func<WireReader, T> read) : Synced
{
    public T Value
    {
        get;
        set
        {
            HasChanged |= !EqualityComparer<T>.Default.Equals(field, value);
            field = value;
        }
    } = initial;

    internal override void Write(WireWriter writer) => write(writer, Value);

    internal override void Read(WireReader reader) => Value = read(reader);
}
