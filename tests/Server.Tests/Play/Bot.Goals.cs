/*
 * Turns the progress in the client's copy of the account into reward requests, as the last step of
 * the bot's day. CollectGoals first drains the finished quests, then goes through the pass, the
 * bingo card and the account mission. Each step decides by the copy and the tables alone, so every
 * request depends on earlier answers having been merged into that copy.
 */
using static Velmora.Data.BattlePassInfoManager;
using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Server.Tests;

// What the bot collects for what he has reached.
sealed partial class Bot
{
    void CollectGoals()
    {
        // The list is searched anew after each answer, so the loop ends only once the copy shows
        // no finished task that is still unclaimed.
        while (My.account.achieveData.listDailyQuest.Find(IsDone) is { } task)
            Ask<DAILY_QUEST_REWARD_ACK>(new DAILY_QUEST_REWARD_REQ { QuestID = task.QuestID });
        while (My.account.achieveData.listAchieve.Find(IsDone) is { } step)
            Ask<ACHIEVE_REWARD_ACK>(new ACHIEVE_REWARD_REQ { groupID = step.AchieveGroupID });
        while (My.account.rankGameData.quests.Find(IsDone) is { } rank)
            Ask<RANK_GAME_QUEST_REWARD_ACK>(new RANK_GAME_QUEST_REWARD_REQ { questData = rank });
        ClimbPass();
        PlayBingo();
        DeliverPost();
    }

    static bool IsDone(DB_DailyQuest task) => task.RewardState == 0 && task.EventCount >= task.info!.Count;

    /// <summary>
    /// With RewardCount 2 the third step is looked up and its Param0 is the goal; past the last
    /// step there is no row, and the answer is false.
    /// </summary>
    static bool IsDone(DB_Achieve achievement) =>
        Tables.quest.GetAchieveInfo(achievement.AchieveGroupID, achievement.RewardCount + 1) is { } step
        && achievement.AchieveCount >= step.Param0;

    bool IsDone(DB_RankGameQuest rank) =>
        rank is { EventCount: 1, RewardState: 0 }
        && rank.QuestID > My.account.rankGameData.rankgame.RankGameMaxPoint
        && Tables.quest.GetRankSeasonQuest(rank.RankGameSeasonNo, rank.QuestID)
            is { UIType: RankSeasonQuestInfo.EUIType.eNormal };

    void ClimbPass()
    {
        var pass = My.account.battlePass;
        foreach (var level in Tables.battlePass.GetBattlePassInfos(pass.dbBattlePass.SeasonNumber)!)
            for (var track = BPRewardType.Free; track <= BPRewardType.Special; track++)
                if (GetRewardState(level, pass, track, Bag.BattlePassTicket) == BPRewardState.UnLock)
                    Ask<BATTLE_PASS_REWARD_ACK>(
                        new BATTLE_PASS_REWARD_REQ { ID = level.PassID, rewardType = (int)track });
    }

    void PlayBingo()
    {
        var goals = My.account.achieveData;
        // Iterates over a snapshot, because the answers may change the list.
        foreach (var cell in goals.listEventBingo.ToList())
        {
            int x = cell.CellX;
            int y = cell.CellY;
            if (cell.eMissionType == EBingoMissionType.Ads && !cell.IsComplete())
                Ask<EVENT_BINGO_CELL_EVENT_ACK>(new EVENT_BINGO_CELL_EVENT_REQ { cellX = x, cellY = y });
            if (cell.eMissionType == EBingoMissionType.Battle && !cell.IsComplete() && OneIn(6))
                Ask<EVENT_BINGO_CELL_CHANGE_ACK>(new EVENT_BINGO_CELL_CHANGE_REQ { cellX = x, cellY = y });
        }
        // Comes after the cells, since one completed above may have made a reward due.
        while (goals.listEventBingo.Find(cell => goals.IsBingoRewardEnable(cell.CellX, cell.CellY)) is { } done)
            Ask<EVENT_BINGO_CELL_REWARD_ACK>(
                new EVENT_BINGO_CELL_REWARD_REQ { cellX = done.CellX, cellY = done.CellY });
    }

    void DeliverPost()
    {
        const long PostOffice = ItemInfoManager.ITEMID_DAILY_MISSION_TICKET;
        var mission = Tables.quest.table.GetCurrent().Values.First(quest => quest.HeroType == EHeroType.eAccount);
        // Param0 is the item to hand over and Param1 how many of it.
        var wish = mission.subQuest![0];
        if (Has(wish.Param0, wish.Param1) && Has(PostOffice))
            Ask<DAILY_MISSION_REWARD_ACK>(
                new DAILY_MISSION_REWARD_REQ { missionID = mission.ID, missionTicketID = PostOffice });
    }
}
