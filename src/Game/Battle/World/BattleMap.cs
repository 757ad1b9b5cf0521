using Velmora.Data;

namespace Velmora.Battle;

/// <summary>The root of a stage's map. It prepares the stage and knows its spots; the queries are static.</summary>
public sealed partial class BattleMap : Component
{
    /// <summary>The scene in which the first map was initialised.</summary>
    public static string firstLoadScene => firstScene.Value;
    static readonly PerRun<string> firstScene = new("");

    /// <summary>The table row of the running stage; none outside a run.</summary>
    public static StageInfo? stageInfo => row.Value;
    static readonly PerRun<StageInfo?> row = new();

    /// <summary>
    /// Units take their ground height and moving platform from the map. If not, the ground is at height 0 everywhere.
    /// </summary>
    public static bool needGroundHeightCheck { get => hasHeights.Value; set => hasHeights.Value = value; }
    static readonly PerRun<bool> hasHeights = new();

    public static int groundMask => ground.Value;
    static readonly PerRun<int> ground = new();

    /// <summary>The merchant's place, as seen from the middle of the far edge.</summary>
    public static readonly Vector3 MerchantFromGate = new(-4, 0, -1.5f);

    bool bInit;

    /// <summary>The map that was created last.</summary>
    public static BattleMap? instance { get => field.OrNone(); private set; }

    /// <summary>The layers that stop a walker.</summary>
    public static int wall_water_mask => walls.Value;
    static readonly PerRun<int> walls = new();

    /// <summary>The area in which units may stand.</summary>
    public Collider? moveArea { get; private set; }

    public IBattleStage? stage { get; private set; }

    public StageLook? look => field ??= Object.GetBelow<StageLook>();

    /// <summary>The colliders below the stage's "Walls".</summary>
    public List<Collider> listObstacle { get; private set; } = [];

    public Vector3 startPosition => Object.GetBelow<StartingPoint>()?.Position ?? Vector3.Zero;

    protected override void OnCreated()
    {
        instance = this;
        walls.Value = Layers.Mask("Wall", "Water");
        ground.Value = Layers.Mask("Ground");
    }

    protected override void OnStarted() => Init();

    /// <summary>Prepares the stage. Further calls do nothing.</summary>
    public void Init()
    {
        if (bInit) return;
        bInit = true;
        if (firstLoadScene == "") firstScene.Value = Scenes.Active.Name;
        PostLoadStage();
    }

    void PostLoadStage()
    {
        var run = BattleScene.startFromLobby ? Account.GameDataManager.Instance.data.playData : null;
        CountAs(run?.GetCurrentStageInfo());
        stage = Object.GetBelow<IBattleStage>();
        stage?.Init();
        moveArea = FindMoveArea(Object);
        listObstacle = Object.FindChildByName("Walls")?.GetAllBelow<Collider>(inactiveToo: true) ?? [];
        if (moveArea) Navigation.Scan(moveArea, wall_water_mask);
    }

    /// <summary>Lets the fight count as a stage of a run, also when it is staged without one.</summary>
    public static void CountAs(StageInfo? stage) => row.Value = stage;

    public static Collider? FindMoveArea(SceneObject map) =>
        map.FindChildByName("Collision", bMatchAll: false, bActvieOnly: true)?.Get<Collider>();

    public Vector3 GetLuckyRoulette() => AheadOfCentre(0.2f).Flat;

    public Vector3 GetMerchantPosition() => moveArea ? GetTopCenterPosition() + MerchantFromGate : Vector3.Zero;

    /// <summary>The middle of the stage's far edge.</summary>
    public Vector3 GetTopCenterPosition() => AheadOfCentre(0.5f);

    Vector3 AheadOfCentre(float shareOfDepth)
    {
        if (!moveArea) return Vector3.Zero;
        var bounds = moveArea.Bounds;
        return bounds.Centre + Vector3.UnitZ * (bounds.Size.Z * shareOfDepth);
    }
}
