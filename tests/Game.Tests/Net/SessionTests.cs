/*
 * Exercises the client session from sign-in to the loss of its server. The constructor brings the
 * admin service to a successful login; tests that need a connection then call SignIn and step the
 * world until the fake servers have been asked or the session is ready. Other tests skip the
 * servers: they call InitSession and put answers straight into HandlePacket or the transport,
 * which makes the order of callbacks, handlers and messages exact. Session, screen and game data
 * are reached through static members, so what a test sets there has to be undone or set anew.
 */
using Velmora.Account;
using Velmora.Data;

namespace Velmora.Net.Tests;

public sealed class SessionTests : IDisposable
{
    readonly World world = new();
    readonly FakeServers servers = new();
    readonly ClientSession session;

    public SessionTests()
    {
        session = ClientSession.Instance;
        ClientSession.EndSinglePlay();
        var service = ZURAdmin.Instance;
        // Startup is run before Login, and the constructor returns only once the login has
        // succeeded, so each test begins from that state.
        service.Run(service.Startup(_ => { }, null));
        service.Run(service.Login(_ => { }, null));
        StepUntil(() => service.IsLoginSuccess);
    }

    public void Dispose()
    {
        world.Dispose();
        servers.Dispose();
        WebRoutes.Remove("local");
    }

    /// <summary>
    /// Steps the world until the condition holds. It is checked before the first step, so one
    /// already true costs nothing. The limit is 30 seconds of real time, and the short sleep lets
    /// other threads get on between steps.
    /// </summary>
    void StepUntil(Func<bool> isDone)
    {
        var end = Environment.TickCount64 + 30_000;
        while (!isDone())
        {
            Assert.True(Environment.TickCount64 < end, "Nothing more happens");
            Thread.Sleep(1);
            world.Step();
        }
    }

    /// <summary>
    /// InitSession comes before the login request, and both get the same guest identity.
    /// </summary>
    void SignIn()
    {
        var guest = new ExternalLoginID(Device.UniqueId, ELoginChannelCode.Guest, "");
        session.InitSession(guest);
        session.Send_LOGIN_REQ(guest);
    }

    [Fact]
    public void What_is_asked_before_the_way_is_known_follows_in_order_and_with_the_key()
    {
        SignIn();
        // Sent without waiting for the login to be answered, so the session has to hold the order
        // itself.
        session.Send_GUIDE_COMPLETE_REQ(3);
        session.Send_DIE_NOT();
        StepUntil(() => servers.Asked.Count == 3);
        Assert.Equal(["LOGIN_REQ 1001/77", "GUIDE_COMPLETE_REQ 1001/77", "DIE_NOT 1001/77"], servers.Asked);
        StepUntil(() => session.IsReadyForStart);
        Assert.Equal(ClientTransportBase.STATE.WORKING, session.transport!.state);
    }

    // A server that has started anew no longer knows the token that it gave before.
    [Theory]
    [InlineData(1, true)]
    [InlineData(99, false)]
    public void A_refused_sign_in_is_tried_with_a_new_token_but_not_for_ever(int refusals, bool isIn)
    {
        servers.Refusals = refusals;
        SignIn();
        // Ends on success or when the session has stopped waiting; with 99 refusals only the
        // second can happen, and a session that tried for ever would run into the time limit.
        StepUntil(() => session.IsReadyForStart || !ClientSession.IsWaiting);
        Assert.Equal(isIn, session.IsReadyForStart);
    }

    [Fact]
    public void After_a_crash_what_may_be_repeated_is_and_all_else_fails_with_a_word()
    {
        SignIn();
        StepUntil(() => session.IsReadyForStart);
        var answer = servers.Answer;
        // With null for an answer both requests stay open, so they are still under way when the
        // server crashes.
        servers.Answer = _ => null;
        // Forgets the login, so that the counts below start from zero.
        servers.Asked.Clear();
        BaseACK? ended = null, bought = null;
        session.Send_END_GAME_REQ(new(), EGameEndReason.Win, ack => ended = ack);
        session.Send_SHOP_BUYITEM_REQ(5, false, ack => bought = ack);
        // Both must have reached the server before the crash; otherwise they would merely be late,
        // not repeated.
        StepUntil(() => servers.Asked.Count == 2);

        servers.Answer = answer;
        servers.Crash();
        StepUntil(() => ended is not null);
        // Four are the two from before the crash, the repeated END_GAME_REQ and the new LOGIN_REQ.
        // The purchase is not sent again, and its callback for a good answer stays silent.
        StepUntil(() => servers.Asked.Count == 4);
        Assert.Equal(
            ["END_GAME_REQ 1001/77", "SHOP_BUYITEM_REQ 1001/77", "END_GAME_REQ 1001/77", "LOGIN_REQ 1001/77"],
            servers.Asked);
        Assert.Null(bought);
        Assert.False(ClientSession.IsWaiting);
    }

    [Fact]
    public void After_a_crash_the_account_is_as_the_server_has_it_and_the_stage_goes_on()
    {
        SignIn();
        StepUntil(() => session.IsReadyForStart);
        var manager = GameDataManager.Instance;
        var run = new StagePlayData { stage = 3, historyData = { uidChar = 5 } };
        var stored = new AccountPlayData();
        // The server's copy takes the run before the kills are counted, the local data after. The
        // 7 can be found at the end only if signing in again does not put the stored run over the
        // one being played.
        stored.SetObject(run);
        run.stageData.normalKillCount = 7;
        manager.data.UpdatePlayData(run);

        // The new nickname marks the moment when the second login has been taken over.
        servers.Answer = _ => new LOGIN_ACK { dbAccount = { NickName = "Again" }, playData = stored };
        servers.Crash();
        StepUntil(() => manager.data.account.dbAccount.NickName == "Again");
        var goesOn = manager.data.playData;
        Assert.Equal(3, goesOn.stage);
        Assert.Equal(5, goesOn.uidChar);
        Assert.Equal(7, goesOn.stageData.normalKillCount);
    }

    [Fact]
    public void A_server_lost_for_good_is_told_and_fails_every_request_once()
    {
        SignIn();
        StepUntil(() => session.IsReadyForStart);
        var screen = new SilentScreen();
        ClientSession.Screen = screen;
        servers.NoWayBack = "Please sign in again.";
        // Keeps the request unanswered, so it is still open when the server goes for good.
        servers.Answer = _ => null;
        session.Send_END_GAME_REQ(new(), EGameEndReason.Win, onFail: () => screen.Said.Add("end failed"));
        servers.Crash();
        StepUntil(() => screen.Said.Count > 0);
        // The player is told first, and only then does the open request fail.
        Assert.Equal([servers.NoWayBack, "end failed"], screen.Said);
        Assert.False(ClientSession.IsWaiting);

        // A request made after the loss has to fail too, without setting off the failure of the
        // earlier one again.
        session.Send_ATTENDANCE_REQ(onFail: () => screen.Said.Add("later one failed"));
        StepUntil(() => screen.Said.Contains("later one failed"));
        Assert.Single(screen.Said, "end failed");
        Assert.False(ClientSession.IsWaiting);
        ClientSession.Screen = null;
    }

    [Fact]
    public void A_refusal_fails_its_own_request_after_the_message()
    {
        var screen = new SilentScreen();
        ClientSession.Screen = screen;
        // No login is sent here; the answers below are handed in directly.
        session.InitSession(new("x", ELoginChannelCode.Guest, ""));
        session.AddHandler<GUIDE_COMPLETE_ACK>(_ => screen.Said.Add("done"));
        foreach (int guide in (int[])[1, 2, 3])
            session.Send_GUIDE_COMPLETE_REQ(guide, () => screen.Said.Add($"{guide} failed"));

        // Four answers meet three requests. The first settles guide 1, the second refuses guide 2
        // and calls its failure, the third settles guide 3. The fourth finds no request left, so
        // only its message appears.
        foreach (var error in (string?[])[null, "no", null, "no"])
            session.HandlePacket(nameof(GUIDE_COMPLETE_ACK), new GUIDE_COMPLETE_ACK { errorDesc = error });
        // Only the first line of each text is compared, so further lines in a message do not
        // matter.
        Assert.Equal(["done", "no", "2 failed", "done", "no"], screen.Said.Select(text => text.Split('\n')[0]));
        ClientSession.Screen = null;
    }

    [Fact]
    public void The_account_has_what_an_answer_changes_before_anybody_gets_the_answer()
    {
        session.InitSession(new("x", ELoginChannelCode.Guest, ""));
        var seen = new List<string>();
        session.AddHandler<SHOP_BUYITEM_ACK>(_ => seen.Add("handler: " + Name()));
        session.Send_SHOP_BUYITEM_REQ(5, false, _ => seen.Add("callback: " + Name()));
        // The first answer uses up the callback and the second goes to the handler. Both read the
        // name at the moment they are called, so an account changed too late would show in the
        // list.
        foreach (string name in (string[])["Ann", "Bo"]) Answer(new SHOP_BUYITEM_ACK(), name);
        Assert.Equal(["callback: Ann", "handler: Bo"], seen);

        // Neither has a handler, and only the first has a callback.
        session.Send_REVIVAL_REQ(useTicket: false, null, _ => { });
        // "Cy" goes to the callback and "Di" to nobody, yet the account must take both.
        foreach (string name in (string[])["Cy", "Di"])
        {
            Answer(new REVIVAL_ACK(), name);
            Assert.Equal(name, Name());
        }
        // A refused answer brings a change as well, but the name stays "Di".
        Answer(new REVIVAL_ACK { errorCode = PacketError.BadRequest }, "refused");
        Assert.Equal("Di", Name());

        static string Name() => GameDataManager.Instance.data.account.keyValues.GetString("name")!;

        // Gives the answer a single change and passes it in under the name of its own type, by
        // which the session finds who wants it.
        void Answer(ChangeACK answer, string name)
        {
            answer.changes.keyvalue.Add(new() { key = "name", value = name });
            session.HandlePacket(answer.GetType().Name, answer);
        }
    }

    [Fact]
    public void An_answer_that_can_not_be_read_fails_its_request()
    {
        bool hasFailed = false;
        session.InitSession(new("x", ELoginChannelCode.Guest, ""));
        session.Send_SHOP_BUYITEM_REQ(5, false, onFail: () => hasFailed = true);
        // The JSON itself is well formed, but changes is a number where the answer needs an
        // object, so reading it as this type fails.
        var unreadable = new AnyPacket { type = nameof(SHOP_BUYITEM_ACK), json = """{"changes":7}""" };
        // Goes in through the transport, as a packet still in text, since HandlePacket takes
        // answers already read. The failure is looked for after one step.
        session.transport!.OnRecievePacket(unreadable);
        world.Step();
        Assert.True(hasFailed);
        Assert.False(ClientSession.IsWaiting);
    }

    [Fact]
    public void After_linking_the_account_is_read_again_as_the_one_who_holds_the_key()
    {
        SignIn();
        StepUntil(() => session.IsReadyForStart);
        session.AccountLinkComplete(new("other", ELoginChannelCode.Email, "a@b.c"));
        LOGIN_REQ? again = null;
        // Keeps the login that follows the crash and leaves it unanswered; its content is all that
        // matters here.
        servers.Answer = request =>
        {
            again = Json.Read<LOGIN_REQ>(request.json);
            return null;
        };
        servers.Crash();
        StepUntil(() => again is not null);
        // Linking named the account "other", but signing in again must still use the device's own
        // identity.
        Assert.Equal(Device.UniqueId, again!.ID.AccountID);
    }

    sealed class SilentScreen : ISessionScreen
    {
        public List<string> Said { get; } = [];

        /// <summary>
        /// Records the text and never calls then, so what the tests expect must happen without the
        /// player confirming anything.
        /// </summary>
        public void Say(LocalizedKeyArgs text, Action? then) => Said.Add(text.ToString()!);
        public void ShowWaiting(bool on) { }
        public void ShowRewards(List<DB_Item> items) { }
        public void Unveil(List<DB_Item> items, List<DB_Item> bonus) { }
        public void PlanReminders(bool isNewAccount) { }
    }

    [Fact]
    public void A_callback_takes_one_good_answer()
    {
        var seen = new List<string>();
        session.AddHandler<NEXT_STAGE_ACK>(_ => seen.Add("handler"));
        session.InitSession(new("x", ELoginChannelCode.Guest, ""));
        var good = new NEXT_STAGE_ACK();

        // The first callback sends a new request while its own answer is being handled. The second
        // answer must reach that new callback, not the old one again, and the third finds none and
        // goes to the handler.
        session.Send_NEXT_STAGE_REQ(new(), _ =>
        {
            seen.Add("first");
            session.Send_NEXT_STAGE_REQ(new(), _ => seen.Add("second"));
        });
        for (int i = 0; i < 3; i++) session.HandlePacket("NEXT_STAGE_ACK", good);

        session.Send_NEXT_STAGE_REQ(new(), _ => seen.Add("lost"));
        // The refusal uses up the callback without calling it, so the good answer after it goes to
        // the handler and "lost" is never added.
        session.HandlePacket("NEXT_STAGE_ACK", new NEXT_STAGE_ACK { errorDesc = "no" });
        session.HandlePacket("NEXT_STAGE_ACK", good);
        Assert.Equal(["first", "second", "handler", "handler"], seen);
    }
}
