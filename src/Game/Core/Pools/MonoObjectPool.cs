namespace Velmora.Core;

/// <summary>
/// Keeps reusable copies of templates: effects, sounds, projectiles, numbers, rows. There is one pool for each
/// template, made at its first use or in advance by a <see cref="MonoObjectPoolReservation"/>. A recycled copy waits
/// inactive under the pool's object. Callers use <see cref="ObjectPoolExtensions"/>.
/// </summary>
public sealed partial class MonoObjectPool : Component
{
    /// <summary>When a pool may be cleared.</summary>
    public enum EPoolDeleteTime { Delete_None, Delete_Optimized, Delete_BattleEnd, Delete_BattleLoading }

    const float ReadyFor = 40, IdleFor = 25;

    static MonoObjectPool? _instance;

    /// <summary>Destroys the idle copies of pools that have not been used for a while.</summary>
    public static ref bool bRemoveUnusedObject => ref removesUnused.Value;
    static readonly PerRun<bool> removesUnused = new();

    double fLastDeleteCheck;

    readonly Dictionary<PoolKey, EachObjectPool> pooledObjects = [];
    readonly Dictionary<SceneObject, Loan> spawnedObjects = new(capacity: 1024);
    int lastLoan;

    /// <summary>A spawned copy's template, and the serial number of that spawn.</summary>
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
        Object.Active = false;      // keeps all idle copies under it inactive
    }

    /// <summary>Lets go of the pool: the templates of a game that has ended would stay in memory.</summary>
    protected override void OnDestroyed() => _instance = null;

    public static void CreatePool(SceneObject? template, int initialPoolSize, EPoolDeleteTime eType)
    {
        if (template.OrNone() is { } t && !instance.pooledObjects.ContainsKey(_GetGUID(t)))
            instance.Add(t, eType).Fill(initialPoolSize, instance.Object);
    }

    EachObjectPool Add(SceneObject template, EPoolDeleteTime eType)
    {
        var pool = new EachObjectPool(_GetGUID(template), template, Prepared(template), eType);
        pooledObjects.Add(pool.guid, pool);
        return pool;
    }

    /// <summary>
    /// The template to copy from. Effects are prepared once, on a master copy from which all others are made.
    /// </summary>
    SceneObject? Prepared(SceneObject template)
    {
        if (template.Get<IPreparedForPool>() is null) return null;
        var master = template.CopyAsleep(Object);
        master.Get<IPreparedForPool>()!.PrepareSpawn();
        return master;
    }

    public static SceneObject? Spawn(
        SceneObject? template, SceneObject? parent, Vector3 position, Quaternion rotation) =>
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
        if (template.Get<MonoObjectPoolReservation>() is { } reservation && reservation.MakePool()
            && pooledObjects.TryGetValue(key, out pool))
            return pool;
        return Add(template, EPoolDeleteTime.Delete_Optimized);
    }

    /// <summary>Returns a copy to its pool. An unpooled object is destroyed; recycling twice does nothing.</summary>
    public static void Recycle(SceneObject? copy)
    {
        if (copy.OrNone() is not { } c) return;
        if (_instance.OrNone() is { } pools && pools.spawnedObjects.TryGetValue(c, out var loan))
            pools.Recycle(c, loan.Template);
        else if (c.Parent is null || c.Parent != _instance?.Object) c.Destroy();
    }

    void Recycle(SceneObject copy, SceneObject template)
    {
        spawnedObjects.Remove(copy);
        copy.Active = false;
        copy.SetParent(Object, keepWorldPlace: false);

        // Last of all: while it is switched off, the copy may spawn another one of its kind.
        if (pooledObjects.TryGetValue(_GetGUID(template), out var pool)) pool.listPool.Add(copy);
        else copy.Destroy();
    }

    /// <summary>
    /// The serial number of the copy's current spawn; 0 = not spawned. <see cref="Held{T}"/> detects reuse by it.
    /// </summary>
    internal static int LoanOf(SceneObject copy) =>
        _instance is { } pools && pools.spawnedObjects.TryGetValue(copy, out var loan) ? loan.Number : 0;

    public static void DestroyTemplate(SceneObject? template)
    {
        if (template is not null && _instance.OrNone() is { } pools
            && pools.pooledObjects.TryGetValue(_GetGUID(template), out var pool))
            pools.DestroyPool(pool);
    }

    public static void DestroyInstance(Component component) => DestroyTemplate(component.Object);

    /// <summary>
    /// Destroys a pool. Copies that are in use stay in the scene, and are destroyed when they are recycled.
    /// </summary>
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
        foreach (var pool in pools.pooledObjects.Values.Where(p => p.eDeleteTime == eType).ToList())
            pools.DestroyPool(pool);
    }

    /// <summary>How many copies of each template are spawned.</summary>
    public Dictionary<SceneObject, int> GetSpawnedObjectInfo() =>
        spawnedObjects.Values.GroupBy(l => l.Template).ToDictionary(g => g.Key, g => g.Count());

    /// <summary>Forgets copies destroyed while in use, and empties unused pools. Called once a second.</summary>
    void TidyUp()
    {
        if (fLastDeleteCheck + 1 >= Clock.RealTime) return;
        fLastDeleteCheck = Clock.RealTime;
        foreach (var copy in spawnedObjects.Keys) if (!copy) spawnedObjects.Remove(copy);
        if (!bRemoveUnusedObject) return;
        foreach (var pool in pooledObjects.Values)
            if (pool.eDeleteTime != EPoolDeleteTime.Delete_None && pool.fLastUseTime + IdleFor < Clock.RealTime)
                pool.DestroyIdle();
    }

    static PoolKey _GetGUID(SceneObject template) =>
        template.Get<MonoObjectPoolReservation>() is { guid.Length: > 0 } shared
            ? new(shared.guid, 0)
            : new("", template.Id);

    /// <summary>The name by which templates share a pool, or else the template's id.</summary>
    readonly record struct PoolKey(string Name, int Id);
}

/// <summary>A component of a template that does its set-up once, for all copies.</summary>
public interface IPreparedForPool
{
    void PrepareSpawn();
}
