using Velmora.Startup;

namespace Velmora.Play.Tests;

/// <summary>Sign-ins that go wrong, and accounts with an e-mail address.</summary>
public sealed class SignInTests : IDisposable
{
    const string Address = "anna@example.com";

    readonly Visitor visitor = new();

    public void Dispose() => visitor.Dispose();

    static long Account => GameDataManager.Instance.data.AccountUID;

    // ---- failures ----

    [Theory]
    [InlineData("btnGuest")]
    [InlineData("btnEmail")]
    public void A_second_copy_says_so_and_can_be_closed(string button)
    {
        var lockFile = Path.Combine(visitor.Folder, "server.lock");
        using var firstCopy = File.Open(lockFile, FileMode.Create, FileAccess.Write, FileShare.None);
        SignInAtTitle(button);
        Assert.Contains("already open", visitor.ReadBox());
        visitor.Press("btnOK");
        Assert.True(Runtime.QuitAsked);
        Assert.False(ClientSession.IsWaiting);
        Assert.True(PlatformLoginEmail.Instance.IsExistAccount, "The address was forgotten, though nobody refused it");
    }

    [Theory]
    [InlineData("btnGuest")]
    [InlineData("btnEmail")]
    public void A_damaged_store_is_named_and_left_untouched(string button)
    {
        var file = SingleDBVelmora.FileIn(visitor.Folder);
        var noise = new byte[50_000];
        new Random(1).NextBytes(noise);
        File.WriteAllBytes(file, noise);

        SignInAtTitle(button);
        Assert.Contains(file, visitor.ReadBox());
        visitor.Press("btnOK");
        Assert.True(Runtime.QuitAsked);
        Runtime.End();
        Assert.Equal(noise, File.ReadAllBytes(file));
    }

    [Fact]
    public void A_box_can_be_answered_during_a_wait()
    {
        EnterLobby();
        ClientSession.IncWaitingCount("an answer that never comes");
        visitor.Press(Key.Escape);
        visitor.Press("btnYes");
        Assert.True(Runtime.QuitAsked);
    }

    [Fact]
    public void After_a_refused_sign_in_the_player_is_told_and_chooses_again()
    {
        // The account service doesn't know this session, so the device forgets it too.
        SignInAtTitle("btnEmail");
        Assert.Contains("sign in with address and password again", visitor.ReadBox());
        visitor.Press("btnOK");
        Assert.False(PlatformLoginEmail.Instance.IsExistAccount);

        // The service is down for a moment.
        var settings = ZURAdminSetting.Instance!.settings;
        WebRoutes.Add("sleepy", (_, _) => Task.FromResult(new WebAnswer(200, """{ "State": "ServerDown" }""")));
        settings.appInfoAddress = "sleepy://appinfo/";
        visitor.Press("btnGuest");
        visitor.Press("btnNo");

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
        visitor.Press("btnAgree");
        visitor.Until(() => visitor.IsInLobby);

        LocalNotifications.Service.Schedule(new(Id: 1, "A box woke up", "", DateTime.Now));
        visitor.Wait(2);
        Assert.Equal(wantsThem, Scenes.Find<NoticeBanner>() is not null);
    }

    [Theory]
    [InlineData("")]
    [InlineData(null)]
    public void A_lost_guest_key_is_told_before_a_new_party_begins(string? leftOfKey)
    {
        EnterLobby();
        var (party, file, key) = (Account, Device.UniqueIdFile, Device.UniqueId);
        void LoseKeyAndStart()
        {
            Runtime.End();
            if (leftOfKey is null) File.Delete(file); else File.WriteAllText(file, leftOfKey);
            visitor.Start();
            Assert.Contains(file, visitor.ReadBox());
        }

        // He quits, and puts a copy back.
        LoseKeyAndStart();
        visitor.Press("btnYes");
        Assert.True(Runtime.QuitAsked);
        Assert.False(Device.HasUniqueId);
        Runtime.End();
        File.WriteAllText(file, key);
        EnterLobby();
        Assert.Equal(party, Account);

        // The back key is no answer.
        LoseKeyAndStart();
        visitor.Wait(0.5f);
        visitor.Press(Key.Escape);
        visitor.Press("btnNo");
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Until(() => visitor.IsInLobby);
        Assert.NotEqual(party, Account);
    }

    // ---- linking ----

    [Fact]
    public void A_linked_address_opens_the_party_and_is_shown_to_its_guest()
    {
        EnterLobby();
        long party = Account;
        Assert.Contains("no backup", OpenAccountWindow().textAddress.Content);
        visitor.Press("btnEmail");
        Register($"  {Address} ");
        Assert.StartsWith($"{Address} now opens", visitor.ReadBox());
        Runtime.End();

        EnterLobby();
        Assert.Equal((party, ELoginChannelCode.Email), (Account, ClientSession.Instance.LoginID!.ChannelCode));
        SignOut();

        EnterLobby();
        Assert.Equal((party, ELoginChannelCode.Guest), (Account, ClientSession.Instance.LoginID!.ChannelCode));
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
        visitor.Presses = ["btnAgree"];
        visitor.Until(() => visitor.IsInLobby);
        long annas = Account;
        visitor.SkipGuide();
        SignOut();

        EnterLobby();
        long guests = Account;
        Assert.NotEqual(annas, guests);
        OpenAccountWindow();

        // No forgets the address: the second try begins with the form again.
        foreach (var answer in new[] { "btnNo", "btnYes" })
        {
            visitor.Press("btnEmail");
            Fill(("email", Address + " "), ("password", "secret"));
            visitor.Press("btnLogin");
            Assert.Contains("Switch to it now?", visitor.ReadBox());
            visitor.Press(answer);
        }
        Assert.Contains("sign out and play as guest", visitor.ReadBox());
        Assert.Equal(annas, Account);
        visitor.Press("btnOK");
        SignOut();

        EnterLobby();
        Assert.Equal(guests, Account);
    }

    // ---- steps ----

    /// <summary>Presses a sign-in button on a device that remembers an e-mail session unknown to the server.</summary>
    void SignInAtTitle(string button)
    {
        visitor.Presses = [];
        visitor.Start();
        Preferences.Set("EmailLoginID", "1");
        Preferences.Set("EmailLoginEmail", Address);
        visitor.Press(button);
    }

    void EnterLobby()
    {
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        visitor.Presses = [];
        visitor.SkipGuide();
    }

    static Velmora_AccountLinkUI OpenAccountWindow() =>
        UISystem.Instance.Show<Velmora_AccountLinkUI>("UIPopup_AccountLink")!;

    void SignOut()
    {
        visitor.SkipGuide();
        OpenAccountWindow();
        visitor.Press("btnLogOut");
        visitor.Press("btnYes");
        visitor.Until(() => Runtime.QuitAsked);
        Runtime.End();
    }

    /// <summary>From the sign-in form.</summary>
    void Register(string address)
    {
        visitor.Press("btnRegister");
        Fill(("email", address), ("password", "secret"), ("password2", "secret"));
        visitor.Press("btnRegister");
    }

    void Fill(params (string Field, string Text)[] entries)
    {
        foreach (var (field, text) in entries)
        {
            visitor.Press(field);
            visitor.Type(text);
        }
    }
}
