using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

using SlotData = Velmora.Ui.UIComponent_ItemSlot.SlotData;

/// <summary>One wheel of the roulette. What wins is known before it spins; it runs on real time.</summary>
public sealed class Velmora_RouletteBoard : UiComponent
{
    /// <param name="won">What was won; none when the spin was declined.</param>
    public delegate void OnRotateComplete(SlotData? won);

    /// <summary>
    /// The speed of the wheel in degrees a second: the fastest,
    /// the slowest, and between them for each degree that is left.
    /// </summary>
    const float FullSpeed = 3000, CreepSpeed = 10, BrakingSpeed = 1000f / 600;

    /// <summary>The part of a sector at each of its edges in which the wheel never stops.</summary>
    const float EdgeShare = 0.04f;

    /// <summary>Seconds for which the win is shown.</summary>
    const float WinTime = 1.5f;

    /// <summary>The wheel. Its children are the sectors, clockwise from the top, each with its slot first.</summary>
    [Authored] public SceneObject board = null!;

    /// <summary>How many full turns a spin makes.</summary>
    [Authored] public float speed = 10;

    [Authored] public Button btnPlay = null!;
    [Authored] public Button? btnCancel;

    /// <summary>The text that tells what was won.</summary>
    [Authored] public Text rouletteText = null!;

    /// <summary>The effect that is shown when the wheel has stopped.</summary>
    [Authored] public SceneObject cheer = null!;

    /// <summary>The text that tells how many tickets are left today; none = nothing tells.</summary>
    [Authored] public Text? txtDailyTicketDesc;

    /// <summary>The sound that is played as the spin begins.</summary>
    [Authored] public AudioInstance? roulettAudio;

    public OnRotateComplete? onComplete;

    List<SlotData> slotDatas = [];
    int targetIndex;
    float remainAngle, rotateTargetAngle, remainWinTime;
    bool bPlay, bAds;

    int itemCount => board.ChildCount;
    SlotData Winner => slotDatas[targetIndex];

    protected override void OnCreated()
    {
        btnPlay.Click.Listen(OnClickPlay);
        btnCancel?.Click.Listen(OnClickCancel);
    }

    // ---- filling ----

    /// <param name="dataList_">The prizes, at least one for each sector. The list is shuffled.</param>
    /// <param name="bAds_">The spin costs a short break and a ticket.</param>
    public void Init(int targetIndex_, List<SlotData> dataList_, bool bAds_)
    {
        var winner = dataList_[targetIndex_];
        dataList_.Shuffle();

        // If there are more prizes than sectors, the winner must be among those that are seen.
        int place = dataList_.IndexOf(winner), sector = place % itemCount;
        dataList_[place] = dataList_[sector];
        dataList_[sector] = winner;

        bAds = bAds_;
        bPlay = false;
        SetRouletteData(sector, dataList_);
        _UpdateTicketCount();
    }

    public void SetRouletteData(int targetIndex_, List<SlotData> lst_)
    {
        targetIndex = targetIndex_;
        slotDatas = lst_;
        for (int i = 0; i < itemCount; i++)
            if (board.Child(i).Child(0).Get<UIComponent_ItemSlot>() is { } slot) Fill(slot, lst_[i]);
        _InitRotationAngle();
    }

    static void Fill(UIComponent_ItemSlot slot, SlotData entry)
    {
        bool isItem = entry.itemData is not null;
        slot.showAmount = true;
        slot.showLevel = false;
        slot.SetData(entry);
        slot.ShowGradeBG(isItem);
        slot.Placement.LocalScale = new(isItem ? 0.6f : 0.7f);
    }

    void _InitRotationAngle()
    {
        float sectorAngle = 360f / itemCount;
        remainAngle = speed * 360;
        rotateTargetAngle = sectorAngle * (targetIndex - 0.5f + Chance.Between(EdgeShare, 1 - EdgeShare));
    }

    void _UpdateTicketCount()
    {
        var inventory = GameDataManager.Instance.data.inventory;
        if (bAds && inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET) is { } tickets)
            txtDailyTicketDesc?.SetKeyFormat("광고룰렛제한", tickets.GetCount(), tickets.rechargeInfo?.maxCount);
    }

    // ---- starting ----

    public void OnClickPlay()
    {
        if (bPlay) return;
        if (bAds) UIScene_RewardAds.Show(OnAdsComplete); else Spin();
    }

    /// <summary>Spins the wheel for a ticket. If the server refuses that, both buttons are still there.</summary>
    void OnAdsComplete() =>
        ClientSession.Instance.Send_DECREASE_ITEM_REQ(ItemInfoManager.ITEMID_ADS_ROULETTE_TICKET, 1, OnTicketPaid);

    void OnTicketPaid(BaseACK answer)
    {
        if (IsDestroyed) return;
        _UpdateTicketCount();
        Spin();
    }

    void Spin()
    {
        btnPlay.SetVisible(false);
        btnCancel.SetVisible(false);
        AudioSystem.PlayAudio(roulettAudio);
        bPlay = true;
    }

    public void OnClickCancel() => onComplete?.Invoke(null);

    // ---- spinning ----

    protected override void OnFrame()
    {
        if (bPlay && remainAngle > 0) Turn(Clock.UnscaledFrameTime);
        else if (remainWinTime > 0) WaitAndComplete(Clock.UnscaledFrameTime);
    }

    void Turn(float seconds)
    {
        float degreesASecond = Math.Clamp(BrakingSpeed * remainAngle, CreepSpeed, FullSpeed);
        remainAngle = Math.Max(0, remainAngle - degreesASecond * seconds);
        board.Placement.LocalAngles = new(0, 0, remainAngle + rotateTargetAngle);
        if (remainAngle > 0) return;
        _ShowSelectedInfo(Winner);
        remainWinTime = WinTime;
    }

    void _ShowSelectedInfo(SlotData won)
    {
        cheer.Active = true;
        if (won.abilityData?.info is { } ability)
            rouletteText.SetKey(ability.prefixKey);
        else if (won.itemData is { } item)
            rouletteText.SetKeyArgs(LocalizedKeyArgs.FormatArgs("{0} x{1}", item.GetName(), item.ItemCount));
    }

    void WaitAndComplete(float seconds)
    {
        remainWinTime -= seconds;
        if (remainWinTime > 0) return;
        onComplete?.Invoke(Winner);
        btnCancel.SetVisible(true);
    }
}
