using static Velmora.Data.BingoEventInfoManager;

namespace Velmora.Server;

/// <summary>The bingo board.</summary>
static class Bingo
{
    public static void DealBoard(RequestScope my)
    {
        var board = GameInfoManager.Instance.bingo.CreateNewBingoBoard3x3(my.Player);
        foreach (var cell in board) my.StoredGoals.Merge(my.Store.UpdateBingoCell(cell));
    }

    /// <summary>Rerolls a cell's mission. The new one starts after a cooldown, or at once after an ad.</summary>
    public static void ChangeMission(
        RequestScope my, EVENT_BINGO_CELL_CHANGE_REQ ask, EVENT_BINGO_CELL_CHANGE_ACK answer)
    {
        var cell = my.Goals.FindBingoCell(ask.cellX, ask.cellY).OrRefuse();
        bool isChanging = cell.eMissionType == EBingoMissionType.Changing;
        Refusal.Unless(!cell.IsComplete() && cell.MissionType != (int)EBingoMissionType.LineComplete);
        Refusal.Unless(ask.rewardVideo ? my.Options.Ads : !isChanging);
        if (!isChanging)
        {
            cell.MissionType = (int)EBingoMissionType.Battle;
            GameInfoManager.Instance.bingo.MakeBattleCell(cell, my.Player);
        }
        cell.ChangeTime = ask.rewardVideo ? my.Now : my.Now.AddMinutes(MISSION_CHANGE_MIN);
        my.Store.UpdateBingoCell(cell);
    }

    /// <summary>Completes a cell whose mission is to watch an ad.</summary>
    public static void WatchAdvert(RequestScope my, EVENT_BINGO_CELL_EVENT_REQ ask, EVENT_BINGO_CELL_EVENT_ACK answer)
    {
        var cell = my.Goals.FindBingoCell(ask.cellX, ask.cellY).OrRefuse();
        Refusal.Unless(my.Options.Ads && cell.eMissionType == EBingoMissionType.Ads && !cell.IsComplete());
        cell.EventCount = 1;
        my.Store.UpdateBingoCell(cell);
    }

    public static void TakeReward(RequestScope my, EVENT_BINGO_CELL_REWARD_REQ ask, EVENT_BINGO_CELL_REWARD_ACK answer)
    {
        Refusal.Unless(my.Goals.IsBingoRewardEnable(ask.cellX, ask.cellY));
        var cell = my.Goals.FindBingoCell(ask.cellX, ask.cellY)!;
        bool isLine = cell.MissionType == (int)EBingoMissionType.LineComplete;
        my.GiveReward($"Bingo3x3_{(isLine ? "Bingo" : "Cell")}_{cell.BingoRewardID}");
        cell.RewardState = 1;
        my.Store.UpdateBingoCell(cell);
        if (isLine) my.Goals.UpdateAchieve(AchieveInfo.AchieveActionType.eBingoLineComplete, 1);
    }
}
