namespace Velmora.Engine;

/// <summary>Authored data and behaviour on a state of an animator. Each animator has its own copy.</summary>
[ContentKind]
public abstract class StateSettings
{
    public Animator Animator { get; private set; } = null!;

    protected internal virtual void OnEntered() { }

    /// <summary>The animator already reports its new state. Also called when it is disabled or destroyed.</summary>
    protected internal virtual void OnLeft() { }

    internal StateSettings For(Animator animator)
    {
        var copy = ValueCopy<StateSettings>.Of(this);
        copy.Animator = animator;
        return copy;
    }
}
