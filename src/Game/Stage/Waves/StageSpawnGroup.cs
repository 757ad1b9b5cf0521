using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>
/// One wave. Its children are its variants, of which chance picks one; below each stand foes and spawn points.
/// With a trigger volume of its own it waits until the hero enters that.
/// </summary>
public sealed class StageSpawnGroup : Component
{
    public enum State { WATING, SPAWNING, SPAWNED }

    /// <summary>Seconds for which circles announce the foes.</summary>
    public const float SPAWN_EFFECT_TIME = 2;

    /// <summary>The variants of the wave in short. They become children when the stage begins.</summary>
    [Authored] public WaveLine? line;

    /// <summary>Circles announce the foes before they appear.</summary>
    [Authored] public bool showSpawnFx;

    /// <summary>The sound that is heard when the circles open.</summary>
    [Authored] public AudioInstance? warning;

    /// <summary>The effect that is shown at each announced foe as it appears.</summary>
    [Authored] public SceneObject? fxAppear;

    /// <summary>The key of a text for the wave, which nothing shows.</summary>
    [Authored] public string msgKey = "";

    /// <summary>The units of the chosen variant.</summary>
    public readonly List<Entity> spawnedUnits = [];

    /// <summary>The circles that announce the foes.</summary>
    readonly List<Held<Placement>> circles = [];

    Collider? spawnCollider;
    float spawningAccTime;
    bool init;

    /// <summary>Whether the wave can start. It can't while it waits for the hero to enter its trigger volume.</summary>
    public bool IsEnableSpawn { get; private set; } = true;

    public State state { get; private set; }

    /// <summary>The index of the chosen variant; -1 before the wave has started.</summary>
    public int selectedIndex { get; private set; } = -1;

    public void Init()
    {
        if (init) return;
        init = true;
        Object.Layer = Layers.Number(StageSpawnManager.TriggerLayer);
        spawnCollider = Object.Get<Collider>();
        IsEnableSpawn = spawnCollider is null;
        foreach (var variant in Object) variant.Active = false;
    }

    /// <summary>Starts the wave, or arms its trigger volume.</summary>
    public void ActiveRandom()
    {
        Init();
        if (IsEnableSpawn && Object.ChildCount == 0)
        {
            state = State.SPAWNED;
            return;
        }
        if (IsEnableSpawn) Release(Chance.Between(0, Object.ChildCount));
        Object.Active = true;
    }

    /// <summary>Starts a variant. It is activated last, so that announced foes don't wake before their time.</summary>
    void Release(int index)
    {
        selectedIndex = index;
        var variant = Object.Child(index);
        foreach (var point in variant.GetAllBelow<StageSpawnUnitHolder>(inactiveToo: true)) point.DoSpawn();
        foreach (var child in variant)
            if (child.Active) child.GetAllBelow(spawnedUnits);

        foreach (var unit in spawnedUnits) unit.Placement.Yaw = 180;
        if (showSpawnFx) Announce();
        else state = State.SPAWNED;
        variant.Active = true;
    }

    void Announce()
    {
        state = State.SPAWNING;
        AudioSystem.PlayAudio(warning);
        foreach (var unit in spawnedUnits)
        {
            unit.Object.Active = false;
            if (CreateSpawnEffect(unit.Position) is { } circle) circles.Add(circle.Placement.Hold());
        }
    }

    /// <summary>Lets announced foes appear, if need be before their time.</summary>
    public void Appear()
    {
        if (state != State.SPAWNING) return;
        state = State.SPAWNED;
        foreach (var circle in circles) circle.OrNone().Recycle();
        foreach (var unit in spawnedUnits)
        {
            unit.Object.Active = true;
            FXHandler.CreateInstance(fxAppear, unit.Position);
        }
    }

    public static SceneObject? CreateSpawnEffect(Vector3 position)
    {
        var effect = Velmora_BattleScene.Instance?.templateSpawnEff.Spawn(position);
        effect?.GetOrAdd<MonoObjectPool_Lifetime>().lifeTime = SPAWN_EFFECT_TIME;
        return effect;
    }

    protected override void OnCreated() => Init();

    protected override void OnFrame()
    {
        if (state != State.SPAWNING) return;
        spawningAccTime += Clock.FrameTime;
        if (spawningAccTime > SPAWN_EFFECT_TIME) Appear();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (IsEnableSpawn) return;
        IsEnableSpawn = true;
        spawnCollider?.Enabled = false;
        ActiveRandom();
    }
}
