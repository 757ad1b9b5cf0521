using System.Numerics;

namespace Velmora.Engine;

/// <summary>How touches are read and which keys steer.</summary>
public sealed class InputSettings : DataAsset
{
    /// <summary>Seconds between the ends of two taps that make a double tap.</summary>
    [Authored] public float doubleTapTime = 0.3f;

    /// <summary>
    /// How far a tap may move, and how far apart the two of a double tap may be; in pixels at width 1080.
    /// </summary>
    [Authored] public float tapReach = 60;

    /// <summary>Keys that push the joystick.</summary>
    [Authored] public List<Key> up = [Key.W, Key.Up], down = [Key.S, Key.Down];
    [Authored] public List<Key> left = [Key.A, Key.Left], right = [Key.D, Key.Right];

    internal bool IsNear(Vector2 a, Vector2 b) => Vector2.Distance(a, b) <= tapReach * Screen.Width / 1080;

    internal Vector2 Stick()
    {
        if (Input.IsTyping) return default;
        var pull = new Vector2(Held(right) - Held(left), Held(up) - Held(down));
        return pull.LengthSquared() > 1 ? Vector2.Normalize(pull) : pull;
    }

    static int Held(List<Key> keys)
    {
        foreach (var key in keys) if (Input.IsHeld(key)) return 1;
        return 0;
    }
}
