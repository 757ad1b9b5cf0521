namespace Velmora.Server;

/// <summary>Keeps the rank game's points, and pays its season rewards.</summary>
static class RankGame
{
    /// <summary>
    /// The account's points and season rewards. In a new month its season begins: a part of the points is lost, and
    /// rewards that were not claimed are posted.
    /// </summary>
    public static AccountRankGameData BeginSeason(RequestScope my) => new(
        my.AccountUID, my.Store, my.Content.battlePassStartTime,
        unclaimed => UnclaimedRewards.Post(my, [.. unclaimed.SelectMany(RewardOf)]));

    /// <summary>Applies the points and the reward of a finished game.</summary>
    /// <returns>The player's new rank.</returns>
    public static RankData Settle(RequestScope my, StagePlayData run, bool isWon)
    {
        var rank = my.BeginRankSeason();
        var rules = my.Content.rankGame;
        int season = rank.rankgame.RankGameSeasonNo;
        // Points are capped below the table's last row: there are no stages beyond it.
        int most = GameInfoManager.Instance.stage.table_RankGameLevel.GetCurrent().Values.Max(l => l.Score) - 1;
        int points = rank.rankgame.RankGamePoint + (isWon ? rules.win : -rules.loss);
        points = Math.Clamp(points, DB_AccountRankGame.MIN_SCORE, most);
        rank.ChangeRankGamePoint(points, season);
        rank.UpdateQuest(points, season);
        if (isWon)
        {
            GameInfoManager.Instance.stage.GetRankGameLevelData(run.startData.rankGameScore, out var level, out _);
            my.GiveReward(level?.Reward ?? "");
        }
        return RankGameBoard.OwnPlace(my);
    }

    public static void TakeReward(RequestScope my, RANK_GAME_QUEST_REWARD_REQ ask, RANK_GAME_QUEST_REWARD_ACK answer)
    {
        var rank = my.BeginRankSeason();
        int season = rank.rankgame.RankGameSeasonNo;
        var quest = rank.GetQuestData(ask.questData.QuestID, season).OrRefuse();
        var info = GameInfoManager.Instance.quest.GetRankSeasonQuest(season, quest.QuestID).OrRefuse();
        Refusal.Unless(rank.IsEnableRecvReward(info), No.Gone);
        foreach (var item in RewardOf(info)) my.Give(item.ItemID, item.ItemCount, item.ItemGrade);
        quest.RewardState = 1;
        answer.questData = my.Store.Update_RankGameQuest(quest);
    }

    static IEnumerable<DB_Item> RewardOf(RankSeasonQuestInfo info) =>
        GameInfoManager.Instance.reward.GetRewardInfo(info.RewardKey) is { } reward
            ? Enumerable.Range(0, info.RewardCount).SelectMany(_ => reward.GetRandomReward())
            : [new() { ItemID = info.RewardItemID, ItemCount = info.RewardItemCount }];
}
