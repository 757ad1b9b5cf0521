/*
 * Shows one kind of relic and sends the request for its next level. SetData stores the kind and
 * its level, and UpdateUIs fills the window from the row that itemData looks up. A click only
 * sends the request: the new level shows once OnFrame notices a change of the inventory's item
 * flag and calls UpdateUIs again. That compares the row's level with keepItemLevel, and a
 * difference plays the level-up effect.
 */
using PacketDef;
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>One relic, owned or not: what it gives, and its next level for duplicates and gold.</summary>
public sealed class UIPopup_ItemRelic : UIPopup
{
    [Authored] public Text itemName = null!, itemDesc = null!, itemGrade = null!;
    [Authored] public StatLines itemAttribute = null!;
    [Authored] public UIComponent_ItemSlot_Relic relicSlot = null!;
    [Authored] public PriceButton levelup = null!;

    /// <summary>The text that says what the next level still waits for.</summary>
    [Authored] public Text state = null!;

    /// <summary>The effect of a level-up, which switches itself off.</summary>
    [Authored] public SceneObject goLevelupEffect = null!;
    [Authored] public Tween levelupPop = null!;
    [Authored] public AudioInstance audioLevelup = null!;

    readonly ZDataFlagChecker dcInventory = new(0);
    readonly WindowRequest request = new();
    ItemInfo? kind;
    int keepItemLevel;

    /// <summary>
    /// The relic's row. It is looked up each time, since the
    /// account's rows are replaced, and a missing relic may arrive.
    /// </summary>
    public DB_Item? itemData => kind is null ? null : Relics.RowOf(kind);

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    public void SetData(DB_Item item)
    {
        kind = item.info;
        // Set before UpdateUIs, which would otherwise take the difference from the relic shown
        // before for a level-up.
        keepItemLevel = item.GetLevel();
        // Takes note of the present flag, so that the next OnFrame doesn't repeat the redraw
        // below.
        dcInventory.Check(Inventory.dfItem);
        UpdateUIs();
        relicSlot.amountSlider.Finish();
    }

    protected override void OnFrame()
    {
        if (dcInventory.Check(Inventory.dfItem)) UpdateUIs();
    }

    public void UpdateUIs()
    {
        if (itemData is not { } relic) return;
        bool hasRisen = relic.GetLevel() != keepItemLevel;
        keepItemLevel = relic.GetLevel();

        relicSlot.SetData(relic);
        itemName.SetKeyArgs(relic.GetName());
        itemDesc.SetKey(relic.descKey);
        itemGrade.SetKey(relic.ItemGrade);
        itemName.Colour = itemGrade.Colour = ItemInfoManager.GetGradeColorOnPaper(relic.ItemGrade);

        bool hasNextLevel = Relics.IsOwned(relic) && !Relics.IsAtTop(relic);
        itemAttribute.Show(hasNextLevel ? StatChange.ToNextLevel(relic) : StatChange.Of(relic.GetStats()), hasRisen);
        ShowOffer(relic);
        if (hasRisen) Celebrate();
    }

    void ShowOffer(DB_Item relic)
    {
        bool isAtTop = Relics.IsAtTop(relic);
        levelup.label.SetKey(isAtTop ? "최대" : "UI_레벨업");
        levelup.Show(isAtTop ? [] : [PriceOf(relic)]);
        levelup.button.Interactable = CanRise(relic);
        state.SetKeyArgs(StateOf(relic));
    }

    /// <summary>
    /// Ownership is tested first, because a relic that the account lacks has count 0 and so -1
    /// duplicates: with 5 needed, 6 would be reported missing. A lack of gold gets no text of its
    /// own.
    /// </summary>
    static LocalizedKeyArgs StateOf(DB_Item relic) =>
        !Relics.IsOwned(relic) ? new("UI_RELIC_NOT_FOUND")
        : Relics.IsAtTop(relic) ? new("UI_RELIC_AT_TOP")
        : Relics.MissingDuplicates(relic) is > 0 and var missing ? new("UI_RELIC_MISSING", $"{missing:N0}")
        : new("UI_RELIC_TAKES", $"{relic.GetReicLevelupExtraCount():N0}");

    static Cost PriceOf(DB_Item relic) => Cost.Gold(relic.GetReicLevelupGolds());

    /// <summary>
    /// Ownership needs no test here: -1 duplicates leave at least 1 missing. An owned relic with
    /// count 4 has 3 duplicates, enough for a level that takes 3.
    /// </summary>
    static bool CanRise(DB_Item relic) =>
        !Relics.IsAtTop(relic) && Relics.MissingDuplicates(relic) == 0 && !PriceOf(relic).IsShort;

    void Celebrate()
    {
        goLevelupEffect.Reactivate();
        levelupPop.Restart();
        AudioInstance.Play2D(audioLevelup);
    }

    [Bindable]
    public void OnClickRelicLevelup()
    {
        // CanRise is asked again at the click, since the button's state dates from the last
        // redraw.
        if (request.IsBusy || itemData is not { } relic || !CanRise(relic)) return;
        request.Send<LEVELUP_RELIC_ACK>(
            (ok, fail) => ClientSession.Instance.Send_LEVELUP_RELIC_REQ(relic.ItemUID, ok, fail),
            locks: levelup.button);
    }
}
