namespace Velmora.Core;

/// <summary>Raises a game event whenever its object is enabled.</summary>
public sealed class GameEventTrigger : Component
{
    /// <summary>The event to raise.</summary>
    [Authored] public GameEventSystem.EventType eventType;

    protected override void OnEnabled() => GameEventSystem.OnEvent(eventType);
}
