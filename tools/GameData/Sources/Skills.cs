/*
 * Turns a table of each hero's moves into ability rows, and a list of costs into level-up rows.
 * Write passes each hero's moves to the private Write, which gives out ids and kinds, and Add
 * completes the row with hero and asset before handing it to Abilities with its texts. Ids grow
 * from FirstID, so they depend on the hero's number and the place of a button, not on the order of
 * the heroes here. The level-up costs name no hero or skill: one list serves them all.
 */
namespace Velmora.GameData;

/// <summary>What heroes do on command: three skills on buttons, one for a swipe and one for a double tap.</summary>
static class Skills
{
    /// <summary>
    /// Tied to the list of notes, which needs one entry fewer than there are levels: nine costs
    /// lead from level 1 to level 10, 160 notes in all. Raise this number and the list must grow
    /// with it.
    /// </summary>
    public const int MaxLevel = 10;

    /// <summary>The hero levels that open the three skills. The first is there from the start.</summary>
    static readonly int[] openLevels = [1, 5, 10];

    /// <summary>The notes that each level of a skill costs, by the level before.</summary>
    static readonly int[] notes = [2, 3, 5, 8, 12, 18, 26, 36, 50];

    /// <summary>
    /// The picture is also the last piece of the asset's path, so changing it points the game to
    /// another asset.
    /// </summary>
    sealed record Skill(string Picture, Localized Name, Localized Does);

    /// <summary>
    /// The order of the buttons matters: it sets both the id and the hero level that opens the
    /// skill. There may be no more buttons than entries in openLevels, or writing them runs past
    /// its end.
    /// </summary>
    sealed record Moves(Hero Hero, Skill[] Buttons, Skill Swipe, Skill DoubleTap);

    static readonly Moves[] all =
    [
        new(Heroes.Ironveil,
            [
                new("hammer_spin", ("Merry-Go-Round", "회전목마"),
                    ("Spins with the hammer out. Everybody gets a turn.",
                     "망치를 들고 빙글빙글. 모두에게 차례가 돌아가요.")),
                new("leap_slam", ("Unannounced Visit", "예고 없는 방문"),
                    ("Leaps onto a foe and flattens the welcoming party.",
                     "적 위로 뛰어올라 마중 나온 무리를 납작하게 해요.")),
                new("heal_banner", ("Tea Time Banner", "티타임 깃발"),
                    ("Plants a banner. Near it, wounds close and spirits rise.",
                     "깃발을 꽂아요. 그 곁에서는 상처가 낫고 기운이 나요.")),
            ],
            Swipe: new("shield_charge", ("Pardon Me", "실례합니다"),
                ("Charges ahead behind the shield and pushes foes aside.", "방패를 앞세워 돌진하며 적을 밀어내요.")),
            DoubleTap: new("stomp", ("Heavy Hint", "묵직한 눈치"),
                ("Stamps. Foes around him lose their footing.", "발을 쿵. 주변 적들이 비틀거려요."))),

        new(Heroes.Quessa,
            [
                new("piercing_shot", ("One Arrow, Many Sorries", "화살 하나, 사과 여럿"),
                    ("An arrow that passes through everyone in its way.",
                     "앞에 있는 모두를 꿰뚫고 지나가는 화살이에요.")),
                new("arrow_rain", ("Chance of Arrows", "오늘은 화살비"),
                    ("Arrows pour onto a spot for 3 seconds. Bring a lid.",
                     "3초 동안 한곳에 화살이 쏟아져요. 뚜껑을 챙기세요.")),
                new("ricochet_disc", ("Returning Plate", "돌아오는 접시"),
                    ("A disc that hops from foe to foe and comes home.",
                     "적에서 적으로 튀어 다니다 집에 돌아오는 원반이에요.")),
            ],
            Swipe: new("roll", ("Tumbleweed", "데굴데굴"),
                ("Rolls out of trouble and is untouchable meanwhile.",
                 "굴러서 위험을 벗어나요. 구르는 동안은 아무도 못 건드려요.")),
            DoubleTap: new("arrow_fan", ("Full House", "만석입니다"),
                ("Five arrows at once, spread like a hand of cards.", "화살 다섯 발을 카드 패처럼 펼쳐 쏴요."))),

        new(Heroes.Oluma,
            [
                new("meteor", ("Return to Sender", "반송 처리"),
                    ("A rock from the sky. It has been trying to leave for ages.",
                     "하늘에서 돌이 떨어져요. 예전부터 내려오고 싶어 했대요.")),
                new("time_bubble", ("Slow Afternoon", "느릿한 오후"),
                    ("A bubble in which foes move as if after lunch.",
                     "거품 안의 적들이 점심 먹은 직후처럼 느려져요.")),
                new("storm", ("Bad Hair Day", "머리 엉망인 날"),
                    ("A small, personal thundercloud for everyone nearby.",
                     "주변 모두에게 작은 맞춤형 먹구름을 드려요.")),
            ],
            Swipe: new("blink", ("Was I There?", "제가 거기 있었나요?"),
                ("Vanishes and appears a few steps further on.", "사라졌다가 몇 걸음 앞에서 나타나요.")),
            DoubleTap: new("frost_ring", ("Cold Welcome", "차가운 환영"),
                ("A ring of frost that nails foes to the ground.", "서리 고리가 적들의 발을 땅에 붙여 놔요."))),

        new(Heroes.Tavor,
            [
                new("wall_rush", ("Back and Forth", "왔다 갔다"),
                    ("Bounces between the walls, cutting whatever is between.",
                     "벽과 벽 사이를 튕기며 그 사이에 있는 걸 다 베어요.")),
                new("blade_orbit", ("Personal Space", "개인 공간"),
                    ("Blades circle him for 6 seconds. Keep your distance.",
                     "6초 동안 칼날이 주위를 돌아요. 거리를 지켜 주세요.")),
                new("whirlwind", ("Dizzy Spell", "어질어질"),
                    ("A whirl that pulls foes in and cuts as it turns.", "적을 끌어당기며 베는 회오리예요.")),
            ],
            Swipe: new("dash_cut", ("After You", "먼저 가시죠"),
                ("Dashes through foes. They notice a moment later.",
                 "적 사이를 스쳐 지나요. 적들은 조금 뒤에 알아채요.")),
            DoubleTap: new("boomerang", ("Forgetful Blade", "깜빡쟁이 칼날"),
                ("Throws a blade that remembers it left something behind.",
                 "던진 칼이 두고 온 게 생각나서 돌아와요."))),
    ];

    public static void Write(Tables to)
    {
        foreach (var moves in all) Write(to, moves);
        // Index counts from 0, so the id is the level that the skill has before the step: row 1
        // costs 2 notes and leads to level 2, row 9 costs 50 and leads to level 10.
        foreach (var (no, count) in notes.Index())
            to.SkillLevelUp.Add(new SkillLevelUpInfo { ID = no + 1, MaterialCount = count });
    }

    static void Write(Tables to, Moves moves)
    {
        var hero = moves.Hero;
        long id = FirstID(hero);
        // A hero with number 2 has 1200 as first id, so the buttons get 1201, 1202 and 1203 and
        // open at hero levels 1, 5 and 10. The level-up item is the hero's own scroll, so one
        // hero's scrolls do not pay for another's skills.
        foreach (var (no, skill) in moves.Buttons.Index())
            Add(to, hero, "skill", skill, new()
            {
                ID = id + 1 + no, AssetType = "ActiveSkill",
                openLevel = openLevels[no], maxLevel = MaxLevel, LevelUpItemID = hero.SkillScrollID,
            });
        // The two commands begin at 11, which leaves a gap after the buttons: 1211 and 1212 for
        // hero number 2. They set no opening level, top level or level-up item, so those fields
        // keep the defaults of AbilityInfo. Both use "command" in their path; only AssetType tells
        // the swipe from the double tap.
        Add(to, hero, "command", moves.Swipe, new() { ID = id + 11, AssetType = "CommandSwipe" });
        Add(to, hero, "command", moves.DoubleTap, new() { ID = id + 12, AssetType = "CommandDoubleTap" });
    }

    /// <summary>
    /// Changes the row it is given and then stores it. The caller must have set the id and the
    /// asset type, since only the hero and the path are filled in here. The path runs folder, kind,
    /// hero type, picture, as in "skill_", the hero's word and "_hammer_spin".
    /// </summary>
    static void Add(Tables to, Hero hero, string kind, Skill skill, AbilityInfo row)
    {
        row.HeroType = hero.Type;
        row.AssetPath = AssetOf(hero, kind, skill.Picture);
        Abilities.Add(to, row, skill.Name, skill.Does);
    }

    /// <summary>The first id of the abilities of a hero.</summary>
    public static long FirstID(Hero hero) => 1000 + hero.No * 100;

    /// <summary>The asset of a skill.</summary>
    /// <param name="kind">The kind of skill: "skill", "command" or "ability".</param>
    public static string AssetOf(Hero hero, string kind, string picture) =>
        $"{hero.Folder}{kind}_{hero.Type.Word()}_{picture}";
}
