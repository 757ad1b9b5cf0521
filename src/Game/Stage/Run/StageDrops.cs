using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>
/// The coins and items that beaten foes leave. They lie there until the stage is won. Then all are credited at once, and
/// fly to the hero for show. In a rank game each coin flies as soon as it lies, and counts when it arrives. All drops are
/// children of its object.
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

    /// <summary>Called with what a drop is worth, once for each.</summary>
    public Action<StageLoot.Share>? onCredited;

    /// <summary>Called when a drop has reached the hero. It has been credited by then.</summary>
    public Action? onArrived;

    /// <summary>
    /// What fallen foes will leave when their bodies are gone: an item, or a coin if there is none. The entries of a foe
    /// follow each other.
    /// </summary>
    readonly List<(Entity Foe, DB_Item? Item)> unfallen = new(capacity: SpareCoins);

    /// <summary>The drops that have not reached the hero yet, in the order in which they fell.</summary>
    readonly List<Drop> goldEffects = new(capacity: 2 * SpareCoins);

    /// <summary>What the drops of the won stage are worth; none until it is won, and in a rank game.</summary>
    StageLoot? loot;

    bool areCredited;

    /// <summary>How many of the credited drops have reached the hero.</summary>
    int arrivedCount;

    /// <summary>What is credited already while its drops are still on their way.</summary>
    public long GoldOnItsWay { get; private set; }

    /// <inheritdoc cref="GoldOnItsWay"/>
    public long ExpOnItsWay { get; private set; }

    public bool AreAllCollected => goldEffects.Count == 0 && unfallen.Count == 0;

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

    /// <summary>How many coins a foe with these stats leaves.</summary>
    public static int CoinsOf(StatInfo foe) => (int)foe.dropGoldCount * CoinsPerCount;

    /// <summary>Decides what a beaten foe leaves. It is seen only when his body has gone.</summary>
    /// <param name="rule">The rule of the dungeon, which rolls the items.</param>
    public void CreateDropEff(Entity dead, DungeonRuleAsset rule)
    {
        int coins = CoinsOf(dead.statManager.finalStat);
        for (int i = 0; i < coins; i++) unfallen.Add((dead, null));
        foreach (var item in rule.OnDropItem(PlayData, dead)) unfallen.Add((dead, item));
    }

    /// <summary>Tosses what a foe leaves whose body has gone.</summary>
    public void TossDropsOf(Entity dead)
    {
        var place = dead.Position with { Y = DropHeight };
        int first = 0;
        while (first < unfallen.Count && unfallen[first].Foe != dead) first++;
        int end = first;
        for (; end < unfallen.Count && unfallen[end].Foe == dead; end++) Toss(unfallen[end].Item, place);
        unfallen.RemoveRange(first, end - first);
    }

    void Toss(DB_Item? item, Vector3 place)
    {
        var drop = GetTemplateByItemType(item?.info).Spawn(Object, place);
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
        if (IsRankGame) return;
        float gap = Math.Min(DropGap, AllDropGaps / Math.Max(1, goldEffects.Count));
        for (int i = 0; i < goldEffects.Count; i++) goldEffects[i].OrNone()?.FlyTo(hero, (i + 1) * gap);
    }

    /// <summary>Lets the drops arrive that have not reached the hero, whatever has become of them.</summary>
    public void CollectRemainingDrops()
    {
        foreach (var (_, item) in unfallen) Arrive(item);
        unfallen.Clear();
        while (!AreAllCollected) Collect(goldEffects[^1]);
    }

    void IDropOwner.OnArrived(Drop drop) => Collect(drop);

    void Collect(Drop drop)
    {
        if (!goldEffects.Remove(drop)) return;
        var item = drop.Item;
        drop.Recycle();
        Arrive(item);
    }

    void Arrive(DB_Item? item)
    {
        if (areCredited) TakeOffTheWay(item); else onCredited?.Invoke(rankCoin);
        onArrived?.Invoke();
    }

    // ---- counting ----

    /// <summary>Credits whatever the beaten foes leave, however far it has come by now.</summary>
    public void CreditAll(Unit hero)
    {
        areCredited = true;
        int count = unfallen.Count + goldEffects.Count;
        float goldRatio = hero.statManager.finalStat.dungeonGoldRatio;
        if (!IsRankGame) loot = new(BattleMap.stageInfo ?? new(), count, goldRatio, PlayData.IsChapterEnd);

        for (int i = 0; i < count; i++)
        {
            var share = ShareOf(i);
            GoldOnItsWay += share.Gold;
            ExpOnItsWay += share.RunExp;
            onCredited?.Invoke(share);
        }
        foreach (var (_, item) in unfallen) Credit(item);
        foreach (var drop in goldEffects) Credit(drop.Item);
    }

    void Credit(DB_Item? item)
    {
        if (item is null) return;
        PlayData.stageData.dropItems.Add(item);
        GoldOnItsWay += GoldIn(item);
    }

    void TakeOffTheWay(DB_Item? item)
    {
        var share = ShareOf(arrivedCount++);
        GoldOnItsWay -= share.Gold + GoldIn(item);
        ExpOnItsWay -= share.RunExp;
    }

    StageLoot.Share ShareOf(int drop) => loot?.Of(drop) ?? rankCoin;

    static long GoldIn(DB_Item? item) => item?.ItemID == ItemInfoManager.ITEMID_GOLD ? item.ItemCount : 0;
}
