using Velmora.Account;
using Velmora.Data;

namespace Velmora.Stage;

/// <summary>The result of a rank game: the points with their change, the place on the board, and the rewards.</summary>
public sealed class UIPopup_BattleResult_RankGame : ResultPopup
{
    [Authored] public Text RP = null!, RPChange = null!, Ranking = null!;

    /// <summary>Says why the points have dropped, if the season has ended during the game.</summary>
    [Authored] public Text textNewSeason = null!;

    /// <summary>The note that a box which was won had no free slot.</summary>
    [Authored] public SceneObject goBoxFull = null!;

    protected override void Fill(RunResult result, DB_Character hero)
    {
        var now = GameDataManager.Instance.data.account.rankGameData.rankgame;
        RP.Content = now.RankGamePoint.ToString("N0");
        RPChange.Content = ChangeText(result.oldAccountRankGameData, now);
        textNewSeason.SetVisible(IsNewSeason(result.oldAccountRankGameData, now));
        textNewSeason.SetKeyFormat("RankSeason_New", now.RankGameMaxPoint);
        Ranking.SetVisible(result.rank is not null);
        if (result.rank is { } place) Ranking.SetKeyFormat("UI_RANK_MODE_RESULT_RANK", place.rank.ToString("N0"));
        var rewards = result.Rewards();
        rewardRoot.Active = rewards.Count > 0;
        bool hasBox = rewards.Exists(item => item.info?.ItemType == EItemType.eTimeRewardBox);
        goBoxFull.Active = result.IsWon && !hasBox;
    }

    /// <summary>
    /// The change of the points. Empty when there is nothing to
    /// compare with: no points before, or those of another season.
    /// </summary>
    static string ChangeText(DB_AccountRankGame? before, DB_AccountRankGame now)
    {
        if (before is null || before.RankGameSeasonNo != now.RankGameSeasonNo || before.RankGamePoint == 0) return "";
        int change = now.RankGamePoint - before.RankGamePoint;
        return change > 0 ? $"<color=#00ff00>▲{change}</color>" : $"<color=#ff0000>▼{-change}</color>";
    }

    static bool IsNewSeason(DB_AccountRankGame? before, DB_AccountRankGame now) =>
        before is { RankGameSeasonNo: > 0 } && before.RankGameSeasonNo < now.RankGameSeasonNo;

    protected override IEnumerable<Wait?> Reveal(RunResult result) => Deal(result.Rewards(), gridReward);

    public override void OnGotoLobby()
    {
        LobbyScene.Reserve("UIPopup_RankScoreQuest");
        base.OnGotoLobby();
    }
}
