using Velmora.Data;
using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Stage;

// The tickets, and the two buttons that start a run.
public sealed partial class Velmora_StageSelect_World
{
    const long EndlessTicket = ItemInfoManager.ITEMID_INFINITEBATTLE_TICKET;
    const int Price = ItemInfoManager.PLAY_TICKET_USE_COUNT;

    /// <summary>The button that starts the endless boss mode. A gap stands in its place while it is hidden.</summary>
    [Authored] public Button infiniteBattle = null!;
    [Authored] public SceneObject infiniteBattleGap = null!;
    [Authored] public UIGuideFocusTarget infiniteBattleGuide = null!;

    /// <summary>The price on the start button.</summary>
    [Authored] public Text ticketCount = null!;

    /// <summary>The colours of the price: if the player can pay it, and if not.</summary>
    [Authored] public Colour affordable = Colour.Black, tooDear = new(1, 0, 0);

    /// <summary>The pictures beside the price that tell which tickets the run will cost.</summary>
    [Authored] public SceneObject paysHeroTickets = null!, paysAccountTickets = null!;

    /// <summary>How many tickets the account has, for runs and for the endless boss mode.</summary>
    [Authored] public Text accountTicketCount = null!, infiniteTicketCount = null!;

    readonly ZDataFlagChecker dcInventory = new(-1);

    static DB_AutoRechargeItem? TicketRefill =>
        Data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_TICKET);

    /// <summary>Whether the tickets suffice for a run.</summary>
    public static bool IsTicketEnough(bool charTicketOnly) =>
        Data.inventory.HasTicketsOf(Hero.characterType) || (!charTicketOnly && Data.inventory.Ticket >= Price);

    /// <summary>Redraws the tickets, which also come back by the clock, without a change of the inventory.</summary>
    IEnumerator<Wait?> FollowTickets()
    {
        while (true)
        {
            ShowTickets();
            yield return RoutineUtil.ms_wait_1_0;
        }
    }

    void ShowTickets()
    {
        buttonImage.SetData(Hero);
        ticketCount.Content = Price.ToString();
        ticketCount.Colour = IsTicketEnough(charTicketOnly: false) ? affordable : tooDear;
        paysHeroTickets.Active = IsTicketEnough(charTicketOnly: true);
        paysAccountTickets.Active = !paysHeroTickets.Active;
        accountTicketCount.Content = $"{Data.inventory.Ticket:N0}/{TicketRefill?.rechargeInfo?.maxCount}";

        long endless = Data.inventory.GetItemCount(EndlessTicket);
        infiniteTicketCount.Content = endless.ToString("N0");
        infiniteBattle.Interactable = endless > 0;
    }

    void ShowStartButtons()
    {
        bool hasChapter = selectChapter > 0;
        bool offersEndless = hasChapter && Selected.IsCleared && UIGuideFocus.IsSystemOpen("InfiniteBattle", out _);
        play.SetVisible(hasChapter);
        infiniteBattle.SetVisible(offersEndless);
        infiniteBattleGap.Active = !offersEndless;
    }

    public override void OnClickPlay()
    {
        var (difficulty, world, chapterNo) = Selected;
        if (IsTicketEnough(charTicketOnly: false))
            StartRun(difficulty, world, chapterNo, onStarted: Recv_PLAY_GAME_ACK);
        else SavedRun.OfferInstead(TellWhenTicketsCome);
    }

    static void Recv_PLAY_GAME_ACK(BaseACK packet)
    {
        ClientSession.Instance.Recv_PLAY_GAME_ACK(packet);
        Reminders.Tickets();
    }

    void TellWhenTicketsCome()
    {
        List<LocalizedKeyArgs> lines = [NoTicketText];
        if (TicketRefill is { } refill)
            lines.Add(new("UI_NEXT_TICKET", TimeUtil.RemainTimeToString(refill.GetNextChargeTime())));
        MessageBoxes.Tell(new(lines), onOK: () => UISystem.Instance.Show("UIPopup_BuyTicket"));
    }

    public void OnClickInfiniteBattle()
    {
        if (Data.inventory.GetItemCount(EndlessTicket) > 0)
            StartRun(Selected.Difficulty, selectedWorld, selectChapter, bossOnly: true);
    }

    [Bindable]
    void OnClickMoreTickets()
    {
        Velmora_StageSelect.ExitToLobby();
        UISystem.Lobby?.GotoShop("에너지");
    }
}
