namespace Velmora.Engine;

/// <summary>The state of all keys in this frame. A key that goes down and up between two frames still counts as pressed.</summary>
static class KeyTable
{
    [Flags]
    enum State : byte { Up = 0, Held = 1, Pressed = 2, Repeated = 4 }

    readonly record struct Entry(Key Key, State State);

    static readonly State[] keys = new State[512];
    static readonly List<Entry> reports = [];

    public static bool IsPressed(Key key) => (keys[(int)key] & State.Pressed) != 0;
    public static bool IsHeld(Key key) => (keys[(int)key] & (State.Held | State.Pressed)) != 0;
    public static bool IsTyped(Key key) => (keys[(int)key] & (State.Pressed | State.Repeated)) != 0;

    public static void Press(Key key) => reports.Add(new(key, State.Held | State.Pressed));
    public static void Repeat(Key key) => reports.Add(new(key, State.Held | State.Repeated));
    public static void Release(Key key) => reports.Add(new(key, State.Up));

    public static void Advance()
    {
        foreach (ref var key in keys.AsSpan()) key &= State.Held;
        foreach (var (key, state) in reports)
            keys[(int)key] = state == State.Up ? keys[(int)key] & ~State.Held : keys[(int)key] | state;
        reports.Clear();
    }

    public static void Reset()
    {
        Array.Clear(keys);
        reports.Clear();
    }
}
