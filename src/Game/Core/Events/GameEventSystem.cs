using Velmora.Data;

namespace Velmora.Core;

/// <summary>Tells the moments of a game to whoever listens, at once and in the order in which they began to listen.</summary>
public static partial class GameEventSystem
{
    public enum EventType { Nothing, UnitDie, StageClear, StageFail, ShowNextStageGate, WorldClear, ShowDevilShop, CharChange }

    /// <summary>More about a moment; may be missing.</summary>
    public class EventInfo
    {
        public string? description;
    }

    public sealed class CharChangeEventInfo : EventInfo
    {
        public long uidChar;
        public EHeroType eHeroType;
    }

    public delegate void EventListner(EventInfo? info);

    static readonly EventListner?[] handlers = new EventListner?[Enum.GetValues<EventType>().Length];

    public static void AddListner(EventType eventType, EventListner listener) => handlers[(int)eventType] += listener;

    /// <summary>Takes away the one that was added last.</summary>
    public static void RemoveListner(EventType eventType, EventListner listener) => handlers[(int)eventType] -= listener;

    /// <summary>Who begins or stops listening meanwhile counts from the next event on.</summary>
    public static void OnEvent(EventType eventType, EventInfo? info = null) => handlers[(int)eventType]?.Invoke(info);
}
