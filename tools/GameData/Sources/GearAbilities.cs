using static Velmora.Data.EEquipType;
using static Velmora.Data.EHeroType;
using static Velmora.Data.EItemGrade;
using static Velmora.Data.ItemGradeAbilityInfo.EItemGradeAbilityType;

namespace Velmora.GameData;

/// <summary>
/// What each grade adds to a piece of equipment: a stat for magic and rare ones, for unique weapons levels of a skill, for legends an ability with a name.
/// </summary>
static class GearAbilities
{
    /// <summary>How large the rolled stats of each grade are, beside those of magic pieces.</summary>
    static readonly float[] strength = [0, 1, 1.8f, 3, 4.5f];

    /// <summary>Each stat comes weak or strong, equally often. An assist item prefers the later range of rows.</summary>
    static readonly (int RowOffset, float Factor)[] ranges = [(0, 0.8f), (100, 1.2f)];

    /// <summary>Stats that a magic piece can roll, on average. Their numbers are those of their rows.</summary>
    static readonly (EEquipType[] Slots, StatInfo[] Rolls)[] rolls =
    [
        ([eWeapon], [new() { normal_damage = 0.03f }, new() { critical_ratio = 0.015f }, new() { critical_damage = 0.05f }, new() { skill_damage = 0.04f }]),
        ([eSubWeapon], [new() { skill_damage = 0.03f }, new() { hp_ratio = 0.02f }, new() { mp_recovery_ratio = 0.05f }, new() { pierce_p = 0.02f }]),
        ([eArmor, eLowArmor, eBoots, eGloves, eHelmet],
            [new() { hp_ratio = 0.02f }, new() { def_p = 0.01f }, new() { melee_def = 0.02f }, new() { range_def = 0.02f }, new() { healRate = 0.027f }, new() { evasion = 0.005f }]),
        ([EEquipType.ePet], [new() { atk_p_ratio = 0.015f }, new() { hp_ratio = 0.015f }, new() { mp_recovery = 0.5f }]),
        ([eAvatar], [new() { dungeonGoldRatio = 0.02f }, new() { dungeonExpRatio = 0.02f }]),
    ];

    sealed record Ability(long ID, string Picture, Text Name, Text Does);

    static readonly Ability
        fire = new(401, "flaming_blade", ("Hearth Fire", "난롯불"), ("Every fifth blow leaves a small campfire.", "다섯 번째 공격마다 작은 모닥불이 남아요.")),
        frost = new(402, "frost_hammer", ("First Frost", "첫서리"), ("Every fifth blow freezes its target for a second.", "다섯 번째 공격마다 적이 1초 동안 얼어요.")),
        thunder = new(403, "thunder_bow", ("Loud String", "우렁찬 시위"), ("Every fifth blow calls lightning. It comes running.", "다섯 번째 공격마다 번개를 불러요. 달려온대요.")),
        echo = new(404, "echo_staff", ("Echo", "메아리"), ("One skill in five repeats itself. Repeats itself.", "다섯 번에 한 번은 기술이 반복돼요. 반복돼요.")),
        mirror = new(405, "mirror_shield", ("Back at You", "그대로 돌려주기"), ("One arrow in three flies home.", "화살 셋 중 하나는 주인에게 돌아가요.")),
        quiver = new(406, "full_quiver", ("Never Quite Empty", "바닥나지 않는"), ("Skills cost a fifth less mana.", "기술에 드는 마나가 5분의 1 줄어요.")),
        charm = new(407, "mana_charm", ("Moon Milk", "달 우유"), ("Beaten foes give twice the mana.", "쓰러진 적이 마나를 두 배로 줘요.")),
        thorn = new(408, "thorn_armor", ("Rose Garden", "장미 정원"), ("Whoever hits you gets it back fourfold. Bosses get less.", "때린 적은 네 배로 돌려받아요. 보스는 덜 아파요.")),
        greaves = new(409, "healing_greaves", ("Long Walk Home", "집까지 산책"), ("While foes are about, walking mends half a percent a second.", "적이 있는 동안 걸으면 체력이 1초에 0.5%씩 차올라요.")),
        boots = new(410, "wind_boots", ("Borrowed Wind", "빌린 바람"), ("After a dash you walk 30% faster for 3 seconds.", "돌진하면 3초 동안 30% 더 빨리 걸어요.")),
        gloves = new(411, "stone_gloves", ("Firm Handshake", "힘찬 악수"), ("Dizzy or frozen foes get an extra punch with each blow.", "어지럽거나 얼어 있는 적은 공격할 때마다 한 대 더 맞아요.")),
        helmet = new(412, "mind_helmet", ("Bright Idea", "번뜩이는 생각"), ("Each mana skill makes your free skills ready a second sooner.", "마나 기술을 쓸 때마다 마나가 안 드는 기술이 1초 빨리 준비돼요."));

    static readonly Ability[] all = [fire, frost, thunder, echo, mirror, quiver, charm, thorn, greaves, boots, gloves, helmet];

    /// <summary>What a legend can roll: the first is its own and comes most often.</summary>
    static readonly (EHeroType Wearer, EEquipType Slot, Ability[] Pool)[] ofLegends =
    [
        (eIronveil, eWeapon, [frost, fire, thunder]), (eIronveil, eSubWeapon, [mirror, thorn]),
        (eQuessa, eWeapon, [thunder, fire, frost]), (eQuessa, eSubWeapon, [quiver, charm]),
        (eOluma, eWeapon, [echo, thunder, frost]), (eOluma, eSubWeapon, [charm, quiver]),
        (eTavor, eWeapon, [fire, thunder, frost]), (eTavor, eSubWeapon, [gloves, quiver]),
        (eCommon, eArmor, [thorn, mirror]), (eCommon, eLowArmor, [greaves, thorn]), (eCommon, eBoots, [boots, greaves]),
        (eCommon, eGloves, [gloves, frost]), (eCommon, eHelmet, [helmet, quiver]),
    ];

    const int OwnWeight = 60, OtherWeight = 20;

    public static void Write(Tables to)
    {
        foreach (var ability in all)
            Abilities.Add(to, new() { ID = ability.ID, AssetType = "ItemGradeAbility", HeroType = eCommon, AssetPath = $"{Abilities.Folder}gear_{ability.Picture}" }, ability.Name, ability.Does);

        int first = 1;
        foreach (var (slots, stats) in rolls)
        {
            foreach (var (rowOffset, factor) in ranges) WriteRange(to, slots, stats, first + rowOffset, factor);
            first += stats.Length;
        }
        foreach (var hero in Heroes.All)
        {
            Add(to, hero.Type, eWeapon, eUnique, eSkill, 1, 2);
            Add(to, hero.Type, eSubWeapon, eUnique, eSkill, 1, 2);
        }
        foreach (var (wearer, slot, pool) in ofLegends)
            foreach (var ability in pool) Add(to, wearer, slot, eLegend, eAbility, ability.ID, ability == pool[0] ? OwnWeight : OtherWeight);
    }

    static void WriteRange(Tables to, EEquipType[] slots, StatInfo[] stats, int first, float factor)
    {
        foreach (var slot in slots)
            foreach (var wearer in WearersOf(slot))
                foreach (var grade in GradesWithStat(slot))
                    Add(to, wearer, slot, grade, eStat, first, first + stats.Length - 1);
        for (var grade = eMagic; grade <= eLegend; grade++)
            foreach (var (no, stat) in stats.Index())
                to.stat.Add(Stats.Named(stat.Times(strength[(int)grade] * factor), $"{grade}:{eStat}:{first + no}"));
    }

    static IEnumerable<EHeroType> WearersOf(EEquipType slot) => slot.IsWeapon() || slot == eAvatar ? Heroes.All.Select(h => h.Type) : [eCommon];

    static EItemGrade[] GradesWithStat(EEquipType slot) => slot switch
    {
        eWeapon or eSubWeapon => [eMagic, eRare],
        EEquipType.ePet or eAvatar => [eMagic, eRare, eUnique, eLegend],
        _ => [eMagic, eRare, eUnique],
    };

    static void Add(Tables to, EHeroType wearer, EEquipType slot, EItemGrade grade, ItemGradeAbilityInfo.EItemGradeAbilityType kind, long first, long second) =>
        to.ItemGradeAbility.Add(new ItemGradeAbilityInfo { IsRandom = true, HeroType = wearer, EquipType = slot, Grade = grade, AbilityType = kind, Param0 = first, Param1 = second });
}
