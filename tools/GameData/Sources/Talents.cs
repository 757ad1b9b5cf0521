/*
 * Writes the account's talents as ability rows that belong to eAccount instead of a hero. Write
 * numbers the talents by their place in the list, copies their opening level and gap, and passes
 * the stats of one level to Abilities together with the texts. Head Start follows as a row of its
 * own, since it gives a choice at the start of a run and no stats.
 */
namespace Velmora.GameData;

/// <summary>What the whole account learns for gold, for ever. Prices and chances are rules of the game.</summary>
static class Talents
{
    /// <summary>
    /// Shared by all talents in the list. With Open and Gap it decides how long a talent lasts: the
    /// first opens at account level 1 and, at 2 levels a step, is full at 1 + 19 * 2 = 39, the last
    /// at 22 + 19 * 4 = 98.
    /// </summary>
    const int MaxLevel = 20;

    /// <param name="Open">The account level at which the talent opens.</param>
    /// <param name="Gap">The account levels between two levels of the talent.</param>
    /// <param name="Level">What each level gives to all heroes.</param>
    sealed record Talent(string Picture, int Open, int Gap, StatInfo Level, Localized Name, Localized Does);

    /// <summary>
    /// The place in the list becomes the id, so a talent put in the middle renumbers those after
    /// it. Where a talent raises two stats, as in the first, both have the same value because the
    /// text has room for one number only.
    /// </summary>
    static readonly Talent[] all =
    [
        new("strong_arm", 1, 2, new() { atk_p_ratio = 0.012f, atk_m_ratio = 0.012f },
            ("Jam Jar Grip", "잼 뚜껑 악력"),
            ("Attacks hurt {0} more for each level.", "레벨마다 공격 피해가 {0} 늘어나요.")),
        new("big_heart", 2, 2, new() { hp_ratio = 0.015f },
            ("Big Heart", "넓은 마음"),
            ("{0} more health for each level.", "레벨마다 체력이 {0} 늘어나요.")),
        new("warm_meal", 3, 2, new() { healRate = 0.02f },
            ("Warm Meal", "따뜻한 밥"),
            ("Hearts mend {0} more for each level.", "레벨마다 하트의 회복량이 {0} 늘어나요.")),
        new("tough_bark", 4, 3, new() { def_p = 0.005f, def_m = 0.005f },
            ("Tough Bark", "두꺼운 나무껍질"),
            ("Blows hurt {0} less for each level.", "레벨마다 받는 피해가 {0} 줄어요.")),
        new("light_feet", 6, 3, new() { moveSpeed = 5 },
            ("Light Feet", "가벼운 발"),
            ("A little quicker with each level.", "레벨마다 조금씩 더 빨라져요.")),
        new("keen_eye", 8, 3, new() { critical_ratio = 0.004f },
            ("Keen Eye", "매서운 눈"),
            ("Critical chance +{0} for each level.", "레벨마다 치명타 확률 +{0}.")),
        new("deep_mana", 10, 3, new() { mp_ratio = 0.02f },
            ("Deep Well", "깊은 우물"),
            ("{0} more mana for each level.", "레벨마다 마나가 {0} 늘어나요.")),
        new("quick_learner", 12, 3, new() { levelupHeal = 40 },
            ("Learning Is Healthy", "공부는 건강에 좋다"),
            ("Levels gained in a run mend {0} more for each level.",
             "판 안에서 레벨이 오르면 체력이 레벨마다 {0} 더 차올라요.")),
        new("gold_finder", 15, 3, new() { critical_damage = 0.015f },
            ("Purse Finder", "지갑 위치 감별"),
            ("You know where the purse hangs. Critical hits hurt {0} more for each level.",
             "지갑이 어디 달렸는지 알아요. 레벨마다 치명타 피해가 {0} 늘어나요.")),
        new("lucky_clover", 18, 4, new() { evasion = 0.003f },
            ("Lucky Clover", "행운의 클로버"),
            ("{0} of all blows miss you for each level.", "적의 공격을 피할 확률이 레벨마다 {0} 늘어나요.")),
        new("guardian_angel", 22, 4, new() { def_proj = 0.01f },
            ("Angel with a Broom", "빗자루 든 천사"),
            ("Sweeps arrows aside: they hurt {0} less for each level.",
             "화살을 쓸어 내요. 레벨마다 화살 피해가 {0} 줄어요.")),
    ];

    public static void Write(Tables to)
    {
        foreach (var (no, talent) in all.Index())
        {
            // The eleven talents take 301 to 311. Head Start has 312 fixed below, so a twelfth
            // talent in the list would clash with it unless that id moves.
            var row = New(301 + no, "AccountAbility", talent.Picture);
            row.openLevel = talent.Open;
            row.gapLevel = talent.Gap;
            row.maxLevel = MaxLevel;
            Abilities.Add(to, row, talent.Level, talent.Name, talent.Does);
        }

        // Has no gap and no top level, so both stay at what Abilities.New leaves in the row.
        var headStart = New(312, "StartSkill", "head_start");
        headStart.openLevel = 5;
        Abilities.Add(to, headStart,
            ("Head Start", "한발 먼저"),
            ("Every run begins with an ability of your choice.", "판마다 능력을 하나 골라서 시작해요."));
    }

    static AbilityInfo New(long id, string type, string picture) =>
        Abilities.New(id, type, EHeroType.eAccount, $"talent_{picture}");
}
