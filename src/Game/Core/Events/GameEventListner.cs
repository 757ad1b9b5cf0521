namespace Velmora.Core;

/// <summary>Raises a content event when a game event occurs.</summary>
public sealed class GameEventListner : Component
{
    /// <summary>The game event for which the component listens.</summary>
    [Authored] public GameEventSystem.EventType eventType;

    /// <summary>What is called when the game event occurs.</summary>
    [Authored] public ContentEvent onEvent = new();

    /// <summary>The component listens even while its object is inactive.</summary>
    [Authored] public bool triggerOnDisable = true;

    bool bEventRegisterd;

    protected override void OnEnabled() => Register(true);

    protected override void OnDisabled()
    {
        if (!triggerOnDisable) Register(false);
    }

    protected override void OnDestroyed() => Register(false);

    void Register(bool on)
    {
        if (bEventRegisterd == on) return;
        bEventRegisterd = on;
        if (on) GameEventSystem.AddListner(eventType, OnEvent);
        else GameEventSystem.RemoveListner(eventType, OnEvent);
    }

    void OnEvent(GameEventSystem.EventInfo? info) => onEvent.Raise();
}
