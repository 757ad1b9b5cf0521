/*
 * Drives the chapter selection screen with simulated presses, keys and drags, and checks which
 * chapter, world and difficulty it shows. The constructor brings the rich account into the lobby
 * before each test, and the visitor lets game time pass. Most tests prepare the account's data
 * first, since Open shows the panel and lets it settle for half a second. They then read the
 * result through Panel, Selected and Row, which look up the live objects anew at every use. The
 * last two tests leave the panel closed and check the hero list and the ticket reminder.
 */
namespace Velmora.Play.Tests;

/// <summary>
/// Choosing a chapter. The rich account has cleared the first world; the server, which has an account of its own,
/// knows nothing of that.
/// </summary>
public sealed class StageSelectTests : IDisposable
{
    readonly Visitor visitor = new() { Presses = [] };

    public StageSelectTests() => RichAccount.EnterLobby(Parts.Headless());

    public void Dispose() => visitor.Dispose();

    static Velmora_StageSelect_World Panel => Velmora_StageSelect_World.Instance!;
    static TotalGameData Data => GameDataManager.Instance.data;
    static string? Selected => UIComponent_World_StageGrid.readyGrid?.chapter.Label;

    /// <summary>
    /// Single fails the test when no row that is on carries the label, and also when several do.
    /// </summary>
    static UIComponent_World_StageGrid Row(string label) =>
        Scenes.FindAll<UIComponent_World_StageGrid>().Single(row => row.IsOn && row.chapter.Label == label);

    void Open(int worldID = 0)
    {
        SelectionVisits.Open(worldID);
        visitor.Wait(0.5f);
    }

    /// <summary>
    /// A wanted ID beats the world played last: with last world 1, ID 3 gives 1-3 and not 2-1. ID 0
    /// leaves the choice to the last world. ID 201 expects no ready row at all, and then the play
    /// button has to be off too.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1-5")]
    [InlineData(1, 0, "2-1")]
    [InlineData(7, 0, "1-5")]       // the tables have no such world any more
    [InlineData(1, 3, "1-3")]
    [InlineData(0, 103, "2-1")]     // 2-3 is locked
    [InlineData(0, 201, null)]
    public void It_opens_on_the_wanted_chapter_or_else_the_last_open_one(int lastWorld, int worldID, string? expected)
    {
        var last = new DB_CharacterLastPlay { DungeonType = nameof(DungeonType.WORLD), PlayWorldID = lastWorld };
        GameDataManager.Instance.currentChar.lstLastPlay.Add(last);
        Open(worldID);

        Assert.Equal(expected, Selected);
        Assert.Equal(expected is not null, Panel.play.IsOn);
        // Opening must not rewrite the entry, not even one that names a world which is gone.
        Assert.Equal(lastWorld, last.PlayWorldID);
    }

    [Fact]
    public void Arrows_drag_and_keys_turn_the_worlds()
    {
        Open();
        visitor.Press(Key.Up);
        Assert.Equal("1-4", Selected);

        visitor.Press("btnNext");
        visitor.Wait(0.5f);
        // Down has nowhere to go, as 2-2 is still locked, so 2-1 stays selected.
        visitor.Press(Key.Down);
        Assert.Equal("2-1", Selected);
        Assert.Equal("Clear 2-1 first", Row("2-2").lockText.Content);

        // A negative way drags to the left and brings the next world, here from the second to the
        // third.
        DragIsles(-0.5f * Screen.Width);
        Assert.Equal("Clear 2-7 first", Row("3-1").lockText.Content);

        visitor.Press(Key.Right);
        visitor.Press(Key.Right);
        Assert.Equal(EWorld.eEnd, Panel.selectedWorld);
        Assert.True(Panel.textComingSoon.IsActive);
        Assert.False(Panel.play.IsOn);

        // While the message box is open, Left must not reach the panel behind it.
        UISystem.Instance.ShowQuitMsgBox();
        visitor.Wait(0.5f);
        visitor.Press(Key.Left);
        Assert.Equal(EWorld.eEnd, Panel.selectedWorld);
    }

    /// <summary>
    /// Drags by the given number of pixels, with the path centred on the scroll area: a way of -500
    /// starts 250 to the right of the middle and ends 250 to the left.
    /// </summary>
    void DragIsles(float way)
    {
        const int Steps = 10;
        var from = Visitor.MiddleOf(Panel.worldSelector.scroll) - new Vector2(way / 2, 0);
        InputFeed.Press(0, from);
        for (int i = 1; i <= Steps; i++)
        {
            visitor.Wait(0.05f);
            InputFeed.Move(0, from + new Vector2(way * i / Steps, 0));
        }
        // The finger rests before it lifts, so that the drag ends without speed; the wait after it
        // lets the scrolling settle.
        visitor.Wait(0.2f);
        InputFeed.Release(0);
        visitor.Wait(0.5f);
    }

    [Fact]
    public void Another_difficulty_of_the_same_world_shows_its_own_progress()
    {
        Open();
        Assert.True(Panel.infiniteBattle.IsOn);
        Assert.True(Row("1-5").rewards[0].check!.IsActive);

        visitor.Press("Difficulty");      // the last one
        Assert.Equal(new Chapter(EDifficulty.eHard, EWorld.eWorld1, 5), UIComponent_World_StageGrid.readyGrid!.chapter);
        Assert.Equal("0/10", Row("1-5").progressText.Content);
        Assert.False(Panel.infiniteBattle.IsOn);
        Assert.DoesNotContain(Row("1-5").rewards, slot => slot.IsOn);
        Assert.Equal([false, false, true], Scenes.FindAll<UIComponent_WorldSelector_GridItem>().Select(IsLocked));

        static bool IsLocked(UIComponent_WorldSelector_GridItem world) => world.lockImg.Active;
    }

    /// <summary>
    /// The two kinds are not added up: 4 and 4 make 8 but are refused, while 5 of either kind are
    /// enough.
    /// </summary>
    [Theory]
    [InlineData(4, 4, false)]
    [InlineData(5, 0, true)]
    [InlineData(0, 5, true)]
    public void A_new_run_needs_five_tickets_of_one_kind(int own, int account, bool asksServer)
    {
        long heroTicket = GameInfoManager.Instance.item.GetHeroPlayTicketID(GameDataManager.Instance.currentHeroType);
        Data.inventory.FindAutoRechargeItem_ByItemID(heroTicket)!.LastCount = own;
        Data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_TICKET)!.LastCount = account;
        Open();
        Panel.OnClickPlay();
        // Read straight after the click, with no time passing in between, while a request is still
        // unanswered.
        Assert.Equal(asksServer, ClientSession.IsWaiting);
        if (!asksServer) Assert.Matches("(?s)Not enough tickets.*The next one comes in", visitor.ReadBox());
    }

    [Fact]
    public void A_refusal_gives_the_buttons_back()
    {
        Open();
        // The second round shows that Start works again after the first refusal, and the back
        // button is tried after both.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            visitor.Press("Start");
            visitor.ReadBox();
            visitor.Press("btnOK");
        }
        visitor.Press("back");
        visitor.Until(() => UISystem.Instance.defaultScene!.IsActive);
    }

    [Fact]
    public void A_card_of_the_hero_list_makes_its_hero_current()
    {
        // The list is put together by hand. Its template and root are set before time passes, and
        // after the wait the cards are found below otherCharRoot.
        var root = RectPlacement.Create("List", UISystem.Instance.defaultScene).Object;
        var card = Assets.Load<SceneObject>("ui/StageSelect/HeroCard")!.Get<UIComponent_BottomChartList_CharDisplay>()!;
        var list = root.Add<UIComponent_BottomChartList>();
        list.current = card.Copy(root);
        list.cardTemplate = card.Copy(root);
        list.otherCharRoot = RectPlacement.Create("Others", root).Object.Add<HorizontalGroup>();
        visitor.Wait(0.1f);

        var cards = list.otherCharRoot.Object.GetAllBelow<UIComponent_BottomChartList_CharDisplay>();
        cards[2].onClick!(cards[2].charData!);
        visitor.Wait(0.1f);
        Assert.Equal(cards[2].charData, list.current.charData);
        Assert.Equal([false, false, true, false], cards.Select(one => one.selectFrame!.Active));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Only_missing_tickets_get_a_reminder(int shareOfFull, bool isPlanned)
    {
        var notices = new Notices();
        LocalNotifications.Service = notices;
        Reminders.Tickets();
        var refill = Data.inventory.FindAutoRechargeItem_ByItemID(ItemInfoManager.ITEMID_TICKET)!;
        refill.LastCount = shareOfFull * refill.rechargeInfo!.maxCount;
        // The second call has to replace what the first one planned: full tickets leave no
        // reminder, and an empty stock leaves one, not two.
        Reminders.Tickets();
        Assert.Equal(isPlanned ? ["Tickets are full"] : [], notices.Select(notice => notice.Title));
    }
}
