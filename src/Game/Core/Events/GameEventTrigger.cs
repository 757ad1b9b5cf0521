namespace Velmora.Core;

/// <summary>Tells a moment of the game whenever its object becomes active.</summary>
public sealed class GameEventTrigger : Component
{
    /// <summary>The moment to tell.</summary>
    [Authored] public GameEventSystem.EventType eventType;

    protected override void OnEnabled() => GameEventSystem.OnEvent(eventType);
}
