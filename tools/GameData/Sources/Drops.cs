using static Velmora.Data.EItemGrade;

namespace Velmora.GameData;

/// <summary>
/// What foes leave behind. The game asks for these rewards by the keys written here, some with 드롭, some with 드랍.
/// </summary>
static class Drops
{
    /// <summary>
    /// The equipment that bosses of each world drop: weights by tier
    /// and grade. Armour fits every hero, weapons only their own.
    /// </summary>
    static readonly (int Tier, EItemGrade Grade, int Weight)[][] ofBosses =
    [
        [
            (1, eNormal, 30), (1, eMagic, 28), (1, eRare, 8),
            (2, eNormal, 16), (2, eMagic, 12), (2, eRare, 5), (2, eUnique, 1),
        ],
        [
            (2, eNormal, 14), (2, eMagic, 24), (2, eRare, 14),
            (3, eNormal, 18), (3, eMagic, 18), (3, eRare, 9), (3, eUnique, 2),
            (4, eMagic, 1),
        ],
        [
            (3, eMagic, 22), (3, eRare, 18), (3, eUnique, 4),
            (4, eNormal, 16), (4, eMagic, 20), (4, eRare, 13), (4, eUnique, 4),
            (5, eMagic, 1),
        ],
    ];

    const int ArmourShare = 6, WeaponShare = 4;

    public static void Write(Tables to)
    {
        foreach (var world in Worlds.All) WriteWorld(to, (int)world.Number + 1);
        WriteDungeons(to);
        WriteIdleTime(to);
        WriteDormant(to);
    }

    /// <summary>Writes what the foes of a world leave.</summary>
    /// <param name="n">The world's number, from 1 on.</param>
    static void WriteWorld(Tables to, int n)
    {
        Rewards.One(to, $"보스드롭_장비_월드{n}",
            from drop in ofBosses[n - 1]
            from part in new[]
            {
                Part.Any($"armor_t{drop.Tier}", 1, drop.Weight * ArmourShare, drop.Grade),
                Part.Any($"weapon_t{drop.Tier}", 1, drop.Weight * WeaponShare, drop.Grade),
            }
            select part);

        Rewards.All(to, $"월드던전_기타_월드{n}",
            Part.Of(Money.Letter),
            Part.Any($"weapon_material_t{n}", (2, 4)), Part.Any($"armor_material_t{n}", (3, 6)),
            Part.Any($"pet_material_t{n}", (1, 2), 0.5f),
            Part.Any($"weapon_material_t{n + 1}", (1, 3)), Part.Any($"armor_material_t{n + 1}", (2, 4)),
            Part.Any($"weapon_material_t{n + 2}", (1, 3)), Part.Any($"armor_material_t{n + 2}", (2, 4)),
            Part.Any(Runes.Family(n), 1, 0.2f),
            Part.Any("relic_normal", 1, 0.12f), Part.Any("relic_magic", 1, 0.06f),
            Part.Of(Materials.ReleaseStone((EItemGrade)n), 1, 0.3f));

        Rewards.All(to, $"몬스터드롭_월드{n}",
            Part.Any("enchant_scroll", 1, 0.03f + 0.01f * n), Part.Any("skill_scroll", 1, 0.006f),
            Part.Any($"armor_material_t{n}", 1, 0.012f), Part.Any($"weapon_material_t{n}", 1, 0.012f),
            Part.Of(Potions.Size(1), 1, 0.015f),
            Part.Any(Runes.Family(1), 1, 0.002f));
    }

    /// <summary>The first world whose bosses leave materials of this tier, for weapons and armour.</summary>
    public static World FirstWorldWithMaterials(int tier) => Worlds.All[Math.Max(0, tier - 3)];

    static void WriteDungeons(Tables to)
    {
        Rewards.All(to, "몬스터드랍_서바이벌_주문서", Part.Any("enchant_scroll", (1, 2), 0.12f));
        Rewards.All(to, "몬스터드랍_서바이벌_룬", Part.Any(Runes.Family(1), 1, 0.02f), Part.Any(Runes.Family(2), 1, 0.005f));
        Rewards.All(to, "몬스터드랍_서바이벌_펫",
            Part.Any("pet_material_t1", 1, 0.05f),
            Part.Any("pet_material_t2", 1, 0.03f),
            Part.Any("pet_material_t3", 1, 0.015f),
            Part.Of(Materials.EnchantScroll(EEquipType.ePet), 1, 0.05f));

        Rewards.All(to, "몬스터드랍_정예던전_스킬강화주문서", Part.Any("skill_scroll", (2, 4)));
        Rewards.All(to, "몬스터드랍_정예던전_장비주문서",
            Part.Any("enchant_scroll", (4, 8)),
            Part.Of(Materials.Anvil, 1, 0.1f),
            Part.Of(Materials.Needle, 1, 0.1f));
    }

    /// <summary>Writes the rewards for time without play: the first for ten minutes, the second for thirty.</summary>
    static void WriteIdleTime(Tables to)
    {
        Rewards.One(to, "시간보상:스크롤",
            Part.Any("enchant_scroll", 1, 70), Part.Any("skill_scroll", 1, 12), Part.Of(Potions.Size(1), 1, 12));
        Rewards.One(to, "시간보상:승급재료", [
            .. MaterialsOf(1, 36), .. MaterialsOf(2, 30), .. MaterialsOf(3, 20),
            .. MaterialsOf(4, 10), .. MaterialsOf(5, 4)]);
    }

    static Part[] MaterialsOf(int tier, int weight) =>
    [
        Part.Any($"weapon_material_t{tier}", 1, weight),
        Part.Any($"armor_material_t{tier}", 1, weight),
        Part.Any($"pet_material_t{tier}", 1, weight / 2),
    ];

    /// <summary>
    /// Writes rewards that nothing gives today: the game knows a wheel at the start of a run, and boxes of bosses.
    /// </summary>
    static void WriteDormant(Tables to)
    {
        foreach (var world in Worlds.All)
            Rewards.One(to, $"시작룰렛_월드{(int)world.Number + 1}",
                Part.Of(Money.Gold, 500, 30), Part.Of(Money.Gold, 1500, 15), Part.Of(Money.Gems, 5, 10),
                Part.Of(Potions.Size(1), 2, 15), Part.Any("enchant_scroll", 2, 15), Part.Any("skill_scroll", 1, 8),
                Part.Any(Runes.Family(1), 1, 5), Part.Of(Tickets.Play, 2, 2));
        Rewards.One(to, "보스_시간상자", Part.Of(Boxes.Time(1), 1, 70), Part.Of(Boxes.Time(2), 1, 30));
    }
}
