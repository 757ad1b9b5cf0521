/*
 * Spends what the bot owns on getting stronger, through requests checked beforehand against the
 * client's copy and tables. Improve sets the order: gear is put on before the worn pieces are
 * levelled, and equal pieces are fused before the surplus is taken apart. Most steps look at the
 * bag again after an answer, because one result can make the next step possible or use up its
 * materials. Random draws from the seeded dice hold back the costlier choices.
 */
namespace Velmora.Server.Tests;

// How the bot gets better: he wears the best, improves it, and turns the rest into something useful.
sealed partial class Bot
{
    void Improve()
    {
        Dress();
        Drink();
        // The list is copied first, because the answers may change Bag.items during the loop.
        foreach (var item in Bag.items.Where(item => item.IsEquiped() && IsGear(item)).ToList()) ImproveItem(item);
        JoinRunes();
        WearRunes();
        RaiseRelics();
        Fuse();
        TakeApart();
        Make();
        LearnTalents();
        TrainHeroes();
    }

    static bool IsGear(DB_Item item) => item.info!.ItemType == EItemType.eEquip;

    void Dress()
    {
        long anyHero = My.account.character.characters[1].CharacterUID;
        // A slot is a pair of character and equipment type. GroupBy reads the whole bag before it
        // yields the first group, so later changes to the bag do not disturb the loop.
        foreach (var slot in Bag.items.Where(IsGear).GroupBy(i => (i.info!.EquipCharacter, i.info.EquipType)))
        {
            // Compares ratings first and levels only on a tie: at equal rating, level 3 beats
            // level 1. Nothing is sent if the winner is already worn.
            var best = slot.MaxBy(item => (item.GetEquipRating(), item.ItemLevel))!;
            if (best.EquipSlot < 0)
                Ask<EQUIP_CHAR_ITEM_ACK>(new EQUIP_CHAR_ITEM_REQ { uidChar = anyHero, uidItem = best.ItemUID });
        }
    }

    /// <summary>
    /// Uses up to five potions on the first open hero, and stops early when he reaches the top
    /// level or the bag has none left.
    /// </summary>
    void Drink()
    {
        var hero = My.account.character.characters.Find(hero => hero.IsOpen)!;
        for (int drunk = 0; drunk < 5 && !hero.IsMaxLevel; drunk++)
        {
            if (Bag.FindItemsByItemType(EItemType.eComsumption).LastOrDefault() is not { } potion) return;
            Ask<USE_CONSUMPTION_ITEM_ACK>(
                new USE_CONSUMPTION_ITEM_REQ { uidChar = hero.CharacterUID, uidItem = potion.ItemUID });
        }
    }

    void ImproveItem(DB_Item item)
    {
        // Asks for the whole climb at once: from level 4 with a reach of 7, one request names
        // level 7.
        int reach = Bag.GetMaxItemLevelupInfo(item, item.maxLevel).level;
        if (reach > item.ItemLevel)
            Ask<LEVELUP_ITEM_ACK>(new LEVELUP_ITEM_REQ { uidTarget = item.ItemUID, targetLevel = reach });

        // The recipe is null where the tables allow no upgrade; comparing with true below treats
        // that like a recipe the bag cannot pay for.
        var recipe = Tables.item.IsEnableGradeUp(item) ? Tables.item.GetCraftInfo(item) : null;
        if (recipe?.IsEnableGradeUp(Bag) == true)
            Ask<ITEM_GRADE_UP_ACK>(new ITEM_GRADE_UP_REQ { equipItemUID = item.ItemUID, craftID = recipe.ID });

        foreach (var ability in item.gradeAbility.ToList())
            if (OneIn(10)) ReplaceAbility(item, ability.Grade);
    }

    void ReplaceAbility(DB_Item item, EItemGrade grade)
    {
        if (Tables.item.GetItemReleaseAbilityInfo(item.info!.EquipType, grade) is not { } release) return;
        // This check comes before the search for the material, which relies on finding it in the
        // bag.
        if (!Has(release.MaterialID, release.MaterialCount)) return;
        long material = Bag.FindItemByID(release.MaterialID)!.ItemUID;
        Ask<NEW_ITEM_ABILITY_ACK>(new NEW_ITEM_ABILITY_REQ { uidTarget = item.ItemUID, uidMaterial = material });
    }

    IEnumerable<DB_Item> SpareRunes => Bag.FindItemsByItemType(EItemType.eRune).Where(rune => !rune.IsEquiped());

    void JoinRunes()
    {
        // Looks again after each answer, since a joined rune can complete another three: if each
        // join gives one rune of the next level, nine of level 1 take three requests, and their
        // results a fourth.
        while (FindThree() is { } three)
            Ask<RUNE_COMPOSE_ACK>(new RUNE_COMPOSE_REQ { listUID = [.. three.Take(3).Select(rune => rune.ItemUID)] });

        // Levels without a following row in the rune table are passed over, so runes of the top
        // level are not offered for joining.
        IGrouping<int, DB_Item>? FindThree() =>
            SpareRunes.GroupBy(rune => rune.GetLevel())
            .Where(level => Tables.item.table_Rune.FindByOwner(level.Key + 1) is not null)
            .FirstOrDefault(level => level.Count() >= 3);
    }

    void WearRunes()
    {
        for (int slot = 0; slot < InventoryBase.MAX_RUNE_EQUIP_COUNT; slot++)
        {
            int place = InventoryBase.RUNE_SLOT_INDEX_START + slot;
            // An empty slot counts as level 0, so any spare rune of level 1 or more fills it.
            // Without spare runes best is null, the comparison is false and nothing is sent.
            int worn = Bag.items.Find(item => item.EquipSlot == place)?.GetLevel() ?? 0;
            var best = SpareRunes.MaxBy(rune => rune.GetLevel());
            if (best?.GetLevel() > worn)
                Ask<EQUIP_ITEM_ACK>(new EQUIP_ITEM_REQ { slotIndex = place, uidItem = best.ItemUID });
        }
    }

    void RaiseRelics()
    {
        while (Bag.FindItemsByItemType(EItemType.eRelic).Find(CanRise) is { } relic)
            Ask<LEVELUP_RELIC_ACK>(new LEVELUP_RELIC_REQ { uidTarget = relic.ItemUID });

        bool CanRise(DB_Item relic) =>
            relic.ItemLevel < relic.maxLevel
            && relic.ItemCount > relic.GetReicLevelupExtraCount()
            && Bag.Gold >= relic.GetReicLevelupGolds();
    }

    /// <summary>Fuses three equal pieces into one of the next grade.</summary>
    void Fuse()
    {
        while (FindThree() is { } three)
        {
            // A worn piece sorts first and so becomes the target, while the other two are its
            // materials.
            long[] uids = [.. three.OrderByDescending(item => item.IsEquiped()).Take(3).Select(item => item.ItemUID)];
            Ask<CRAFT_ITEM_ACK>(
                new CRAFT_ITEM_REQ { uidTarget = uids[0], uidMaterial0 = uids[1], uidMaterial1 = uids[2] });
        }

        IEnumerable<DB_Item>? FindThree() =>
            Bag.FindItemsByItemType(EItemType.eEquip)
            .Where(item => item.ItemGrade < EItemGrade.eLegend)
            .GroupBy(item => (item.ItemID, item.ItemGrade))
            .FirstOrDefault(same => same.Count() >= 3);
    }

    /// <summary>
    /// Keeps the 20 best unworn pieces and gives away the rest, worst first, 12 at a time: 45 spare
    /// pieces go in requests of 12, 12 and 1.
    /// </summary>
    void TakeApart()
    {
        const int Spare = 20, AtOnce = 12;
        while (true)
        {
            var spare = Bag.items.Where(item => IsGear(item) && !item.IsEquiped());
            var worst = spare.OrderBy(item => item.GetEquipRating()).SkipLast(Spare).Take(AtOnce);
            List<long> uids = [.. worst.Select(item => item.ItemUID)];
            if (uids.Count == 0) return;
            Ask<DECOMPOSE_EQUIP_ACK>(new DECOMPOSE_EQUIP_REQ { listTargetUIDs = uids });
        }
    }

    void Make()
    {
        foreach (var recipe in Tables.item.table_Craft.GetCurrent().Values)
        {
            var piece = recipe.giveItemInfo!;
            bool isNew = piece.ItemMinGrade == recipe.Give_ItemGrade && piece.EquipTier >= 2;
            // The dice are rolled last, only for recipes that can be made, so a change in this
            // order also changes all later draws of the same seed.
            if (!isNew || !recipe.IsEnable(Bag.items, Bag, out _) || !OneIn(5)) continue;

            // Hands over every item that some material of the recipe accepts, not just the number
            // needed.
            var materials = Bag.items.Where(item => recipe.listMaterial!.Exists(material => material.Takes(item)));
            Ask<MAKE_ITEM_ACK>(new MAKE_ITEM_REQ { craftID = recipe.ID, materals = [.. materials] });
        }
    }

    void LearnTalents()
    {
        var abilities = My.account.ability;
        foreach (var talent in Tables.ability.AllAccountAbilities())
        {
            int level = abilities.GetAbilityLevel(talent.ID);
            if (!talent.IsEnableLevelUp(My.account.GetLevel(), level)) continue;
            // Asks for twice the price, so that at least the price of this level is left over: a
            // talent for 500 needs 1000 gold in the bag.
            if (Bag.Gold < AbilityInfoManager.NeedGold(level) * 2) continue;

            Ask<UPGRADE_TALENT_ACK>(new UPGRADE_TALENT_REQ { talent_id = talent.ID });
        }
    }

    void TrainHeroes()
    {
        foreach (var hero in My.account.character.characters.Where(hero => hero.IsOpen))
        {
            // Learning comes first, so that the snapshot below can include a skill learned just
            // now.
            LearnSkills(hero);
            foreach (var skill in hero.lstActiveSkill.ToList())
                if (!skill.IsMaxLevel && Tables.skillLevelUp.table.Find(skill.SkillLevel) is { } cost
                    && Has(skill.info!.LevelUpItemID, cost.MaterialCount))
                    Ask<SKILL_LEVELUP_ACK>(
                        new SKILL_LEVELUP_REQ { uidChar = hero.CharacterUID, skillID = skill.SkillID });
        }
    }

    void LearnSkills(DB_Character hero)
    {
        foreach (var skill in Tables.ability.GetActiveSkill(hero.characterType))
        {
            if (!hero.IsEnableLearnSkill(skill) || Bag.Gold < AbilityInfoManager.SKILL_LEARN_GOLD) continue;
            Ask<LEARN_SKILL_ACK>(new LEARN_SKILL_REQ { uidChar = hero.CharacterUID, abilityID = skill.ID });
            Ask<CHAR_LONGTAP_SKILL_CHANGE_ACK>(
                new CHAR_LONGTAP_SKILL_CHANGE_REQ { uidChar = hero.CharacterUID, skillID = skill.ID });
        }
    }
}
