namespace Velmora.Stage;

/// <summary>Tells a click from a press that is held.</summary>
struct LongTouch
{
    bool isBtnDown, longTouch;
    float touchAccumTime;

    public void Press()
    {
        isBtnDown = true;
        touchAccumTime = 0;
        longTouch = false;
    }

    /// <summary>Whether the press has just lasted that long. Call it in each frame; it is true only once.</summary>
    public bool Reaches(float seconds)
    {
        if (!isBtnDown) return false;
        touchAccumTime += Clock.UnscaledFrameTime;
        if (touchAccumTime < seconds) return false;
        isBtnDown = false;
        longTouch = true;
        return true;
    }

    /// <summary>Ends the press. That of a long touch is no click.</summary>
    public void Release(PointerData data)
    {
        if (longTouch) data.Pressed = null;
        this = default;
    }
}
