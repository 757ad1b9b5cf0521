namespace Velmora.GameData;

/// <summary>A place to fight. Its template has this name in the folder "Stage" of the world's bundle.</summary>
/// <param name="Foes">The foes who wait there. The template decides in which waves they come.</param>
sealed record Arena(string Name, params (string Foe, int Count)[] Foes)
{
    /// <summary>Another arena that is as hard, and is played in the same stages.</summary>
    public Arena? Twin { get; init; }

    public Arena[] WithTwin => Twin is null ? [this] : [this, Twin];
}

/// <summary>A chapter has ten stages; the last one is a boss, any of those named.</summary>
/// <param name="Normal">How much health foes have in the first stage, as a factor of the very first chapter's.</param>
/// <param name="Hard">
/// How much health foes have in the first stage at hard difficulty, as a factor of the very first chapter's.
/// </param>
sealed record ChapterPlan(Localized Name, float Normal, float Hard, params string[] Bosses)
{
    /// <summary>
    /// How hard foes hit at normal difficulty, as a factor of what goes with their health. Below 1, a player who still
    /// learns to dodge gets through as well.
    /// </summary>
    public float Attack { get; init; } = 1;
}

/// <param name="Arenas">The arenas, from the easiest to the hardest.</param>
/// <param name="Angel">The arena of every chapter's fifth stage: few foes, and an angel who offers a gift.</param>
sealed record World(
    EWorld Number, string Bundle, string Image, Localized Name, Localized About,
    Arena[] Arenas, Arena Angel, Arena[] Bosses, ChapterPlan[] Chapters)
{
    public IEnumerable<Arena> AllArenas => Arenas.SelectMany(arena => arena.WithTwin).Append(Angel).Concat(Bosses);

    public string PathOf(Arena arena) => $"{Bundle}/Stage/{arena.Name}";
}

/// <summary>The way through Velmora: three worlds, seventeen chapters.</summary>
static class Worlds
{
    public static readonly World[] All =
    [
        new(EWorld.eWorld1, "world_corvane", "ui/worlds/corvane",
            ("Corvane Wood", "코르베인 숲"),
            ("Sunny, mossy, and full of goblins who only borrow things. "
                + "King Barkbeard took the first piece of the lantern to read by.",
             "햇살 좋고 이끼 푹신한 숲. 고블린들은 훔치는 게 아니라 빌리는 거래요. 나무수염 왕은 책을 읽으려고 등불 한 조각을 가져갔어요."),
            [
                new("Goblin_Picnic", ("monster_goblin", 9))
                    { Twin = new("Pond_Party", ("monster_goblin", 7), ("monster_slime", 3)) },
                new("Wobble_Meadow", ("monster_slime", 9), ("monster_goblin", 2))
                    { Twin = new("Fairy_Ring", ("monster_slime", 8), ("monster_goblin", 3)) },
                new("Boar_Path", ("monster_boar", 5), ("monster_goblin", 5))
                    { Twin = new("Skittle_Alley", ("monster_boar", 4), ("monster_slime", 6)) },
                new("Archers_Bank", ("monster_archer", 5), ("monster_goblin", 7)),
                new("Moth_Evening", ("monster_moth", 7), ("monster_slime", 6)),
                new("Biter_Hollow", ("monster_biter", 8), ("monster_boar", 3), ("monster_heavy", 1)),
            ],
            new("Angel_Clearing", ("monster_slime", 4)),
            [
                new("Boss_Chief_Borrow", ("captain_goblin", 1), ("monster_goblin", 4)),
                new("Boss_Bristleback", ("captain_boar", 1), ("monster_boar", 2)),
                new("Boss_Grand_Pudding", ("captain_slime", 1), ("monster_slime", 6)),
                new("Boss_King_Barkbeard", ("boss_treeking", 1), ("monster_biter", 4)),
            ],
            [
                new(("The Borrowed Picnic", "빌려 간 소풍"), 1, 40, "Boss_Chief_Borrow"),
                new(("Mind the Boars", "멧돼지 조심"), 3.1f, 43, "Boss_Bristleback") { Attack = 0.8f },
                new(("Dessert Fights Back", "디저트의 반격"), 3.45f, 44.5f, "Boss_Grand_Pudding") { Attack = 0.8f },
                new(("Lights Out, Moths In", "불 끄면 나방"), 4.8f, 45.5f,
                    "Boss_Chief_Borrow", "Boss_Bristleback", "Boss_Grand_Pudding") { Attack = 0.8f },
                new(("A Word with the King", "왕과의 면담"), 5.6f, 44.5f, "Boss_King_Barkbeard") { Attack = 0.9f },
            ]),

        new(EWorld.eWorld2, "world_oslith", "ui/worlds/oslith",
            ("Oslith Ruins", "오슬리스 유적"),
            ("Old stones, long stairs and a Sphinx who has run out of riddles. "
                + "She keeps the second piece as a night light.",
             "오래된 돌, 긴 계단, 그리고 수수께끼가 떨어진 스핑크스. 두 번째 조각은 그녀의 수면등이 됐어요."),
            [
                new("Digger_Court", ("monster_burrower", 6), ("monster_goblin", 5)),
                new("Pillar_Guard", ("monster_heavy", 2), ("monster_archer", 7)),
                new("Lobber_Terrace", ("monster_lobber", 5), ("monster_biter", 7)),
                new("Spitting_Stairs", ("monster_turret", 3), ("monster_burrower", 7)),
                new("Callers_Hall", ("monster_summoner", 2), ("monster_slime", 6), ("monster_archer", 4)),
                new("Dust_Market", ("monster_heavy", 3), ("monster_lobber", 2), ("monster_biter", 6)),
            ],
            new("Angel_Fountain", ("monster_goblin", 5)),
            [
                new("Boss_Cellar_Jack", ("captain_burrower", 1), ("monster_burrower", 4)),
                new("Boss_Landlord", ("captain_heavy", 1), ("monster_turret", 2)),
                new("Boss_Sphinx", ("boss_sphinx", 1), ("monster_summoner", 2)),
            ],
            [
                new(("Mind the Holes", "구멍 조심"), 11.8f, 58.5f, "Boss_Cellar_Jack"),
                new(("Rent Is Due", "월세 내는 날"), 16.4f, 64.5f, "Boss_Landlord"),
                new(("The Loose Pillar", "흔들리는 기둥"), 19, 67, "Boss_Cellar_Jack", "Boss_Landlord"),
                new(("Riddle One", "첫 번째 수수께끼"), 23, 71, "Boss_Sphinx"),
                new(("The Long Stairs", "끝없는 계단"), 27, 71.5f, "Boss_Landlord"),
                new(("Market Day", "장날"), 28.5f, 73, "Boss_Cellar_Jack", "Boss_Landlord"),
                new(("The Last Riddle", "마지막 수수께끼"), 30.5f, 77, "Boss_Sphinx"),
            ]),

        new(EWorld.eWorld3, "world_dunmere", "ui/worlds/dunmere",
            ("Dunmere Marsh", "던미어 얼음늪"),
            ("The ice holds, mostly. Queen Gloop swallowed the last piece by accident and has glowed ever since.",
             "얼음은 웬만하면 안 깨져요. 꿀렁 여왕은 마지막 조각을 실수로 삼킨 뒤로 쭉 빛나고 있어요."),
            [
                new("Frozen_Reeds", ("monster_moth", 7), ("monster_biter", 6)),
                new("Nurses_Pond", ("monster_healer", 2), ("monster_goblin", 10)),
                new("Ice_Bridge", ("monster_heavy", 3), ("monster_archer", 7)),
                new("Cracked_Lake", ("monster_burrower", 7), ("monster_boar", 3)),
                new("Fog_Bell", ("monster_summoner", 2), ("monster_moth", 7), ("monster_lobber", 3)),
                new("Last_Lantern",
                    ("monster_turret", 2), ("monster_heavy", 3), ("monster_healer", 2), ("monster_biter", 6)),
            ],
            new("Angel_Skating", ("monster_moth", 5)),
            [
                new("Boss_Lady_Lampshade", ("captain_moth", 1), ("monster_moth", 5)),
                new("Boss_Madam_Hush", ("captain_summoner", 1), ("monster_healer", 2)),
                new("Boss_Queen_Gloop", ("boss_frogqueen", 1), ("monster_slime", 6)),
            ],
            [
                new(("Thin Ice", "살얼음판"), 25.4f, 60.5f, "Boss_Lady_Lampshade"),
                new(("Please Be Quiet", "조용히 해 주세요"), 29.4f, 61.5f, "Boss_Madam_Hush"),
                new(("Fog with Opinions", "할 말 많은 안개"), 31, 62.5f, "Boss_Lady_Lampshade", "Boss_Madam_Hush"),
                new(("Something Glows Down There", "저 아래 뭔가 빛나요"), 32.6f, 62.5f, "Boss_Queen_Gloop"),
                new(("Say Aah", "아 해 보세요"), 35, 63, "Boss_Queen_Gloop"),
            ]),
    ];

    public const int AngelStage = 5;

    public static void Write(Tables to)
    {
        foreach (var world in All)
        {
            to.Say($"EWorld.{world.Number}.Name", world.Name);
            to.Say($"EWorld.{world.Number}.Desc", world.About);
            to.Say($"EWorld.{world.Number}.NumText", ($"World {(int)world.Number + 1}", $"월드 {(int)world.Number + 1}"));
        }
    }
}
