/*
 * Checks what tables must hold as a whole, beyond the rules for single rows. CheckWhole builds
 * sequences of mistakes, with null where all is well, and Demand tells the rest under row 0, which
 * TableCheck.Tell reports without a row number. Heroes and RewardsByName supply the names to ask
 * for. CheckLevels goes row by row through Each instead.
 */
using Velmora.Data;

namespace Velmora.ContentBuilder.Tables;

// What has to hold for whole tables, and what rules of the game ask for by name.
sealed partial class RowRules
{
    /// <summary>
    /// Level 1 is compared with 0, so that no level 0 is looked up; a later level must start at the
    /// total that GetTotalLevelupExp gives for the one before. LevelupEXP has to be above 0 below
    /// maximumLevel, and must not be from there on.
    /// </summary>
    void CheckLevels()
    {
        foreach (var (file, levels) in new (string, ExpTableManager)[] { ("RogueLikeExp", tables.roguelikeExp), ("AccountExp", tables.accountExp), ("CharacterExp", tables.characterExp) })
            Each(file, levels.table, l =>
            [
                Unless(l.ID == 1 ? l.TotalEXP == 0 : levels.GetTotalLevelupExp((int)l.ID - 1) == l.TotalEXP, "TotalEXP: it is not where the level before ends"),
                Unless(l.LevelupEXP > 0 == l.ID < levels.maximumLevel, "LevelupEXP: all levels take some, but for the last"),
            ]);
    }

    void CheckWhole()
    {
        // Gives two results for each hero, so both mistakes can be told at once. The heroes come
        // from the unit table: a new row there brings these demands with it, as well as those for
        // a play ticket and a mission.
        Demand("Ability", Heroes().SelectMany(hero => new[]
        {
            Unless(tables.ability.GetActiveSkill(hero).Exists(s => s.openLevel == 1), $"{hero} has no skill from the start"),
            Unless(tables.ability.GetSwipeSkill(hero).Count > 0 && tables.ability.GetDoubleTapSkill(hero).Count > 0, $"{hero} has no skill for a swipe or a double tap"),
        }));
        // The types are compared with AssetType letter for letter, so renaming one in the table is
        // told here.
        Demand("Ability", new[] { "CommonRedHeart", "CommonBlueHeart", "EliteRedRing", "DevilCost", "ForceRevival", "StartSkill" }
            .Select(type => Unless(tables.ability.table.GetCurrent().Values.Any(a => a.AssetType == type), $"there is no {type}")));
        // An ID of 0 counts as having no ticket.
        Demand("Item", Heroes().Select(hero => Unless(tables.item.GetHeroPlayTicketID(hero) != 0, $"{hero} has no play ticket")));
        Demand("Item", new[]
        {
            ItemInfoManager.ITEMID_TICKET, ItemInfoManager.ITEMID_CASH, ItemInfoManager.ITEMID_GOLD, ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET, ItemInfoManager.CARD_SELECT_AD_TICKET_ITEMID,
            ItemInfoManager.ITEMID_DAILY_MISSION_TICKET, ItemInfoManager.ITEMID_PLAYTICK_PAYBACK, ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, ItemInfoManager.TIME_REWARD_TICKET_ID,
            ItemInfoManager.ITEMID_ADS_MERCHANT_TICKET, ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET, ItemInfoManager.ITEMID_ATTENDANCE_TICKET, ItemInfoManager.ITEMID_ATTENDANCE_SUM,
        }.Select(id => names.Item(id, "the game's rules")));
        Demand("AutoRechargeItem", new[] { ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST, ItemInfoManager.AUTO_RECHARGE_ID_BINGO_RESET_ENABLE }
            .Select(id => Unless(tables.autoRechargeItem.table.Find(id) is not null, $"there is no row {id}")));
        Demand("reward", RewardsByName().Select(key => names.Reward(key, "the game's rules")));
        Demand("stat", [names.Stat("악마와의 거래")]);
        // eQuessa is exempt; the other heroes each need a mission that has them as its rewardHero.
        Demand("worldclearmission", Heroes().Where(hero => hero != EHeroType.eQuessa)
            .Select(hero => Unless(tables.quest.GetRewardHeroMission().Exists(m => m.rewardHero == hero), $"nothing brings {hero}")));
        // Members below eEnd need a name, so one added before it calls for a new text, while eEnd
        // and whatever follows it are left out.
        Demand("Item", Enum.GetValues<EStatCategory>().Where(s => s < EStatCategory.eEnd).Select(s => names.Text($"EStatCategory.{s}.Name", Title))
            .Concat(Enum.GetValues<EItemGrade>().Where(g => g < EItemGrade.eEnd).Select(g => names.Text($"EItemGrade.{g}.Name", Title))));
    }

    IEnumerable<EHeroType> Heroes() => tables.unit.table.GetCurrent().Values.Select(u => u.HeroType);

    /// <summary>Rewards that the game's own rules draw.</summary>
    IEnumerable<string> RewardsByName()
    {
        // With GetLastWorld at 4 the loop runs up to 5 and yields 3 * 5 = 15 keys, the last being
        // 몬스터드롭_월드5. A new world therefore needs its own three rewards.
        for (int world = 1; world <= (int)tables.stage.GetLastWorld(DungeonType.WORLD, EDifficulty.eNormal) + 1; world++)
            foreach (var key in new[] { "보스드롭_장비_월드", "월드던전_기타_월드", "몬스터드롭_월드" }) yield return key + world;
        // These keys don't depend on the number of worlds and are asked for once.
        foreach (var key in new[]
        {
            "몬스터드랍_서바이벌_주문서", "몬스터드랍_서바이벌_룬", "몬스터드랍_서바이벌_펫", "몬스터드랍_정예던전_스킬강화주문서", "몬스터드랍_정예던전_장비주문서",
            "시간보상:스크롤", "시간보상:승급재료", "Bingo3x3_Cell_0", "Bingo3x3_Bingo_1",
        }) yield return key;
    }

    /// <summary>Tells of something that a table lacks, at its first row.</summary>
    void Demand(string file, IEnumerable<string?> mistakes)
    {
        // The callers mostly pass lazy queries, so their lookups run here, one by one, as the loop
        // asks for them.
        foreach (var mistake in mistakes)
            if (mistake is not null) tell(file, 0, mistake);
    }
}
