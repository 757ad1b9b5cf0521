using static Velmora.Data.EEquipType;

namespace Velmora.GameData;

/// <summary>What it costs to make equipment better, and what comes back when it is taken apart.</summary>
static class Crafting
{
    const int MaxLevel = 50;

    /// <summary>The first and the second material that raise a piece to each grade above normal.</summary>
    static readonly (int First, int Second)[] toGrade = [(15, 6), (60, 25), (200, 80), (600, 240)];

    /// <summary>The materials that a piece of each grade gives back: less than was spent, but never nothing.</summary>
    static readonly (int First, int Second)[] backOfGrade = [(2, 1), (9, 4), (45, 18), (165, 66), (520, 210)];

    /// <summary>The second chances that a piece of this grade takes on its way to the next.</summary>
    public static int Assists(EItemGrade grade) => Math.Max(1, (int)grade);

    /// <summary>The materials that make a piece of the last tier from nothing. No gold is needed.</summary>
    static readonly (int First, int Second) toMake = (60, 25);

    /// <summary>How many scrolls a piece of each tier takes, as a factor of the first.</summary>
    static readonly float[] scrollsOfTier = [1, 1.3f, 1.7f, 2.2f, 2.8f];

    /// <summary>The scrolls for the step from this level.</summary>
    static int Scrolls(int tier, int level) => (int)MathF.Ceiling(scrollsOfTier[tier - 1] * (1 + (level - 1) * 0.3f));

    /// <summary>The gold for the step to this level. All of it comes back.</summary>
    static int Gold(int level) =>
        level == 1 ? 0 : 10 * (int)MathF.Round(10 * MathF.Pow(level, 1.4f) * MathF.Pow(1.035f, level));

    static readonly EEquipType[] slots =
        [eWeapon, eSubWeapon, eArmor, eLowArmor, eBoots, eGloves, eHelmet, ePet, eAvatar];

    public static void Write(Tables to)
    {
        WriteRecipes(to);
        WriteLevels(to);
        WriteReturns(to);
        WriteAbilityLocks(to);
    }

    static (Material First, Material Second) MaterialsOf(EEquipType slot) =>
        slot.IsWeapon() ? (Materials.Ore, Materials.Ingot)
        : slot == ePet ? (Materials.Biscuit, Materials.Feather)
        : (Materials.Roll, Materials.Buckle);

    static void WriteRecipes(Tables to)
    {
        var pieces = to.Item.Where(i => i is { ItemType: EItemType.eEquip, EquipType: not eAvatar }).ToArray();
        foreach (var piece in pieces)
            for (var grade = piece.ItemMinGrade + 1; grade <= EItemGrade.eLegend; grade++)
                WriteRecipe(to, piece, grade, toGrade[(int)grade - 1]);

        foreach (var piece in pieces.Where(p => p.EquipTier == Equipment.Tiers))
            WriteRecipe(to, piece, piece.ItemMinGrade, toMake);
    }

    static void WriteRecipe(Tables to, ItemInfo piece, EItemGrade grade, (int First, int Second) count)
    {
        var (first, second) = MaterialsOf(piece.EquipType);
        var recipe = to.Craft.Add(new CraftInfo { Give_ItemID = piece.ID, Give_ItemGrade = grade, Give_ItemCount = 1 });
        WritePart(first, count.First);
        WritePart(second, count.Second);

        void WritePart(Material material, int amount)
        {
            var item = to.Item[material.ID(piece.EquipTier)];
            to.CraftSub.Add(new CraftSubInfo
            {
                CraftID = recipe.ID,
                Material_ItemID = item.ID, Material_ItemGrade = item.ItemMinGrade, Material_ItemCount = amount,
            });
        }
    }

    static void WriteLevels(Tables to)
    {
        to.Item_Enchant.Add(slots.Select(slot =>
            new ItemEnchantInfo { EquipType = slot, MaterialID = Materials.EnchantScroll(slot) }));
        for (int level = 1; level <= MaxLevel; level++)
            to.Item_EnchantLevel.Add(new ItemEnchantLevel { ID = level, Gold = Gold(level) });

        for (int tier = 1; tier <= Equipment.Tiers; tier++)
            for (int level = 1, spent = 0; level <= MaxLevel; level++)
            {
                int scrolls = Scrolls(tier, level);
                to.Feed.Add(new ItemFeedInfo
                {
                    Tier = tier, Level = level, LevelupScroll = level < MaxLevel ? scrolls : 0, TotalScroll = spent,
                });
                spent += scrolls;
            }
    }

    static void WriteReturns(Tables to)
    {
        for (int tier = 1; tier <= Equipment.Tiers; tier++)
            for (var grade = EItemGrade.eNormal; grade <= EItemGrade.eLegend; grade++)
                WriteReturns(to, tier, grade);
    }

    static void WriteReturns(Tables to, int tier, EItemGrade grade)
    {
        var (first, second) = backOfGrade[(int)grade];
        int assists = Assists(grade);
        to.FeedGrade.Add(new ItemFeedGradeInfo { Tier = tier, Grade = grade, ScrollCount = tier + 2 * (int)grade });
        to.CraftMaterial.Add(new CraftMaterialInfo
        {
            EquipTier = tier, ItemGrade = grade,
            WeaponItemID0 = Materials.Ore.ID(tier), WeaponItemCount0 = first,
            WeaponItemID1 = Materials.Ingot.ID(tier), WeaponItemCount1 = second,
            ArmorItemID0 = Materials.Roll.ID(tier), ArmorItemCount0 = first,
            ArmorItemID1 = Materials.Buckle.ID(tier), ArmorItemCount1 = second,
            PetItemID0 = Materials.Biscuit.ID(tier), PetItemCount0 = first,
            PetItemID1 = Materials.Feather.ID(tier), PetItemCount1 = second,
        });
        to.CraftAssist.Add(new CraftAssistInfo
        {
            EquipTier = tier, ItemGrade = grade,
            WeaponAssistID = Materials.Anvil, WeaponAssistCount = assists,
            ArmorAssistID = Materials.Needle, ArmorAssistCount = assists,
        });
    }

    /// <summary>Writes what a new ability costs at each grade, and what of it comes back.</summary>
    static void WriteAbilityLocks(Tables to)
    {
        foreach (var slot in slots)
            for (var grade = EItemGrade.eMagic; grade <= EItemGrade.eLegend; grade++)
                to.Item_ReleaseAbility.Add(new ItemReleaseAbilityInfo
                {
                    EquipType = slot, ItemGrade = grade,
                    MaterialID = Materials.ReleaseStone(grade), MaterialGrade = grade, MaterialCount = 3,
                    DecomposeMin = 1, DecomposeMax = 1,
                });
    }
}
