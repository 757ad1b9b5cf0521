namespace Velmora.Core;

/// <summary>On a template that has a guid: its pool begins with several copies instead of one.</summary>
public class MonoObjectPoolReservation : Component
{
    /// <summary>Copies that are made together with the pool.</summary>
    [Authored] public int initialPoolCount = 5;

    /// <summary>Key of the pool; templates that share it share the pool.</summary>
    [Authored] public string guid = "";

    static readonly HashSet<string> completed = [];

    static MonoObjectPoolReservation() => Runtime.Ended += completed.Clear;

    public bool MakePool()
    {
        if (!Runtime.IsRunning || guid == "") return false;
        if (completed.Add(guid))
            Object.CreatePool(Math.Max(initialPoolCount, 1), MonoObjectPool.EPoolDeleteTime.Delete_Optimized);
        return true;
    }

    public void OnUnloadedPool() => completed.Remove(guid);
}
