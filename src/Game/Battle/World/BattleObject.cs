namespace Velmora.Battle;

/// <summary>Why a battle object ends.</summary>
public enum DestoryReason
{
    ParameterError, Collision, MoveComplete, LifeTime, Effector, CountLimit,
    HP, LostTarget, Interrupt, ChangeAnim, Suicide, SceneChanged,
}

[Flags]
public enum BattleObjectType
{
    eNone = 0, eProjectile = 2, eCollider = 4, eEntity = 8, eShield = 16, eTimeField = 32,
    eAnchor = 64, eEmitter = 128, eMoveAttack = 256, eTimeScriptBehaviour = 512,
}

/// <summary>
/// Anything that takes part in a battle on its own: units, and all that their skills spawn.
/// It has an owner, its own time scale, and one way to end.
/// </summary>
public abstract class BattleObject : Component
{
    /// <summary>Times that differ by fewer seconds are the same: sums of frame times are never exact.</summary>
    public const float Instant = 0.0005f;

    /// <summary>The live objects that skills have spawned. Units and shields go with their scene instead.</summary>
    public static HashSet<SpawnedObject> activeObject => active.Value;
    static readonly PerRun<HashSet<SpawnedObject>> active = new(() => []);

    /// <summary>The unit that spawned this object. A unit that nobody spawned owns itself.</summary>
    public Entity? entityOwner;

    /// <summary>The name under which the owner finds this object; empty when there is none.</summary>
    public string alias = "";

    /// <summary>
    /// The speed of the object's own time: 1 = as usual, 0 = frozen.
    /// A value set from outside lasts until the next recalculation.
    /// </summary>
    public float timeScale = 1;

    readonly List<TimeScaleData> lstTimeScale = new(capacity: 8);

    public abstract BattleObjectType battleObjectType { get; }

    /// <summary>The object has ended, although its scene object may still exist or wait in a pool.</summary>
    public bool HasEnded { get; protected set; }

    public float objectDeltaTime => Clock.FrameTime * timeScale;
    public float fixedDeltaTime => Clock.PhysicsStep * timeScale;

    // ---- time ----

    public void AddTimeScaleData(TimeScaleData entry)
    {
        lstTimeScale.Add(entry);
        CalcTimeScale();
    }

    public void RemoveTimeScaleData(TimeScaleData entry)
    {
        if (lstTimeScale.Remove(entry)) CalcTimeScale();
    }

    public void ClearTimeScaleData()
    {
        lstTimeScale.Clear();
        CalcTimeScale();
    }

    /// <summary>Works out the object's time scale. The slowest request wins; requests never multiply.</summary>
    public void CalcTimeScale()
    {
        timeScale = lstTimeScale.Count == 0 ? 1 : float.MaxValue;
        foreach (var entry in lstTimeScale) timeScale = Math.Min(timeScale, entry.timeScale);
    }

    // ---- the end ----

    /// <summary>Ends the object. A second call does nothing.</summary>
    public abstract void DestroyProcess(DestoryReason reason);

    /// <summary>Ends the object after that much game time, unless it has ended by then.</summary>
    public void DestoryBattleObject(float delayTime, DestoryReason reason)
    {
        if (delayTime <= 0) DestroyProcess(reason);
        else if (IsOn) Run(EndLater(delayTime, reason));
    }

    IEnumerator<Wait?> EndLater(float delayTime, DestoryReason reason)
    {
        yield return Wait.Seconds(delayTime);
        DestroyProcess(reason);
    }

    /// <summary>Ends the battle object at that place; anything else there is simply removed.</summary>
    public static void DestoryBattleObject(Placement? transform, DestoryReason reason)
    {
        if (!transform) return;
        if (transform.Object.Get<BattleObject>() is { } battleObject) battleObject.DestroyProcess(reason);
        else transform.Object.Recycle();
    }

    /// <summary>Ends all that skills have spawned, without end effects or end scripts.</summary>
    public static void DestroyAll()
    {
        foreach (var spawned in activeObject.ToArray()) spawned.DestroyProcess(DestoryReason.SceneChanged);
        SpawnedObject.RecycleEnded();
    }
}
