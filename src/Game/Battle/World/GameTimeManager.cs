using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>A request to slow or freeze time. Its creator keeps it to end it early.</summary>
public readonly record struct TimeScaleData(int Id, float timeScale);

/// <summary>
/// Owns all slow-downs and freezes, of the whole game or of single battle objects. In each of these two layers
/// the slowest request wins; the layers multiply. Requests outlive scenes unless their creators end them.
/// </summary>
public sealed class GameTimeManager : MonoSingleton<GameTimeManager>
{
    /// <summary>The duration of a request that lasts until it is removed.</summary>
    public const float Endless = float.MaxValue;

    /// <summary>One request, either for one object or, without a target, for the whole game.</summary>
    record struct Entry(TimeScaleData Data, BattleObject? Target, float RemainTime);

    readonly List<Entry> listTimeScaleData = new(capacity: 64);
    bool dirtyGlobalTimeScale;
    int lastId;

    /// <summary>Whether no request is running.</summary>
    public bool IsIdle => listTimeScaleData.Count == 0;

    /// <summary>Slows or freezes the whole game, from the manager's next frame step on.</summary>
    public TimeScaleData ChangeTimeScale(float duration, float timeScale)
    {
        var data = new TimeScaleData(++lastId, timeScale);
        listTimeScaleData.Add(new(data, null, duration));
        dirtyGlobalTimeScale = true;
        return data;
    }

    /// <summary>Slows or freezes these objects at once.</summary>
    public TimeScaleData ChangeTimeScale(ReadOnlySpan<BattleObject> objects, float duration, float timeScale)
    {
        var data = new TimeScaleData(++lastId, timeScale);
        foreach (var target in objects)
        {
            listTimeScaleData.Add(new(data, target, duration));
            target.AddTimeScaleData(data);
        }
        return data;
    }

    /// <summary>Ends a request early; one that has ended already is left alone.</summary>
    public void RemoveTimeScale(TimeScaleData data)
    {
        for (int i = listTimeScaleData.Count - 1; i >= 0; i--)
            if (listTimeScaleData[i].Data == data) RemoveAt(i);
    }

    /// <summary>Ends every request: time runs as usual from the next frame on.</summary>
    public void RemoveAll()
    {
        for (int i = listTimeScaleData.Count - 1; i >= 0; i--) RemoveAt(i);
        _ApplyGlobalTimeScale();
    }

    protected override void OnFrame() => _Update_TimeScale();

    void _Update_TimeScale()
    {
        for (int i = listTimeScaleData.Count - 1; i >= 0; i--)
        {
            ref var entry = ref CollectionsMarshal.AsSpan(listTimeScaleData)[i];
            if (entry.RemainTime != Endless) entry.RemainTime -= Clock.FrameTime;
            if (entry.RemainTime <= 0 || entry.Target is { IsDestroyed: true }) RemoveAt(i);
        }
        if (dirtyGlobalTimeScale) _ApplyGlobalTimeScale();
    }

    void RemoveAt(int index)
    {
        var (data, target, _) = listTimeScaleData[index];
        listTimeScaleData.RemoveAt(index);
        if (target is null) dirtyGlobalTimeScale = true;
        else target.RemoveTimeScaleData(data);
    }

    void _ApplyGlobalTimeScale()
    {
        float? slowest = null;
        foreach (var (data, target, _) in listTimeScaleData)
            if (target is null) slowest = Math.Min(slowest ?? data.timeScale, data.timeScale);
        Clock.TimeFactor = slowest ?? 1;
        dirtyGlobalTimeScale = false;
    }
}
