using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// Releases an arena's waves and knows when it is cleared. Its children are the waves, in order, and at most one pool.
/// With a trigger volume of its own it waits until the hero enters that.
/// </summary>
public sealed partial class StageSpawnManager : Component
{
    /// <summary>The layer of trigger volumes that only the hero meets.</summary>
    public const string TriggerLayer = "PlayerOnlyCollision";

    /// <summary>The bosses of the waves that have not died yet.</summary>
    public static List<Entity> listEntityBoss => bosses.Value;
    static readonly PerRun<List<Entity>> bosses = new(() => []);

    /// <summary>Called with the number of waves that have started, after each one that the rule starts.</summary>
    public Action<int>? onSpawn;

    readonly List<StageSpawnGroup> groups = [];
    bool bInit, begineSpawn;

    /// <summary>The spawner of the running stage.</summary>
    public static StageSpawnManager? Instance { get => field.OrNone(); private set; }

    /// <summary>How many waves have started.</summary>
    public int nextSpawnIndex { get; private set; }

    public IReadOnlyList<StageSpawnGroup> Waves => groups;

    /// <summary>
    /// The sum of the health of all bosses, which is the full length of their bar. It does not fall when a boss dies.
    /// </summary>
    public float sumBossHP { get; private set; }

    public bool IsBossStage => sumBossHP > 0;

    /// <summary>One template of each foe that the waves and the pool may bring.</summary>
    public IEnumerable<Unit> Foes =>
        Object.GetAllBelow<StageSpawnGroup>(inactiveToo: true).SelectMany(wave => wave.line?.Foes ?? [])
            .Concat(Object.GetBelow<StageSpawnPool>(inactiveToo: true)?.listEntities.Select(row => row.entity) ?? [])
            .Concat(Object.GetAllBelow<Unit>(inactiveToo: true))
            .DistinctBy(foe => foe.GetRealtimeStatName());

    public static bool HasActiveMonsters() => Entity.HasActiveMonsters();

    /// <summary>Whether the last foe has fallen. His body may still lie there.</summary>
    public bool IsStageClear() => bInit && IsSpawnComplete() && !Entity.HasLivingMonsters();

    public bool IsSpawnComplete() => !HasWavesLeft && HasLastWaveAppeared;

    bool HasWavesLeft => nextSpawnIndex < groups.Count;

    bool HasLastWaveAppeared =>
        nextSpawnIndex == 0 || groups[nextSpawnIndex - 1].state == StageSpawnGroup.State.SPAWNED;

    /// <summary>Starts the first wave. It runs once, as soon as there is a battle.</summary>
    public void Init()
    {
        if (bInit || !BattleScene.Instance) return;
        Instance = this;
        bInit = true;
        listEntityBoss.Clear();
        GatherChildren();
        if (groups.Count == 0) Debug.LogError($"StageSpawnGroup 카운트 == 0 {Name}");
        GameEventSystem.AddListner(GameEventSystem.EventType.UnitDie, OnUnitDie);

        if (!begineSpawn || groups is not [{ IsEnableSpawn: true } first, ..]) return;
        first.ActiveRandom();
        nextSpawnIndex = 1;
    }

    void GatherChildren()
    {
        StageSpawnPool? spawnPool = null;
        foreach (var child in Object)
        {
            if (child.Get<StageSpawnGroup>() is { } wave) AddWave(wave);
            else if (child.Get<StageSpawnPool>() is { } pool)
            {
                spawnPool = pool;
                child.Active = false;
            }
            else Debug.LogError($"StageSpawnGroup or StageSpawnPool 을 붙여주세요. {child.Name}");
        }
        foreach (var point in Object.GetAllBelow<StageSpawnUnitHolder>(inactiveToo: true)) point.Init(spawnPool);
    }

    void AddWave(StageSpawnGroup wave)
    {
        wave.Object.Active = false;
        wave.line?.PlaceBelow(wave.Object);
        groups.Add(wave);
        _FindBossEntity(wave.Object);
    }

    static void _FindBossEntity(SceneObject wave) => listEntityBoss.AddRange(
        wave.GetAllBelow<Entity>(inactiveToo: true).Where(unit => unit.monsterGrade == MonsterGrade.eBoss));

    static void OnUnitDie(GameEventSystem.EventInfo? info)
    {
        if (info is UnitDieEventInfo death) listEntityBoss.Remove(death.entity);
    }

    void _CalcBossHP()
    {
        float sum = 0;
        foreach (var boss in listEntityBoss)
            if (boss && boss.bInit) sum += boss.statManager.MaxHP;
        sumBossHP = Math.Max(sumBossHP, sum);
    }

    protected override void OnCreated()
    {
        begineSpawn = Object.Get<Collider>() is null;
        Object.Layer = Layers.Number(TriggerLayer);
    }

    protected override void OnStarted() => Init();

    protected override void OnTriggerEntered(Collider other) => begineSpawn = true;

    protected override void OnFrame()
    {
        _CalcBossHP();
        if (HasBossFallen) HurryWave();
        if (begineSpawn && HasWavesLeft && HasLastWaveAppeared) StepRule();
    }

    protected override void OnDestroyed()
    {
        if (!bInit) return;
        GameEventSystem.RemoveListner(GameEventSystem.EventType.UnitDie, OnUnitDie);
        listEntityBoss.RemoveAll(boss => !boss || boss.Object.IsBelow(Object));
    }
}
