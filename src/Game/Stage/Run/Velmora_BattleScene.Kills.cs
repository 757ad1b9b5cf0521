using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

// What a death brings: drops on the ground, mana, and a count for the server.
public sealed partial class Velmora_BattleScene
{
    /// <summary>Coins for each point of a foe's dropGoldCount.</summary>
    const int CoinsPerCount = 2;

    const float DropHeight = 0.2f;

    /// <summary>Drops that wait in their pools at the start of a stage.</summary>
    const int SpareCoins = 64, SpareItems = 12;

    /// <summary>With this many time boxes in the bag, bosses drop no more.</summary>
    const int MostTimeBoxes = 3;

    [Authored] public Drop templateDropGold = null!, templateDropWeapon = null!, templateDropArmor = null!;
    [Authored] public Drop templateDropPaper = null!, templateDropRune = null!, templateDropConsume = null!;

    /// <summary>Parent of all drops.</summary>
    [Authored] public SceneObject dropGoldRoot = null!;

    /// <summary>Mana for a kill, before the hero's bonus.</summary>
    [Authored] public float manaOfFoe = 5, manaOfElite = 10, manaOfBoss = 100;

    /// <summary>The drops that have not reached the hero yet, in the order in which they fell.</summary>
    readonly List<Drop> goldEffects = new(capacity: 2 * SpareCoins);

    void OnUnitDie(GameEventSystem.EventInfo? info)
    {
        var dead = ((UnitDieEventInfo)info!).entity;
        if (myUnit is not { } hero) return;
        if (dead == hero) OnHeroDie(hero);
        else if (dead.team != hero.team && !dead.IsDynamicSpawnEntity) OnKill(dead, hero);
    }

    void OnHeroDie(Unit hero)
    {
        if (isChangingHero) Run(FallOnceChanged(hero));
        else if (battleState == BattleState.ePlayGame) ruleAsset.OnPlayerDie(hero, ProcessFail);
    }

    /// <summary>Foes that fall after the report would get drops that the server has never heard of.</summary>
    void OnKill(Entity dead, Unit hero)
    {
        if (battleState is not (BattleState.ePlayGame or BattleState.eWin)) return;
        CreateDropEff(dead);
        GainKillMP(hero, dead.monsterGrade);

        var counts = PlayData.stageData;
        if (dead.monsterGrade == MonsterGrade.eBoss) counts.bossKillCount++;
        else if (dead.monsterGrade == MonsterGrade.eElite) counts.eliteKillCount++;
        else counts.normalKillCount++;
    }

    void GainKillMP(Unit hero, MonsterGrade grade)
    {
        float mana = grade switch
        {
            MonsterGrade.eBoss => manaOfBoss,
            MonsterGrade.eElite => manaOfElite,
            _ => manaOfFoe,
        };
        hero.statManager.ChangeMP(mana * (1 + hero.statManager.finalStat.mp_recovery_ratio));
        if (grade == MonsterGrade.eBoss) hero.compEmoticon?.Play("BossKill");
    }

    // ---- drops ----

    void CreateDropEff(Entity dead)
    {
        var place = dead.Position with { Y = DropHeight };
        int coins = (int)dead.statManager.finalStat.dropGoldCount * CoinsPerCount;
        for (int i = 0; i < coins; i++) Toss(templateDropGold, place, null);
        foreach (var item in ruleAsset.OnDropItem(PlayData, dead)) Toss(GetTemplateByItemType(item.info), place, item);
    }

    void Toss(Drop template, Vector3 place, DB_Item? item)
    {
        var drop = template.Spawn(dropGoldRoot, place);
        goldEffects.Add(drop);
        drop.Toss(this, item);
    }

    Drop GetTemplateByItemType(ItemInfo? item) => item?.ItemType switch
    {
        EItemType.eMaterial => templateDropPaper,
        EItemType.eEquip => item.EquipType.IsWeapon() ? templateDropWeapon : templateDropArmor,
        EItemType.eRune => templateDropRune,
        EItemType.eComsumption => templateDropConsume,
        _ => templateDropGold,
    };

    void ReserveDrops()
    {
        Tables.reward.Prepare();
        templateDropGold.Object.Reserve(SpareCoins, dropGoldRoot);
        Drop[] items =
            [templateDropWeapon, templateDropArmor, templateDropPaper, templateDropRune, templateDropConsume];
        foreach (var template in items) template.Object.Reserve(SpareItems, dropGoldRoot);
        BlankItems.Reserve(SpareItems * items.Length);
        dropGoldRoot.MakeRoomForChildren(goldEffects.Capacity);
    }

    /// <summary>Adds a time box to a boss's drops, once in a run. No stage asks for it.</summary>
    public void _DropTimeRewardBox()
    {
        if (StageSpawnManager.Instance is not { IsBossStage: true }) return;
        if (Game.data.inventory.FindItemsByItemType(EItemType.eTimeRewardBox).Count >= MostTimeBoxes) return;
        if (PlayData.historyData.dropItems.Exists(item => item.info?.ItemType == EItemType.eTimeRewardBox)) return;
        RewardManager.DropReward(PlayData.stageData.dropItems, Tables.reward.GetRewardInfo("보스_시간상자"), null);
    }
}
