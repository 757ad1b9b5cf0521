namespace Velmora.Stage;

/// <summary>Tells a click from a press that is held.</summary>
struct LongTouch
{
    bool isBtnDown;
    float touchAccumTime;

    /// <summary>The press has been a long touch, so its release is no click.</summary>
    public bool HasFired { get; private set; }

    public void Press() => (isBtnDown, touchAccumTime, HasFired) = (true, 0, false);
    public void Release() => isBtnDown = false;

    /// <summary>Call in each frame; true once, when the press has lasted that long.</summary>
    public bool Reaches(float seconds)
    {
        if (!isBtnDown) return false;
        touchAccumTime += Clock.UnscaledFrameTime;
        if (touchAccumTime < seconds) return false;
        (isBtnDown, HasFired) = (false, true);
        return true;
    }

    /// <summary>Call at a click: false if it only ends a long touch.</summary>
    public bool TakeClick()
    {
        bool isClick = !HasFired;
        HasFired = false;
        return isClick;
    }
}
