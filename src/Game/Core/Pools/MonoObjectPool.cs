namespace Velmora.Core;

/// <summary>
/// Keeps reusable copies of templates: effects, sounds, projectiles, numbers, rows. There is one pool for each template, made at its first use
/// or in advance by a <see cref="MonoObjectPoolReservation"/>. A copy that is given back sleeps below the pool until someone takes it again.
/// Callers use <see cref="ObjectPoolExtensions"/>.
/// </summary>
public sealed partial class MonoObjectPool : Component
{
    /// <summary>When a pool may be cleared.</summary>
    public enum EPoolDeleteTime { Delete_None, Delete_Optimized, Delete_BattleEnd, Delete_BattleLoading }

    const float ReadyFor = 40, IdleFor = 25;

    static MonoObjectPool? _instance;

    /// <summary>Lets go of copies that nobody has taken for a while.</summary>
    public static bool bRemoveUnusedObject;
    double fLastDeleteCheck;

    readonly Dictionary<string, EachObjectPool> pooledObjects = [];
    readonly Dictionary<SceneObject, Loan> spawnedObjects = [];
    int lastLoan;

    /// <summary>A copy that is out: of which template, and the how many-th loan it is.</summary>
    readonly record struct Loan(SceneObject Template, int Number);

    public static MonoObjectPool instance => _instance.OrNone() ?? Scenes.Find<MonoObjectPool>() ?? Make();

    static MonoObjectPool Make()
    {
        var pool = new SceneObject("MonoObjectPool").Add<MonoObjectPool>();
        Scenes.Keep(pool.Object);
        return pool;
    }

    protected override void OnCreated()
    {
        _instance = this;
        Object.Active = false;      // all that stands below it sleeps
    }

    public static void CreatePool(SceneObject? template, int initialPoolSize, EPoolDeleteTime eType)
    {
        if (template.OrNone() is { } t && !instance.pooledObjects.ContainsKey(_GetGUID(t))) instance.Add(t, eType).Fill(initialPoolSize, instance.Object);
    }

    EachObjectPool Add(SceneObject template, EPoolDeleteTime eType)
    {
        var pool = new EachObjectPool(_GetGUID(template), template, Prepared(template), eType);
        pooledObjects.Add(pool.guid, pool);
        return pool;
    }

    /// <summary>Effects are prepared once, on a master copy that all others are made from.</summary>
    SceneObject? Prepared(SceneObject template)
    {
        if (template.Get<IPreparedForPool>() is null) return null;
        var master = template.CopyAsleep(Object);
        master.Get<IPreparedForPool>()!.PrepareSpawn();
        return master;
    }

    public static SceneObject? Spawn(SceneObject? template, SceneObject? parent, Vector3 position, Quaternion rotation) =>
        template.OrNone() is { } t ? instance.Take(t, parent, position, rotation) : null;

    SceneObject Take(SceneObject template, SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        var pool = PoolOf(template);
        var copy = pool.TakeIdle() ?? pool.MakeNew(parent);
        spawnedObjects[copy] = new(template, ++lastLoan);
        TidyUp();

        copy.SetParent(parent, keepWorldPlace: false);
        copy.Placement.Place(position, rotation);
        copy.Placement.LocalScale = template.Placement.LocalScale;
        copy.Active = true;
        return copy;
    }

    EachObjectPool PoolOf(SceneObject template)
    {
        var key = _GetGUID(template);
        if (pooledObjects.TryGetValue(key, out var pool)) return pool;
        if (template.Get<MonoObjectPoolReservation>() is { } reservation && reservation.MakePool() && pooledObjects.TryGetValue(key, out pool)) return pool;
        return Add(template, EPoolDeleteTime.Delete_Optimized);
    }

    /// <summary>Gives a copy back; one that no pool made is destroyed, one that is back already is left alone.</summary>
    public static void Recycle(SceneObject? copy)
    {
        if (copy.OrNone() is not { } c) return;
        if (_instance.OrNone() is { } pools && pools.spawnedObjects.TryGetValue(c, out var loan)) pools.Recycle(c, loan.Template);
        else if (c.Parent is null || c.Parent != _instance?.Object) c.Destroy();
    }

    void Recycle(SceneObject copy, SceneObject template)
    {
        spawnedObjects.Remove(copy);
        if (!pooledObjects.TryGetValue(_GetGUID(template), out var pool)) { copy.Destroy(); return; }
        pool.listPool.Add(copy);
        copy.Active = false;
        copy.SetParent(Object, keepWorldPlace: false);
    }

    /// <summary>Which loan of a copy this is. Who keeps a copy longer than its own life compares, before touching what may be someone else's by now.</summary>
    internal static int LoanOf(SceneObject copy) => _instance is { } pools && pools.spawnedObjects.TryGetValue(copy, out var loan) ? loan.Number : 0;

    public static void DestroyTemplate(SceneObject? template)
    {
        if (template is not null && _instance.OrNone() is { } pools && pools.pooledObjects.TryGetValue(_GetGUID(template), out var pool)) pools.DestroyPool(pool);
    }

    public static void DestroyInstance(Component component) => DestroyTemplate(component.Object);

    /// <summary>Copies that are out stay in the scene and are destroyed when given back.</summary>
    void DestroyPool(EachObjectPool pool)
    {
        pool.DestroyIdle();
        pool.instanceTemplate.Destroy();
        pooledObjects.Remove(pool.guid);
        pool.template.Get<MonoObjectPoolReservation>()?.OnUnloadedPool();
    }

    public static void ClearPoolByType(EPoolDeleteTime eType)
    {
        if (eType == EPoolDeleteTime.Delete_None || _instance.OrNone() is not { } pools) return;
        foreach (var pool in pools.pooledObjects.Values.Where(p => p.eDeleteTime == eType).ToList()) pools.DestroyPool(pool);
    }

    /// <summary>How many copies of each template are out.</summary>
    public Dictionary<SceneObject, int> GetSpawnedObjectInfo() =>
        spawnedObjects.Values.GroupBy(l => l.Template).ToDictionary(g => g.Key, g => g.Count());

    /// <summary>Once a second: forgets copies that somebody destroyed while they were out, and lets go of what nobody takes.</summary>
    void TidyUp()
    {
        if (fLastDeleteCheck + 1 >= Clock.RealTime) return;
        fLastDeleteCheck = Clock.RealTime;
        foreach (var copy in spawnedObjects.Keys) if (!copy) spawnedObjects.Remove(copy);
        if (!bRemoveUnusedObject) return;
        foreach (var pool in pooledObjects.Values)
            if (pool.eDeleteTime != EPoolDeleteTime.Delete_None && pool.fLastUseTime + IdleFor < Clock.RealTime) pool.DestroyIdle();
    }

    static string _GetGUID(SceneObject template) =>
        template.Get<MonoObjectPoolReservation>() is { guid: { Length: > 0 } guid } ? guid : KeyOf(template.Id);

    // Spawning is part of steady battle: the text of a number is made once.
    static readonly Dictionary<int, string> keys = [];
    static string KeyOf(int id) => keys.TryGetValue(id, out var key) ? key : keys[id] = $"rt__{id}";
}

/// <summary>Something on a template that can do work once for all copies.</summary>
public interface IPreparedForPool
{
    void PrepareSpawn();
}
