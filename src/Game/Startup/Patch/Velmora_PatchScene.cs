using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>
/// Asks whether this version may still play, then brings the content up to date and hands over to the login screen.
/// There is no content yet: its texts, its only window and its pictures come from the package.
/// </summary>
public sealed partial class Velmora_PatchScene : Component
{
    public enum EDownloadOption { None, LTE, WifiOnly }

    const float QuietSeconds = 4;

    /// <summary>Shows the version of the program.</summary>
    [Authored] public Text version = null!;

    /// <summary>What is going on, and how far it is.</summary>
    [Authored] public Text patchText = null!;
    [Authored] public Slider patchProgress = null!;

    /// <summary>The windows of this scene. The login screen makes its own.</summary>
    [Authored] public UISystem uiSystem = null!;

    /// <summary>The login screen, asleep until the content is there.</summary>
    [Authored] public SceneObject loginRoot = null!;

    /// <summary>Begins anew. Seen when nothing goes on by itself.</summary>
    [Authored] public Button btnRetry = null!;

    /// <summary>In place of what the device says of its network, for tests.</summary>
    [Authored] public Reachability editorTestValue;

    Routine? road;
    bool nowOpenUrl;

    Reachability internetReachability => editorTestValue == Reachability.None ? Device.Reachability : editorTestValue;

    protected override void OnCreated()
    {
        btnPermission.Click.Listen(PermissionOK);
        adsEUAgreementRandom.Click.Listen(() => OnEUAgreement(false));
        adsEUAgreementPersonal.Click.Listen(() => OnEUAgreement(true));
        btnRetry.Click.Listen(CheckVersion);
    }

    protected override void OnStarted() => road = Run(StartUp());

    protected override void OnFrame()
    {
        // Not every browser takes the keyboard from the game.
        if (Input.PointerPressed) nowOpenUrl = false;
        bool isStranded = road is { IsDone: true } && uiSystem.GetChildCount(UISystem.UIDef.EType.MessageBox) == 0;
        btnRetry.Object.Active = isStranded;
        patchProgress.Object.Active = !isStranded;
    }

    protected override void OnFocus(bool focused) => nowOpenUrl &= !focused;

    protected override void OnDestroyed() => patcher?.CancelDownload();

    IEnumerator<Wait?> StartUp()
    {
        if (AudioSystem.Instance is null) ResourceManager.LoadOrCache<SceneObject>("Resources/Audio/AudioSystem", true)?.Copy();
        StringManager.LoadStartupString();
        version.Content = "version : " + Application.Version;
        yield return null;
        InitUISystem();
        Velmora_Analytics.LogEventPatch("Patch_Start");
        ZURAdmin.Instance.Init();
        Velmora_Analytics.LogEventPatch("Patch_ZURAdmin_Init");
        CheckVersion();
    }

    void InitUISystem()
    {
        uiSystem.Init();
        uiSystem.SetDefinitions([new("UIMessageBox_YesNo", "Resources/UIMessageBox_YesNo_InResources", UISystem.UIDef.EType.MessageBox)]);
    }

    // ---- may this version play? ----

    void CheckVersion()
    {
        patchText.SetKey("Patch_Hello");
        road = Run(ZURAdmin.Instance.Startup(OnVerdict, failure => Ask(LocalizedKeyArgs.FromString(failure.Message), ZURAdmin.QuitApp)));
        Run(TellOfWaiting(road));
    }

    /// <summary>The service is asked until it answers, and the player should know.</summary>
    IEnumerator<Wait?> TellOfWaiting(Routine question)
    {
        yield return Wait.RealSeconds(QuietSeconds);
        if (!question.IsDone) patchText.SetKey("Patch_Waiting");
    }

    void OnVerdict(ZVersionCheckResult result)
    {
        Velmora_Analytics.Service.SetUserProperty("Device", Device.Hardware);
        patchText.SetKey(result.State == "OK" ? "Admin:StartupOK" : "");
        switch (result.State)
        {
            case "OK": Patch(); break;
            case "UpdateRecommand": Ask(new("Admin:UpdateRecommand"), () => OpenPage(result.MarketLink), Patch); break;
            case "ForceUpdate": Ask(new("Admin:ForceUpdate"), () => OpenPage(result.MarketLink)); break;
            case "ServerDown": Ask(new("Admin:ServerDown"), ZURAdmin.QuitApp); break;
            default: Ask(new("Admin:UnknownError"), ZURAdmin.QuitApp); break;
        }
    }

    void Patch() => road = Run(StartPatch());

    UIMessageBox_YesNo? Ask(LocalizedKeyArgs question, Action? onYes, Action? onNo = null)
    {
        var box = uiSystem.ShowMsgBox<UIMessageBox_YesNo>("UIMessageBox_YesNo");
        box?.SetData(question, onYes, onNo);
        return box;
    }

    /// <summary>Shows a page in the player's browser, else its address.</summary>
    void OpenPage(string address)
    {
        nowOpenUrl = Device.OpenAddress(address);
        if (!nowOpenUrl && address != "") patchText.Content = address;
    }

    /// <summary>Ends all that goes on here, at its next wait. The player can begin anew.</summary>
    void Halt(string words)
    {
        patchText.Content = words;
        StopRoutines();
    }
}
