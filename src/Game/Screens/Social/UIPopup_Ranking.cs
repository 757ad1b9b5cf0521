using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A leaderboard, with the player's own place below it. It shows what is cached, then what arrives.</summary>
public sealed class UIPopup_Ranking : UIPopup
{
    [Authored] public ZUIReuseScroll scroll = null!;
    [Authored] public Button btnClose = null!;
    [Authored] public UIComponent_Ranking_GridItem myRankItem = null!;

    readonly ZDataFlagChecker RankDataNo = new(-1);
    RankTableType rankType = RankTableType.RankGame;

    static RankDataManager Ranks => GameDataManager.Instance.rankData;

    protected override void OnCreated()
    {
        scroll.onTemplateSpawn = cell => ((UIComponent_Ranking_GridItem)cell).OnCreate(rankType);
        btnClose.Click.Listen(Close);
        myRankItem.Mine();
    }

    public void SetData(RankTableType rankType)
    {
        // Cells keep the table that they were made for.
        if (rankType != this.rankType) scroll.DeleteAllItems();
        this.rankType = rankType;
        Ranks.RequestNewRankData(rankType);
        RankDataNo.ForceChange(-1);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (HasSeasonEnded) Ranks.RequestNewRankData(rankType);
        if (RankDataNo.Check(Ranks.GetDataFlag(rankType))) Draw();
    }

    /// <summary>Whether the list is that of a past month, whatever the lobby has heard of the new one.</summary>
    bool HasSeasonEnded => Ranks.GetRankData(rankType)?.seaon < GameInfoManager.GetRankSeason(rankType);

    void Draw()
    {
        if (Ranks.GetRankData(rankType) is not { } rankCache) return;
        myRankItem.SetData(rankType, rankCache.myRank);
        scroll.SetItems(rankCache.topRank?.rankData ?? []);
    }
}
