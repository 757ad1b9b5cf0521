using System.Numerics;

namespace Velmora.Engine;

/// <summary>How touches are read, and which keys stand behind the named axes and buttons.</summary>
public sealed class InputSettings : DataAsset
{
    /// <summary>Seconds between the ends of two taps that make a double tap.</summary>
    [Authored] public float doubleTapTime = 0.3f;

    /// <summary>
    /// Pixels that a finger may stray and still tap, and that two
    /// taps of a double tap may lie apart, in a picture 1080 wide.
    /// </summary>
    [Authored] public float tapReach = 60;

    /// <summary>The keys of each named axis. "Horizontal" and "Vertical" push the joystick.</summary>
    [Authored]
    public Dictionary<string, KeyAxis> axes = new()
    {
        ["Horizontal"] = new() { less = [Key.A, Key.Left], more = [Key.D, Key.Right] },
        ["Vertical"] = new() { less = [Key.S, Key.Down], more = [Key.W, Key.Up] },
    };

    /// <summary>The keys of each named button; any one of them works it.</summary>
    [Authored] public Dictionary<string, List<Key>> buttons = [];

    public List<Key> KeysOf(string button) =>
        buttons.GetValueOrDefault(button)
        ?? throw new ArgumentException($"The input settings have no button \"{button}\"");

    internal KeyAxis AxisOf(string name) =>
        axes.GetValueOrDefault(name)
        ?? throw new ArgumentException($"The input settings have no axis \"{name}\"");

    internal bool IsNear(Vector2 a, Vector2 b) => Vector2.Distance(a, b) <= tapReach * Screen.Width / 1080;
}

/// <summary>The keys that pull a value toward -1 and toward 1.</summary>
[ContentKind]
public sealed class KeyAxis
{
    [Authored] public List<Key> less = [], more = [];
}
