namespace Velmora.Battle;

/// <summary>Keeps its children alive: one that is destroyed comes back as it was at the start.</summary>
public sealed class EntityRespawnManager : Component
{
    sealed class Slot(SceneObject current, SceneObject cloned)
    {
        public SceneObject current = current;
        public readonly SceneObject cloned = cloned;
        public float destoryTime;
    }

    /// <summary>Seconds until a missing object is replaced.</summary>
    [Authored] public int respawnTime = 5;

    readonly List<Slot> slots = [];

    /// <summary>The manager that started last; none when there is none.</summary>
    public static EntityRespawnManager? Instance { get => field.OrNone(); private set; }

    /// <summary>One of the objects at random; none while all are missing.</summary>
    public SceneObject? GetRandomActive() => slots.FindAll(slot => slot.current).RandomSelect()?.current;

    protected override void OnStarted()
    {
        Instance = this;
        for (int i = 0, count = Object.ChildCount; i < count; i++)
            slots.Add(new(Object.Child(i), SleepingCopyOf(Object.Child(i))));
    }

    protected override void OnFrame()
    {
        foreach (var slot in slots)
        {
            if (slot.current || (slot.destoryTime += Clock.FrameTime) <= respawnTime) continue;
            slot.current = SleepingCopyOf(slot.cloned);
            slot.destoryTime = 0;
            slot.current.Active = true;
        }
    }

    SceneObject SleepingCopyOf(SceneObject original)
    {
        // The copy keeps the name, since a unit finds its stats by it.
        var copy = original.CopyAsleep(Object);
        copy.Name = original.Name;
        return copy;
    }
}
