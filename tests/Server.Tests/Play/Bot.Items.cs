namespace Velmora.Server.Tests;

// How the bot gets better: he wears the best, improves it, and turns the rest into something useful.
sealed partial class Bot
{
    void Improve()
    {
        Dress();
        UseUp();
        foreach (var item in Bag.items.Where(i => i.IsEquiped() && i.info!.ItemType == EItemType.eEquip).ToList()) ImproveItem(item);
        ImproveRunes();
        while (Bag.FindItemsByItemType(EItemType.eRelic).Find(r => r.ItemLevel < r.maxLevel && r.ItemCount > r.GetReicLevelupExtraCount() && Bag.Gold >= r.GetReicLevelupGolds()) is { } relic)
            Ask<LEVELUP_RELIC_ACK>(new LEVELUP_RELIC_REQ { uidTarget = relic.ItemUID });
        Fuse();
        Clear();
        Train();
    }

    void Dress()
    {
        foreach (var slot in Bag.items.Where(i => i.info!.ItemType == EItemType.eEquip).GroupBy(i => (i.info!.EquipCharacter, i.info.EquipType)))
            if (slot.MaxBy(i => (i.GetEquipRating(), i.ItemLevel)) is { EquipSlot: < 0 } best) Ask<EQUIP_CHAR_ITEM_ACK>(new EQUIP_CHAR_ITEM_REQ { uidChar = My.account.character.characters[1].CharacterUID, uidItem = best.ItemUID });
    }

    void UseUp()
    {
        var hero = My.account.character.characters.Find(c => c.IsOpen)!;
        for (int drunk = 0; drunk < 5 && !hero.IsMaxLevel && Bag.FindItemsByItemType(EItemType.eComsumption).LastOrDefault() is { } potion; drunk++) Ask<USE_CONSUMPTION_ITEM_ACK>(new USE_CONSUMPTION_ITEM_REQ { uidChar = hero.CharacterUID, uidItem = potion.ItemUID });
    }

    void ImproveItem(DB_Item item)
    {
        var reach = Bag.GetMaxItemLevelupInfo(item, item.maxLevel);
        if (reach.level > item.ItemLevel) Ask<LEVELUP_ITEM_ACK>(new LEVELUP_ITEM_REQ { uidTarget = item.ItemUID, targetLevel = reach.level });
        if (Tables.item.IsEnableGradeUp(item) && Tables.item.GetCraftInfo(item) is { } recipe && recipe.IsEnableGradeUp(Bag)) Ask<ITEM_GRADE_UP_ACK>(new ITEM_GRADE_UP_REQ { equipItemUID = item.ItemUID, craftID = recipe.ID });
        foreach (var ability in item.gradeAbility.ToList())
            if (dice.Next(10) == 0 && Tables.item.GetItemReleaseAbilityInfo(item.info!.EquipType, ability.Grade) is { } release && Bag.GetItemCount(release.MaterialID) >= release.MaterialCount)
                Ask<NEW_ITEM_ABILITY_ACK>(new NEW_ITEM_ABILITY_REQ { uidTarget = item.ItemUID, uidMaterial = Bag.FindItemByID(release.MaterialID)!.ItemUID });
    }

    void ImproveRunes()
    {
        while (Bag.FindItemsByItemType(EItemType.eRune).Where(r => !r.IsEquiped() && Tables.item.table_Rune.FindByOwner(r.GetLevel() + 1) is not null).GroupBy(r => r.GetLevel()).FirstOrDefault(same => same.Count() >= 3) is { } level)
            Ask<RUNE_COMPOSE_ACK>(new RUNE_COMPOSE_REQ { listUID = [.. level.Take(3).Select(r => r.ItemUID)] });
        for (int slot = 0; slot < InventoryBase.MAX_RUNE_EQUIP_COUNT; slot++)
        {
            int place = InventoryBase.RUNE_SLOT_INDEX_START + slot;
            var best = Bag.FindItemsByItemType(EItemType.eRune).Where(r => !r.IsEquiped()).MaxBy(r => r.GetLevel());
            if (best is not null && best.GetLevel() > (Bag.items.Find(i => i.EquipSlot == place)?.GetLevel() ?? 0)) Ask<EQUIP_ITEM_ACK>(new EQUIP_ITEM_REQ { slotIndex = place, uidItem = best.ItemUID });
        }
    }

    void Fuse()
    {
        while (Bag.FindItemsByItemType(EItemType.eEquip).Where(i => i.ItemGrade < EItemGrade.eLegend).GroupBy(i => (i.ItemID, i.ItemGrade)).FirstOrDefault(same => same.Count() >= 3) is { } equal)
        {
            long[] uids = [.. equal.OrderByDescending(i => i.IsEquiped()).Take(3).Select(i => i.ItemUID)];
            Ask<CRAFT_ITEM_ACK>(new CRAFT_ITEM_REQ { uidTarget = uids[0], uidMaterial0 = uids[1], uidMaterial1 = uids[2] });
        }
    }

    /// <summary>A player keeps a few spare pieces.</summary>
    void Clear()
    {
        while (Bag.items.Where(i => i.info!.ItemType == EItemType.eEquip && !i.IsEquiped()).OrderBy(i => i.GetEquipRating()).SkipLast(20).Take(12).Select(i => i.ItemUID).ToList() is { Count: > 0 } old)
            Ask<DECOMPOSE_EQUIP_ACK>(new DECOMPOSE_EQUIP_REQ { listTargetUIDs = old });
        foreach (var recipe in Tables.item.table_Craft.GetCurrent().Values)
        {
            if (recipe.giveItemInfo!.ItemMinGrade != recipe.Give_ItemGrade || recipe.giveItemInfo.EquipTier < 2 || !recipe.IsEnable(Bag.items, Bag, out _) || dice.Next(5) > 0) continue;
            Ask<MAKE_ITEM_ACK>(new MAKE_ITEM_REQ { craftID = recipe.ID, materals = [.. Bag.items.Where(i => recipe.listMaterial!.Exists(m => m.Takes(i)))] });
        }
    }

    void Train()
    {
        foreach (var talent in Tables.ability.AllAccountAbilities())
        {
            int level = My.account.ability.GetAbilityLevel(talent.ID);
            if (!talent.IsEnableLevelUp(My.account.GetLevel(), level) || Bag.Gold < AbilityInfoManager.NeedGold(level) * 2) continue;
            Ask<UPGRADE_TALENT_ACK>(new UPGRADE_TALENT_REQ { talent_id = talent.ID }, a => { if (a.bSuccess) My.account.ability.UpsertData(a.ability); });
        }
        foreach (var hero in My.account.character.characters.Where(c => c.IsOpen))
        {
            foreach (var skill in Tables.ability.GetActiveSkill(hero.characterType))
                if (hero.IsEnableLearnSkill(skill) && Bag.Gold >= AbilityInfoManager.SKILL_LEARN_GOLD)
                {
                    Ask<LEARN_SKILL_ACK>(new LEARN_SKILL_REQ { uidChar = hero.CharacterUID, abilityID = skill.ID });
                    Ask<CHAR_LONGTAP_SKILL_CHANGE_ACK>(new CHAR_LONGTAP_SKILL_CHANGE_REQ { uidChar = hero.CharacterUID, skillID = skill.ID });
                }
            foreach (var skill in hero.lstActiveSkill.ToList())
                if (!skill.IsMaxLevel && Tables.skillLevelUp.table.Find(skill.SkillLevel) is { } cost && Bag.GetItemCount(skill.info!.LevelUpItemID) >= cost.MaterialCount)
                    Ask<SKILL_LEVELUP_ACK>(new SKILL_LEVELUP_REQ { uidChar = hero.CharacterUID, skillID = skill.SkillID });
        }
    }
}
