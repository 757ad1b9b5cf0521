using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>Joins three runes of one level into one of the next. The server decides whether it works.</summary>
public sealed class UIPopup_RuneCompose : UIPopup
{
    [Authored] public ThreePlacePicker picker = null!;
    [Authored] public ItemGrid grid = null!;
    [Authored] public Button btnRun = null!;

    /// <summary>The chance that joining works. The plate below it is shown while any rune is chosen.</summary>
    [Authored] public Text textSuccessRate = null!;
    [Authored] public SceneObject chancePlate = null!;

    /// <summary>The notes on the element of the result, and on what a failure costs.</summary>
    [Authored] public SceneObject textAllSameKind = null!, textRisk = null!;

    /// <summary>The light that shines while all three places are filled.</summary>
    [Authored] public SceneObject readyLight = null!;

    /// <summary>The tweens that let the three runes fly into the crystal, before the outcome is told.</summary>
    [Authored] public List<Tween> joining = [];

    /// <summary>Seconds that the three runes take to fly into the crystal.</summary>
    [Authored] public float joinTime = 0.7f;

    [Authored] public AudioInstance audioJoin = null!, audioFail = null!;

    const int Materials = 3;

    readonly ZDataFlagChecker dcItems = new(-1);
    readonly WindowRequest request = new();
    HashSet<int> levelsWithEnough = [];
    bool showEquiped, isJoining;

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    /// <summary>The choice has been sent, and stays as it is until the outcome is told.</summary>
    bool IsBusy => request.IsOpen || isJoining;

    protected override void OnCreated()
    {
        picker.goTogether = (a, b) => a.GetLevel() == b.GetLevel();
        picker.onChanged = _UpdateMaterialViews;
        grid.onClick = ItemClick;
        grid.mark = Mark;
    }

    protected override void OnFrame()
    {
        if (!isJoining) FollowInventory();
    }

    void FollowInventory()
    {
        if (!dcItems.Check(Inventory.dfItem)) return;
        picker.Reset();
        BuildInventoryList();
    }

    // ---- choosing ----

    void BuildInventoryList()
    {
        var candidates = Inventory.FindItemsByItemType(EItemType.eRune)
            .FindAll(rune => (showEquiped || !rune.IsEquiped()) && rune.runeInfo?.NextLevel is not null);
        var counts = candidates.CountBy(rune => rune.GetLevel());
        levelsWithEnough = [.. counts.Where(level => level.Value >= Materials).Select(level => level.Key)];
        grid.Show(candidates, SortFunc);
    }

    static int SortFunc(DB_Item a, DB_Item b) => (a.GetLevel(), a.RuneType).CompareTo((b.GetLevel(), b.RuneType));

    void Mark(DB_Item rune, UIComponent_ItemSlot slot)
    {
        picker.Mark(rune, slot);
        slot.reddot.SetVisible(levelsWithEnough.Contains(rune.GetLevel()));
    }

    [Bindable]
    public void OnToggleShowEquiped(bool isOn)
    {
        showEquiped = isOn;
        BuildInventoryList();
    }

    void ItemClick(DB_Item rune, UIComponent_ItemSlot slot)
    {
        if (!IsBusy && picker.Toggle(rune)) grid.SlotOf(rune)?.ShowTooltip(Edge.Top);
    }

    void _UpdateMaterialViews()
    {
        var chosen = picker.Chosen;
        float? chance = picker.selectedItem?.runeInfo?.NextLevel?.ComposeSuccessRate;
        chancePlate.Active = chance is not null;
        textSuccessRate.SetKeyFormat("룬_합성_확률", $"{chance:P0}");
        textRisk.Active = chance < 1;

        bool isOneElement = picker.IsFull && chosen.TrueForAll(rune => rune.RuneType == chosen[0].RuneType);
        textAllSameKind.Active = chosen.Count == 0 || isOneElement;
        readyLight.Active = btnRun.Interactable = picker.IsFull;
        grid.Redraw();
    }

    // ---- joining ----

    [Bindable]
    public void Run()
    {
        if (IsBusy || !picker.IsFull) return;
        var uids = picker.Chosen.ConvertAll(rune => rune.ItemUID);
        bool takesWorn = picker.Chosen.Exists(rune => rune.IsEquiped());
        if (takesWorn) MessageBoxes.Ask(new("UI_RUNE_JOIN_WORN"), () => Send(uids));
        else Send(uids);
    }

    void Send(List<long> uids) => request.Send<RUNE_COMPOSE_ACK>(
        (ok, fail) => ClientSession.Instance.Send_RUNE_COMPOSE_REQ(uids, ok, fail), OnAnswer, locks: btnRun);

    void OnAnswer(RUNE_COMPOSE_ACK answer)
    {
        if (answer.success) Velmora_Analytics.LogEvent(Velmora_Analytics.runeCompose);
        if (this && IsOn) Run(Join(answer));
    }

    IEnumerator<Wait?> Join(RUNE_COMPOSE_ACK answer)
    {
        isJoining = true;
        btnRun.Interactable = false;
        AudioInstance.Play2D(audioJoin);
        joining.ForEach(tween => tween.Restart());
        yield return Wait.RealSeconds(joinTime);

        EndJoining();
        FollowInventory();
        if (answer.success) Rewards.Reveal(answer); else TellFailure();
    }

    void EndJoining()
    {
        isJoining = false;
        joining.ForEach(tween => tween.Rewind());
    }

    /// <summary>Ends the joining, since a hidden window's routine stops.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (isJoining) EndJoining();
    }

    void TellFailure()
    {
        AudioInstance.Play2D(audioFail);
        MessageBoxes.Announce(new("룬_합성_실패"));
    }

    /// <summary>Closes the window, but only after the player has been told what became of his runes.</summary>
    public override void Close()
    {
        if (!IsBusy) base.Close();
    }
}
