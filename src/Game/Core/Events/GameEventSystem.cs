namespace Velmora.Core;

/// <summary>The game's event bus. Listeners are called at once, in the order in which they were added.</summary>
public static class GameEventSystem
{
    public enum EventType
    {
        Nothing,

        /// <summary>A unit's death animation is over. <c>Entity.onEntityDie</c> tells of the death itself.</summary>
        UnitDie,
        StageClear, StageFail, ShowNextStageGate, WorldClear, ShowDevilShop, CharChange,
    }

    /// <summary>Optional details of an event.</summary>
    public class EventInfo
    {
        public string? description;
    }

    public delegate void EventListner(EventInfo? info);

    static readonly EventListner?[] handlers = new EventListner?[Enum.GetValues<EventType>().Length];

    public static void AddListner(EventType eventType, EventListner listener) => handlers[(int)eventType] += listener;

    /// <summary>Removes a listener. One that was added twice is removed once.</summary>
    public static void RemoveListner(EventType eventType, EventListner listener) =>
        handlers[(int)eventType] -= listener;

    /// <summary>
    /// Tells all listeners. Those added or removed during the call count
    /// from the next event on. An exception in one does not stop the others.
    /// </summary>
    public static void OnEvent(EventType eventType, EventInfo? info = null)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(handlers[(int)eventType]))
            try { listener(info); } catch (Exception e) { Debug.LogException(e, listener.Target as EngineObject); }
    }
}
