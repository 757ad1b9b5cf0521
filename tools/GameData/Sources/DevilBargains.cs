/*
 * Writes the devil's price and his bargains into the stat and ability tables. WriteCost adds the
 * price as ability 200, with one stat row for each number of contracts; Write then adds the
 * bargains from 201 on. HealthChange supplies the loss for each of those rows, and New gives cost
 * and bargains alike the hero type eDevil.
 */
namespace Velmora.GameData;

/// <summary>
/// What the devil offers in a run, for a part of the hero's health that does not come back until the run ends.
/// </summary>
static class DevilBargains
{
    /// <summary>The part of the remaining health that a bargain costs, so that some is always left.</summary>
    const float Price = 0.2f;

    /// <summary>
    /// Sets both the number of stat rows and the contract's maxLevel, so that each level finds its
    /// row.
    /// </summary>
    const int MostContracts = 9;

    /// <summary>
    /// Each bargain takes a fifth of what the ones before it left: one gives -0.2, two give 0.64 -
    /// 1 = -0.36, and nine give -0.866. Rounding to three places removes the float noise of Pow.
    /// </summary>
    static float HealthChange(int bargains) => MathF.Round(MathF.Pow(1 - Price, bargains) - 1, 3);

    /// <param name="Gives">The stats that the bargain gives; none where the skill does something of its own.</param>
    sealed record Bargain(string Picture, StatInfo? Gives, Localized Name, Localized Does)
    {
        /// <summary>
        /// Lets entries without stats leave out the null.
        /// </summary>
        public Bargain(string picture, Localized name, Localized does) : this(picture, null, name, does) { }
    }

    /// <summary>
    /// The place in the list sets the ID, so add new bargains at the end. Placeholders count the
    /// stats: in "bat_wings", {1} is the evasion, as moveSpeed comes first.
    /// </summary>
    static readonly Bargain[] all =
    [
        new("bleeding_sword", new() { atk_p_ratio = 0.5f, atk_m_ratio = 0.5f },
            ("Sharper Than Needed", "필요 이상으로 날카롭게"),
            ("Attacks hurt {0} more. So does shaving.", "공격 피해가 {0} 늘어나요. 면도는 살살 하세요.")),
        new("stitched_heart",
            ("Someone Else's Heart", "남의 심장"),
            ("Beaten foes mend 3% of your health. Do not ask.", "적을 쓰러뜨리면 체력이 3% 차올라요. 묻지 마세요.")),
        new("horned_crown", new() { critical_ratio = 0.45f },
            ("Crown, Slightly Cursed", "살짝 저주받은 왕관"),
            ("Critical chance +{0}. It itches.", "치명타 확률 +{0}. 좀 가려워요.")),
        new("soul_candle", new() { mp_recovery_ratio = 1 },
            ("Candle at Both Ends", "양쪽으로 타는 초"),
            ("Mana returns {0} faster. You sleep less.", "마나가 {0} 더 빨리 차요. 잠은 줄고요.")),
        new("bone_dice",
            new() { normal_damage = -0.5f, skill_damage = -0.5f, critical_ratio = 0.35f, critical_damage = 1.5f },
            ("Fair Dice", "공정한 주사위"),
            ("Every blow does half its damage, or three times as much.", "공격마다 피해가 절반 아니면 세 배가 돼요.")),
        new("bat_wings", new() { moveSpeed = 180, evasion = 0.1f },
            ("Rented Wings", "대여한 날개"),
            ("Far quicker feet, and {1} of all blows miss you.", "발이 훨씬 빨라지고, 적의 공격을 {1} 확률로 피해요.")),
        new("eye_in_hand",
            ("Helping Hand", "도와주는 손"),
            ("A third hand fights along. It waves at people.", "세 번째 손이 같이 싸워요. 사람들한테 인사도 해요.")),
        new("hungry_purse", new() { critical_ratio = 0.15f, critical_damage = 1 },
            ("Hungry Purse", "배고픈 지갑"),
            ("Critical chance +{0}, and critical hits hurt {1} more.", "치명타 확률 +{0}, 치명타 피해도 {1} 늘어나요.")),
    ];

    public static void Write(Tables to)
    {
        WriteCost(to);
        foreach (var (no, bargain) in all.Index())
        {
            var row = New(201 + no, "Ability", $"devil_{bargain.Picture}");
            // Gives may be null here and is passed on as it is.
            Abilities.Add(to, row, bargain.Gives, bargain.Name, bargain.Does);
        }
    }

    static void WriteCost(Tables to)
    {
        to.stat.Add(Stats.Named(new() { hp_ratio = Price }, "악마와의 거래"));
        // Each row holds the whole loss at its level, not the step from the level before: Lv.2 has
        // -0.36, not -0.16.
        for (int n = 1; n <= MostContracts; n++)
            to.stat.Add(Stats.Named(new() { hp_ratio = HealthChange(n) }, $"devil_contract:Lv.{n}"));

        var contract = New(200, "DevilCost", "devil_contract");
        // Must not exceed the highest level written above, or a level would have no stat row.
        contract.maxLevel = MostContracts;
        Abilities.Add(to, contract,
            ("Small Print", "작은 글씨"),
            ("Part of your health belongs to somebody else until the run ends.",
             "이번 판이 끝날 때까지 체력 일부는 남의 것이에요."));
    }

    static AbilityInfo New(long id, string type, string picture) =>
        Abilities.New(id, type, EHeroType.eDevil, picture);
}
