using Velmora.Account;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Screens;

using static Velmora.Screens.UIComponent_TimeBox;

/// <summary>
/// One time box that is not ready yet, close up: it can be opened for gems, or near its end after a short break.
/// </summary>
public sealed class TimeBoxPopup : UiComponent
{
    [Authored] public Image boxIcon = null!;
    [Authored] public Text textBoxName = null!, textBoxDesc = null!;
    [Authored] public RemainTimeText textWaitTime = null!;

    /// <summary>The quilts and hints that go with the box's state.</summary>
    [Authored] public List<StateLooks> selectedLooks = [];

    /// <summary>The hints for a sealed box: its timer would start at once, or after another's.</summary>
    [Authored] public SceneObject totalTime = null!, otherWaingComment = null!;

    [Authored] public Button btnOpenSeal = null!, btnOpenByAds = null!;
    [Authored] public PriceButton btnOpenByCash = null!;

    /// <summary>Sends the popup's requests. The panel of boxes sets this before it shows the first box.</summary>
    public TimeBoxRequests requests = null!;

    /// <summary>The box that the popup shows; none while it is closed.</summary>
    UIComponent_TimeBox? selectedBox;

    /// <summary>All in the popup that the clock can change, as it was last drawn.</summary>
    (BoxState State, Cost Price, bool OpensAfterBreak) drawn;

    /// <summary>The item of the box that is shown.</summary>
    public long? SelectedUID => selectedBox?.itemData?.ItemUID;

    public void Show(UIComponent_TimeBox slot)
    {
        if (slot.itemData?.info is not { } item) return;
        selectedBox = slot;
        drawn = Terms(slot);
        Object.Active = true;
        boxIcon.Sprite = slot.icon.Sprite;
        textBoxName.SetKeyArgs(new(item.nameKey));
        textBoxDesc.SetKeyArgs(new(item.descKey));
        slot.ShowTimeIn(textWaitTime);
        foreach (var looks in selectedLooks) looks.Show(slot.state);

        bool isAnyOpening = GameDataManager.Instance.data.inventory.FindOpening_TimeRewardBox().Count > 0;
        totalTime.Active = !isAnyOpening;
        otherWaingComment.Active = isAnyOpening;
        btnOpenSeal.SetVisible(slot.state == BoxState.eSeal);
        btnOpenByAds.SetVisible(slot.OpensAfterBreak);
        btnOpenByCash.SetVisible(slot.state != BoxState.eSeal);
        btnOpenByCash.Show(slot.cashCost);
    }

    static (BoxState, Cost, bool) Terms(UIComponent_TimeBox slot) => (slot.state, slot.cashCost, slot.OpensAfterBreak);

    /// <summary>
    /// Follows the selected box: its price falls while the player watches. The popup closes when the box can be opened
    /// for nothing.
    /// </summary>
    protected override void OnFrame()
    {
        if (selectedBox is not { } slot || Terms(slot) == drawn) return;
        if (slot.state == BoxState.eComplete) ClosePopup();
        else Show(slot);
    }

    [Bindable]
    public void ClosePopup()
    {
        Object.Active = false;
        selectedBox = null;
    }

    [Bindable]
    void _OpenSeal()
    {
        if (SelectedUID is { } box) requests.StartTimer(box);
    }

    [Bindable]
    void _OpenBoxByCash()
    {
        if (selectedBox is not { itemData: { } box } slot) return;
        if (slot.cashCost.IsShort) MessageBoxes.Tell(new("상점:재화부족"), ClosePopup);
        else requests.Open(box.ItemUID, byCash: true);
    }

    [Bindable]
    void _OpenBoxByAds()
    {
        if (SelectedUID is { } box) requests.OpenAfterBreak(box);
    }
}
