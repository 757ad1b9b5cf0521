using PacketDef;
using Velmora.Account;
using Velmora.Core;
using Velmora.Engine;
using Velmora.Net;
using Velmora.Startup;
using Velmora.Ui;

namespace Velmora.Play.Tests;

public sealed class StartTests : IDisposable
{
    readonly Visitor visitor = new();

    public void Dispose() => visitor.Dispose();

    [Fact]
    public void Whenever_the_first_start_is_left_the_next_one_works()
    {
        foreach (var moment in new[] { "Patch_Start", "Patch_ZURAdmin_CashOption", "some bundles", "Patch_End", "LoginStart", "connection", "login", "LoginEnd", "EnterLobby" })
        {
            var events = new Events();
            Velmora_Analytics.Service = events;
            visitor.Start();
            visitor.Until(() => events.Seen.Contains(moment) || (moment == "some bundles" && Progress > 0.3f) || (moment == "connection" && State == ClientTransportBase.STATE.TRY_LOGIN));
            Runtime.End();
        }

        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        long account = GameDataManager.Instance.data.AccountUID;
        Runtime.End();

        // Now he is known, and comes in by himself.
        visitor.Presses = ["btnAgree"];
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        Assert.Equal(account, GameDataManager.Instance.data.AccountUID);
    }

    [Fact]
    public void Content_can_be_fetched_from_the_server()
    {
        visitor.Start();
        ZURAdminSetting.Instance!.settings.bundleLocation = ZURAdminSetting.EDefaultBundleLocation.CustomCDN;
        visitor.Until(() => visitor.IsInLobby);
    }

    static float Progress => Scenes.Find<Velmora_PatchScene>()?.patchProgress?.Share ?? 0;
    static ClientTransportBase.STATE? State => ClientSession.HasInstance() ? ClientSession.Instance.transport?.state : null;

    [Fact]
    public void After_a_refused_sign_in_the_player_chooses_again()
    {
        visitor.Start();
        visitor.Presses = ["adsEUAgreementRandom"];
        visitor.Until(() => visitor.Find("btnGuest") is not null);

        // The account service has forgotten this device, and so does the device then.
        Preferences.Set("EmailLoginID", "1");
        Preferences.Set("EmailLoginEmail", "anna@example.com");
        visitor.Press("btnEmail");
        visitor.Until(() => !ClientSession.IsWaiting);
        Assert.False(PlatformLoginEmail.Instance.IsExistAccount);

        // The service has a bad moment.
        var settings = ZURAdminSetting.Instance!.settings;
        WebRoutes.Add("sleepy", (_, _) => Task.FromResult(new WebAnswer(200, """{ "State": "ServerDown" }""")));
        settings.appInfoAddress = "sleepy://appinfo/";
        visitor.Press("btnGuest");
        visitor.Press("btnNo");

        settings.appInfoAddress = "local://appinfo/";
        visitor.Presses = ["btnAgree", "btnGuest"];
        visitor.Until(() => visitor.IsInLobby);
    }

    [Fact]
    public void A_guest_can_take_his_account_along_with_an_address()
    {
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        long account = GameDataManager.Instance.data.AccountUID;
        visitor.Presses = [];
        visitor.SkipGuide();
        UISystem.Instance.Show("UIPopup_AccountLink");
        visitor.Press("btnEmail");
        visitor.Press("btnRegister");
        foreach (var (field, text) in new[] { ("email", "anna@example.com"), ("password", "secret"), ("password2", "secret") })
        {
            visitor.Press(field);
            visitor.Type(text);
        }
        visitor.Press("btnRegister");
        visitor.Until(() => ClientSession.Instance.eLoginChannelCode == ELoginChannelCode.Email);
        Runtime.End();

        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        Assert.Equal((account, ELoginChannelCode.Email), (GameDataManager.Instance.data.AccountUID, ClientSession.Instance.LoginID!.ChannelCode));
    }

    sealed class Events : IAnalyticsService
    {
        public HashSet<string> Seen { get; } = [];
        public void SetUserProperty(string name, string value) { }
        public void Report(string name, params ReadOnlySpan<(string Name, object Value)> parameters) => Seen.Add(name);
    }
}
