using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

/// <summary>
/// The window of the reward roulette: a free wheel, and perhaps a second one for a short break and a ticket.
/// Its opener decides what wins, hands it out and closes the window.
/// </summary>
public sealed class Velmora_RoulettePopup : UIScene
{
    public delegate void OnRotateComplete(List<SlotData> won);

    /// <summary>How many sectors a wheel has.</summary>
    public const int ROULETT_COUNT = 8;

    [Authored] public Velmora_RouletteBoard normalBoard = null!, adsBoard = null!;

    /// <summary>The animator that swaps the wheels, by its trigger "showAds".</summary>
    [Authored] public Animator changeAnim = null!;

    /// <summary>The button that declines the second wheel.</summary>
    [Authored] public Button btnCancel = null!;

    /// <summary>Called once, with all that was won.</summary>
    public OnRotateComplete? onComplete;

    readonly List<SlotData> result = [];
    bool isComplete;

    /// <summary>Whether the roulette is in use: from the filling of the wheels until the window closes.</summary>
    public bool IsRouletteTime { get => field && !nowClose && !IsDestroyed; private set; }

    /// <summary>Fills the free wheel, and offers no second one. The first entry wins.</summary>
    public void InitStage0(List<SlotData> normalDataList_) => InitNormal(0, normalDataList_);

    /// <param name="targetIndex_">The entry that wins, in both lists.</param>
    public void Init(int targetIndex_, List<SlotData> normalDataList_, List<SlotData> adsDataList_)
    {
        InitNormal(targetIndex_, normalDataList_);
        adsBoard.onComplete = OnAdsComplete;
        adsBoard.Init(targetIndex_, adsDataList_, bAds_: true);
    }

    void InitNormal(int targetIndex, List<SlotData> entries)
    {
        normalBoard.onComplete = OnNormalComplete;
        normalBoard.Init(targetIndex, entries, bAds_: false);
        IsRouletteTime = true;
    }

    void OnNormalComplete(SlotData? won)
    {
        if (won is not null) result.Add(won);
        if (!_IsAdsRouletteTime())
        {
            Complete();
            return;
        }
        changeAnim.SetTrigger("showAds");
        btnCancel.SetVisible(true);
    }

    bool _IsAdsRouletteTime() =>
        adsBoard.onComplete is not null
        && UIScene_RewardAds.IsReady()
        && GameDataManager.Instance.data.inventory.GetItemCount(ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET) > 0;

    void OnAdsComplete(SlotData? won)
    {
        if (won is not null) result.Add(won);
        Complete();
    }

    /// <summary>
    /// Ends the roulette, once. A wheel shows its cancel button again after its spin: that must not pay a second time.
    /// </summary>
    void Complete()
    {
        if (isComplete) return;
        isComplete = true;
        onComplete?.Invoke(result);
    }

    /// <summary>Does nothing, so that the back key does not close the window.</summary>
    public override void OnESC() { }
}
