namespace Velmora.Engine;

/// <summary>
/// The state of all keys in this frame, and the text typed in it. No press is lost and their order is kept:
/// events that one frame could not tell apart, such as "a", Tab, "b", are spread over the next frames.
/// </summary>
static class KeyTable
{
    [Flags]
    enum State : byte { Up = 0, Held = 1, Pressed = 2, Repeated = 4 }

    /// <summary>A key's new state, or typed text.</summary>
    readonly record struct KeyEvent(Key Key, State State, string? Text = null)
    {
        public bool IsPress => (State & State.Pressed) != 0;
    }

    static readonly State[] keys = new State[512];
    static readonly Queue<KeyEvent> events = [];

    /// <summary>Whether this frame has an editing key already.</summary>
    static bool hasEditingKey;

    /// <summary>Whether this frame has a press of any key but a modifier.</summary>
    public static bool HasPress { get; private set; }

    public static string Typed { get; private set; } = "";

    public static bool IsAnyDown => keys.AsSpan().ContainsAnyExcept(State.Up);

    public static bool IsPressed(Key key) => Has(key, State.Pressed);
    public static bool IsHeld(Key key) => Has(key, State.Held | State.Pressed);
    public static bool IsTyped(Key key) => Has(key, State.Pressed | State.Repeated);

    static bool Has(Key key, State any) => (keys[(int)key] & any) != 0;

    public static void Press(Key key) => events.Enqueue(new(key, State.Held | State.Pressed));
    public static void Repeat(Key key) => events.Enqueue(new(key, State.Held | State.Repeated));
    public static void Release(Key key) => events.Enqueue(new(key, State.Up));
    public static void Type(string text) => events.Enqueue(new(Key.None, State.Up, text));

    public static void Advance()
    {
        foreach (ref var key in keys.AsSpan()) key &= State.Held;
        Typed = "";
        hasEditingKey = false;
        HasPress = false;
        while (events.TryPeek(out var next) && FitsThisFrame(next)) Apply(events.Dequeue());
    }

    public static void Reset()
    {
        Array.Clear(keys);
        events.Clear();
    }

    static bool FitsThisFrame(in KeyEvent next)
    {
        if (next.Text is not null) return !hasEditingKey;

        // A frame that sees a key press must see Shift and Control as they were at that press.
        if (IsModifier(next.Key)) return !HasPress;
        if (!next.IsPress) return true;
        if (IsEditingKey(next.Key) && (hasEditingKey || Typed != "")) return false;
        return !IsPressed(next.Key);
    }

    static void Apply(in KeyEvent next)
    {
        ref var key = ref keys[(int)next.Key];
        if (next.Text is not null) Typed += next.Text;
        else if (next.State == State.Up) key &= ~State.Held;
        else key |= next.State;

        if (!next.IsPress || IsModifier(next.Key)) return;
        HasPress = true;
        hasEditingKey |= IsEditingKey(next.Key);
    }

    public static bool IsModifier(Key key) => key is >= Key.LeftShift and <= Key.RightSuper;

    /// <summary>
    /// Whether a key changes a text, the caret or the focus, so that its place among the typed characters matters.
    /// </summary>
    static bool IsEditingKey(Key key) => key switch
    {
        Key.Escape or Key.Enter or Key.PadEnter or Key.Tab => true,
        Key.Backspace or Key.Delete or Key.Home or Key.End => true,
        Key.Left or Key.Right => Input.IsTyping,
        _ => false,
    };
}
