namespace Velmora.Stage;

/// <summary>
/// Tells when presses are still meant for the fight, just after a choice has come up. A player who keeps clicking is
/// held off until he pauses, but never for long.
/// </summary>
public sealed class HasteGuard : Component
{
    /// <summary>Real seconds after the opening in which presses do nothing: at least, and at most.</summary>
    [Authored] public float shortest = 0.4f, longest = 1.2f;

    /// <summary>Real seconds without a press that must pass after one that did nothing.</summary>
    [Authored] public float calm = 0.3f;

    float age, lockedUntil;

    public bool LocksInput => age < lockedUntil;

    public void Raise()
    {
        age = 0;
        lockedUntil = shortest;
    }

    /// <summary>Begins anew, also after a pause: the double click on "Continue" must not reach a card.</summary>
    protected override void OnEnabled() => Raise();

    protected override void OnFrame()
    {
        if (LocksInput && Input.PointerPressed) lockedUntil = Math.Clamp(age + calm, lockedUntil, longest);
        age += Clock.UnscaledFrameTime;
    }
}
