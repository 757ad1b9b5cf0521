namespace Velmora.Engine;

/// <summary>Authored data and behaviour on a state of an animator. Each animator has its own copy.</summary>
public abstract class StateSettings
{
    public Animator Animator { get; internal set; } = null!;

    protected internal virtual void OnEntered() { }

    /// <summary>The animator already reads as its new state. Also called when its object goes to sleep or ends.</summary>
    protected internal virtual void OnLeft() { }
}
