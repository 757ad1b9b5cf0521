using System.Numerics;

namespace Velmora.Engine;

public enum TouchKind
{
    /// <summary>A finger that rests as long as the key is held.</summary>
    Hold,

    /// <summary>Two quick taps.</summary>
    DoubleTap,

    /// <summary>A quick stroke in the direction in which the steering keys point, or pointed last.</summary>
    Flick,
}

/// <summary>A key and the touch that it makes.</summary>
[ContentKind]
public sealed class TouchKey
{
    /// <summary>The key on the keyboard.</summary>
    [Authored] public Key key;

    /// <summary>The touch that the key makes.</summary>
    [Authored] public TouchKind touch;

    /// <summary>Pixels that a flick is long, in a picture 1080 wide.</summary>
    [Authored] public float length = 300;

    bool isDown;

    /// <summary>The number of the key's finger. Each has its own, so that the mouse works at the same time.</summary>
    int Finger => 100 + (int)key;

    internal void Press(Vector2 at)
    {
        InputFeed.Press(Finger, at);
        isDown = touch == TouchKind.Hold;
        if (isDown) return;
        if (touch == TouchKind.Flick) InputFeed.Move(Finger, at + Input.Heading * (length * Screen.Width / 1080));
        InputFeed.Release(Finger);
        if (touch != TouchKind.DoubleTap) return;
        InputFeed.Press(Finger, at);
        InputFeed.Release(Finger);
    }

    internal void Release()
    {
        if (isDown) InputFeed.Release(Finger);
        isDown = false;
    }
}
