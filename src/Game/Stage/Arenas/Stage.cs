using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>The root of an arena: its fence, its waves, and what stands at its far edge.</summary>
public sealed class Stage : Component, IBattleStage, IChecked
{
    public enum EStageSize { eNone, eSmall, eMiddle, eBig }

    /// <summary>The camera and name banner of a boss's entrance; none = no entrance.</summary>
    [Authored] public SceneObject? containerBossCam;

    /// <summary>The boss who makes the entrance; none = the first one in the waves.</summary>
    [Authored] public Entity? bossEntity;

    /// <summary>The close-up that is shown while the angel's choice is open.</summary>
    [Authored] public Camera? angelCamera;

    bool bInit;
    FarEdge farEdge = null!;

    /// <summary>The arena that is being played.</summary>
    public static Stage? Current => (BattleMap.instance?.stage as Stage).OrNone();

    /// <summary>The area in which units may stand.</summary>
    public Collider moveArea => field ??= BattleMap.FindMoveArea(Object)
        ?? throw new InvalidDataException($"{Name} has no move area");

    public StageSpawnManager spawnManager => field ??= Object.GetBelow<StageSpawnManager>(inactiveToo: true)
        ?? throw new InvalidDataException($"{Name} has no spawner");

    /// <summary>The plan of the arena's ground.</summary>
    public StageLayout layout => Object.Get<StageObstacles>()?.layout
        ?? throw new InvalidDataException($"{Name} has no stage plan");

    /// <summary>
    /// The templates of all foes that the waves may bring. They can also be read from a template that is in no scene.
    /// </summary>
    public IEnumerable<Unit> Foes => spawnManager.Foes;

    /// <summary>The size of the arena. It is known only in the stage before a boss.</summary>
    public EStageSize eStageSize => farEdge.Size;

    /// <summary>The gate to the next stage, which is hidden until this one is won.</summary>
    public Velmora_StageGate? gate => farEdge.Gate;

    /// <summary>The devil; none until the player calls him.</summary>
    public Velmora_DevilShop? devilShop => farEdge.Devil;

    public bool IsEnableBossDirecting => containerBossCam && bossEntity && bossEntity.skillManager.bossDirectingSkill;

    bool IBattleStage.IsStageClear => spawnManager.IsStageClear();

    IEnumerable<string> IChecked.FindMistakes() => new ArenaCheck(this).FindMistakes();

    public void Init()
    {
        if (bInit) return;
        bInit = true;
        spawnManager.Init();
        farEdge._CalcStageSizeAndSpawnBossFx();
        bossEntity ??= StageSpawnManager.listEntityBoss.GetAt(0);
        angelCamera?.Object.Active = false;
    }

    /// <summary>Starts the boss's entrance skill and the close-up. Whoever calls it deactivates the close-up.</summary>
    public void PlayBossDirecting()
    {
        if (!bossEntity || !containerBossCam) return;
        bossEntity.skillManager.ExcuteBossDirectingSkill();
        containerBossCam.Active = true;
        containerBossCam.Get<BossIntroduction>()?.Present(bossEntity);
    }

    protected override void OnCreated()
    {
        farEdge = new(this, wall: StageFence.Build(Object));
        farEdge.SpawnStageGate();
        GameEventSystem.AddListner(GameEventSystem.EventType.ShowNextStageGate, farEdge.OnShowNextStageGate);
        GameEventSystem.AddListner(GameEventSystem.EventType.ShowDevilShop, farEdge.SpawnDevilShop);
    }

    protected override void OnStarted()
    {
        foreach (var trap in Object.GetAllBelow<Trap>(inactiveToo: true)) trap.Object.Active = true;
    }

    protected override void OnDestroyed()
    {
        GameEventSystem.RemoveListner(GameEventSystem.EventType.ShowNextStageGate, farEdge.OnShowNextStageGate);
        GameEventSystem.RemoveListner(GameEventSystem.EventType.ShowDevilShop, farEdge.SpawnDevilShop);
    }
}
