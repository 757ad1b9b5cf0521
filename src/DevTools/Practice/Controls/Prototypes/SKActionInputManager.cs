using Velmora.Battle;
using static Velmora.Battle.ComboInfo;
using static Velmora.Practice.SideViewUnitController;

namespace Velmora.Practice;

/// <summary>Steers a side-view unit: a drag walks or jumps, a tap or a quick swipe is a combo input.</summary>
public sealed class SKActionInputManager : MonoSingleton<SKActionInputManager>
{
    /// <summary>Pixels a second: a finger that rises or falls faster makes the unit jump at once.</summary>
    const float JerkSpeed = 15 * 60;

    /// <summary>Seconds: a shorter swipe is a combo input too.</summary>
    const float QuickSwipe = 0.4f;

    /// <summary>Pixels from its start within which a finger counts as resting.</summary>
    const float RestingReach = 30;

    static readonly Colour restingTint = new(0, 0, 1);

    /// <summary>Pixels that a finger must travel along an axis before the unit moves.</summary>
    [Authored] public float moveThreshHold = 30;

    /// <summary>The portrait that is tinted while the finger rests.</summary>
    [Authored] public Image ownerFace = null!;

    /// <summary>The mark that shows where the finger came down.</summary>
    [Authored] public Image skillIndicator = null!;

    Colour faceColor;

    public SideViewUnitController? controller { get => field.OrNone(); set; }

    protected override void OnEnabled()
    {
        faceColor = ownerFace.Colour;
        Gestures.Tapped += OnTap;
        Gestures.Dragged += OnSwipe;
        Gestures.Swiped += OnSwipeEnd;
        Gestures.Touched += OnTouchDown;
        Gestures.TouchEnded += OnTouchUp;
    }

    protected override void OnDisabled()
    {
        Gestures.Tapped -= OnTap;
        Gestures.Dragged -= OnSwipe;
        Gestures.Swiped -= OnSwipeEnd;
        Gestures.Touched -= OnTouchDown;
        Gestures.TouchEnded -= OnTouchUp;
        OnTouchUp(default);
    }

    void OnTap(Gesture gesture) => controller?.InputAction(EComboInput.Tap);

    void OnSwipe(Gesture gesture)
    {
        var travel = gesture.Travel;
        if (Math.Abs(travel.Y) > moveThreshHold) Jump(travel.Y);
        if (Math.Abs(gesture.Way.Y) >= JerkSpeed * Clock.UnscaledFrameTime) Jump(gesture.Way.Y);
        if (Math.Abs(travel.X) > moveThreshHold)
            controller?.InputMove(travel.X > 0 ? EInputMove.eRightMove : EInputMove.eLeftMove);
    }

    void Jump(float upward) => controller?.InputMove(upward > 0 ? EInputMove.eJump : EInputMove.eJumpDown);

    void OnSwipeEnd(Gesture gesture)
    {
        controller?.InputMove(EInputMove.eStop);
        if (gesture.Duration >= QuickSwipe) return;
        var travel = gesture.Travel;
        if (Math.Abs(travel.X) > moveThreshHold)
            controller?.InputAction(travel.X > 0 ? EComboInput.Right : EComboInput.Left);
        if (Math.Abs(travel.Y) > moveThreshHold)
            controller?.InputAction(travel.Y > 0 ? EComboInput.Up : EComboInput.Down);
    }

    void OnTouchDown(Gesture gesture)
    {
        skillIndicator.SetVisible(true);
        skillIndicator.Position = new(gesture.Start, 0);
        ownerFace.Colour = gesture.Travel.Length() <= RestingReach ? restingTint : faceColor;
    }

    void OnTouchUp(Gesture gesture)
    {
        skillIndicator.SetVisible(false);
        ownerFace.Colour = faceColor;
    }
}
