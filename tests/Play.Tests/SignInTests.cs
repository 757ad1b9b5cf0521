/*
 * Plays sign-ins through a headless Visitor and checks what the player is told when one fails,
 * what stays in his data folder, and which account opens afterwards. The folder outlives
 * Runtime.End, so a test leaves the game with End and comes back to the same device with
 * visitor.Start or EnterLobby. The steps at the bottom press the real buttons. Visitor.Presses
 * names the buttons that a wait presses by itself, so tests empty it before they choose on their
 * own. To play a silent or unfriendly account service, a test adds a scheme to WebRoutes and
 * points appInfoAddress at it once the game has started.
 */
using Velmora.Startup;

namespace Velmora.Play.Tests;

/// <summary>Sign-ins that go wrong, and accounts with an e-mail address.</summary>
public sealed class SignInTests : IDisposable
{
    const string Address = "anna@example.com";
    /// <summary>
    /// WithoutItsLog is a marker for a test case and is never written to a file; the test swaps it
    /// for the bytes of the store.
    /// </summary>
    const string KeyFile = "device.id", Store = "Velmora_20191113.sqlite", WithoutItsLog = "what a killed game leaves";

    readonly Visitor visitor = new();

    public void Dispose() => visitor.Dispose();

    /// <summary>
    /// Reads the running game, so a test copies the number into a local before it ends the run and
    /// compares it after the next sign-in.
    /// </summary>
    static long Account => GameDataManager.Instance.data.AccountUID;

    /// <summary>When the account was made. Its number may be that of another one in a lost store.</summary>
    static DateTime Begun => GameDataManager.Instance.data.account.dbAccount.RegDate;

    // ---- failures ----

    [Theory]
    [InlineData("btnGuest")]
    [InlineData("btnEmail")]
    public void A_second_copy_says_so_and_can_be_closed(string button)
    {
        // The open handle with FileShare.None plays the first copy of the game. It lasts until the
        // method ends, and is closed before Dispose deletes the folder.
        var lockFile = Path.Combine(visitor.Folder, "server.lock");
        using var firstCopy = File.Open(lockFile, FileMode.Create, FileAccess.Write, FileShare.None);
        SignInAtTitle(button);
        Assert.Contains("already open", visitor.ReadBox());
        visitor.Press("btnOK");
        Assert.True(Runtime.QuitAsked);
        Assert.False(ClientSession.IsWaiting);
        // Holds for the guest button too: SignInAtTitle has stored an e-mail session, and a locked
        // folder is no verdict on it.
        Assert.True(PlatformLoginEmail.Instance.IsExistAccount, "The address was forgotten, though nobody refused it");
    }

    [Theory]
    [InlineData("btnGuest")]
    [InlineData("btnEmail")]
    public void A_damaged_store_is_named_and_left_untouched(string button)
    {
        var file = SingleDBVelmora.FileIn(visitor.Folder);
        // The fixed seed gives the same noise in every run, and the array is kept to compare the
        // file with it later.
        var noise = new byte[50_000];
        new Random(1).NextBytes(noise);
        File.WriteAllBytes(file, noise);

        SignInAtTitle(button);
        Assert.Contains(file, visitor.ReadBox());
        visitor.Press("btnOK");
        Assert.True(Runtime.QuitAsked);
        // The run ends before the comparison, so a write on the way out would be noticed as well.
        Runtime.End();
        Assert.Equal(noise, File.ReadAllBytes(file));

        // Who has no copy puts the folder away, as the box says.
        Directory.Delete(visitor.Folder, recursive: true);
        // The path stays the same but nothing is left there, so this start has to manage without
        // the folder that the visitor had made.
        EnterLobby();
    }

    [Fact]
    public void While_the_account_service_is_silent_the_form_says_so_and_can_be_left()
    {
        // Keeps the request open until the test answers it, so the form can be seen, and left, in
        // between.
        var answer = new TaskCompletionSource<WebAnswer>();
        WebRoutes.Add("silent", (_, _) => answer.Task);
        visitor.Presses = [];
        visitor.Start();
        visitor.Press("btnEmail");
        ZURAdminSetting.Instance!.settings.appInfoAddress = "silent://appinfo/";
        Fill(("email", Address), ("password", "secret"));
        visitor.Press("btnLogin");
        var button = visitor.Find("btnLogin")!;
        Assert.False(button.Interactable);
        Assert.Equal("Asking…", button.Object.GetBelow<Text>()!.Content);

        visitor.Press(Key.Escape);
        // A destroyed button counts as false, so this waits until the form is really gone.
        visitor.Until(() => !button);
        // The late answer is a success on purpose: a form that still listened would store the
        // account, and IsExistAccount would turn true.
        answer.SetResult(new(200, """{ "Result": "OK", "UserID": "1", "SessionToken": "1" }"""));
        visitor.Wait(1);
        Assert.False(PlatformLoginEmail.Instance.IsExistAccount, "He signed in with a form that he had left");
        Assert.True(visitor.CanReach(visitor.Find("btnGuest")!));
    }

    [Theory]
    [InlineData("the button")]
    [InlineData("the back key")]
    [InlineData("a click beside it")]
    public void Who_has_signed_in_elsewhere_leaves_however_he_closes_the_goodbye(string way)
    {
        EnterLobby();
        var here = ClientSession.Instance.LoginID!;
        // A second connection with the same login plays the other device. The game doesn't drive
        // it, so the wait below calls its OnFrame once after each step.
        var elsewhere = new ClientTransport_NetLink(here, ServerCarrier.Local, "", ClientSession.EntryPort);
        visitor.Until(() =>
        {
            elsewhere.OnFrame();
            return MessageBoxes.IsAnyOpen;
        });
        Assert.Contains("somewhere else", visitor.ReadBox());
        // Press waits until a button or key is taken, but Click strikes at once. The pause gives
        // the box time to accept the click at (10, 10).
        visitor.Wait(0.5f);
        switch (way)
        {
            case "the button": visitor.Press("btnOK"); break;
            case "the back key": visitor.Press(Key.Escape); break;
            default: visitor.Click(new(10, 10)); break;
        }
        Assert.True(Runtime.QuitAsked);
    }

    [Fact]
    public void A_box_can_be_answered_during_a_wait()
    {
        EnterLobby();
        // Nothing ends this wait, so the question and its button have to work while it is still
        // counted.
        ClientSession.IncWaitingCount("an answer that never comes");
        visitor.Press(Key.Escape);
        visitor.Press("btnYes");
        Assert.True(Runtime.QuitAsked);
    }

    [Fact]
    public void Nothing_can_be_begun_while_the_account_service_is_slow_to_sign_out()
    {
        EnterLobby();
        // The player came in as a guest. With this entry the device also holds an e-mail session,
        // for which signing out turns to the account service.
        Preferences.Set("EmailLoginID", "1");
        WebRoutes.Add("silent", static (_, _) => new TaskCompletionSource<WebAnswer>().Task);
        ZURAdminSetting.Instance!.settings.appInfoAddress = "silent://appinfo/";
        OpenAccountWindow();
        visitor.Press("btnLogOut");
        visitor.Press("btnYes");
        Assert.True(ClientSession.IsWaiting);
    }

    [Fact]
    public void After_a_refused_sign_in_the_player_is_told_and_chooses_again()
    {
        // The account service doesn't know this session, so the device forgets it too.
        SignInAtTitle("btnEmail");
        Assert.Contains("sign in with address and password again", visitor.ReadBox());
        visitor.Press("btnOK");
        Assert.False(PlatformLoginEmail.Instance.IsExistAccount);

        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Until(() => visitor.IsInLobby);
    }

    [Theory]
    [InlineData("ServerDown", "btnNo")]
    [InlineData("ServerDown", null)]
    [InlineData("ForceUpdate", null)]
    [InlineData("something new", null)]
    public void After_a_bad_verdict_the_player_can_try_again(string state, string? answer)
    {
        visitor.Presses = [];
        visitor.Start();
        visitor.Until(() => visitor.Find("btnGuest") is not null);
        var settings = ZURAdminSetting.Instance!.settings;
        // With two dollar signs, single braces are plain text and double ones insert: "ServerDown"
        // gives { "State": "ServerDown" }.
        WebRoutes.Add("sleepy", (_, _) => Task.FromResult(new WebAnswer(200, $$"""{ "State": "{{state}}" }""")));
        settings.appInfoAddress = "sleepy://appinfo/";
        visitor.Press("btnGuest");
        // Called for its wait alone; the text differs between verdicts and isn't checked.
        visitor.ReadBox();
        visitor.Wait(0.5f);
        if (answer is null) visitor.Press(Key.Escape); else visitor.Press(answer);

        // Has to come before Presses is filled, or the next wait could press btnGuest and meet the
        // bad verdict again.
        settings.appInfoAddress = "local://appinfo/";
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Until(() => visitor.IsInLobby);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_wants_no_notices_gets_none(bool wantsThem)
    {
        // Visitors tick all terms by themselves, from top to bottom.
        visitor.Presses = ["btnGuest"];
        visitor.Start();
        visitor.Until(() => visitor.Find<Toggle>("Nights") is { Value: true });
        if (!wantsThem) visitor.Press("Notices");
        // Has to follow directly. A wait that isn't over at its first look ticks open terms again,
        // and would undo the press on Notices.
        visitor.Press("btnAgree");
        visitor.Until(() => visitor.IsInLobby);

        LocalNotifications.Service.Schedule(new(Id: 1, "A box woke up", "", DateTime.Now));
        visitor.Wait(2);
        Assert.Equal(wantsThem, Scenes.Find<NoticeBanner>() is not null);
    }

    [Theory]
    [InlineData(KeyFile, "")]
    [InlineData(KeyFile, null)]
    [InlineData(Store, "")]
    [InlineData(Store, null)]
    [InlineData(Store, WithoutItsLog)]
    public void Who_has_lost_his_game_is_asked_before_a_new_one_begins(string name, string? left)
    {
        EnterLobby();
        var begun = Begun;
        var file = Path.Combine(visitor.Folder, name);
        // Null stands for a deleted file and "" for one of zero bytes. The marker takes the store
        // as it is on disk while the game still runs, so this line must stay before Runtime.End.
        byte[]? rest = left switch { null => null, WithoutItsLog => File.ReadAllBytes(file), _ => [] };
        Runtime.End();
        // Read after the end of the run, as the finished copy that the player puts back later.
        var whole = File.ReadAllBytes(file);
        void LoseAndStart()
        {
            // Does nothing new the first time, but the second call comes from the lobby, where the
            // game still uses the file. Presses is empty after EnterLobby, so no wait answers the
            // question by itself.
            Runtime.End();
            if (rest is null) File.Delete(file); else File.WriteAllBytes(file, rest);
            visitor.Start();
            Assert.Contains(file, visitor.ReadBox());
        }

        // He quits, and puts a copy back.
        LoseAndStart();
        visitor.Press("btnYes");
        Assert.True(Runtime.QuitAsked);
        Runtime.End();
        // Asking and quitting must change nothing: a deleted file is still missing, and any other
        // has the same bytes as before.
        Assert.Equal(rest, File.Exists(file) ? File.ReadAllBytes(file) : null);
        File.WriteAllBytes(file, whole);
        EnterLobby();
        Assert.Equal(begun, Begun);

        // The back key is no answer.
        LoseAndStart();
        visitor.Wait(0.5f);
        visitor.Press(Key.Escape);
        // Finds its button only if the box is still open after the back key.
        visitor.Press("btnNo");
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Until(() => visitor.IsInLobby);
        Assert.NotEqual(begun, Begun);
    }

    [Fact]
    public void A_guest_key_that_can_not_be_written_is_named_and_the_player_tries_again()
    {
        visitor.Presses = [];
        // A folder under the name of the key file makes it impossible to write that file.
        var obstacle = Directory.CreateDirectory(Path.Combine(visitor.Folder, KeyFile));
        visitor.Start();
        visitor.Press("btnGuest");
        Assert.Contains(obstacle.FullName, visitor.ReadBox());
        visitor.Press(Key.Escape);
        // Deletes without recursion, which throws if anything was put inside.
        obstacle.Delete();
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Until(() => visitor.IsInLobby);
    }

    [Theory]
    [InlineData("achievements.json")]
    [InlineData("RemoteConfig.json")]
    [InlineData("GameSettings.json")]
    [InlineData("preferences.json")]
    public void A_small_file_that_may_not_be_read_keeps_nobody_out(string name)
    {
        // The system lets nobody read this one, whoever runs the test.
        const string Forbidden = "/sys/bus/platform/drivers_probe";
        // Where the system has no such file, the test passes without checking anything.
        if (!File.Exists(Forbidden)) return;
        File.CreateSymbolicLink(Path.Combine(visitor.Folder, name), Forbidden);
        EnterLobby();
    }

    [Fact]
    public void Who_signs_in_by_address_has_lost_nothing_with_the_guest_key()
    {
        EnterLobby();
        OpenAccountWindow();
        visitor.Press("btnEmail");
        Register(Address);
        // Waits for the answer to the registration; ending the run earlier could cut it off.
        visitor.ReadBox();
        Runtime.End();
        File.Delete(Path.Combine(visitor.Folder, KeyFile));

        // The session belongs to the lost key, so the form comes, and not the question.
        visitor.Start();
        Assert.Contains("sign in with address and password again", visitor.ReadBox());
    }

    [Fact]
    public void Each_server_has_its_own_last_sign_in()
    {
        const string Here = "local://appinfo/", Friends = "https://friend.example/";
        EnterLobby();
        Assert.Equal(ELoginChannelCode.Guest, RememberedSignIn.Channel);

        RememberedSignIn.Use(Friends);
        Assert.Equal(ELoginChannelCode.eNone, RememberedSignIn.Channel);
        // Written while the friend's server is in use, so none of it may show once the own server
        // is back.
        RememberedSignIn.Channel = ELoginChannelCode.Email;
        Preferences.Set(RememberedSignIn.EmailUser, "anna");
        Preferences.Set(RememberedSignIn.EmailAddress, Address);

        // Back at his own server he is a guest again, whose key counts.
        RememberedSignIn.Use(Here);
        Assert.Equal(ELoginChannelCode.Guest, RememberedSignIn.Channel);
        Assert.False(PlatformLoginEmail.Instance.IsExistAccount);
        Assert.False(RememberedSignIn.HasLostGuest);
        File.Delete(Path.Combine(visitor.Folder, KeyFile));
        Runtime.End();

        visitor.Start();
        Assert.Contains(KeyFile, visitor.ReadBox());
        // The same missing key counts as a loss at the own server but not here, where the last
        // sign-in was by address.
        RememberedSignIn.Use(Friends);
        Assert.False(RememberedSignIn.HasLostGuest);
        Assert.True(PlatformLoginEmail.Instance.IsExistAccount);
    }

    // ---- linking ----

    [Fact]
    public void A_linked_address_opens_the_party_and_is_shown_to_its_guest()
    {
        EnterLobby();
        long party = Account;
        Assert.Contains("no backup", OpenAccountWindow().textAddress.Content);
        visitor.Press("btnEmail");
        // The blanks around the address must be gone in the reply, which has to start with the
        // bare address.
        Register($"  {Address} ");
        Assert.StartsWith($"{Address} now opens", visitor.ReadBox());
        Runtime.End();

        // The guest button is on offer, yet the channel checked below must be Email: the device
        // remembers the address from the linking.
        EnterLobby();
        Assert.Equal(party, Account);
        Assert.Equal(ELoginChannelCode.Email, ClientSession.Instance.LoginID!.ChannelCode);
        SignOut();

        EnterLobby();
        Assert.Equal(party, Account);
        Assert.Equal(ELoginChannelCode.Guest, ClientSession.Instance.LoginID!.ChannelCode);
        Assert.Equal($"{Address} opens this party on this machine.", OpenAccountWindow().textAddress.Content);
        Assert.Null(visitor.Find("btnEmail"));
    }

    [Fact]
    public void An_address_with_a_party_of_its_own_switches_to_it_and_the_guest_keeps_his()
    {
        visitor.Presses = [];
        visitor.Start();
        visitor.Press("btnEmail");
        Register(Address);
        // Without btnGuest, since a wait could otherwise press it and sign in as a guest.
        visitor.Presses = ["btnAgree"];
        visitor.Until(() => visitor.IsInLobby);
        long annas = Account;
        visitor.SkipGuide();
        SignOut();

        EnterLobby();
        long guests = Account;
        Assert.NotEqual(annas, guests);
        OpenAccountWindow();
        // A lobby is open already, so IsInLobby would be true at once. The switch shows by a
        // different instance.
        var guestsLobby = Velmora_Lobby.Instance;

        // No forgets the address: the second try begins with the form again.
        foreach (var answer in new[] { "btnNo", "btnYes" })
        {
            visitor.Press("btnEmail");
            Fill(("email", Address + " "), ("password", "secret"));
            visitor.Press("btnLogin");
            Assert.Contains("Switch to it now?", visitor.ReadBox());
            visitor.Press(answer);
        }
        visitor.Until(() => Velmora_Lobby.Instance is { } now && now != guestsLobby);
        Assert.Equal(annas, Account);
        SignOut();

        EnterLobby();
        Assert.Equal(guests, Account);
    }

    // ---- steps ----

    /// <summary>Presses a sign-in button on a device that remembers an e-mail session unknown to the server.</summary>
    void SignInAtTitle(string button)
    {
        // Emptied first, or a wait inside Press could choose btnGuest on its own.
        visitor.Presses = [];
        visitor.Start();
        Preferences.Set("EmailLoginID", "1");
        Preferences.Set("EmailLoginEmail", Address);
        visitor.Press(button);
    }

    /// <summary>
    /// Signs in as whomever the device remembers, and as a guest if the title offers its buttons.
    /// Afterwards Presses is empty, so later presses are the test's own.
    /// </summary>
    void EnterLobby()
    {
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        visitor.Presses = [];
        visitor.SkipGuide();
    }

    /// <summary>
    /// Opens the window directly and not by a lobby button, so the game must be running.
    /// </summary>
    static Velmora_AccountLinkUI OpenAccountWindow() =>
        UISystem.Instance.Show<Velmora_AccountLinkUI>("UIPopup_AccountLink")!;

    void SignOut()
    {
        visitor.SkipGuide();
        OpenAccountWindow();
        visitor.Press("btnLogOut");
        visitor.Press("btnYes");
        // Signing out ends in a request to quit. The run is ended here too, so the caller can
        // start again at once.
        visitor.Until(() => Runtime.QuitAsked);
        Runtime.End();
    }

    /// <summary>Registers an address, from the sign-in form.</summary>
    void Register(string address)
    {
        // The same name is pressed twice: first to get to the registration, then to send what was
        // filled in.
        visitor.Press("btnRegister");
        Fill(("email", address), ("password", "secret"), ("password2", "secret"));
        visitor.Press("btnRegister");
    }

    void Fill(params (string Field, string Text)[] entries)
    {
        foreach (var (field, text) in entries)
        {
            // The press gives the field the keyboard focus, and the text goes wherever the focus
            // is.
            visitor.Press(field);
            visitor.Type(text);
        }
    }
}
