using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Server;

/// <summary>The requests about the bingo board.</summary>
static class Bingo
{
    public static void DealBoard(RequestScope my)
    {
        var goals = my.StoredGoals;
        UnclaimedRewards.Post(my, ClearBoard(goals));
        var board = GameInfoManager.Instance.bingo.CreateNewBingoBoard3x3(my.Player);
        foreach (var cell in board) goals.Merge(my.Store.UpdateBingoCell(cell));
    }

    /// <summary>Claims all that was earned: first the missions, then the lines that they finish.</summary>
    static List<DB_Item> ClearBoard(AccountAchieve goals)
    {
        var earned = new List<DB_Item>();
        foreach (var cell in goals.listEventBingo.OrderBy(cell => cell.IsLine()))
        {
            if (!goals.IsBingoRewardEnable(cell.CellX, cell.CellY)) continue;
            cell.RewardState = 1;
            earned.AddRange(Rewards.Roll(cell.RewardKey()));
        }
        return earned;
    }

    /// <summary>Rerolls a cell's mission. The new one starts after a cooldown, or at once after an ad.</summary>
    public static void ChangeMission(
        RequestScope my, EVENT_BINGO_CELL_CHANGE_REQ ask, EVENT_BINGO_CELL_CHANGE_ACK answer)
    {
        var cell = my.BeginDay().FindBingoCell(ask.cellX, ask.cellY).OrRefuse();
        bool isChanging = cell.eMissionType == EBingoMissionType.Changing;
        Refusal.Unless(!cell.IsComplete());
        Refusal.Unless(!cell.IsLine());
        Refusal.Unless(ask.rewardVideo ? my.Options.Ads : !isChanging);
        if (!isChanging)
        {
            cell.MissionType = (int)EBingoMissionType.Battle;
            GameInfoManager.Instance.bingo.MakeBattleCell(cell, my.Player);
        }
        // The cell changes "at once" by a time in the past, since the client's clock runs a little behind.
        cell.ChangeTime = ask.rewardVideo ? DateTime.UnixEpoch : my.Now.AddMinutes(MISSION_CHANGE_MIN);
        my.Store.UpdateBingoCell(cell);
    }

    /// <summary>Corrects cooldowns that a clock ahead has left: none is longer than that of a new change.</summary>
    public static void ShortenCooldowns(RequestScope my)
    {
        var latest = my.Now.AddMinutes(MISSION_CHANGE_MIN);
        foreach (var cell in my.StoredGoals.listEventBingo)
        {
            if (cell.ChangeTime <= latest) continue;
            cell.ChangeTime = latest;
            my.Store.UpdateBingoCell(cell);
        }
    }

    /// <summary>Completes a cell whose mission is to watch an ad.</summary>
    public static void WatchAdvert(RequestScope my, EVENT_BINGO_CELL_EVENT_REQ ask, EVENT_BINGO_CELL_EVENT_ACK answer)
    {
        var cell = my.BeginDay().FindBingoCell(ask.cellX, ask.cellY).OrRefuse();
        Refusal.Unless(my.Options.Ads);
        Refusal.Unless(cell.eMissionType == EBingoMissionType.Ads);
        Refusal.Unless(!cell.IsComplete());
        cell.EventCount = 1;
        my.Store.UpdateBingoCell(cell);
    }

    public static void TakeReward(RequestScope my, EVENT_BINGO_CELL_REWARD_REQ ask, EVENT_BINGO_CELL_REWARD_ACK answer)
    {
        var goals = my.BeginDay();
        Refusal.Unless(goals.IsBingoRewardEnable(ask.cellX, ask.cellY));
        var cell = goals.FindBingoCell(ask.cellX, ask.cellY)!;
        my.GiveReward(cell.RewardKey());
        cell.RewardState = 1;
        my.Store.UpdateBingoCell(cell);
        if (cell.IsLine()) my.Count(AchieveInfo.AchieveActionType.eBingoLineComplete, 1);
    }
}
