/*
 * Defines the named abilities of legendary equipment and which pieces can roll them. Write first
 * adds a row with texts for each ability, then goes through the pools and adds one possible roll
 * for each pairing of wearer, slot and ability. The rolls go through GearAbilities.Add into the
 * same table as the stats and skills of lower grades, and point to an ability by its id alone.
 */
using static Velmora.Data.EEquipType;
using static Velmora.Data.EHeroType;
using static Velmora.Data.ItemGradeAbilityInfo.EItemGradeAbilityType;

namespace Velmora.GameData;

/// <summary>The abilities with a name that legendary equipment brings.</summary>
static class LegendAbilities
{
    /// <summary>
    /// The id is what the rolls store, so it must be unique among abilities. As a record it
    /// compares by value, which the check for a pool's first ability relies on.
    /// </summary>
    sealed record Ability(long ID, string Picture, Localized Name, Localized Does);

    /// <summary>
    /// These must stand above the arrays that use them, or those would be filled with nulls. The
    /// numbers in the texts are words only: changing one here does not change what the ability
    /// does.
    /// </summary>
    static readonly Ability
        fire = new(401, "flaming_blade", ("Hearth Fire", "난롯불"),
            ("Every fifth blow leaves a small campfire.", "다섯 번째 공격마다 작은 모닥불이 남아요.")),
        frost = new(402, "frost_hammer", ("First Frost", "첫서리"),
            ("Every fifth blow freezes its target for a second.", "다섯 번째 공격마다 적이 1초 동안 얼어요.")),
        thunder = new(403, "thunder_bow", ("Loud String", "우렁찬 시위"),
            ("Every fifth blow calls lightning. It comes running.", "다섯 번째 공격마다 번개를 불러요. 달려온대요.")),
        echo = new(404, "echo_staff", ("Echo", "메아리"),
            ("One skill in five repeats itself. Repeats itself.", "다섯 번에 한 번은 기술이 반복돼요. 반복돼요.")),
        mirror = new(405, "mirror_shield", ("Back at You", "그대로 돌려주기"),
            ("One arrow in three flies home.", "화살 셋 중 하나는 주인에게 돌아가요.")),
        quiver = new(406, "full_quiver", ("Never Quite Empty", "마르지 않는 샘"),
            ("Skills cost a fifth less mana.", "기술에 드는 마나가 20% 줄어요.")),
        charm = new(407, "mana_charm", ("Moon Milk", "달 우유"),
            ("Each beaten foe gives 5 more mana.", "적을 쓰러뜨릴 때마다 마나를 5 더 얻어요.")),
        thorn = new(408, "thorn_armor", ("Rose Garden", "장미 정원"),
            ("Whoever hits you gets it back fourfold. Bosses get less.",
             "나를 때린 적은 네 배로 돌려받아요. 보스는 덜 아파요.")),
        greaves = new(409, "healing_greaves", ("Long Walk Home", "집까지 산책"),
            ("While foes are about, walking mends 0.5% of your health a second.",
             "적이 있는 동안 걸으면 체력이 1초에 0.5%씩 차올라요.")),
        boots = new(410, "wind_boots", ("Borrowed Wind", "빌린 바람"),
            ("After a dash you walk 30% faster for 3 seconds.", "돌진하면 3초 동안 30% 더 빨리 걸어요.")),
        gloves = new(411, "stone_gloves", ("Firm Handshake", "힘찬 악수"),
            ("Dizzy or frozen foes get an extra punch with each blow.",
             "어지럽거나 얼어 있는 적은 공격할 때마다 한 대 더 맞아요.")),
        helmet = new(412, "mind_helmet", ("Bright Idea", "번뜩이는 생각"),
            ("Each mana skill makes your free skills ready a second sooner.",
             "마나 기술을 쓸 때마다 마나가 안 드는 기술이 1초 빨리 준비돼요."));

    /// <summary>
    /// Kept by hand next to the pools. An ability that is in a pool but not here would be rolled by
    /// an id for which this class writes no row.
    /// </summary>
    static readonly Ability[] all =
        [fire, frost, thunder, echo, mirror, quiver, charm, thorn, greaves, boots, gloves, helmet];

    /// <summary>The abilities that legends can roll. The first is a legend's own and comes most often.</summary>
    static readonly (EHeroType Wearer, EEquipType Slot, Ability[] Pool)[] ofLegends =
    [
        (eIronveil, eWeapon, [frost, fire, thunder]), (eIronveil, eSubWeapon, [mirror, thorn]),
        (eQuessa, eWeapon, [thunder, fire, frost]), (eQuessa, eSubWeapon, [quiver, charm]),
        (eOluma, eWeapon, [echo, thunder, frost]), (eOluma, eSubWeapon, [charm, quiver]),
        (eTavor, eWeapon, [fire, thunder, frost]), (eTavor, eSubWeapon, [gloves, quiver]),
        (eCommon, eArmor, [thorn, mirror]), (eCommon, eLowArmor, [greaves, thorn]), (eCommon, eBoots, [boots, greaves]),
        (eCommon, eGloves, [gloves, frost]), (eCommon, eHelmet, [helmet, quiver]),
    ];

    /// <summary>
    /// Weights count against the rest of the pool, so its size sets the chance: with three
    /// abilities the first has 60 of 100, with two it has 60 of 80, or 75%.
    /// </summary>
    const int OwnWeight = 60, OtherWeight = 20;

    public static void Write(Tables to)
    {
        foreach (var ability in all)
        {
            // The row belongs to eCommon even if only one hero's weapon rolls the ability, since
            // pools of different wearers share abilities, as mirror does.
            var row = Abilities.New(ability.ID, "ItemGradeAbility", eCommon, $"gear_{ability.Picture}");
            Abilities.Add(to, row, ability.Name, ability.Does);
        }
        foreach (var (wearer, slot, pool) in ofLegends)
            foreach (var ability in pool)
            {
                // The order inside a pool matters only for its first place; the others weigh the
                // same.
                int weight = ability == pool[0] ? OwnWeight : OtherWeight;
                // For abilities, the last two values are the id and the weight, not a range as
                // they are for stats.
                GearAbilities.Add(to, wearer, slot, EItemGrade.eLegend, eAbility, ability.ID, weight);
            }
    }
}
