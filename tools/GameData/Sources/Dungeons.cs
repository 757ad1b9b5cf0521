namespace Velmora.GameData;

/// <summary>The main road and the dungeons beside it.</summary>
static class Dungeons
{
    const long SurvivalFirstID = 2000000, EliteFirstID = 3000000;

    public static void Write(Tables to)
    {
        Add(to, new() { ID = 1, DungeonType = DungeonType.WORLD, DataFileName = to.WorldStage.Name, StartID = Stages.FirstID, TicketID = Tickets.Play, ImagePath = "ui/worlds/corvane" },
            ("The Lantern Road", "등불의 길"), ("Three worlds, three rulers, one lantern in pieces.", "세 개의 세계, 세 명의 통치자, 조각난 등불 하나."));
        Add(to, new() { ID = 4, DungeonType = DungeonType.RANKGAME, ImagePath = "Resources/UI/Sprites/icon_ranking" },
            ("The Tilting Yard", "겨루기 마당"), ("One stage, a hundred points, and fifty neighbours watching.", "스테이지 하나, 점수 백 점, 구경하는 이웃 오십 명."));
        Add(to, new()
        {
            ID = 2, DungeonType = DungeonType.SURVIVAL, IsSpecial = true, DataFileName = to.SurvivalStage.Name, StartID = SurvivalFirstID,
            TicketID = Tickets.Survival, ShopInfoID = Shop.SurvivalEntry, CashPlayLimit_ItemID = Tickets.SurvivalExtra, ImagePath = "ui/Dungeons/art/long_night",
            RewardID1 = Materials.EnchantScroll(EEquipType.eWeapon), RewardID2 = Materials.EnchantScroll(EEquipType.ePet), RewardID3 = 24001,
        }, ("The Long Night", "긴 밤"), ("Your heroes take turns until the sun comes up. It is a slow sun.", "해가 뜰 때까지 영웅들이 교대로 싸워요. 해가 좀 느긋해요."));
        Add(to, new()
        {
            ID = 3, DungeonType = DungeonType.ELITE, IsSpecial = true, DataFileName = to.EliteStage.Name, StartID = EliteFirstID,
            TicketID = Tickets.Elite, ShopInfoID = Shop.EliteEntry, CashPlayLimit_ItemID = Tickets.EliteExtra, ImagePath = "ui/Dungeons/art/champions_yard",
            RewardID1 = Heroes.Quessa.SkillScrollID, RewardID2 = Materials.EnchantScroll(EEquipType.eArmor), RewardID3 = Materials.Anvil,
        }, ("Champions' Yard", "챔피언의 마당"), ("Bosses on their day off. They are not happy to see you.", "쉬는 날의 보스들. 당신이 반갑지 않대요."));

        WriteSurvival(to);
        WriteElite(to);
        WriteRankGame(to);
    }

    static void Add(Tables to, DungeonDef dungeon, Text name, Text about)
    {
        dungeon.RuleAssetPath = $"gamecommon/Rules/{dungeon.DungeonType}";
        to.SpecialDungeonDef.Add(dungeon);
        to.Say($"{dungeon.ID}_DungeonName", name);
        to.Say($"{dungeon.ID}_DungeonDesc", about);
        to.Say($"DungeonType.{dungeon.DungeonType}.Name", name);
    }

    // ---- the long night: ten hours, each harder than the last ----

    const int Hours = 10;
    static readonly string[] nights = ["Night_Meadow", "Night_Court", "Night_Ice"];

    static void WriteSurvival(Tables to)
    {
        for (int hour = 1; hour <= Hours; hour++)
            to.SurvivalStage.Add(New(DungeonType.SURVIVAL, SurvivalFirstID, hour, nights[(hour - 1) * nights.Length / Hours],
                health: MathF.Pow(1.45f, hour - 1), attack: MathF.Pow(1.22f, hour - 1), gold: 300 + 60 * hour, exp: 160, runExp: 160));
    }

    // ---- the yard: five bosses on their day off ----

    static readonly string[] champions = ["Yard_Bristleback", "Yard_Landlord", "Yard_Barkbeard", "Yard_Sphinx", "Yard_Gloop"];

    static void WriteElite(Tables to)
    {
        foreach (var (no, champion) in champions.Index())
            to.EliteStage.Add(New(DungeonType.ELITE, EliteFirstID, no + 1, champion,
                health: 1.5f * MathF.Pow(2.1f, no), attack: 1.2f * MathF.Pow(1.45f, no), gold: 800 + 400 * no, exp: 200, runExp: 180, type: EStageType.eBoss));
    }

    static StageInfo New(DungeonType dungeon, long firstID, int no, string arena, float health, float attack, int gold, int exp, int runExp, EStageType type = EStageType.eNormal) => new()
    {
        ID = firstID + no, DungeonType = dungeon, StageNo = no, StageType = type, Prefab = $"world_specialdungeon/Stage/{arena}",
        HP_Multiple = MathF.Round(health, 2), ATK_Multiple = MathF.Round(attack, 2), Boss_HP_Multiple = MathF.Round(health, 2), Boss_ATK_Multiple = MathF.Round(attack, 2),
        Gold = gold, AccountExp = exp, CharExp = exp, RogueLikeExp = runExp, AbilityPoint = 1,
    };

    // ---- the tilting yard: a score, and foes that follow it ----

    /// <summary>Who has less than the first number plays in the first arena, and so on.</summary>
    static readonly (int From, int To, string Arena)[] yards = [(0, 1999, "Tilt_Meadow"), (1500, 2999, "Tilt_Court"), (2500, 1000000, "Tilt_Ice")];

    /// <summary>How strong the foes are at a score. Nobody gets past the last row, so nobody can be promised anything there.</summary>
    static readonly (int Score, float Health, float Attack, int Box)[] strength =
    [
        (0, 0.8f, 0.8f, 1), (1000, 1, 1, 1), (1200, 1.6f, 1.25f, 1), (1400, 2.5f, 1.5f, 1), (1600, 4, 1.9f, 2), (1800, 6, 2.3f, 2), (2000, 9, 2.8f, 2),
        (2400, 17, 3.8f, 3), (2800, 30, 5, 3), (3200, 50, 6.5f, 3), (3600, 80, 8.5f, 4), (4500, 200, 14, 4), (9000, 2000, 60, 4),
    ];

    static void WriteRankGame(Tables to)
    {
        foreach (var (from, upTo, arena) in yards) to.RankGameStage.Add(new RankGameStageInfo { MinScore = from, MaxScore = upTo, PrefabName = $"world_rankgame/Stage/{arena}" });
        foreach (var (score, health, attack, box) in strength)
            to.RankGameLevel.Add(new RankGameLevelInfo { Score = score, HP = health, ATK = attack, BossHP = health, BossATK = attack, Reward = Rewards.Gift(to, Boxes.Time(box), 1) });
    }
}
