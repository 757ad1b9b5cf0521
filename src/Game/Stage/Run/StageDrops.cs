using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// The coins and items that beaten foes leave. They lie there until the stage is won, and then fly to the hero. In a
/// rank game each coin flies as soon as it lies. All drops are children of its object.
/// </summary>
public sealed class StageDrops : Component, IDropOwner
{
    /// <summary>Coins for each point of a foe's dropGoldCount.</summary>
    const int CoinsPerCount = 2;

    const float DropHeight = 0.2f;

    /// <summary>Drops that wait in their pools at the start of a stage.</summary>
    const int SpareCoins = 64, SpareItems = 12;

    /// <summary>Seconds between the starts of two drops, and at most between those of the first and the last.</summary>
    const float DropGap = 0.01f, AllDropGaps = 0.2f;

    /// <summary>The number of time boxes in the bag at which bosses drop no more.</summary>
    const int MostTimeBoxes = 3;

    /// <summary>What a rank game's coin is worth.</summary>
    static readonly StageLoot.Share rankCoin = new(Gold: 0, RunExp: 20, AbilityPoints: 0, AccountExp: 10, CharExp: 10);

    [Authored] public Drop templateDropGold = null!, templateDropWeapon = null!, templateDropArmor = null!;
    [Authored] public Drop templateDropPaper = null!, templateDropRune = null!, templateDropConsume = null!;

    /// <summary>Called with what a drop is worth when it reaches the hero.</summary>
    public Action<StageLoot.Share>? onCollected;

    /// <summary>The drops that have not reached the hero yet, in the order in which they fell.</summary>
    readonly List<Drop> goldEffects = new(capacity: 2 * SpareCoins);

    /// <summary>What the drops of the won stage are worth; none until it is won, and in a rank game.</summary>
    StageLoot? loot;

    public bool AreAllCollected => goldEffects.Count == 0;

    static GameDataManager Game => GameDataManager.Instance;
    static StagePlayData PlayData => Game.data.playData;

    static bool IsRankGame => PlayData.DungeonType == DungeonType.RANKGAME;

    /// <summary>Fills the pools, so that no kill has to make a drop.</summary>
    public void Reserve()
    {
        templateDropGold.Object.Reserve(SpareCoins, Object);
        Drop[] items =
            [templateDropWeapon, templateDropArmor, templateDropPaper, templateDropRune, templateDropConsume];
        foreach (var template in items) template.Object.Reserve(SpareItems, Object);
        BlankItems.Reserve(SpareItems * items.Length);
        Object.MakeRoomForChildren(goldEffects.Capacity);
    }

    // ---- falling ----

    /// <summary>Tosses the coins and items of a beaten foe.</summary>
    /// <param name="rule">The rule of the dungeon, which rolls the items.</param>
    public void CreateDropEff(Entity dead, DungeonRuleAsset rule)
    {
        var place = dead.Position with { Y = DropHeight };
        int coins = (int)dead.statManager.finalStat.dropGoldCount * CoinsPerCount;
        for (int i = 0; i < coins; i++) Toss(templateDropGold, place, null);
        foreach (var item in rule.OnDropItem(PlayData, dead)) Toss(GetTemplateByItemType(item.info), place, item);
    }

    void Toss(Drop template, Vector3 place, DB_Item? item)
    {
        var drop = template.Spawn(Object, place);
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

    /// <summary>Adds a time box to a boss's drops, once in a run. No stage asks for it.</summary>
    public static void _DropTimeRewardBox()
    {
        if (StageSpawnManager.Instance is not { IsBossStage: true }) return;
        if (Game.data.inventory.FindItemsByItemType(EItemType.eTimeRewardBox).Count >= MostTimeBoxes) return;
        if (PlayData.historyData.dropItems.Exists(item => item.info?.ItemType == EItemType.eTimeRewardBox)) return;
        var reward = GameInfoManager.Instance.reward.GetRewardInfo("보스_시간상자");
        RewardManager.DropReward(PlayData.stageData.dropItems, reward, null);
    }

    // ---- flying to the hero ----

    void IDropOwner.OnLanded(Drop drop)
    {
        if (IsRankGame) GatherExp(drop);
    }

    static void GatherExp(Drop coin)
    {
        if (BattleScene.Instance?.myUnit is { } hero) coin.FlyTo(hero, Chance.Between(DropGap, AllDropGaps));
    }

    /// <summary>Sends all drops of the won stage flying.</summary>
    public void GatherDropEff(Unit hero)
    {
        if (IsRankGame || AreAllCollected) return;
        loot = new(BattleMap.stageInfo ?? new(), goldEffects.Count, hero.statManager.finalStat.dungeonGoldRatio);

        float gap = Math.Min(DropGap, AllDropGaps / goldEffects.Count);
        for (int i = 0; i < goldEffects.Count; i++)
        {
            if (goldEffects[i].Item is { } item) PlayData.stageData.dropItems.Add(item);
            goldEffects[i].OrNone()?.FlyTo(hero, (i + 1) * gap);
        }
    }

    /// <summary>Credits the drops that have not reached the hero, whatever has become of them.</summary>
    public void CollectRemainingDrops()
    {
        while (!AreAllCollected) Collect(goldEffects[^1]);
    }

    void IDropOwner.OnArrived(Drop drop) => Collect(drop);

    void Collect(Drop drop)
    {
        if (!goldEffects.Remove(drop)) return;
        drop.Recycle();
        onCollected?.Invoke(loot?.Next() ?? rankCoin);
    }
}
