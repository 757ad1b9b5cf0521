namespace Velmora.Stage;

/// <summary>Lifts its button while the mouse or the keyboard focus is on it.</summary>
public sealed class HoverLift : UiComponent
{
    [Authored] public Button button = null!;

    /// <summary>
    /// Canvas units by which the button is lifted. It must take hits this far below its rectangle, or it would flutter.
    /// </summary>
    [Authored] public float height = 20;

    /// <summary>Canvas units a second at which the button is lifted.</summary>
    [Authored] public float speed = 220;

    [Authored] public AudioInstance? sound;

    float lift;
    bool wasUp;

    bool IsUp =>
        button.State is WidgetState.Hovered or WidgetState.Pressed
        || (Selection.IsByKeys && Selection.Current == button.Object);

    protected override void OnFrame()
    {
        if (IsUp && !wasUp) AudioSystem.PlayAudio(sound);
        wasUp = IsUp;
        float step = speed * Clock.UnscaledFrameTime;
        LiftTo(Math.Clamp(wasUp ? lift + step : lift - step, 0, height));
    }

    protected override void OnDisabled() => LiftTo(0);

    void LiftTo(float now)
    {
        if (now != lift) Placement.AnchoredPosition += new Vector2(0, now - lift);
        lift = now;
    }
}
