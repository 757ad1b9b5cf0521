namespace Velmora.Stage;

/// <summary>Tells a click from a press that is held.</summary>
struct LongTouch
{
    bool isBtnDown, longTouch;
    float touchAccumTime;

    public void Press() => (isBtnDown, touchAccumTime, longTouch) = (true, 0, false);

    /// <summary>Call in each frame; true once, when the press has lasted that long.</summary>
    public bool Reaches(float seconds)
    {
        if (!isBtnDown) return false;
        touchAccumTime += Clock.UnscaledFrameTime;
        if (touchAccumTime < seconds) return false;
        (isBtnDown, longTouch) = (false, true);
        return true;
    }

    /// <summary>The end of a long touch is no click.</summary>
    public void Release(PointerData data)
    {
        if (longTouch) data.Pressed = null;
        this = default;
    }
}
