namespace Velmora.Engine;

/// <summary>Keys by their label in an English layout. The numbers are those of the window library.</summary>
public enum Key : short
{
    None = 0,
    Space = 32, Apostrophe = 39, Comma = 44, Minus, Period, Slash,
    Digit0 = 48, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Semicolon = 59, Equal = 61,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    LeftBracket, Backslash, RightBracket, Grave = 96,
    Escape = 256, Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up, PageUp, PageDown, Home, End,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Pad0 = 320, Pad1, Pad2, Pad3, Pad4, Pad5, Pad6, Pad7, Pad8, Pad9, PadEnter = 335,
    LeftShift = 340, LeftControl, LeftAlt, LeftSuper, RightShift, RightControl, RightAlt, RightSuper,

    /// <summary>The right mouse button, read and bound like a key.</summary>
    MouseRight = 400,

    /// <summary>The left mouse button. It is fed as finger 0; by this name it can be read and bound too.</summary>
    MouseLeft,
}
