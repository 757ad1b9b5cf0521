namespace Velmora.Core;

/// <summary>On a template: makes its pool in advance, so that the first fight finds its copies ready.</summary>
public class MonoObjectPoolReservation : Component
{
    /// <summary>Copies to make in advance.</summary>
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
