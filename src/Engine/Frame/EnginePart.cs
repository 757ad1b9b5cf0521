namespace Velmora.Engine;

/// <summary>
/// A system that takes part in the frame: contacts, animation, layout, the picture, the sound device.
/// What a run needs is plugged in at its start, so the same game runs with or without a window. Phases in the order of
/// a frame.
/// </summary>
public abstract class EnginePart
{
    protected internal virtual void Begin() { }

    /// <summary>Touch, gesture and joystick reports first, then pointer events of the interface, then keys.</summary>
    protected internal virtual void TakeInput() { }

    /// <summary>After the physics hooks of each step: finds which volumes touch now.</summary>
    protected internal virtual void FindContacts() { }
    protected internal virtual void ReportContacts() { }

    /// <summary>Animators and tweens: transitions, hooks, clip events, then the written fields and poses.</summary>
    protected internal virtual void Animate() { }

    /// <summary>Scroll views move, changed layouts are computed.</summary>
    protected internal virtual void Layout() { }

    /// <summary>Particles and trails advance; then the picture is drawn.</summary>
    protected internal virtual void Effects() { }
    protected internal virtual void Draw() { }

    protected internal virtual void End() { }
}
