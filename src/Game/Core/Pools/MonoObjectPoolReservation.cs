namespace Velmora.Core;

/// <summary>On a template that has a guid: its pool begins with several copies instead of one.</summary>
public class MonoObjectPoolReservation : Component
{
    /// <summary>How many copies are made together with the pool.</summary>
    [Authored] public int initialPoolCount = 5;

    /// <summary>
    /// The key of the pool. Templates with the same key share it; empty = the template has a pool of its own.
    /// </summary>
    [Authored] public string guid = "";

    static readonly PerRun<HashSet<string>> completed = new(() => []);

    public bool MakePool()
    {
        if (!Runtime.IsRunning || guid == "") return false;
        if (completed.Value.Add(guid))
            Object.CreatePool(Math.Max(initialPoolCount, 1), MonoObjectPool.EPoolDeleteTime.Delete_Optimized);
        return true;
    }

    public void OnUnloadedPool() => completed.Value.Remove(guid);
}
