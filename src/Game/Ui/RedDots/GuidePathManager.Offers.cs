/*
 * Each rule removes its own paths and then adds one for whatever the account and inventory offer
 * at that moment, so it can run again at any time without leaving stale dots. OnFrame picks the
 * rules by the data flag that has changed. The shop, special dungeon and rank game rules also run
 * when the regular clock check finds a different number of filled counters and finished boxes.
 */
using Velmora.Data;

namespace Velmora.Ui;

// Red dots for rewards to claim, talents and skills to learn, and dungeons to play.
public sealed partial class GuidePathManager
{
    /// <summary>The player has opened the bingo card since the game started. Until then it has a red dot.</summary>
    bool firstShow;

    public void NoteBingoSeen()
    {
        // Must be set before the rebuild, which reads it to decide on the Aggro path.
        firstShow = true;
        UpdateReddotPath_EventDailyBingo();
    }

    void UpdateRedDotPath_PostBox()
    {
        RemovePath("PostBox");
        foreach (var post in Account.postBox.accountPosts) AddPath($"PostBox/{post.PostUID}");
    }

    void UpdateReddotPath_DailyQuest()
    {
        // Cleared ahead of the early return, so that yesterday's dots go out even when no new ones
        // follow.
        RemovePath("DailyQuest");
        // A new day has begun, and these are yesterday's quests.
        if (Inventory.FindAutoRechargeItem(ItemInfoManager.AUTO_RECHARGE_ID_DAILY_QUEST)?.GetCount() > 0) return;
        foreach (var quest in Account.achieveData.listDailyQuest)
            if (quest.IsClaimable) AddPath($"DailyQuest/{quest.QuestID}");
    }

    void UpdateReddotPath_EventDailyBingo()
    {
        RemovePath("EventDailyBingo");
        var card = Account.achieveData.listEventBingo;
        foreach (var cell in card)
            if (Account.achieveData.IsBingoRewardEnable(cell.CellX, cell.CellY))
                AddPath($"EventDailyBingo/{cell.CellX}_{cell.CellY}");
        // One taken cell is enough to drop this path, even if the card has not been opened in this
        // run.
        if (!firstShow && !card.Exists(static cell => cell.IsTaken())) AddPath("EventDailyBingo/Aggro");
    }

    void UpdateRedDotPath_Talent()
    {
        RemovePath("Talent");
        int level = Account.GetLevel();
        long gold = Inventory.Gold;
        foreach (var talent in GameInfoManager.Instance.ability.AllAccountAbilities())
        {
            int current = Account.ability.GetAbilityLevel(talent.ID);
            // The level needed depends on the talent's current level, so it is asked for anew for
            // each talent.
            if (current >= talent.maxLevel || level < talent.GetNextAccountLevel(level, current)) continue;
            if (gold < AbilityInfoManager.NeedGold(current)) continue;
            // One path stands for all talents, so the first affordable one ends the search.
            AddPath("Talent");
            return;
        }
    }

    void UpdateRedDotPath_CharActiveSkill()
    {
        RemovePath("CharActiveSkill");
        foreach (var hero in Account.character.characters.Where(hero => hero.IsEnablePlay))
            foreach (var skill in hero.lstActiveSkill)
            {
                if (skill.IsMaxLevel || skill.info is not { } info) continue;
                // The price is looked up by the skill's current level; a level without an entry
                // gives no dot.
                if (GameInfoManager.Instance.skillLevelUp.table.Find(skill.SkillLevel) is not { } price) continue;
                // Each skill is held against the full stock: with 5 of an item, two skills that
                // cost 5 each both get a path.
                if (Inventory.GetItemCount(info.LevelUpItemID) < price.MaterialCount) continue;
                AddPath($"CharActiveSkill/{hero.characterType}/LevelUpSkill/{skill.SkillID}");
            }
    }

    void UpdateRedDotPath_Achieve()
    {
        RemovePath("EnableClearAchieve");
        for (var type = AchieveInfo.AchieveActionType.eNone; type < AchieveInfo.AchieveActionType.eCount; type++)
        {
            long group = QuestInfoManager.GetAchieveGroupID(type);
            if (group < 0 || Account.achieveData.Find(group) is not { } own) continue;
            // With 2 rewards collected this asks for step 3; null means there is no such step,
            // hence no dot.
            var next = GameInfoManager.Instance.quest.GetAchieveInfo(group, own.RewardCount + 1);
            if (next is null || own.AchieveCount < next.GetCountFactor()) continue;
            AddPath("EnableClearAchieve");
            return;
        }
    }

    void UpdateRedDotPath_Shop()
    {
        RemovePath("Shop");
        RemovePath("RechargeItem");
        foreach (long ticket in Items.shopFreeTickets)
            if (Inventory.GetItemCount(ticket) > 0) AddPath($"Shop/FreeTicket/{ticket}");
        // CountReadyByClock makes the same test. Change both together, or the clock check will
        // miss a counter that has filled up.
        foreach (var counter in Inventory.autoRechargeItems)
            if (counter.GetCount() > 0) AddPath($"RechargeItem/{counter.ItemID}");
    }

    void UpdateRedDotPath_SpecialDungeon()
    {
        RemovePath("SpecialDungeon");
        foreach (var dungeon in GameInfoManager.Instance.stage.table_SpeicalDungeonDef.GetCurrent().Values)
            if (dungeon.IsSpecial && Inventory.GetItemCount(dungeon.TicketID) > 0) AddPath("SpecialDungeon");
    }

    void UpdateRedDotPath_RankGame()
    {
        RemovePath("RankGame");
        bool hasFreeBox = Inventory.GetItemCount(ItemInfoManager.RANKGAME_FREE_REWARD_TICKET_ITEM_ID) > 0;
        // A ticket alone gives no dot, because the free box also needs an empty slot.
        if (hasFreeBox && Inventory.FindEmptySlot_TimeRewardBox()) AddPath("RankGame/FreeBox");
        if (Inventory.items.Exists(IsOpenBox)) AddPath("RankGame/Box");
        if (Account.rankGameData.ClaimableRewards().Count > 0) AddPath("RankGame/Reward");
    }

    /// <summary>
    /// An item without info, or without a box entry, counts as not open. CountReadyByClock uses
    /// this too, so it also decides when the clock check rewrites paths.
    /// </summary>
    static bool IsOpenBox(DB_Item item) =>
        item.info?.ItemType == EItemType.eTimeRewardBox
        && GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(item.ItemID)?.IsComplete(item) == true;
}
