/*
 * Runs one dungeon card from the dungeon's definition, its shop offer and the item counts in the
 * inventory. SetData has to find the offer first; without one the card holds no dungeon, and both
 * redraw and clicks do nothing. OnFrame then calls ShowState, which derives one entry state, and
 * text, buttons, gate and lock all follow from it. The clicks act on that stored state, so it must
 * be redrawn before it is relied on after a purchase.
 */
using Velmora.Account;
using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;
using static Velmora.Screens.UIComponent_SpecialDungeon.ESpecialDungeonEnterState;

namespace Velmora.Screens;

/// <summary>The card of a special dungeon: what it gives, how its tickets stand, and the way in.</summary>
public sealed class UIComponent_SpecialDungeon : UiComponent
{
    /// <summary>
    /// The four outcomes exclude one another. Only eNotEnoughTicket offers the paid entry, and only
    /// eEnterOK lets the player in.
    /// </summary>
    public enum ESpecialDungeonEnterState { eNotEnoughCondition, eNotEnoughTicket, eOverCashPlayCount, eEnterOK }

    [Authored] public Image dungeonImage = null!;
    [Authored] public Text textName = null!, textComment = null!, textState = null!;

    /// <summary>The button that enters with a ticket.</summary>
    [Authored] public Button btnPlay = null!;
    [Authored] public Text textPlayButton = null!;

    /// <summary>The button that buys one more entry. It takes the other's place when the tickets are used up.</summary>
    [Authored] public Button btnCashPlay = null!;
    [Authored] public Text textCashCost = null!;
    [Authored] public Image imageCashPlay = null!;

    /// <summary>The rewards, and the template of their slots.</summary>
    [Authored] public LayoutGroup grid = null!;
    [Authored] public UIComponent_ItemSlot slotTemplate = null!;

    /// <summary>The tweens that play forward when the way in shuts, and back when it opens again.</summary>
    [Authored] public List<Tween> shutGate = [];

    /// <summary>The lock that is shown while the account's level is too low.</summary>
    [Authored] public SceneObject lockMark = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);
    readonly WindowRequest request = new();
    ShopInfo? shopInfo;
    /// <summary>
    /// Seconds of unscaled time until the next forced redraw. It starts at 0, so the first frame
    /// draws.
    /// </summary>
    float nextTick;
    /// <summary>
    /// The gate's last drawn position, which starts as open, so a card that is open from the outset
    /// plays no tween.
    /// </summary>
    bool isGateShut;

    public DungeonDef? dungeonDef { get; private set; }
    public ESpecialDungeonEnterState eSpecialDungeonEnterState { get; private set; }

    static InventoryBase Inventory => GameDataManager.Instance.data.inventory;

    protected override void OnCreated()
    {
        btnPlay.Click.Listen(OnClick);
        btnCashPlay.Click.Listen(OnClickCash);
    }

    public void SetData(DungeonDef def)
    {
        shopInfo = GameInfoManager.Instance.shop.table.Find(def.ShopInfoID);
        // Cleared along with the offer, so a card that is filled again with a bad definition can't
        // still enter the former dungeon.
        dungeonDef = shopInfo is null ? null : def;
        if (shopInfo is null)
        {
            Debug.LogError($"shopInfo is null. DungeonType : {def.DungeonType}");
            return;
        }
        Object.Get<UIGuideFocusTarget>()?.SetDynamicKey(def.DungeonType.ToString());
        dungeonImage.Sprite = ResourceManager.LoadOrCache<Sprite>(def.ImagePath, true);
        textName.SetKeyArgs(new(def.nameKey));
        textComment.SetKeyArgs(new(def.descKey));
        if (Cost.PriceOf(shopInfo).Item is { } currency)
            imageCashPlay.Sprite = ResourceManager.LoadOrCache<Sprite>(currency.IconPath, true);
        // IDs without an item row are dropped here, so the grid gets no empty slots for them.
        var rewards = def.RewardIDs.Select(GameInfoManager.Instance.item.table.Find).OfType<ItemInfo>().ToList();
        grid.Rebuild(slotTemplate.Object, rewards, ShowReward);
        ShowState();
    }

    static void ShowReward(SceneObject slot, ItemInfo item) =>
        slot.Get<UIComponent_ItemSlot>()?.SetData(item, amount: 0, item.ItemMinGrade);

    /// <summary>Redraws once a second too: tickets come back with the clock, which changes no flag.</summary>
    protected override void OnFrame()
    {
        nextTick -= Clock.UnscaledFrameTime;
        if (dcInventory.Check(Inventory.dfItem) || nextTick <= 0) ShowState();
    }

    // ---- how the tickets stand ----

    void ShowState()
    {
        // Set ahead of the guard, so a card without data also waits a second between attempts.
        nextTick = 1;
        if (dungeonDef is not { } def || shopInfo is not { } offer) return;
        var tickets = Inventory.FindAutoRechargeItem_ByItemID(def.TicketID);
        // The order of the tests matters: a missing recharge row shuts the card whatever the
        // counts say, and a ticket in hand wins over buying. With a row, 0 tickets and a limit
        // item count of 1, the state is eNotEnoughTicket; once that count is 0 too, it is
        // eOverCashPlayCount.
        var state = eSpecialDungeonEnterState =
            tickets is null ? eNotEnoughCondition
            : Inventory.GetItemCount(def.TicketID) > 0 ? eEnterOK
            : Inventory.GetItemCount(def.CashPlayLimit_ItemID) > 0 ? eNotEnoughTicket
            : eOverCashPlayCount;
        // StateText reads the property, not the local, so the state must be stored before this
        // call.
        textState.SetKeyArgs(StateText(def, tickets));
        ShowButtons(state, offer);
        ShowGate(isShut: state is eNotEnoughCondition or eOverCashPlayCount);
        lockMark.Active = state == eNotEnoughCondition;
    }

    LocalizedKeyArgs StateText(DungeonDef def, DB_AutoRechargeItem? tickets)
    {
        var refill = GameInfoManager.Instance.autoRechargeItem.FindByItemID(def.TicketID);
        // This must come first, since the waiting time below is read from the row.
        if (tickets is null) return new("스페셜던전레벨", refill?.AccountLv);
        if (eSpecialDungeonEnterState == eEnterOK)
            return new("스페셜던전입장횟수", Inventory.GetItemCount(def.TicketID), refill?.maxCount);
        var wait = TimeUtil.RemainTimeToString(tickets.GetNextChargeTime());
        return new(eSpecialDungeonEnterState == eNotEnoughTicket ? "스페셜던전대기" : "스페셜입장횟수초과", wait);
    }

    void ShowButtons(ESpecialDungeonEnterState state, ShopInfo offer)
    {
        btnCashPlay.SetVisible(state == eNotEnoughTicket);
        // The play button stays visible but disabled in both shut states, so that its label can
        // tell why.
        btnPlay.SetVisible(state != eNotEnoughTicket);
        btnPlay.Interactable = state == eEnterOK;
        textPlayButton.SetKeyArgs(new(state switch
        {
            eNotEnoughCondition => "UI_입장불가",
            eOverCashPlayCount => "UI_입장횟수초과",
            _ => "UI_입장",
        }));
        var price = LocalizedKeyArgs.FromString($"{offer.Price:N0}");
        textCashCost.SetResourceText(price, offer.PriceItemID, offer.Price, Colour.White);
    }

    void ShowGate(bool isShut)
    {
        // ShowState runs at least once a second, so without this check the tweens would be started
        // again on each redraw.
        if (isShut == isGateShut) return;
        isGateShut = isShut;
        foreach (var motion in shutGate)
            if (isShut) motion.Play(); else motion.PlayBack();
    }

    // ---- the way in ----

    public void OnClick()
    {
        if (dungeonDef is not { } def) return;
        // Still needed although the button is disabled in these states, because the answer to a
        // purchase calls this method directly.
        if (eSpecialDungeonEnterState != eEnterOK)
        {
            string key = eSpecialDungeonEnterState == eNotEnoughCondition ? "스페셜던전입장조건불가" : "스페셜던전티켓부족";
            MessageBoxes.Tell(new(key, def.nameKey.FromTable().AppendColorTag(TextColours.LackOnPaper)));
            return;
        }
        Velmora_Lobby.ShowStageSelect(def.DungeonType);
        UISystem.Instance.Close("UIPopup_SpecialDungeon");
    }

    public void OnClickCash()
    {
        if (request.IsBusy || dungeonDef is not { } def || shopInfo is not { } offer) return;
        var price = Cost.PriceOf(offer);
        if (!price.CheckFunds("상점:재화부족")) return;
        var currency = price.Item?.nameKey.FromTable();
        MessageBoxes.AskToPay(price, new("UI_추가입장메세지", def.nameKey.FromTable(), currency, price.Count), Buy);

        // Keeps the offer and dungeon that the question named, even if SetData runs before the
        // player agrees.
        void Buy() => request.Send<SPECIAL_DUNGEON_CASH_PLAY_ACK>(
            (ok, fail) => ClientSession.Instance.Send_SPECIAL_DUNGEON_CASH_PLAY_REQ(offer.ID, def.DungeonType, ok, fail),
            Recv_SPECIAL_DUNGEON_CASH_PLAY_ACK, locks: btnCashPlay);
    }

    /// <summary>A bought entry leads on at once.</summary>
    public void Recv_SPECIAL_DUNGEON_CASH_PLAY_ACK(BaseACK packet)
    {
        // The card may have been destroyed while the request was under way.
        if (this.OrNone() is null) return;
        // The stored state still dates from before the purchase; without a redraw, OnClick would
        // report a lack of tickets instead of entering.
        ShowState();
        OnClick();
    }
}
