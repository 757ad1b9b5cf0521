using Velmora.Data;

namespace Velmora.Battle;

/// <summary>A hero, monster or pet: a battle unit that can walk.</summary>
public sealed partial class Unit() : Entity(EntityType.eUnit)
{
    /// <summary>The least part of a step that must succeed; below that the unit counts as stuck.</summary>
    const float LeastProgress = 0.1f;

    /// <summary>The tag of buffs that bosses are immune to.</summary>
    public const string BossImmunityTag = "bossIgnore";

    protected override void OnCreated()
    {
        HasController = Object.Get<EnityController_InputBase>() is not null;
        base.OnCreated();
    }

    protected override void OnInit()
    {
        base.OnInit();
        rvoController?.Ground = (point, way) => BattleMap.IsValidPos(point, way, radius, SkipsWalls);
        _ApplyMonsterAbility();
        if (HasController) onLevelUp = OnLevelUp;

        if (monsterGrade == MonsterGrade.eBoss) buffMgr.AddImmuneBuffTag(BossImmunityTag);
        else monsterGrade = statManager.IsRandomEliteMonster ? MonsterGrade.eElite : MonsterGrade.eNormal;

        var scene = BattleScene.Instance;
        InitShadow();
        if (HasController) scene?.AddMarkers(this);
        BattleMap.instance?.look?.Dress(this);
        scene?.Hud?.AddUnit(this);
    }

    void _ApplyMonsterAbility()
    {
        var rule = BattleScene.Instance?.Rule;
        if (statManager.IsRandomEliteMonster) GiveEliteAbilities(rule?.EliteMonsterRedringRatio ?? 0);
        if (HasController) return;

        rule?.OnSpawnEnemy(this, BattleMap.stageInfo);
        if (BattleScene.startFromLobby) KeepOnMap();
    }

    /// <summary>Gives an elite one of the monsters' abilities at random, and by chance the healing orb.</summary>
    void GiveEliteAbilities(float orbChance)
    {
        List<AbilityInfo> rows = [.. GameInfoManager.Instance.ability.FindAllAbilities(EHeroType.eMonster) ?? []];
        Chance.Shuffle(rows);

        var orb = rows.Find(row => row.AssetType.Equals("EliteRedRing", StringComparison.OrdinalIgnoreCase));
        if (orb is not null && Chance.Of(orbChance)) Give(orb);
        if (rows.Find(row => row.IsAbility && row.LoadAsset<PassiveSkillAsset>()) is { } ability) Give(ability);

        // An ability may have raised the unit's full health.
        statManager.SetHP(statManager.MaxHP);

        void Give(AbilityInfo row)
        {
            if (row.LoadAsset<PassiveSkillAsset>() is { } passive) skillManager.SetPassiveSkill(passive, 1);
        }
    }

    void KeepOnMap()
    {
        if (!BattleMap.instance) return;
        if (BattleMap.IsValidPosition(Position, Vector3.Zero, 0, false) != BattleMap.InValidPosReason.OutOfMap) return;
        string stage = Account.GameDataManager.Instance.data.playData.lastStageName;
        Debug.LogError($"몬스터 배치 오류. StageName : {stage} MonsterName : {Name}");
        Position = Navigation.NearestFree(Position);
    }

    // ---- walking ----

    bool SkipsWalls => physicsFactor.entityMoveType != EntityMoveType.eGround;

    /// <summary>Whether a monster stands and waits until the others leave it a way.</summary>
    public bool IsWaiting => IsMonster && rvoController is { } agent && agent.Velocity == Vector3.Zero;

    /// <summary>Takes one step toward a point; monsters go round others. False when walls allow no step.</summary>
    /// <param name="range">How near to the point the unit has to come.</param>
    /// <param name="sliding">A blocked step goes on along the wall.</param>
    public bool WalkTo(Vector3 pos, float range, float deltaTime, bool sliding)
    {
        float speed = statManager.moveSpeed * moveSpeedFactor;
        float step = speed * deltaTime;
        var next = !HasController && rvoController
            ? Position + rvoController.Step(pos, speed, deltaTime, range)
            : Position.MovedToward(pos, step);

        Look(pos, bImmediate: false);
        skillManager.OnMove(deltaTime);
        var from = Position;
        MoveTo(next, sliding, step, SkipsWalls);

        // A unit that creeps along a wall is stuck: that is no way round it.
        bool isStuck = from == next || Vector3.Distance(from, Position) < LeastProgress * Vector3.Distance(from, next);
        if (isStuck) rvoController?.Velocity = Vector3.Zero;
        return !isStuck || (moveBehaviour.joystickType && GlanceOff(next - from));
    }

    /// <summary>Moves the unit there if the map allows it; with sliding, otherwise along one axis.</summary>
    /// <param name="speedDeltatime">The length of a sliding step.</param>
    public bool MoveTo(Vector3 newPosition, bool sliding, float speedDeltatime, bool skipWallCheck)
    {
        var way = newPosition - Position;
        if (_MoveTo(newPosition, way, skipWallCheck)) return true;
        if (!sliding) return false;

        var from = Position with { Y = newPosition.Y };
        var slide = way.Normalised * speedDeltatime;
        Vector3 more = new(slide.X, 0, 0), less = new(0, 0, slide.Z);
        if (Math.Abs(slide.X) < Math.Abs(slide.Z)) (more, less) = (less, more);
        return _MoveTo(from + more, more, skipWallCheck) || _MoveTo(from + less, less, skipWallCheck);
    }

    bool _MoveTo(Vector3 targetPosition, Vector3 dir, bool skipWallCheck)
    {
        if (!BattleMap.IsValidPos(targetPosition, dir, radius, skipWallCheck)) return false;
        Position = targetPosition with { Y = Math.Max(targetPosition.Y, physicsFactor.fGroundPos) };
        return true;
    }
}
