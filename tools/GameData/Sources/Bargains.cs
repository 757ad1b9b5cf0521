/*
 * Writes the devil's price and his bargains into the stat and ability tables. The price comes
 * first, as two stat rows and ability 200; then a loop turns the list of bargains into abilities
 * from 201 on. A bargain's place in the list sets its ID, and its picture name completes the asset
 * path.
 */
namespace Velmora.GameData;

/// <summary>What the devil offers in a run, for a part of the hero's health that does not come back until the run ends.</summary>
static class Bargains
{
    /// <summary>The share of all health that a bargain costs.</summary>
    const float Price = 0.2f;

    /// <summary>
    /// Gives is null where no stat row can express the effect, as for "stitched_heart"; the text
    /// then spells out its numbers instead of using {0}.
    /// </summary>
    sealed record Bargain(string Picture, StatInfo? Gives, Text Name, Text Does);

    /// <summary>
    /// Append new bargains at the end: one put in the middle would shift the IDs of those after it.
    /// </summary>
    static readonly Bargain[] all =
    [
        new("bleeding_sword", new() { atk_p_ratio = 0.5f, atk_m_ratio = 0.5f }, ("Sharper Than Needed", "필요 이상으로 날카롭게"), ("Attacks hurt {0} more. So does shaving.", "공격이 {0} 더 아파요. 면도도요.")),
        new("stitched_heart", null, ("Someone Else's Heart", "남의 심장"), ("Beaten foes mend 3% of your health. Do not ask.", "적을 쓰러뜨리면 체력이 3% 차올라요. 묻지 마세요.")),
        new("horned_crown", new() { critical_ratio = 0.3f }, ("Crown, Slightly Cursed", "살짝 저주받은 왕관"), ("{0} more blows are critical. It itches.", "치명타가 {0} 더 자주 나와요. 좀 가려워요.")),
        new("soul_candle", new() { mp_recovery_ratio = 1 }, ("Candle at Both Ends", "양쪽으로 타는 초"), ("Mana returns {0} faster. You sleep less.", "마나가 {0} 더 빨리 차요. 잠은 줄고요.")),
        new("bone_dice", null, ("Fair Dice", "공정한 주사위"), ("Every blow does between half and three times its damage.", "공격마다 피해가 절반에서 세 배 사이로 정해져요.")),
        new("bat_wings", new() { moveSpeed = 180, evasion = 0.1f }, ("Rented Wings", "대여한 날개"), ("Far quicker feet, and {0} of all blows miss.", "발이 훨씬 빨라지고, 공격의 {0}가 빗나가요.")),
        new("eye_in_hand", null, ("Helping Hand", "도와주는 손"), ("A third hand fights along. It waves at people.", "세 번째 손이 같이 싸워요. 사람들한테 인사도 해요.")),
        new("hungry_purse", new() { critical_damage = 1 }, ("Hungry Purse", "배고픈 지갑"), ("Critical hits hurt {0} more. It eats the change.", "치명타가 {0} 더 아파요. 잔돈은 지갑이 먹어요.")),
    ];

    public static void Write(Tables to)
    {
        to.stat.Add(Stats.Named(new() { hp_ratio = Price }, "악마와의 거래"));
        // The same share with its sign turned: hp_ratio = -0.2 takes a fifth of the health.
        to.stat.Add(Stats.Named(new() { hp_ratio = -Price }, "devil_contract"));
        Abilities.Add(to, new() { ID = 200, AssetType = "DevilCost", HeroType = EHeroType.eDevil, AssetPath = $"{Abilities.Folder}devil_contract", maxLevel = 4 },
            ("Small Print", "작은 글씨"), ("Part of your health belongs to somebody else until the run ends.", "이번 판이 끝날 때까지 체력 일부는 남의 것이에요."));
        foreach (var (no, bargain) in all.Index())
        {
            // Index counts from 0, so the eight bargains get the IDs 201 to 208, right after the
            // cost at 200.
            var row = new AbilityInfo { ID = 201 + no, AssetType = "Ability", HeroType = EHeroType.eDevil, AssetPath = $"{Abilities.Folder}devil_{bargain.Picture}" };
            // The pattern matches only when Gives is not null, which picks the overload that takes
            // stats.
            if (bargain.Gives is { } stats) Abilities.Add(to, row, stats, bargain.Name, bargain.Does);
            else Abilities.Add(to, row, bargain.Name, bargain.Does);
        }
    }
}
