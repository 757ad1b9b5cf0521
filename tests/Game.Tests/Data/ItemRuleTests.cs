/*
 * Checks the rules for items: sets and stats of worn equipment, payment for crafting, the cost of
 * levels and what comes back, and the abilities of an item. Most tests load a TableSet with just
 * the rows they need and call the rule through it or through a static method that uses the current
 * tables. Row values are chosen so that each part of a sum can be told apart in the result. Bag,
 * Recipe and Stack serve the crafting tests only.
 */
using static Velmora.Data.ItemGradeAbilityInfo.EItemGradeAbilityType;

namespace Velmora.Data.Tests;

public class ItemRuleTests
{
    static List<DB_Item> Worn(params int[] levels) => [.. levels.Select(level => new DB_Item { ItemLevel = level })];

    // Three items of a level make a set; each item counts once, the highest sets first.
    [Theory]
    [InlineData("45 41 40 35 33 31 12", "40 30", 260)]
    [InlineData("50 50 50 50 50 30", "40 30", 260)]
    [InlineData("40 40 40 40 40 40", "40 40", 280)]
    [InlineData("19 10 30 9", "10", 80)]
    [InlineData("9 9 9", "", 0)]
    public void Worn_items_make_sets(string levels, string sets, float attack)
    {
        // Levels are taken from the highest down, and the lowest of three decides the set: 30, 19
        // and 10 make a set of 10, and the 9 is left over. Levels above 40 still make a set of 40.
        // The sets add up: 80 for 10, 120 for 30, 140 for 40.
        var made = StatInfo.GetEnchantSetEffect(Worn([.. levels.Split(' ').Select(int.Parse)]));
        Assert.Equal(sets, string.Join(' ', made.Select(set => set.enchant)));
        Assert.Equal(attack, StatInfo.CaclEnchantSetAblity(made).atk_p);
    }

    // Sword: 100 attack, 10 a grade, 2 a level. The avatar makes the 100 half as strong again, and gives gold by
    // itself.
    [Fact]
    public void A_hero_gains_the_stats_of_worn_items()
    {
        using var tables = new TableSet()
            .With("Item",
                new { ID = 1, ItemType = "eEquip", EquipType = "eWeapon" },
                new { ID = 2, ItemType = "eEquip", EquipType = "eAvatar" })
            .With("stat",
                new { stringID = "Item:1", atk_p = 100, dungeonGoldRatio = 0.1 },
                new { stringID = "Item:1 Grade", atk_p = 10 },
                new { stringID = "Item:1 Lv", atk_p = 2 },
                new { stringID = "Item:2", equipStatRate = 0.3 },
                new { stringID = "Item:2 Grade", equipStatRate = 0.1 },
                new { stringID = "Item:2 Lv", hp = 1 },
                new { stringID = "eRare:eStat:12", critical_ratio = 0.0504 })
            .Load();
        // Only the first entry gives stats. The second is an ability without any, and the broken
        // one is passed over without an error in the log.
        const string Abilities = "eRare:eStat:12,eRare:eAbility:3,broken";
        // Item 99 has no row and gives no stats, but its level still counts: 11, 10 and 10 make
        // the set of 10.
        List<DB_Item> worn =
        [
            new() { ItemID = 1, ItemLevel = 11, ItemGrade = EItemGrade.eRare, ItemGradeAbility = Abilities },
            new() { ItemID = 2, ItemLevel = 10, ItemGrade = EItemGrade.eRare },
            new() { ItemID = 99, ItemLevel = 10 },
        ];
        var sum = new StatInfo { atk_p = 5 };
        StatInfo.CalcEquipStat(worn, sum, out var set);
        // The 5 was there before, as stats are added to the sum. The avatar's rate is 0.3 + 2 ×
        // 0.1 = 0.5, which makes 150 of the 100. Rare is grade 2, so 2 × 10; levels count from 1,
        // so 10 × 2; the set gives 80.
        Assert.Equal(5 + 150 + 20 + 20 + 80, sum.atk_p);
        Assert.Equal(80, set.atk_p);
        // The avatar's rate raises the attack but not this ratio.
        Assert.Equal(0.1f, sum.dungeonGoldRatio);
        // The table says 0.0504, so the value is shortened to two decimals on the way.
        Assert.Equal(0.05f, sum.critical_ratio);
        // Level 10 is nine steps above the first.
        Assert.Equal(9, sum.hp);
        Assert.Empty(tables.Errors);
    }

    /// <summary>
    /// An unknown uid gives null, which is the case of the chosen stack 4.
    /// </summary>
    sealed class Bag(params DB_Item[] items) : IInventory
    {
        public long GetItemCount(long itemID) => items.FirstOrDefault(i => i.ItemID == itemID)?.ItemCount ?? 0;
        public DB_Item? GetItem(long uid) => items.FirstOrDefault(i => i.ItemUID == uid);
    }

    /// <summary>Tables in which recipe 5 takes so many of item 7.</summary>
    static TableSet Recipe(string grade, int count) => new TableSet()
        .With("Craft", new { ID = 5, Give_ItemID = 8 })
        .With("CraftSub",
            new { CraftID = 5, Material_ItemID = 7, Material_ItemGrade = grade, Material_ItemCount = count })
        .Load();

    static DB_Item Stack(int uid, int count, EItemGrade grade = EItemGrade.eRare) =>
        new() { ItemUID = uid, ItemID = 7, ItemCount = count, ItemGrade = grade };

    // The recipe takes 3 of item 7 at rare grade. The bag holds 2 as stack 1, 1 as stack 2, and stack 3 has another
    // grade by now.
    [Theory]
    [InlineData(true, 1, 2)]
    [InlineData(false, 1)]
    [InlineData(false, 1, 1)]
    [InlineData(false, 1, 2, 3)]
    [InlineData(false, 1, 4)]
    [InlineData(false)]
    public void Each_chosen_stack_pays_once(bool enough, params int[] chosen)
    {
        using var tables = Recipe("eRare", 3);
        var bag = new Bag(Stack(1, 2), Stack(2, 1), Stack(3, 9, EItemGrade.eUnique));
        var craft = tables.Tables.item.table_Craft.Find(5)!;
        // The chosen stacks claim 99 pieces of rare grade, so this holds only if count and grade
        // are taken from the bag. Stack 1 named twice still pays 2. Stack 3 spoils the choice even
        // though stacks 1 and 2 would be enough.
        Assert.Equal(enough, craft.IsEnable([.. chosen.Select(uid => Stack(uid, 99))], bag, out long last));
        // The material is reported whether or not the payment is enough.
        Assert.Equal(7, last);
    }

    [Fact]
    public void A_material_of_any_grade_is_paid_from_stacks_of_all_grades()
    {
        // A grade of eEnd in the recipe stands for any grade, so the normal and the rare piece add
        // up to 2.
        using var tables = Recipe("eEnd", 2);
        DB_Item[] stacks = [Stack(1, 1, EItemGrade.eNormal), Stack(2, 1, EItemGrade.eRare)];
        Assert.True(tables.Tables.item.table_Craft.Find(5)!.IsEnable([.. stacks], new Bag(stacks), out _));
    }

    [Fact]
    public void Levels_cost_scrolls_and_gold_and_part_comes_back()
    {
        using var tables = new TableSet()
            .With("Item",
                new { ID = 1, ItemType = "eEquip", EquipType = "eBoots" },
                new { ID = 2, ItemType = "eMaterial", EquipType = "eNone" },
                new { ID = 3, ItemMinGrade = "eMagic" })
            .With("Item_Enchant", new { EquipType = "eBoots", MaterialID = 2 })
            .With("Item_EnchantLevel", new { ID = 1, Gold = 0 }, new { ID = 2, Gold = 100 }, new { ID = 3, Gold = 250 })
            .With("Feed",
                new { Level = 2, LevelupScroll = 4, TotalScroll = 5 },
                new { Level = 2, LevelupScroll = 99 },
                new { Level = 3, TotalScroll = 8 })
            .With("FeedGrade", new { Grade = "eRare", ScrollCount = 3 })
            .With("CraftMaterial", new
            {
                EquipTier = 1, ItemGrade = "eRare", ArmorItemID0 = 3, ArmorItemCount0 = 6, WeaponItemID0 = 4,
            })
            .With("Item_ReleaseAbility", new
            {
                EquipType = "eBoots", ItemGrade = "eRare",
                MaterialID = 9, MaterialGrade = "eRare", DecomposeMin = 2, DecomposeMax = 2,
            })
            .Load();
        // The repeated row is reported and the first one stays in force, which is why 4 scrolls
        // are asked below and not 99.
        Assert.Contains("row 2 repeats (1, 2) of row 1", Assert.Single(tables.Errors));

        var boots = new DB_Item { ItemID = 1, ItemLevel = 2, ItemGrade = EItemGrade.eRare };
        // Scrolls are looked up by the present level, 2, but gold by the level to be reached, 3.
        // The kind of scroll comes from the slot of the item.
        var (scroll, scrolls, gold) = tables.Tables.item.GetLevelupItemInfo(boots);
        Assert.Equal(2, scroll!.ID);
        Assert.Equal(4, scrolls);
        Assert.Equal(250, gold);
        boots.ItemLevel = 3;
        // No row leads beyond level 3, so there is nothing to pay and no scroll.
        Assert.Equal(default, tables.Tables.item.GetLevelupItemInfo(boots));
        // The 11 scrolls are the total of 8 for level 3 and 3 for the grade. Boots count as
        // armour, so item 3 comes back and not item 4, at its own lowest grade. The equal limits
        // of 2 make the last roll sure.
        var back = tables.Tables.item.GetDecomposeReward(boots).Select(i => $"{i.ItemID}:{i.ItemCount}:{i.ItemGrade}");
        Assert.Equal(["10002:1150:eNormal", "2:11:eNormal", "3:6:eMagic", "9:2:eRare"], back);
    }

    [Fact]
    public void A_new_ability_replaces_the_one_of_its_grade()
    {
        // Case doesn't matter when this is read. The last three entries are dropped: one lacks its
        // number, one has no known grade, and one has a letter for a number.
        const string WithMistakes = "ELEGEND:eSkill:4:2,eRare:estat:12,eRare:eStat,junk:eStat:1,eMagic:eAbility:x";
        var item = new DB_Item { ItemGradeAbility = WithMistakes };
        Assert.Equal(["eRare:eStat:12", "eLegend:eSkill:4:2"], item.gradeAbility.Select(a => a.DB_String));
        item.ApplyGradeAbility(new() { Grade = EItemGrade.eRare, AbilityType = eAbility, Param0 = 31 });
        // The old rare ability is removed and the new one goes to the end, so the text isn't in
        // order of grade.
        Assert.Equal("eLegend:eSkill:4:2,eRare:eAbility:31", item.ItemGradeAbility);
        // The list has been read by now, so this makes sure that new text replaces what was read
        // before.
        item.ItemGradeAbility = "eMagic:eStat:5";
        Assert.Equal(5, Assert.Single(item.gradeAbility).Param0);
    }

    // Pool of rare weapons: abilities 21 and 22, and 23 that is never picked. Fixed rows win over it.
    [Fact]
    public void An_item_rolls_no_ability_that_it_has()
    {
        using var tables = new TableSet()
            .With("ItemGradeAbility", Ability(21, weight: 5), Ability(22, weight: 1), Ability(23, weight: 0))
            .With("ItemGradeAbility",
                new { ItemID = 8, Grade = "eRare", AbilityType = "eStat", Param0 = 6, Param1 = 6 })
            .Load();
        // The roll is random, so it is repeated. Ability 21 has five times the weight of 22 and
        // would soon turn up if the one already held were not left out.
        for (int i = 0; i < 50; i++)
        {
            Assert.Equal(22, Roll(1, new ItemGradeAbilityData { Param0 = 21 })!.Param0);
            Assert.Equal("eRare:eStat:6", Roll(8)!.DB_String);
        }
        Assert.Equal(EItemGrade.eRare, ItemGradeAbilityInfo.eMinGrade);

        // In rows of the random pool Param1 is the weight.
        static object Ability(int id, int weight) => new
        {
            IsRandom = true, HeroType = "eQuessa", EquipType = "eWeapon", Grade = "eRare",
            AbilityType = "eAbility", Param0 = id, Param1 = weight,
        };

        ItemGradeAbilityData? Roll(long item, params List<ItemGradeAbilityData> has) =>
            tables.Tables.ability.RandomItemGradeAbility(
                item, EHeroType.eQuessa, EEquipType.eWeapon, EItemGrade.eRare, has);
    }
}
