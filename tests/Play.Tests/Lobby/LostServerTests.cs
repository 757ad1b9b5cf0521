/*
 * Stops and restarts the server at awkward moments, and checks that requests end once, that the
 * account is read again correctly and that open windows follow it. Server.Stop and Server.Start
 * act at once, while the client learns of them only as its frames run. The tests therefore choose
 * with care between Wait, which runs frames, and Thread.Sleep, which lets real time pass without
 * any.
 */
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>The server goes between a request and its answer.</summary>
public sealed class LostServerTests : IDisposable
{
    readonly Runner player = new();

    public LostServerTests()
    {
        player.SkipGuide();
        // Starts each test with no request under way, so that later waits for rest concern only
        // what the test itself sets off.
        player.Until(() => Session.IsAtRest);
    }

    public void Dispose() => player.Dispose();

    static ClientSession Session => ClientSession.Instance;

    [Fact]
    public void An_answer_that_comes_in_one_frame_with_the_loss_ends_its_request_once()
    {
        // Both callbacks write to one list, so a request that ends twice, or both ways, leaves two
        // entries.
        var ends = new List<string>();
        Session.Send_REGISTER_NICKNAME_REQ("Lastword", _ => ends.Add("answered"), () => ends.Add("failed"));
        player.Wait(0.05f);

        // On a busy machine the answer may not make it. Then the request fails, which is right too.
        Thread.Sleep(300);
        // No frame has run during the sleep, so an answer that has arrived is still unread when
        // the server goes. The next Wait meets both.
        player.Server.Stop();
        Thread.Sleep(50);
        player.Wait(0.5f);
        player.Server.Start();
        player.Until(() => Session.IsAtRest);

        // Single fails on no entry as well as on two. A message box must be open exactly when the
        // one entry is "failed".
        Assert.Equal(Assert.Single(ends) == "failed", MessageBoxes.IsAnyOpen);
    }

    [Fact]
    public void An_answer_that_is_due_while_the_machine_sleeps_still_comes()
    {
        player.WhileServerIsSlow(() =>
        {
            Session.Send_REGISTER_NICKNAME_REQ("Sleeper");
            player.Wait(0.5f);
            // One step of 10,800 seconds, three hours, passes while the answer is still due. It
            // must not count as a lost request.
            Runtime.Step(3 * 3600);
        });
        Assert.Equal("Sleeper", Game.data.account.dbAccount.NickName);
    }

    [Fact]
    public void A_letter_closes_when_the_account_tells_that_its_claim_went_through()
    {
        var post = Game.data.account.postBox.accountPosts[0];
        var letter = UISystem.Instance.Show<UIPopup_PostBoxDetail>()!;
        letter.SetData(post);

        // The claim goes past the open letter, which therefore stays. Only the account read after
        // the reconnection tells it that the post is claimed.
        player.AskBehindItsBack(new POSTBOX_CLAIM_REQ { uidPost = post.PostUID });
        Assert.False(letter.nowClose);

        player.Server.Stop();
        player.Server.Start();
        player.Until(() => letter.IsDestroyed);
    }

    [Fact]
    public void The_ladder_still_knows_the_players_rank()
    {
        var window = UISystem.Instance.Show<UIPopup_RankScoreQuest>()!;
        player.Until(() => window.text_CurRank.Content.StartsWith("Rank "));
        player.Server.Stop();
        // The client must notice the loss first. Otherwise the wait for rest below could be met by
        // the state from before it.
        player.Until(() => !Session.IsAtRest);
        player.Server.Start();
        player.Until(() => Session.IsAtRest);
        player.Wait(1);
        Assert.StartsWith("Rank ", window.text_CurRank.Content);
    }

    [Fact]
    public void What_is_seen_while_the_account_is_read_again_stays_seen()
    {
        player.Server.Stop();
        player.Until(() => !Session.IsAtRest);
        // The flag is set while the server is away, so the account read on return may not know it
        // yet. It must neither be overwritten nor fail to reach the server.
        Game.data.account.dbAccount.IsShowReview = true;
        Session.Send_SHOW_REVIEW_POPUP_NOT();
        player.Server.Start();
        player.Until(() => Session.IsAtRest);

        Assert.True(Game.data.account.dbAccount.IsShowReview);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_run_begins_and_is_paid_once_when_its_first_answer_is_lost()
    {
        player.OpenAll();       // else the tutorial begins
        long tickets = Tickets();
        long hero = Game.currentChar.CharacterUID;
        Session.Send_PLAY_GAME_REQ(
            bBossOnly: false, newGame: true, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, chapterNo: 1,
            hero, Game.currentChar.ActiveSkillID);
        player.Wait(0.05f);

        // Without a frame in between, the answer is not read before the server goes.
        Thread.Sleep(300);
        player.Server.Stop();
        player.Server.Start();
        player.UntilNextStage();
        player.Until(() => Session.IsAtRest);

        Assert.False(MessageBoxes.IsAnyOpen);
        // The price may be taken only once, although the client never saw the first answer.
        Assert.Equal(tickets - ItemInfoManager.PLAY_TICKET_USE_COUNT, Tickets());
        player.AssertAccountEqualsFreshSignIn();

        // Adds the common tickets and the current hero's own, so the check holds whichever kind
        // pays.
        static long Tickets() => Owned(ItemInfoManager.ITEMID_TICKET)
            + Owned(GameInfoManager.Instance.item.GetHeroPlayTicketID(Game.currentHeroType));
    }

    [Fact]
    public void Who_plays_when_maintenance_begins_is_told_and_sent_to_the_title()
    {
        player.Server.Stop();
        player.Server.ServiceState = "ServerDown";
        player.Server.Start();
        // The server comes back reachable but closed for service, so the player must get an
        // explanation and not an endless reconnection.
        Assert.Contains("maintenance", player.ReadBox());
        player.Press("btnOK");
        Assert.True(Runtime.RestartAsked);
        Assert.False(Runtime.QuitAsked);
    }

    [Fact]
    public void The_stage_selection_can_be_left_during_a_start()
    {
        player.OpenAll();
        SelectionVisits.Open(worldID: 1);
        player.Wait(0.5f);
        player.Press("Start");
        player.Server.Stop();
        player.Wait(0.5f);
        player.Press(Key.Escape);
        player.Wait(0.5f);
        Assert.Null(Velmora_StageSelect.Instance);

        player.Server.Start();
        // Leaving the selection does not call off the start: the run begins once the server is
        // back.
        player.UntilNextStage();
    }
}
