/*
 * Sets up a whole program folder for tests of the title scene: two bundles, a package with the
 * scene and its question box, and a web route that answers for the service. The constructor loads
 * the scene and plays one frame. A test then changes State, Options or the offered bundles, plays
 * on with Until, and reads the outcome through members such as Question, IsAtLogin and CanRetry.
 * Dispose has to follow, because the route is registered outside this object.
 */
using Velmora.Core.Tests;
using Velmora.Ui;
using static Velmora.Core.ZURAdminSetting;

namespace Velmora.Startup.Tests;

/// <summary>The patch scene with a small package, two bundles, and a service that answers as a test wants.</summary>
public sealed class TitleScreen : IDisposable
{
    const string Service = "local";

    readonly ProgramFolder game = new(new UiPart());

    const string QuestionBox = """
        {
          "rect": "Box", "kind": "UIMessageBox_YesNo",
          "children": [
            { "rect": "", "as": "textDesc", "components": { "Text": {} } },
            { "rect": "", "as": "btnYes", "components": { "Button": {} } },
            { "rect": "", "as": "btnNo", "components": { "Button": {} } }
          ]
        }
        """;

    /// <summary>
    /// The "as" names tie children to members that are read below, such as btnRetry, and "#Login"
    /// points to another object of the scene. Login and btnRetry start inactive, so IsAtLogin and
    /// CanRetry turn true only once something switches them on.
    /// </summary>
    const string Title = """
        {
          "scene": "Title",
          "objects": [
            { "object": "Windows", "components": { "UISystem": {} } },
            { "object": "Login", "active": false },
            {
              "rect": "Patch", "kind": "Velmora_PatchScene", "uiSystem": "#Windows", "loginRoot": "#Login",
              "children": [
                { "rect": "", "as": "version", "components": { "Text": {} } },
                { "rect": "", "as": "patchText", "components": { "Text": {} } },
                { "rect": "", "as": "patchProgress", "components": { "Slider": {} } },
                { "rect": "", "as": "btnPermission", "components": { "Button": {} } },
                { "rect": "", "as": "btnRetry", "active": false, "components": { "Button": {} } },
                { "rect": "", "as": "adsEUAgreementRoot", "active": false },
                { "rect": "", "as": "adsEUAgreementRandom", "components": { "Button": {} } },
                { "rect": "", "as": "adsEUAgreementPersonal", "components": { "Button": {} } }
              ]
            }
          ]
        }
        """;

    public TitleScreen(EDefaultBundleLocation location = EDefaultBundleLocation.StreamingAssets)
    {
        game.AddBundle("ui", ("Frame.txt", "a frame"));
        game.AddBundle("gamecommon", ("Sword.txt", "a sword"));
        game.OpenPackage(("UIMessageBox_YesNo_InResources.jsonc", QuestionBox), ("Scenes/Title.jsonc", Title));
        ZURAdminSetting.Instance!.settings.bundleLocation = location;
        // The handler reads State and Options at each request, so a test can still change them
        // after construction. It is registered before Scenes.Load, so that a request from the
        // starting scene finds its route.
        WebRoutes.Add(Service, (request, _) => Task.FromResult(new WebAnswer(200, Answer(request.Address))));
        Preferences.Set("EUAgreement", 0);
        Scenes.Load("Title");
        Runtime.Step(0.1f);
    }

    /// <summary>What the service says of the program. Text that is a page comes as it is.</summary>
    public string State { get; set; } = "OK";
    public string Options { get; set; } = "[]";

    string Answer(string address)
    {
        if (address.Contains("GetOption")) return Options;
        // "OK" becomes { "State": "OK", "MarketLink": "no page" }. State goes in unescaped, so it
        // has to be text that needs no escaping in JSON.
        return State.StartsWith('<') ? State : $$"""{ "State": "{{State}}", "MarketLink": "no page" }""";
    }

    /// <summary>What the delivery server has to offer.</summary>
    public CDNFiles Bundles => game.List;
    public byte[] Read(string bundle) => File.ReadAllBytes(PlaceOf(bundle));

    /// <summary>The path of a bundle that came with the program.</summary>
    public string PlaceOf(string bundle) => game.PlaceOf("ContentBundles/" + bundle);

    public Velmora_PatchScene Patch => Scenes.Roots.First(r => r.Name == "Patch").Get<Velmora_PatchScene>()!;
    public UIMessageBox_YesNo? Question => Patch.uiSystem.m_uiMsgBoxRoot?.GetBelow<UIMessageBox_YesNo>();
    public bool IsAtLogin => Patch.loginRoot.Active;
    public bool CanRetry => !IsAtLogin && Patch.btnRetry.Object.Active;

    /// <summary>Plays on, as fast as the work beside the game allows.</summary>
    public void Until(Func<bool> condition)
    {
        var end = DateTime.UtcNow.AddSeconds(30);
        // One frame runs even if the condition already holds. The limit is 30 seconds of real
        // time, whereas each frame counts as 0.1 seconds of play; the short sleep gives background
        // work time to finish.
        do
        {
            Assert.True(DateTime.UtcNow < end, "It takes too long");
            Thread.Sleep(1);
            Runtime.Step(0.1f);
        }
        while (!condition());
    }

    public void Dispose()
    {
        WebRoutes.Remove(Service);
        game.Dispose();
    }
}
