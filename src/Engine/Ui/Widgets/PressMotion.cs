using System.Numerics;

namespace Velmora.Engine;

/// <summary>Scales a widget down while it is pressed and springs it back. A main button can also pulse.</summary>
public class PressMotion : WidgetLook
{
    /// <summary>Size while pressed, and the seconds to get there.</summary>
    [Authored] public float pressed = 0.97f, pressTime = 0.05f;

    /// <summary>Size right after the release, and the seconds to get back from it.</summary>
    [Authored] public float released = 1.03f, releaseTime = 0.18f;

    /// <summary>How much it grows with each breath; 0 = it doesn't breathe.</summary>
    [Authored] public float breath;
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

    /// <summary>If other code has scaled the widget, that becomes its rest scale.</summary>
    void Resize(float factor)
    {
        if (Placement.LocalScale != shown) rest = Placement.LocalScale;
        Placement.LocalScale = shown = rest * factor;
    }
}
