namespace Velmora.Server;

/// <summary>The rank game's points and its season rewards.</summary>
static class RankGame
{
    /// <summary>Applies the points and the reward of a finished game.</summary>
    /// <returns>The player's new rank.</returns>
    public static RankData Settle(RequestScope my, StagePlayData run, bool isWon)
    {
        var (row, rules) = (my.RankGame.rankgame, my.Content.rankGame);
        // Points are capped below the table's last row: there are no stages beyond it.
        int most = GameInfoManager.Instance.stage.table_RankGameLevel.GetCurrent().Values.Max(l => l.Score) - 1;
        int points =
            Math.Clamp(row.RankGamePoint + (isWon ? rules.win : -rules.loss), DB_AccountRankGame.MIN_SCORE, most);
        my.RankGame.ChangeRankGamePoint(points, row.RankGameSeasonNo);
        my.RankGame.UpdateQuest(points, row.RankGameSeasonNo);
        if (isWon)
        {
            GameInfoManager.Instance.stage.GetRankGameLevelData(run.startData.rankGameScore, out var level, out _);
            my.GiveReward(level?.Reward ?? "");
        }
        return Leaderboards.OfRankGame(my).Own;
    }

    public static void TakeReward(RequestScope my, RANK_GAME_QUEST_REWARD_REQ ask, RANK_GAME_QUEST_REWARD_ACK answer)
    {
        int season = my.RankGame.rankgame.RankGameSeasonNo;
        var quest = my.RankGame.GetQuestData(ask.questData.QuestID, season).OrRefuse();
        var info = GameInfoManager.Instance.quest.GetRankSeasonQuest(season, quest.QuestID).OrRefuse();
        Refusal.Unless(my.RankGame.IsEnableRecvReward(info), No.Gone);
        foreach (var item in RewardOf(info)) my.Give(item.ItemID, item.ItemCount, item.ItemGrade);
        quest.RewardState = 1;
        answer.questData = my.Store.Update_RankGameQuest(quest);
    }

    /// <summary>Sends the season rewards that were reached but not claimed.</summary>
    public static void PostUnclaimed(RequestScope my, List<RankSeasonQuestInfo> unclaimed) =>
        UnclaimedRewards.Post(my, [.. unclaimed.SelectMany(RewardOf)]);

    static IEnumerable<DB_Item> RewardOf(RankSeasonQuestInfo info) =>
        GameInfoManager.Instance.reward.GetRewardInfo(info.RewardKey) is { } reward
            ? Enumerable.Range(0, info.RewardCount).SelectMany(_ => reward.GetRandomReward())
            : [new() { ItemID = info.RewardItemID, ItemCount = info.RewardItemCount }];
}
