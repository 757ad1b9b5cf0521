/*
 * Fills the dungeon table and the stage tables of two of its entries. WriteEntries adds the
 * entries with their texts; WriteSurvival and WriteElite then build stages: New makes a bare one,
 * Harden sets its multipliers, and the payouts follow before it goes into its table. Entry and
 * stages are tied only by the table's name and the first id, so both sides must use the same
 * constant.
 */
namespace Velmora.GameData;

/// <summary>The main road and the dungeons beside it.</summary>
static class Dungeons
{
    /// <summary>
    /// New adds the stage's number, counted from 1, so survival takes 2000001 to 2000010 and elite
    /// 3000001 to 3000005.
    /// </summary>
    const long SurvivalFirstID = 2000000, EliteFirstID = 3000000;

    public static void Write(Tables to)
    {
        WriteEntries(to);
        WriteSurvival(to);
        WriteElite(to);
    }

    static void WriteEntries(Tables to)
    {
        Add(to, new()
        {
            ID = 1, DungeonType = DungeonType.WORLD, ImagePath = "ui/worlds/corvane",
            DataFileName = to.WorldStage.Name, StartID = Stages.FirstID, TicketID = Tickets.Play,
        },
            ("The Lantern Road", "등불의 길"),
            ("Three worlds, three rulers, one lantern in pieces.", "세 개의 세계, 세 명의 통치자, 조각난 등불 하나."));

        Add(to, new()
        {
            ID = 4, DungeonType = DungeonType.RANKGAME, ImagePath = "Resources/UI/Sprites/icon_ranking",
        },
            ("The Rank Game", "랭크전"),
            ("One stage, a hundred points, and fifty neighbours watching.",
             "스테이지 하나, 점수 백 점, 구경하는 이웃 오십 명."));

        Add(to, new()
        {
            ID = 2, DungeonType = DungeonType.SURVIVAL, IsSpecial = true, ImagePath = "ui/Dungeons/art/long_night",
            DataFileName = to.SurvivalStage.Name, StartID = SurvivalFirstID,
            TicketID = Tickets.Survival,
            ShopInfoID = Offers.SurvivalEntry, CashPlayLimit_ItemID = Tickets.SurvivalExtra,
            RewardID1 = Materials.EnchantScroll(EEquipType.eWeapon),
            RewardID2 = Materials.EnchantScroll(EEquipType.ePet),
            RewardID3 = Runes.ID(ERuneType.eFire, 1),
        },
            ("The Long Night", "긴 밤"),
            ("Your heroes take turns until the sun comes up. It is a slow sun.",
             "해가 뜰 때까지 영웅들이 교대로 싸워요. 해가 좀 느긋해요."));

        Add(to, new()
        {
            ID = 3, DungeonType = DungeonType.ELITE, IsSpecial = true, ImagePath = "ui/Dungeons/art/champions_yard",
            DataFileName = to.EliteStage.Name, StartID = EliteFirstID,
            TicketID = Tickets.Elite,
            ShopInfoID = Offers.EliteEntry, CashPlayLimit_ItemID = Tickets.EliteExtra,
            RewardID1 = Heroes.Quessa.SkillScrollID,
            RewardID2 = Materials.EnchantScroll(EEquipType.eArmor),
            RewardID3 = Materials.Anvil,
        },
            ("Champions' Yard", "챔피언의 마당"),
            ("Bosses on their day off. They are not happy to see you.", "쉬는 날의 보스들. 당신이 반갑지 않대요."));
    }

    /// <summary>
    /// Derives the rule asset from the name of the dungeon type, as in gamecommon/Rules/SURVIVAL,
    /// so renaming that member moves the path and a text key. The name is also said under the type,
    /// so two entries of one type would claim the same key.
    /// </summary>
    static void Add(Tables to, DungeonDef dungeon, Localized name, Localized about)
    {
        dungeon.RuleAssetPath = $"gamecommon/Rules/{dungeon.DungeonType}";
        to.SpecialDungeonDef.Add(dungeon);
        to.Say($"{dungeon.ID}_DungeonName", name);
        to.Say($"{dungeon.ID}_DungeonDesc", about);
        to.Say($"DungeonType.{dungeon.DungeonType}.Name", name);
    }

    /// <summary>The arenas of the long night, in which its hours are played. Each is harder than the last.</summary>
    static readonly string[] nights = ["Night_Meadow", "Night_Court", "Night_Ice"];

    const int Hours = 10;

    static void WriteSurvival(Tables to)
    {
        for (int hour = 1; hour <= Hours; hour++)
        {
            // Multiplying before the whole-number division spreads ten hours over three arenas:
            // hours 1 to 4 give index 0, 5 to 7 give 1, 8 to 10 give 2. As hour - 1 stays below
            // Hours, the index stays inside the array.
            var stage = New(DungeonType.SURVIVAL, SurvivalFirstID, hour, nights[(hour - 1) * nights.Length / Hours]);
            // The exponent is 0 in the first hour, which leaves both factors at 1; by the tenth,
            // health is at 28.33 and attack at 9.22.
            Harden(stage, health: MathF.Pow(1.45f, hour - 1), attack: MathF.Pow(1.28f, hour - 1));
            stage.Gold = 300 + 60 * hour;
            stage.AccountExp = 160;
            stage.CharExp = 160;
            stage.RogueLikeExp = 160;
            to.SurvivalStage.Add(stage);
        }
    }

    /// <summary>The arenas of the champions' yard: five bosses on their day off, one a stage.</summary>
    static readonly string[] champions =
        ["Yard_Bristleback", "Yard_Landlord", "Yard_Barkbeard", "Yard_Sphinx", "Yard_Gloop"];

    static void WriteElite(Tables to)
    {
        foreach (var (no, champion) in champions.Index())
        {
            var stage = New(DungeonType.ELITE, EliteFirstID, no + 1, champion);
            stage.StageType = EStageType.eBoss;
            // The number counts from 0 here, so the first boss has factors of 1.5 and 1.2, the
            // second 3.15 and 1.8.
            Harden(stage, health: 1.5f * MathF.Pow(2.1f, no), attack: 1.2f * MathF.Pow(1.5f, no));
            stage.Gold = 800 + 400 * no;
            stage.AccountExp = 200;
            stage.CharExp = 200;
            stage.RogueLikeExp = 180;
            to.EliteStage.Add(stage);
        }
    }

    /// <summary>
    /// The multipliers stay unset here, so the caller has to pass the stage to Harden.
    /// </summary>
    static StageInfo New(DungeonType dungeon, long firstID, int no, string arena) => new()
    {
        ID = firstID + no, DungeonType = dungeon, StageNo = no, AbilityPoint = 1,
        Prefab = $"world_specialdungeon/Stage/{arena}",
    };

    /// <summary>
    /// Bosses and common foes get the same factors, rounded to two decimals.
    /// </summary>
    static void Harden(StageInfo stage, float health, float attack)
    {
        stage.HP_Multiple = stage.Boss_HP_Multiple = MathF.Round(health, 2);
        stage.ATK_Multiple = stage.Boss_ATK_Multiple = MathF.Round(attack, 2);
    }
}
