using Velmora.Data;

namespace Velmora.Battle;

[Flags]
public enum EntityType { eUnit = 2, eBattleBuilding = 4, eWall = 8, eTrap = 16, ePet = 32, eAll = 0xFFFFFF }

/// <summary>
/// A battle unit: hero, monster, pet, building, trap or wall. This file has its parts, its life cycle and its frame;
/// each other concern has a file of its own.
/// </summary>
public abstract partial class Entity : BattleObject, IChecked
{
    public const int PLAYER_TEAM_NUMBER = 1;

    /// <summary>The key of the unit's row in the unit stat table; empty = the name of its object.</summary>
    [Authored] public string statName = "";

    /// <summary>The unit's level for its stats: how often the row for a further level is added to them.</summary>
    [Authored] public int statLv;

    /// <summary>The number of the unit's team. Units of one team are allies; team 1 is the player's.</summary>
    [Authored] public int team;

    /// <summary>
    /// How strong the unit ranks. Only eBoss counts here: the dungeon's rule decides who of the others is an elite.
    /// </summary>
    [Authored] public MonsterGrade monsterGrade;

    /// <summary>
    /// The AI chooses among the unit's skills. If not, it only uses
    /// the base attack, as heroes do, who would cast by themselves.
    /// </summary>
    [Authored] public bool awakeAutoSkill = true;

    /// <summary>The unit's weight, and whether it walks, flies or digs.</summary>
    [Authored] public EntityPhysicsFactor physicsFactor = new();

    /// <summary>The skills and the base attack that the unit has.</summary>
    [Authored] public EntitySkillManager skillManager = new();

    public readonly EntityStatManager statManager;
    public readonly EntityBuffManager buffMgr;
    public readonly EntityMoveBehaviour moveBehaviour;
    public readonly EntityBattleRecord battleRecord = new();

    public EntityType entityType;
    public EHeroClassType classType;

    /// <summary>The player's input steers the unit.</summary>
    public bool HasController;

    public bool autoBaseAttack;

    /// <summary>The direction of the player's last input to move.</summary>
    public Vector3 InputDir;

    /// <summary>The <see cref="uid"/> of the unit that summoned this one; -1 for units that were placed.</summary>
    public long parentUID = -1;

    /// <summary>Called by the stage with the new level when the hero gains one.</summary>
    public Action<int>? onLevelUp;

    protected Entity(EntityType kind)
    {
        entityType = kind;
        buffMgr = new(this);
        statManager = new(this, buffMgr.totalBuffStat);
        moveBehaviour = new(this);
        deathNews = new(this);
        currentState = new EntityStateBase(this);
        states = [currentState, new EntityStateDie(this), new EntityStateRevival(this)];
    }

    public override BattleObjectType battleObjectType => BattleObjectType.eEntity;

    public bool bInit { get; private set; }

    /// <summary>The unit that this one is fighting; none once that is gone.</summary>
    public Entity? target { get => field.OrNone(); set; }

    public EntityAggroComp? aggroComp { get; private set; }
    public PlayerMeleeDamageCollider? playerMeleeDamageCollider { get; private set; }
    public AvoidanceAgent? rvoController { get; private set; }

    public long uid => Id;
    public bool IsDynamicSpawnEntity => parentUID != -1;
    public bool IsMonster => !HasController && team != PLAYER_TEAM_NUMBER;

    /// <summary>What testers allow the units of this side to do by themselves.</summary>
    public QASetting.EntitySetting QASwitches => QASetting.Instance.settings.GetEntitySetting(HasController);

    public string GetRealtimeStatName() => statName != "" ? statName : Name;

    public TargetTeam WhoIsThis(Entity other) =>
        ReferenceEquals(other, this) ? TargetTeam.eSelf : other.team == team ? TargetTeam.eAlly : TargetTeam.eEnemy;

    /// <summary>A hero has no model of his own, so the check of the tables tries him in each of his costumes.</summary>
    IEnumerable<string> IChecked.FindMistakes() =>
        Object.GetBelow<BoneTransform>()?.Object.Get<Animator>() is { data: not null } model
            ? new UnitCheck(this, model, []).FindMistakes()
            : [];

    // ---- life cycle ----

    protected override void OnCreated()
    {
        skillManager.Init(this);
        skillManager.autoSkill = awakeAutoSkill;
    }

    protected override void OnEnabled()
    {
        entityOwner ??= this;
        Register();
    }

    protected override void OnStarted() => Init();

    protected override void OnDisabled()
    {
        Unregister();
        Ride(null);
        entityOwner?.RemoveAlias(this);
    }

    protected override void OnDestroyed()
    {
        StopEverything();

        // Not before: a unit may end in the middle of one of its own buffs or scripts.
        buffMgr.Release();
        skillManager.ReleaseExtraRunners();
    }

    /// <summary>Prepares the unit once: as it starts, or when its spawner has set team, level and owner.</summary>
    public void Init()
    {
        if (bInit) return;
        bInit = true;
        OnInit();
    }

    protected virtual void OnInit()
    {
        MakeRoom();
        foreach (var shield in Object.GetAllBelow<BattleShield>()) shield.entityOwner = this;
        statManager.Init();
        InitBody();
        InitFeedback();
        aggroComp = Object.GetBelow<EntityAggroComp>(inactiveToo: true);
        aggroComp?.Init(this);
        playerMeleeDamageCollider = HasController ? Object.GetBelow<PlayerMeleeDamageCollider>() : null;
        playerMeleeDamageCollider?.SetPlayer(this);
        physicsFactor.InitCollision();
        ChangeState<EntityStateBase>("Idle");
        AnnounceSpawn();
    }

    /// <summary>Sizes its lists for a whole fight, so that the unit makes no garbage after its birth.</summary>
    void MakeRoom()
    {
        const int OfFoe = 16, OfHeroOrBoss = 64;
        bool hasManySkills = team == PLAYER_TEAM_NUMBER || monsterGrade == MonsterGrade.eBoss;
        int room = hasManySkills ? OfHeroOrBoss : OfFoe;
        battleRecord.listHIstory.EnsureCapacity(room);
        aliases.MakeRoom(room);
        dicPassiveConditionData.EnsureCapacity(room);
        lstTrails.EnsureCapacity(room);
        properties.MakeRoom(OfFoe);
        skillManager.MakeRoom(room);
        Object.MakeRoomForChildren(OfFoe);
        if (team == PLAYER_TEAM_NUMBER) lstHistory.EnsureCapacity(room);
    }

    protected override void OnFrame()
    {
        float scaledTime = objectDeltaTime;
        float animationTime = scaledTime * statManager.animSpeed;
        if (animator) animator.Speed = timeScale * statManager.animSpeed;

        properties.UpdateTime(animationTime);
        StepTimers(Clock.FrameTime);
        currentState.StepFrame(animationTime);
        if (IsActiveEntity(this)) StepAlive(animationTime, scaledTime);
        if (!IsOn) return;

        _StatToAnimParam();
        StepScale();
        _UpdateForce(scaledTime);
        statManager.ChangeMP(scaledTime * statManager.finalStat.MP_RECOVERY_PER_SECOND);
        StepTrails(animationTime);
    }

    /// <summary>Advances what ignores the unit's time scale: cooldowns and buffs run on during a hit stop.</summary>
    void StepTimers(float frameTime)
    {
        skillManager.UpdateTime(frameTime);
        buffMgr.UpdateTime(frameTime);
        colorMgr.UpdateTime(frameTime);
        battleRecord.UpdateTime(frameTime);
        UpdateStopFrame(frameTime);
    }

    void StepAlive(float animationTime, float scaledTime)
    {
        moveBehaviour.StepMove(animationTime);
        skillManager.OnTime(animationTime);
        playerMeleeDamageCollider?.UpdateCollider(animationTime);
        physicsFactor.lifeTime += scaledTime;
    }

    /// <summary>Called as the unit gains a level, which heals it a little.</summary>
    public virtual void OnLevelUp(int level) => ChangeHP(statManager.finalStat.LevelUpHeal, this);
}
