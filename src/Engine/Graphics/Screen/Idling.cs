using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// Without a graphics card, a menu that nobody touches is drawn 20 times a second only: its idle animations are slow.
/// The game itself runs on at the full rate, and the first input brings every frame back.
/// </summary>
sealed class Idling
{
    /// <summary>
    /// Seconds without input after which fewer frames are drawn. The animations that a click starts are over by then.
    /// </summary>
    const double After = 2;

    /// <summary>
    /// Seconds between two drawn frames: a little less than three
    /// frames, so that it is always the third that gets drawn.
    /// </summary>
    const double Interval = 0.045;

    double lastActive, lastDrawn;
    Vector2 pointer;

    /// <summary>Whether this frame is not drawn. Ask once a frame, after the input was taken.</summary>
    public bool SkipsFrame()
    {
        if (Camera.Active.Count > 0 || HasInput()) lastActive = Clock.RealTime;
        pointer = Input.PointerPosition;
        bool isIdle = Gpu.IsSoftware && Clock.RealTime - lastActive > After;
        if (isIdle && Clock.RealTime - lastDrawn < Interval) return true;
        lastDrawn = Clock.RealTime;
        return false;
    }

    bool HasInput() =>
        Input.PointerPosition != pointer || !Input.Fingers.IsEmpty || Input.Wheel != 0 || KeyTable.IsAnyDown;
}
