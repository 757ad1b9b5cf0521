using System.Numerics;

namespace Velmora.Engine;

/// <summary>How touches are read and which keys steer.</summary>
[ContentKind]
public sealed class InputSettings : DataAsset
{
    /// <summary>Seconds between the ends of two taps that make a double tap.</summary>
    [Authored] public float doubleTapTime = 0.3f;

    /// <summary>A finger that strays farther does not tap, and taps farther apart are two single ones. In pixels of the picture.</summary>
    [Authored] public float tapReach = 60;

    /// <summary>Keys that push the joystick.</summary>
    [Authored] public List<Key> up = [Key.W, Key.Up], down = [Key.S, Key.Down], left = [Key.A, Key.Left], right = [Key.D, Key.Right];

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
