/*
 * Turns finger gestures into hero orders and into the holding, aiming and release of the charged
 * skill. Listen and StopListening must be paired, since they add and remove the same four
 * handlers. A touch that starts off the interface gets a pooled record, which collects positions
 * while the finger is down and goes back to the pool when it lifts or on Forget. Fingers without a
 * record can still steer an aimed skill's cancelling, but never swipe or release.
 */
using static Velmora.Battle.EnityController_VorrinStyle;

namespace Velmora.Battle;

/// <summary>Reads flicks, double taps and holds from the fingers; the mouse is one of them.</summary>
sealed class TouchInput(HeroOrders orders, ChargedSkill chargedSkill, ControlWidgets widgets, ControlUses uses)
{
    /// <summary>The fingers that came down on the battlefield, not on the interface.</summary>
    readonly Dictionary<int, CustomTouchData> dicTouchDatas = [];

    public void Listen()
    {
        Gestures.TouchStarted += On_TouchStart;
        Gestures.Touched += On_TouchDown;
        Gestures.TouchEnded += On_TouchUp;
        Gestures.DoubleTapped += On_DoubleTap;
    }

    public void StopListening()
    {
        Gestures.TouchStarted -= On_TouchStart;
        Gestures.Touched -= On_TouchDown;
        Gestures.TouchEnded -= On_TouchUp;
        Gestures.DoubleTapped -= On_DoubleTap;
    }

    /// <summary>
    /// Drops the touches in progress: a finger still down has no record afterwards, so its lift
    /// gives no swipe.
    /// </summary>
    public void Forget()
    {
        foreach (var touch in dicTouchDatas.Values) Reusable<CustomTouchData>.Return(touch);
        dicTouchDatas.Clear();
    }

    void On_TouchStart(Gesture gesture)
    {
        if (widgets.IsGestureOverGui(gesture.Element)) return;
        var touch = dicTouchDatas[gesture.Finger] = Reusable<CustomTouchData>.Take();
        touch.Clear();
    }

    void On_TouchDown(Gesture gesture)
    {
        // Noted before the lookup, so fingers that started on the interface count as input too.
        uses.NoteInput();
        if (!dicTouchDatas.TryGetValue(gesture.Finger, out var touch)) return;
        touch.Add(gesture.Position);

        if (!chargedSkill.IsAiming)
        {
            // Checked anew at each call, so a finger that slides from the field onto the interface
            // stops feeding the hold.
            bool isOnField = widgets.IsStickShown && !widgets.IsGestureOverGui(gesture.Element);
            if (isOnField) chargedSkill.Hold(gesture.Position);
        }
        else if (!widgets.IsCancelArea(gesture.Element)) chargedSkill.chargeInput.Follow(gesture);
    }

    void On_TouchUp(Gesture gesture)
    {
        dicTouchDatas.Remove(gesture.Finger, out var touch);
        bool isFromField = touch is not null;

        // The cancel area comes first: a lift there gives neither a release nor a swipe.
        if (widgets.IsCancelArea(gesture.Element)) chargedSkill._CancelChargeSkill();
        else if (!IsSkillBtn(gesture, isFromField))
        {
            if (touch is not null) Lift(gesture, touch);
            chargedSkill._CancelChargeSkill();
        }
        if (touch is not null) Reusable<CustomTouchData>.Return(touch);
    }

    void Lift(Gesture gesture, CustomTouchData touch)
    {
        touch.Add(gesture.Position);
        if (chargedSkill.IsAiming)
        {
            // The aim takes the lift's gesture before the release.
            chargedSkill.chargeInput.Follow(gesture);
            chargedSkill.Release();
        }
        else if (touch.FindFlick(ControlSpace.DASH_LENGTH) is { } flick)
            orders.Swipe(ControlSpace.MouseMoveToWorldDirection(flick));
    }

    /// <summary>Whether the touch works a skill button, and so must leave the aimed skill alone.</summary>
    bool IsSkillBtn(Gesture gesture, bool isFromField) =>
        (widgets.IsSkillButton(gesture.Element) && (!isFromField || gesture.Fingers > 1))
        || (uses.IsForced(EControl.eChargeSkill) && gesture.IsOverUi);

    void On_DoubleTap(Gesture gesture)
    {
        if (!widgets.IsGestureOverGui(gesture.Element)) orders.DoubleTap();
    }
}
