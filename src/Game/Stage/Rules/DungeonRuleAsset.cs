using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>What differs between dungeons: elites, the foes' strength, drops, and the hero's death.</summary>
public abstract class DungeonRuleAsset(DungeonType dungeonType) : RuntimeClonedAsset, IBattleRule
{
    /// <summary>A fallen hero may get up again, once in a run.</summary>
    [Authored] public bool IsEnableRevival = true;

    /// <summary>The first world that has elites.</summary>
    [Authored] public EWorld EliteMonsterStartWorld = EWorld.eWorld2;

    /// <summary>The chance that a foe is an elite, 0 to 1.</summary>
    [Authored] public float EliteMonsterRatio;

    /// <summary>How much stronger an elite is, as a part of all its stats; 0.25 = a quarter on top.</summary>
    [Authored] public float EliteMonsterStatMultiple = 0.25f;

    /// <summary>The chance that an elite leaves a healing ring, 0 to 1.</summary>
    [Authored] public float EliteMonsterRedringRatio = 1;

    /// <summary>The chance that a foe leaves a heart, 0 to 1. Half of the hearts are red, half are blue.</summary>
    [Authored] public float heartRatio = 0.05f;

    readonly List<DB_Item> dropList = new(capacity: 32);

    public DungeonType DungeonType => dungeonType;

    float IBattleRule.EliteMonsterRedringRatio => EliteMonsterRedringRatio;

    protected static StagePlayData PlayData => GameDataManager.Instance.data.playData;

    /// <summary>The rule of the run's dungeon. A run without a kind of dungeon goes through the worlds.</summary>
    public static DungeonRuleAsset LoadDungeonRule(StagePlayData run)
    {
        var stages = GameInfoManager.Instance.stage;
        if (run.DungeonType == DungeonType.NONE) run.startData.DungeonType = stages.mainDungeonDef!.DungeonType;
        return stages.GetStageGroup(run.DungeonType)?.dungeonDef?.LoadRule<DungeonRuleAsset>()
            ?? throw new InvalidDataException($"The dungeon {run.DungeonType} has no rule");
    }

    /// <summary>At the start of every stage, before the hero is made.</summary>
    public virtual void OnInitNewGame(StagePlayData playData) { }

    /// <summary>Rolls a kill's items. Call it once for each counted kill, as the server does.</summary>
    /// <returns>A list that is valid until the next kill.</returns>
    public abstract List<DB_Item> OnDropItem(StagePlayData spd, Entity dieEntity_);

    protected List<DB_Item> EmptyDropList()
    {
        dropList.Clear();
        return dropList;
    }

    public bool RandomEliteMonsterStat(Entity unit, out float multiplier)
    {
        bool isElite = PlayData.world >= EliteMonsterStartWorld && CanBeElite(unit) && Chance.Of(EliteMonsterRatio);
        multiplier = isElite ? 1 + EliteMonsterStatMultiple : 1;
        return isElite;
    }

    static bool CanBeElite(Entity unit) => unit is
    {
        HasController: false, IsDynamicSpawnEntity: false,
        monsterGrade: not MonsterGrade.eBoss, entityType: not EntityType.ePet, classType: not EHeroClassType.eBox,
    };

    /// <summary>Makes a foe as strong as its stage says.</summary>
    public void OnSpawnEnemy(Unit unit, StageInfo? stageInfo)
    {
        if (unit.team == Entity.PLAYER_TEAM_NUMBER) return;
        bool isBoss = unit.monsterGrade == MonsterGrade.eBoss;
        var stats = unit.statManager;
        if (stageInfo is { } row)
        {
            stats.baseStat.Multiply(EStatCategory.eHP, isBoss ? row.Boss_HP_Multiple : row.HP_Multiple);
            stats.baseStat.Multiply(EStatCategory.eAttack_P, isBoss ? row.Boss_ATK_Multiple : row.ATK_Multiple);
        }
        if (!isBoss && Chance.Of(heartRatio)) GiveHeart(unit);
        stats.baseStat.dirty = true;
        stats.SetHP(stats.MaxHP);
    }

    static void GiveHeart(Unit unit)
    {
        var table = GameInfoManager.Instance.ability;
        var heart = Chance.Of(0.5f)
            ? table.commonRedHeart<PassiveSkillAsset>()
            : table.commonBlueHeart<PassiveSkillAsset>();
        if (heart is not null) unit.skillManager.SetPassiveSkill(heart, 1);
    }

    /// <param name="failProcess_">Ends the run as lost.</param>
    public virtual void OnPlayerDie(Unit owner_, Action failProcess_)
    {
        if (IsEnableRevival && PlayData.historyData.remainGemRevival)
            UISystem.Instance.Show<Velmora_RevivalPopup>()!.Show(failProcess_);
        else failProcess_();
        Velmora_Analytics.PlayEvent("DieHero", PlayData);
    }
}
