using System.Numerics;

namespace Velmora.Engine;

/// <summary>Scales a widget down while it is pressed and springs it back. A main button can also pulse.</summary>
public class PressMotion : WidgetLook
{
    /// <summary>
    /// The size of the widget while it is pressed, as a factor, and the seconds that it takes to get there.
    /// </summary>
    [Authored] public float pressed = 0.97f, pressTime = 0.05f;

    /// <summary>
    /// The size of the widget right after the release, as a factor,
    /// and the seconds that it takes to get back from there.
    /// </summary>
    [Authored] public float released = 1.03f, releaseTime = 0.18f;

    /// <summary>How much the widget grows with each breath, as a part of its size; 0 = it doesn't breathe.</summary>
    [Authored] public float breath;

    /// <summary>Seconds that each breath takes.</summary>
    [Authored] public float breathTime = 1.6f;

    EasedValue size = new(1);
    bool isDown;
    float breathing;
    Vector3 rest, shown;

    protected internal override void OnDisabled()
    {
        size.Jump(1);
        Resize(1);
    }

    protected internal override void Show(WidgetState state, bool atOnce)
    {
        if (isDown == (state == WidgetState.Pressed)) return;
        isDown = !isDown;
        breathing = 0;
        if (!isDown) size.Jump(released);
        size.Go(isDown ? pressed : 1, atOnce ? 0 : isDown ? pressTime : releaseTime);
    }

    protected internal override void OnFrame()
    {
        if (!size.IsMoving && (breath == 0 || isDown) && shown == rest * size.Now) return;
        size.Advance(Clock.UnscaledFrameTime);
        if (!size.IsMoving) breathing += Clock.UnscaledFrameTime;
        Resize(size.Now * (1 + breath * (0.5f - 0.5f * MathF.Cos(breathing * MathF.Tau / breathTime))));
    }

    /// <summary>Sets the widget's size. If other code has scaled the widget, that becomes its scale at rest.</summary>
    void Resize(float factor)
    {
        if (Placement.LocalScale != shown) rest = Placement.LocalScale;
        Placement.LocalScale = shown = rest * factor;
    }
}
