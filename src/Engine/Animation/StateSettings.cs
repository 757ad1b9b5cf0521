namespace Velmora.Engine;

/// <summary>Authored data and behaviour on a state of an animator. Each animator has its own copy.</summary>
[ContentKind]
public abstract class StateSettings
{
    public Animator Animator { get; private set; } = null!;

    protected internal virtual void OnEntered() { }

    /// <summary>
    /// Called when the state is left; the animator already reports the
    /// new one. Also called when the animator is disabled or destroyed.
    /// </summary>
    protected internal virtual void OnLeft() { }

    internal StateSettings For(Animator animator)
    {
        var copy = ValueCopy<StateSettings>.Of(this);
        copy.Animator = animator;
        return copy;
    }
}
