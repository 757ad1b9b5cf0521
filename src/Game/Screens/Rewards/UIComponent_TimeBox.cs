using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>A bed, and the time box that sleeps in it. It follows the clock by itself.</summary>
public sealed class UIComponent_TimeBox : UiComponent
{
    /// <summary>The states of a bed: empty, timer not started, timer running, ready to open, timer queued.</summary>
    public enum BoxState { eNone, eSeal, eWating, eComplete, eStandBy }

    [Authored] public List<StateLooks> boxStateUIs = [];
    [Authored] public Button btnOpen = null!;

    /// <summary>The pictures of the box in its bed, and awake on top of it.</summary>
    [Authored] public Image icon = null!, icon2 = null!;

    [Authored] public Text textItemName = null!;

    /// <summary>The text that counts down while the timer runs, and shows its whole length before.</summary>
    [Authored] public RemainTimeText textRemainTime = null!;

    [Authored] public CostLine textCashCost = null!;

    public Action<DB_Item, UIComponent_TimeBox>? onClick;

    TimeRewardBoxInfo? timeRewardBoxInfo;

    public DB_Item? itemData { get; private set; }

    /// <summary>The state that was last drawn.</summary>
    public BoxState currentState { get; private set; }

    public BoxState state => (itemData, timeRewardBoxInfo) switch
    {
        (null, _) or (_, null) => BoxState.eNone,
        var (box, _) when TimeRewardBoxInfo.IsSealed(box) => BoxState.eSeal,
        var (box, _) when TimeRewardBoxInfo.IsStandBy(box) => BoxState.eStandBy,
        var (box, info) => info.IsComplete(box) ? BoxState.eComplete : BoxState.eWating,
    };

    /// <summary>The gems that open the box now.</summary>
    public Cost cashCost =>
        new(ItemInfoManager.ITEMID_CASH, itemData is null ? 0 : timeRewardBoxInfo?.CalcCashCount(itemData) ?? 0);

    public bool OpensAfterBreak => itemData is not null && timeRewardBoxInfo?.OpensAfterBreak(itemData) == true;

    protected override void OnCreated() => btnOpen.Click.Listen(OnClickButton);

    /// <param name="data">The box in the bed; none leaves the bed empty.</param>
    public void SetData(DB_Item? data)
    {
        itemData = data;
        timeRewardBoxInfo = data is null ? null : GameInfoManager.Instance.timeRewardBox.GetInfoByItemID(data.ItemID);
        if (data?.info is { } item)
        {
            icon.Sprite = icon2.Sprite = ResourceManager.LoadOrCache<Sprite>(item.IconPath, true);
            textItemName.SetKeyArgs(new(item.nameKey));
        }
        _UpdateUI();
    }

    protected override void OnFrame()
    {
        if (state != currentState || (state == BoxState.eWating && textCashCost.Cost != cashCost)) _UpdateUI();
    }

    void _UpdateUI()
    {
        currentState = state;
        foreach (var looks in boxStateUIs) looks.Show(currentState);
        btnOpen.Interactable = currentState != BoxState.eNone;
        textCashCost.Show(cashCost);
        ShowTimeIn(textRemainTime);
    }

    /// <summary>Shows the time that is left of a running timer; of any other, its length in hours.</summary>
    public void ShowTimeIn(RemainTimeText label)
    {
        if (itemData is null || timeRewardBoxInfo is not { } info) label.Stop();
        else if (state == BoxState.eWating) label.SetData(info.GetEndTime(itemData));
        else label.Stop(new("시간_시", (int)(info.WaitMinutes / 60)));
    }

    public void OnClickButton()
    {
        if (itemData is not null) onClick?.Invoke(itemData, this);
    }
}
