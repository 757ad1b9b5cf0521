namespace Velmora.Engine;

/// <summary>
/// A system that takes part in the frame: contacts, animation, layout, the picture, the sound device.
/// What a run needs is plugged in at its start, so the same game runs with or without a window. Phases in the order of
/// a frame.
/// </summary>
public abstract class EnginePart
{
    protected internal virtual void Begin() { }

    /// <summary>
    /// Reports the input: first touches, gestures and the joystick, then pointer events of the interface, then keys.
    /// </summary>
    protected internal virtual void TakeInput() { }

    /// <summary>Finds which volumes touch now. Called after the physics hooks of each step.</summary>
    protected internal virtual void FindContacts() { }
    protected internal virtual void ReportContacts() { }

    /// <summary>Moves animators and tweens on: transitions, hooks, clip events, then fields and poses.</summary>
    protected internal virtual void Animate() { }

    /// <summary>Moves scroll views, and computes changed layouts.</summary>
    protected internal virtual void Layout() { }

    /// <summary>Moves particles and trails on, and then draws the picture.</summary>
    protected internal virtual void Effects() { }
    protected internal virtual void Draw() { }

    protected internal virtual void End() { }
}
