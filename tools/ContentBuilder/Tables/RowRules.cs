using Velmora.Data;
using static Velmora.Data.AchieveInfo.AchieveActionType;
using static Velmora.Data.ItemGradeAbilityInfo;

namespace Velmora.ContentBuilder.Tables;

/// <summary>What has to hold for each row, table by table.</summary>
sealed partial class RowRules(GameInfoManager tables, Names names, Action<string, long, string> tell)
{
    /// <summary>Letters that fit into the places of the interface.</summary>
    const int Title = 30, CardTitle = 28, Note = 120, CardNote = 95, ShopNote = 85, Line = 60;

    void Each<T>(string file, GameInfoLoader<T> table, Func<T, string?[]> mistakes) where T : GameInfoBase, new()
    {
        foreach (var (key, row) in table.GetCurrent())
        {
            if (row.ID != key) tell(file, key, $"ID: it says {row.ID}");
            foreach (var mistake in mistakes(row))
                if (mistake is not null) tell(file, key, mistake);
        }
    }

    static string? Unless(bool isRight, string mistake) => isRight ? null : mistake;

    public void Run()
    {
        CheckItems();
        CheckAbilities();
        CheckStages();
        CheckRewards();
        CheckGoals();
        CheckShop();
        CheckUnits();
        CheckLevels();
        CheckWhole();
    }

    void CheckItems()
    {
        var items = tables.item;
        Each("Item", items.table, i =>
        [
            names.Text(i.nameKey, Title), names.Text(i.descKey, Note), names.Picture(i.Icon),
            i.ItemType is EItemType.eEquip or EItemType.eRelic or EItemType.eRune ? names.Stat($"Item:{i.ID}") : null,
            i.ItemType is EItemType.eEquip or EItemType.eRelic ? names.Stat($"Item:{i.ID} Lv") : null,
            i.ItemType is EItemType.eEquip ? names.Stat($"Item:{i.ID} Grade") : null,
            Unless((i.ItemType == EItemType.eEquip) == (i.EquipType != EEquipType.eNone), "EquipType: only equipment is worn in a slot"),
            Unless(i.ItemType != EItemType.eEquip || i.EquipTier > 0, "EquipTier: equipment has one"),
            Unless(i.ItemType != EItemType.eSelectBox || i.listSelectBoxItems is { Count: > 0 }, "RewardID: there is nothing to choose from"),
            Unless(i.ItemType != EItemType.eTimeRewardBox || tables.timeRewardBox.GetInfoByItemID(i.ID) is not null, "no row of TimeRewardBox tells when it opens"),
            Unless(i.ItemType != EItemType.eComsumption || items.table_Consume.Find(i.ID) is not null, "no row of Item_ConsumeInfo tells what it does"),
            Unless(i.ItemType != EItemType.eRune || items.table_Rune.Find(i.ID) is not null, "no row of RuneInfo tells its element"),
            Unless(i.EquipType != EEquipType.ePet || tables.unit.table_Pet.Find(i.ID) is not null, "no row of PetInfo tells how it looks"),
            Unless(i.EquipType != EEquipType.eAvatar || tables.unit.table_Avatar.Find(i.ID) is not null, "no row of AvatarInfo tells how it looks"),
        ]);
        Each("Craft", items.table_Craft, c => [names.Item(c.Give_ItemID), Unless(c.listMaterial is not null, "it takes no material")]);
        Each("CraftSub", items.table_CraftSub, m =>
        [
            names.Item(m.Material_ItemID), Unless(items.table_Craft.Find(m.CraftID) is not null, $"CraftID: there is no recipe {m.CraftID}"),
            Unless(m.mat_ItemInfo is not { } info || (info.stackCount > 1 && info.ItemMinGrade == m.Material_ItemGrade), "Material_ItemID: a material lies in stacks and has its own lowest grade"),
        ]);
        Each("RuneSetAbility", items.table_RuneSetAbility, s => [names.Ability(s.ResourceID)]);
        Each("Item_Enchant", items.table_EnchantInfo, e => [names.Item(e.MaterialID)]);
        Each("Item_ReleaseAbility", items.table_ReleaseAbility, r => [names.Item(r.MaterialID), Unless(r.ItemGrade == r.MaterialGrade, "MaterialGrade: it is that of the item")]);
        Each("CraftMaterial", items.table_ItemCraftMat, m =>
            [names.Item(m.WeaponItemID0), names.Item(m.WeaponItemID1), names.Item(m.ArmorItemID0), names.Item(m.ArmorItemID1), names.Item(m.PetItemID0), names.Item(m.PetItemID1)]);
        Each("CraftAssist", items.table_ItemCraftAssist, a => [names.Item(a.WeaponAssistID), names.Item(a.ArmorAssistID)]);
    }

    void CheckAbilities()
    {
        Each("Ability", tables.ability.table, a =>
        [
            names.Text(a.prefixKey, CardTitle), names.Text(a.descriptionKey, CardNote), names.Text(a.suffixKey), names.Item(a.LevelUpItemID),
            Unless(a.AssetPath != "", "AssetPath: there is none"), Unless(!a.IsActiveSkill || a.LevelUpItemID > 0, "LevelUpItemID: nothing raises the skill"),
            Unless(a.Tier == -1 || a.randomPickRatio > 0, "randomPickRatio: it is never offered"),
        ]);
        Each("ItemGradeAbility", tables.ability.table_gradeAbility, a => a.AbilityType switch
        {
            EItemGradeAbilityType.eAbility => [names.Ability(a.Param0), Unless(a.Param1 > 0, "Param1: it is never drawn")],
            EItemGradeAbilityType.eStat => [.. Enumerable.Range((int)a.Param0, (int)(a.Param1 - a.Param0 + 1)).Select(n => names.Stat($"{a.Grade}:{a.AbilityType}:{n}"))],
            _ => [],
        });
        Each("stat", tables.stat.table, s =>
        [
            Unless(s is { dungeonGoldRatio: 0, dungeonExpRatio: 0 } || s.stringID.StartsWith("Item:") || s.stringID.Contains(":eStat:"), "dungeonGoldRatio, dungeonExpRatio: only items give them, the server knows no others"),
        ]);
    }

    void CheckStages()
    {
        Each("SpecialDungeonDef", tables.stage.table_SpeicalDungeonDef, d =>
        [
            names.Text(d.nameKey, Title), names.Text(d.descKey, Note), names.Picture(d.ImagePath), names.Item(d.TicketID), names.Item(d.RewardID1), names.Item(d.RewardID2), names.Item(d.RewardID3),
            Unless(Engine.Assets.Load<Stage.DungeonRuleAsset>(d.RuleAssetPath) is not null, "RuleAssetPath: there is no rule"),
            .. d.IsSpecial ? [names.Refilled(d.TicketID), names.Refilled(d.CashPlayLimit_ItemID), Unless(tables.shop.table.Find(d.ShopInfoID) is not null, $"ShopInfoID: there is no offer {d.ShopInfoID}")] : (string?[])[],
        ]);
        foreach (var def in tables.stage.table_SpeicalDungeonDef.GetCurrent().Values)
            if (tables.stage.GetStageGroup(def.DungeonType)?.table is { } stages)
                Each(def.DataFileName, stages, s =>
                [
                    Unless(s.HP_Multiple > 0 && s.ATK_Multiple > 0, "HP_Multiple, ATK_Multiple: foes need both"), Unless(s.Prefab != "" && s.GetPrefabPath(999, null) is not null, "Prefab: there is no arena"),
                    names.Picture(s.WorldImage), names.Picture(s.BossImage),
                    Unless(def.DungeonType != DungeonType.WORLD || (s.StageNo % 10 == 0) == (s.StageType == EStageType.eBoss), "StageType: every tenth stage is a boss, no other"),
                    Unless(def.DungeonType != DungeonType.WORLD || tables.stage.GetTotalStageCount(DungeonType.WORLD, s.Difficulty, s.World) % 10 == 0, "StageNo: a world has whole chapters of ten stages"),
                ]);
        Each("RankGameLevel", tables.stage.table_RankGameLevel, l => [names.Reward(l.Reward)]);
    }

    void CheckRewards()
    {
        Each("reward", tables.reward.table, r =>
        [
            Unless(r.GetSubInfos() is { Count: > 0 }, "it holds nothing"), names.Picture(r.IconPath), Unless(!LeadsTo(r, r, []), "it holds itself"),
            r.Grade == EItemGrade.eEnd ? null : names.Text($"{r.ID}_Name", Title), Unless(tables.item.table.Find(r.ID) is null, "ID: an item has the same, and they share their texts"),
        ]);
        Each("rewardsub", tables.reward.subTable, s =>
        [
            names.Item(s.Give_ItemID), names.Reward(s.Give_RewardKey), names.Families(s.RuleBaseTag), Unless(tables.reward.GetRewardInfo(s.RewardID) is not null, $"RewardID: there is no reward {s.RewardID}"),
            Unless(s.Give_ItemID > 0 || s.Give_RewardKey != "" || s.HaveTags, "it gives nothing"),
            Unless(s.Drop_Rate > 0 || s.RandomPick_Ratio > 0 || tables.reward.GetRewardInfo(s.RewardID)?.Type == ERewardType.eSelectBox, "Drop_Rate, RandomPick_Ratio: it is never given"),
        ]);
    }

    bool LeadsTo(RewardInfo from, RewardInfo to, HashSet<long> seen) => (from.GetSubInfos() ?? [])
        .Select(part => tables.reward.GetRewardInfo(part.Give_RewardKey)).OfType<RewardInfo>()
        .Any(next => next == to || (seen.Add(next.ID) && LeadsTo(next, to, seen)));

    void CheckGoals()
    {
        var quests = tables.quest;
        Each("quest", quests.table, q => [names.Text($"{q.ID}_QuestName", Line), Unless(q.subQuest is not null, "no row of questsub tells what it asks for"), .. q.rewards.Select(r => names.Item(r.ItemID))]);
        Each("worldclearmission", quests.worldClearMissionTable, m => [names.Text($"{m.ID}_WorldClearMissionName", Line), .. m.rewards.Select(r => names.Item(r.ItemID))]);
        Each("attendance", quests.attendanceTable, a => [names.Item(a.ItemID), Unless(a.ItemCount > 0, "ItemCount: it gives nothing")]);
        Each("Achieve", quests.table_Achieve, a =>
        [
            names.Text(a.nameKey, Title), names.Text(a.descKey, Line), names.Reward(a.RewardStringKey), names.Item(a.RewardItemID),
            Unless(a.Order == 1 || quests.GetAchieveInfo(a.GroupID, a.Order - 1) is { } before && before.Param0 < a.Param0, "Order, Param0: the step before it is missing or asks for more"),
        ]);
        Each("DailyQuest", quests.table_DailyQuest, q =>
        [
            names.Text($"{q.ID}_DailyQuestTitle", Line), names.Item(q.ItemID), names.Reward(q.RewardName), Unless(q.ItemID > 0 || q.RewardName != "", "it brings nothing"),
            Unless(q.ActionType is not (eAccountLevel or eCharacterLevel or eAccountAbility), "ActionType: levels are not counted by the day"),
            Unless(q.ActionType == eDailyQuestExp || (q.RewardActionType == eDailyQuestExp && q.RewardActionCount > 0), "RewardActionType: it gives no points"),
        ]);
        Each("RankSeasonQuest", quests.table_RankSeasonQuest, q =>
        [
            names.Text(q.nameKey, Title), names.Text(q.descKey, Line), names.Picture(q.ImagePath), names.Item(q.RewardItemID), names.Reward(q.RewardKey),
            Unless(q.UIType != RankSeasonQuestInfo.EUIType.eNormal || q.RewardItemID > 0 || q.RewardKey != "", "it brings nothing"),
        ]);
        Each("BattlePass", tables.battlePass.table, p =>
        [
            names.Item(p.FreeRewardID), names.Item(p.CashRewardID), names.Item(p.SpecialRewardID),
            Unless(p is { FreeRewardID: > 0, CashRewardID: > 0, SpecialRewardID: > 0 }, "an empty track locks all later levels"),
        ]);
    }

    void CheckShop()
    {
        Each("Shop", tables.shop.table, o =>
        [
            names.Text($"{o.ID}_ShopTitle", CardTitle), names.Text($"{o.ID}_ShopDesc", ShopNote), names.Text($"상점카테고리:{o.Category}", Title), names.Picture(o.IconPath),
            names.Item(o.ItemID), names.Item(o.PriceItemID), names.Refilled(o.PriceTicketItemID), names.Refilled(o.LimitTicketItemID), names.Reward(o.RewardStringID), names.Reward(o.BonusRewardStringID),
            Unless(o.ItemID > 0 || o.RewardStringID != "", "it sells nothing"), Unless(o.Price > 0 || o.PriceTicketItemID > 0, "it costs nothing"),
        ]);
        Each("TimeRewardBox", tables.timeRewardBox.table, b => [names.Item(b.BoxItemID), names.Reward(b.StringKey)]);
        Each("Merchant", tables.merchant.table, m => [names.Item(m.itemID), names.Item(m.priceItemID), Unless(m is { ads: true, ratio: > 0 }, "ads, ratio: the merchant never offers it")]);
        Each("AutoRechargeItem", tables.autoRechargeItem.table, r =>
        [
            names.Item(r.itemID), Unless(r.maxCount > 0, "maxCount: it stays empty"), Unless(r.timing != AutoRechargeItemInfo.ETiming.Realtime || r is { rechargeSec: > 0, rechargeUnit: > 0 }, "rechargeSec, rechargeUnit: it never refills"),
        ]);
    }

    void CheckUnits()
    {
        Each("UnitInfo", tables.unit.table, u => [names.Stat($"{u.HeroType}"), names.Stat($"{u.HeroType}_Lv"), names.Item(u.DefaultAvatar), names.Text($"EHeroType.{u.HeroType}.Name", Title), names.Picture(u.ActionImagePath)]);
        Each("AvatarInfo", tables.unit.table_Avatar, a => [names.Item(a.ID), names.Text(a.nameKey, Title)]);
        Each("PetInfo", tables.unit.table_Pet, p => [names.Item(p.ID), Unless(p.Scale > 0, "Scale: nobody would see it")]);
    }
}
