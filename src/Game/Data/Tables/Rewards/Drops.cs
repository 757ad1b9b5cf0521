namespace Velmora.Data;

// Monster drops. The server rolls the same drops again, so the order of random draws must never change.
public sealed partial class RewardManager
{
    /// <summary>The most normal kills that count in a stage, and as many elite kills.</summary>
    public const int MostKills = 20;

    /// <summary>The chance that a boss drops no equipment when it is fought over and over.</summary>
    const float NoEquipmentRate = 0.8f;

    static readonly string[]
        bossEquipment = OfWorlds("보스드롭_장비_월드"),
        bossExtras = OfWorlds("월드던전_기타_월드"),
        ofEveryKill = OfWorlds("몬스터드롭_월드");
    static readonly string[] ofSurvival = ["몬스터드랍_서바이벌_주문서", "몬스터드랍_서바이벌_룬", "몬스터드랍_서바이벌_펫"];
    static readonly string[] ofEliteBoss = ["몬스터드랍_정예던전_스킬강화주문서", "몬스터드랍_정예던전_장비주문서"];

    /// <summary>The equipment of a boss is picked from cards after the battle, and does not drop.</summary>
    public static bool DungeonCardSelectMode { get; } = true;

    /// <summary>The keys of a reward that each world has, by the number of the world, from 1 on.</summary>
    static string[] OfWorlds(string key) => [.. Enumerable.Range(0, (int)EWorld.eEnd + 1).Select(world => key + world)];

    static RewardInfo? OfWorld(string[] keys, int level) =>
        GameInfoManager.Instance.reward.GetRewardInfo(keys.GetAt(level));

    /// <summary>Rolls a reward into the list, and tags the new items.</summary>
    public static void DropReward(List<DB_Item> dropItems, RewardInfo? reward_, string? droptag)
    {
        if (reward_ is null) return;
        int before = dropItems.Count;
        reward_.Draw(dropItems);
        if (!string.IsNullOrEmpty(droptag))
            for (int i = before; i < dropItems.Count; i++) dropItems[i].dropTag = droptag;
    }

    /// <summary>
    /// A monster's drops in a world: for a boss its equipment and extras, then the drops of every kill.
    /// </summary>
    /// <param name="into">The list that gets them and is returned; none = a new one.</param>
    public static List<DB_Item> GetWroldDropItem(
        EWorld world, IRunData? spd, MonsterGrade monsterGrade, List<DB_Item>? into = null)
    {
        var items = into ?? [];
        if (spd is null) return Failed("spd == null");
        if (spd.dropStreams is not { } ssd) return Failed("ssd == null");

        int level = (int)world + 1;
        if (monsterGrade == MonsterGrade.eBoss)
        {
            if (ssd.randomDropBoss is not { } ofBosses) return Failed("ssd.randomDropBoss == null");
            using (ofBosses.Use())
            {
                LowerLevel();
                bool dropsEquipment = !spd.bossInfiniteBattle || ofBosses.Range(0f, 1f) > NoEquipmentRate;
                if (dropsEquipment) DropReward(items, OfWorld(bossEquipment, level), "boss_equip");
                DropReward(items, OfWorld(bossExtras, level), null);
            }
        }
        if (ssd.randomDropEtc is not { } ofAll) return Failed("ssd.randomDropEtc == null");
        using (ofAll.Use())
        {
            LowerLevel();
            DropReward(items, OfWorld(ofEveryKill, level), null);
        }
        return items;

        void LowerLevel()
        {
            if (level >= 2 && ZManagedRandom.currentRandom.Range(0f, 1f) > ssd.stageLevelFactor) level--;
        }

        List<DB_Item> Failed(string why)
        {
            Debug.LogError(why);
            return items;
        }
    }

    public static List<DB_Item> GetSurvivalDropItem(
        EWorld world, IRunData? spd, MonsterGrade monsterGrade, List<DB_Item>? into = null) =>
        DropAll(ofSurvival, spd, into ?? []);

    public static List<DB_Item> GetEliteDropItem(
        EWorld world, IRunData? spd, MonsterGrade monsterGrade, List<DB_Item>? into = null) =>
        DropAll(monsterGrade == MonsterGrade.eBoss ? ofEliteBoss : [], spd, into ?? []);

    /// <summary>The drops of a rank game: there are none.</summary>
    public static List<DB_Item> GetRankGameDropItem(
        EWorld world, IRunData? spd, MonsterGrade monsterGrade, List<DB_Item>? into = null) => into ?? [];

    static List<DB_Item> DropAll(string[] rewardKeys, IRunData? run, List<DB_Item> items)
    {
        if (run?.dropStreams?.randomDropEtc is not { } stream) return items;
        using (stream.Use())
            foreach (var key in rewardKeys) DropReward(items, GameInfoManager.Instance.reward.GetRewardInfo(key), null);
        return items;
    }

    /// <summary>Draws a piece of the world's boss equipment, for a card.</summary>
    public static DB_Item? GetWorldCardDropItem(EWorld world) =>
        OfWorld(bossEquipment, (int)world + 1)?.GetRandomReward().Find(item => item.info?.ItemType == EItemType.eEquip);

    /// <summary>
    /// All drops of a stage, rolled again from its kills. More kills than a stage can have don't count.
    /// </summary>
    /// <param name="killsBeforeBoss">A boss draws other random numbers, so the drops depend on the kill order.</param>
    public static List<DB_Item> GetStageEndDropItems(
        int normalMonster, int eliteMonster, int bossMonster, IRunData playData, int killsBeforeBoss = 0)
    {
        var items = new List<DB_Item>();
        Func<EWorld, IRunData, MonsterGrade, List<DB_Item>, List<DB_Item>>? drop = playData.DungeonType switch
        {
            DungeonType.WORLD => GetWroldDropItem,
            DungeonType.SURVIVAL => GetSurvivalDropItem,
            DungeonType.ELITE => GetEliteDropItem,
            _ => null,
        };
        if (drop is null) return items;

        var kills = Enumerable.Repeat(MonsterGrade.eElite, Math.Clamp(eliteMonster, 0, MostKills))
            .Concat(Enumerable.Repeat(MonsterGrade.eNormal, Math.Clamp(normalMonster, 0, MostKills))).ToList();
        if (bossMonster > 0) kills.Insert(Math.Clamp(killsBeforeBoss, 0, kills.Count), MonsterGrade.eBoss);
        foreach (var grade in kills) drop(playData.world, playData, grade, items);
        return items;
    }
}
