using static Velmora.Data.EHeroClassType;

namespace Velmora.GameData;

/// <summary>
/// Everyone who stands in the way. Figures and stat rows share their names;
/// a stage makes them stronger by its own factors. Captains are foes twice their size who lead a chapter.
/// </summary>
static class Monsters
{
    /// <summary>What each level adds to a foe, as a part of its stats.</summary>
    const float OfLevel = 0.05f;

    /// <summary>
    /// How much less a boss is healed. A healer mends a part of all health, which would be far too much for a boss.
    /// </summary>
    const float BossHealRate = -0.9f;

    sealed record Foe(string Name, StatInfo Stats, Localized Called);

    static StatInfo Normal(
        EHeroClassType role, float hp, float attack, float speed, float defence = 0, float magicDefence = 0) =>
        new()
        {
            eStatClass = role, hp = hp, atk_p = attack, moveSpeed = speed,
            def_p = defence, def_m = magicDefence, dropGoldCount = 1,
        };

    static StatInfo Boss(EHeroClassType role, float hp, float attack, float speed, int coins, float defence = 0.2f) =>
        new()
        {
            eStatClass = role, eMonsterGrade = MonsterGrade.eBoss, hp = hp, atk_p = attack, moveSpeed = speed,
            def_p = defence, def_m = 0.1f, healRate = BossHealRate, dropGoldCount = coins,
        };

    static readonly Foe[] all =
    [
        new("monster_goblin", Normal(eAssault, 500, 64, -150, 0.05f), ("Goblin", "고블린")),
        new("monster_slime", Normal(eAssault, 425, 37, -300), ("Wobbler", "출렁이")),
        new("monster_boar", Normal(eAssault, 750, 66, -200, 0.1f), ("Bristle Boar", "뻣뻣이 멧돼지")),
        new("monster_archer", Normal(eSniper, 375, 39, -300), ("Goblin Archer", "고블린 궁수")),
        new("monster_moth", Normal(eSniper, 330, 37, -50), ("Lamp Moth", "등불 나방")),
        new("monster_biter", Normal(eAssault, 470, 64, 50), ("Ankle Biter", "발목 깨물이")),
        new("monster_burrower", Normal(eAssault, 610, 72, -200, 0.1f), ("Digger", "땅파기꾼")),
        new("monster_lobber", Normal(eSniper, 470, 45, -400), ("Lobber", "던지기꾼")),
        new("monster_healer", Normal(eHealer, 425, 68, -250, 0, 0.2f), ("Swamp Nurse", "늪지 간호사")),
        new("monster_summoner", Normal(eWizard, 565, 43, -400, 0, 0.2f), ("Caller", "부르는 자")),
        new("monster_heavy", Normal(eDefender, 1410, 62, -450, 0.35f, -0.1f), ("Doorstop", "문받침")),
        new("monster_turret", Normal(eSniper, 845, 80, -1000, 0.2f), ("Spit Plant", "퉤퉤 화분")),

        new("captain_boar", Boss(eAssault, 5300, 122, -100, 8), ("Old Bristleback", "늙은 뻣뻣등")),
        new("captain_slime", Boss(eAssault, 7800, 105, -250, 8, 0), ("Grand Pudding", "대왕 푸딩")),
        new("captain_goblin", Boss(eAssault, 6200, 98, 0, 8), ("Chief Borrow", "빌려가 추장")),
        new("captain_heavy", Boss(eDefender, 4320, 121, -350, 8, 0.3f), ("The Landlord", "집주인")),
        new("captain_summoner", Boss(eWizard, 4950, 141, -250, 8, 0), ("Madam Hush", "쉿 부인")),
        new("captain_burrower", Boss(eAssault, 4520, 138, -100, 8), ("Cellar Jack", "지하실 잭")),
        new("captain_moth", Boss(eSniper, 6800, 160, 50, 8, 0), ("Lady Lampshade", "등갓 부인")),

        new("boss_treeking", Boss(eDefender, 9000, 122, -250, 12), ("King Barkbeard", "나무수염 왕")),
        new("boss_sphinx", Boss(eWizard, 4050, 133, -150, 12), ("The Sphinx, Bored", "심심한 스핑크스")),
        new("boss_frogqueen", Boss(eAssault, 8700, 126, -100, 12), ("Queen Gloop", "꿀렁 여왕")),
    ];

    /// <summary>
    /// The passives of single foes. The first three are rules of the dungeon, elites get one of the others.
    /// </summary>
    static readonly (long ID, string Type, string Asset, Localized Name, Localized Does)[] passives =
    [
        (501, "CommonRedHeart", "monster_red_heart", ("Red Heart", "빨간 하트"),
            ("Drops a heart that mends.", "체력을 채워 주는 하트를 떨어뜨려요.")),
        (502, "CommonBlueHeart", "monster_blue_heart", ("Blue Heart", "파란 하트"),
            ("Drops a heart full of mana.", "마나를 채워 주는 하트를 떨어뜨려요.")),
        (503, "EliteRedRing", "monster_red_ring", ("Ringleader", "우두머리"),
            ("Drops an orb of health and mana.", "체력과 마나를 채워 주는 구슬을 떨어뜨려요.")),
        (511, "Ability", "elite_quick", ("In a Hurry", "바쁜 몸"),
            ("Much quicker than its friends.", "친구들보다 훨씬 빨라요.")),
        (512, "Ability", "elite_tough", ("Big Breakfast", "아침밥 든든"),
            ("Takes far more blows.", "훨씬 많이 맞아도 버텨요.")),
        (513, "Ability", "elite_thorns", ("Prickly", "까칠함"),
            ("Hurts whoever hits it.", "때린 쪽도 아파요.")),
        (514, "Ability", "elite_blast", ("Sore Loser", "지고는 못 살아"),
            ("Bursts when beaten. Step back.", "쓰러지면 폭발해요. 물러서세요.")),
        (515, "Ability", "elite_shield", ("Umbrella", "우산"),
            ("Begins behind a shield.", "보호막을 두르고 나와요.")),
        (516, "Ability", "elite_regeneration", ("Second Nap", "두 번째 낮잠"),
            ("Heals all the time. Do not leave it alone.", "쉬지 않고 회복해요. 가만두면 안 돼요.")),
    ];

    public static void Write(Tables to)
    {
        foreach (var foe in all)
        {
            var level = new StatInfo { hp = foe.Stats.hp * OfLevel, atk_p = foe.Stats.atk_p * OfLevel };
            to.unitstat.Add(Stats.Named(foe.Stats, foe.Name));
            to.unitstat.Add(Stats.Named(level, $"{foe.Name}_Lv"));
            to.Say($"{foe.Name}_Name", foe.Called);
        }
        foreach (var (id, type, asset, name, does) in passives)
            Abilities.Add(to, Abilities.New(id, type, EHeroType.eMonster, asset), name, does);

        // The health bar finds the icon of an elite by this name of a passive.
        to.Say("정예몬스터", ("Ringleader", "우두머리"));

        Abilities.Add(to, Abilities.New(600, "ForceRevival", EHeroType.eAccount, "beginners_luck"),
            ("Beginner's Luck", "초심자의 행운"),
            ("Your first adventure, so this fall is free. Next time, step aside!", "첫 모험이라 봐 드려요. 다음엔 옆으로 피하세요!"));
    }
}
