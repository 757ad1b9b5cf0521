namespace Velmora.GameData;

/// <summary>Pets fight with a share of their hero's stats, and give the hero something besides.</summary>
static class Pets
{
    /// <summary>
    /// The part of its hero's stats that a normal pet of the first tier has, and what tiers, grades and levels add.
    /// </summary>
    const float Share = 0.12f, ShareOfTier = 0.02f, ShareOfGrade = 0.03f, ShareOfLevel = 0.003f;

    /// <param name="Gift">What the hero gains from a normal pet of the kind.</param>
    public sealed record Pet(
        int No, string Animal, int Tier, float Scale, StatInfo Gift, Localized Name, Localized About)
    {
        public long ID => 22000 + No;
    }

    public static readonly Pet[] All =
    [
        new(1, "chick", 1, 0.8f, new() { moveSpeed = 8 },
            ("Crumb", "빵가루"),
            ("Left the egg yesterday. Already has enemies.", "어제 알에서 나왔는데 벌써 적이 있어요.")),
        new(2, "fox", 1, 1, new() { critical_ratio = 0.01f },
            ("Biscotti", "비스코티"),
            ("Steals socks, returns them in pairs.", "양말을 훔쳐 가서 꼭 짝을 맞춰 돌려줘요.")),
        new(3, "frog", 2, 0.9f, new() { healRate = 0.027f },
            ("Sir Ribbit", "개굴 경"),
            ("Has been kissed nine times. Remains a frog, by choice.",
             "뽀뽀를 아홉 번 받았지만 개구리로 남기로 했대요.")),
        new(4, "hedgehog", 2, 0.9f, new() { def_p = 0.015f },
            ("Pincushion", "바늘꽂이"),
            ("Wants a hug. Think about it.", "안아 달래요. 잘 생각해 보세요.")),
        new(5, "bunny", 3, 0.95f, new() { evasion = 0.01f },
            ("Thimble", "골무"),
            ("Two ears, no brakes.", "귀는 두 개, 브레이크는 없어요.")),
        new(6, "owl", 3, 1, new() { critical_damage = 0.05f },
            ("Professor Hoo", "부엉 교수"),
            ("Asks one question all night long.", "밤새 한 가지만 물어봐요. 누구? 누구?")),
        new(7, "lamb", 4, 1, new() { hp_ratio = 0.03f },
            ("Cumulus", "뭉게"),
            ("Possibly a cloud. Nobody wants to ask.", "구름일지도 몰라요. 아무도 못 물어봤어요.")),
        new(8, "axolotl", 4, 1, new() { mp_recovery = 1.5f },
            ("Smiley", "방긋이"),
            ("Has never had a bad day. Not one.", "나쁜 날이 하루도 없었대요. 단 하루도요.")),
        new(9, "dragon", 5, 1.1f, new() { atk_p_ratio = 0.05f },
            ("Matchbox", "성냥갑"),
            ("House-trained. The house is being rebuilt.", "집 안에서 키워도 돼요. 집은 다시 짓는 중이고요.")),
    ];

    public static void Write(Tables to)
    {
        // Every pet is born with this row, and takes its part of the hero's stats at once.
        to.unitstat.Add(Stats.Named(new() { hp = 1 }, "pet"));
        foreach (var pet in All)
        {
            Items.Add(to, new()
            {
                ID = pet.ID, Icon = $"itemicon/pet_{pet.Animal}", EquipTier = pet.Tier,
                ItemType = EItemType.eEquip, EquipType = EEquipType.ePet, EquipCharacter = EHeroType.eCommon,
                RuleBaseTag = $"pet_t{pet.Tier}, pet", CanEnchant = true, CanSell = true,
            }, pet.Name, pet.About);
            Stats.OfItem(to, pet.ID, pet.Gift, level: new(), grade: pet.Gift.Times(0.5f));

            var folder = char.ToUpperInvariant(pet.Animal[0]) + pet.Animal[1..];
            to.PetInfo.Add(new PetInfo
            {
                ID = pet.ID, Scale = pet.Scale,
                PetPath = $"entity_pet/{folder}/", UnitPrefab = "Pet", ModelPrefab = "Model",
                BaseStatRatio = MathF.Round(Share + ShareOfTier * (pet.Tier - 1), 3),
                GradeStatRatio = ShareOfGrade, LevelStatRatio = ShareOfLevel,
            });
        }
    }
}
