namespace Velmora.Core;

/// <summary>Raises a game event whenever its object is enabled.</summary>
public sealed class GameEventTrigger : Component
{
    /// <summary>The game event that is raised.</summary>
    [Authored] public GameEventSystem.EventType eventType;

    protected override void OnEnabled() => GameEventSystem.OnEvent(eventType);
}
