/*
 * Turns each frame's input into calls on interface handlers. TakeInput first passes each finger to
 * its PointerTrack, which keeps the state of press and drag between frames, then deals with hover,
 * wheel and keys. Hover and wheel need no track and share one PointerData, which TurnWheel fills
 * in. Begin clears the static tracks, focus and key scope.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>Turns fingers, wheel and keys into interface events. Runs after <see cref="InputPart"/>.</summary>
public sealed class PointerPart : EnginePart
{
    readonly PointerData mouse = new(0);
    SceneObject? hovered;

    protected internal override void Begin()
    {
        Gestures.ElementAt = static point => Canvases.GraphicAt(point)?.Object;
        PointerTracks.Reset();
        Selection.Reset();
        KeyNavigation.Reset();
    }

    /// <summary>Ends all presses and drags, without a click or drop.</summary>
    public static void LetGo() => PointerTracks.LetGo();

    protected internal override void TakeInput()
    {
        Joystick.ReportAll();
        foreach (ref readonly var finger in Input.Fingers) Follow(finger);
        // While the pointer is held, the hovered object stays as it was, so it hears of the mouse
        // leaving only afterwards.
        if (!Input.PointerHeld) Hover(Gestures.ElementAt(Input.PointerPosition));
        if (Input.Wheel != 0) TurnWheel();
        InputField.TakeKeys();
        // A press in this frame has already moved the focus, so Enter acts on the new one.
        KeyNavigation.TakeKeys();
    }

    static void Follow(in Finger finger)
    {
        var track = PointerTracks.Of(finger.Index);
        if (finger.Phase == FingerPhase.Started) track.Press(finger.Position);
        else if (finger.Phase == FingerPhase.Down) track.Hold(finger.Position, finger.Way);
        else track.Release(finger.Position, finger.Way);
    }

    void TurnWheel()
    {
        mouse.Position = Input.PointerPosition;
        mouse.Wheel = Input.Wheel;
        mouse.Over = Gestures.ElementAt(mouse.Position);
        HandlerSearch.Above<IWheeled>(mouse.Over).Tell<IWheeled>(mouse, static (h, d) => h.OnWheel(d));
    }

    void Hover(SceneObject? over)
    {
        var now = HandlerSearch.Above<IHovered>(over);
        // Moving between two graphics below the same handler raises nothing.
        if (now == hovered) return;
        hovered.Tell<IHovered>(mouse, static (h, _) => h.OnHovered(false));
        hovered = now;
        hovered.Tell<IHovered>(mouse, static (h, _) => h.OnHovered(true));
    }

    /// <summary>Moves scroll views before the frame's layout, because a list that scrolls may need new rows.</summary>
    protected internal override void Layout() => ScrollViews.Advance(Clock.UnscaledFrameTime);
}
