using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

/// <summary>
/// Checks the version, brings the content up to date and hands over to the login screen.
/// No bundle is open yet: its texts, its only window and its pictures come from the package.
/// </summary>
public sealed partial class Velmora_PatchScene : Component
{
    public enum EDownloadOption { None, LTE, WifiOnly }

    const float QuietSeconds = 4, PauseBetweenWords = 0.5f;

    /// <summary>The text that shows the version of the program.</summary>
    [Authored] public Text version = null!;

    /// <summary>The status line and the progress bar.</summary>
    [Authored] public Text patchText = null!;
    [Authored] public Slider patchProgress = null!;

    /// <summary>The window system of this scene. The login screen makes its own.</summary>
    [Authored] public UISystem uiSystem = null!;

    /// <summary>The login screen, which is inactive until the bundles are open.</summary>
    [Authored] public SceneObject loginRoot = null!;

    /// <summary>The button that starts again with the version check. It is shown when the patch has stopped.</summary>
    [Authored] public Button btnRetry = null!;

    /// <summary>A network reachability that is used in place of the device's, for tests.</summary>
    [Authored] public Reachability editorTestValue;

    Routine? currentStep;
    bool nowOpenUrl;

    Reachability internetReachability => editorTestValue == Reachability.None ? Device.Reachability : editorTestValue;

    protected override void OnCreated()
    {
        btnPermission.Click.Listen(PermissionOK);
        adsEUAgreementRandom.Click.Listen(() => OnEUAgreement(false));
        adsEUAgreementPersonal.Click.Listen(() => OnEUAgreement(true));
        btnRetry.Click.Listen(CheckVersion);
    }

    protected override void OnStarted() => currentStep = Run(StartUp());

    protected override void OnFrame()
    {
        // Not every browser takes the focus, so a click also counts as being back.
        if (Input.PointerPressed) nowOpenUrl = false;
        bool isStranded = currentStep is { IsDone: true } && !MessageBoxes.IsAnyOpen;
        btnRetry.Object.Active = isStranded;
        patchProgress.Object.Active = !isStranded;
    }

    protected override void OnFocus(bool focused) => nowOpenUrl &= !focused;

    protected override void OnDestroyed() => patcher?.CancelDownload();

    IEnumerator<Wait?> StartUp()
    {
        AudioSystem.CreateIfMissing();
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
        const string Template = "Resources/UIMessageBox_YesNo_InResources";
        uiSystem.SetDefinitions([new("UIMessageBox_YesNo", Template, UISystem.UIDef.EType.MessageBox)]);
    }

    // ---- the version check ----

    void CheckVersion()
    {
        patchText.SetKey("Patch_Hello");
        currentStep = Run(ZURAdmin.Instance.Startup(OnVerdict, OnCheckFailed));
        Run(TellOfWaiting(currentStep));
    }

    void OnCheckFailed(Exception failure) =>
        MessageBoxes.Ask(LocalizedKeyArgs.FromString(failure.Message), ZURAdmin.QuitApp);

    /// <summary>The version is asked for without limit. Meanwhile the status line says what it waits for.</summary>
    IEnumerator<Wait?> TellOfWaiting(Routine question)
    {
        double quietUntil = Clock.RealTime + QuietSeconds;
        while (!question.IsDone)
        {
            if (ServerTrust.IsLost) patchText.SetKey("Patch_NotTrusted");
            else if (Clock.RealTime >= quietUntil) patchText.SetKey("Patch_Waiting");
            yield return Wait.RealSeconds(PauseBetweenWords);
        }
    }

    void OnVerdict(ZVersionCheckResult result)
    {
        Velmora_Analytics.Service.SetUserProperty("Device", Device.Hardware);
        patchText.SetKey(result.State == "OK" ? "Admin:StartupOK" : "");
        switch (result.State)
        {
            case "OK": Patch(); break;
            case "UpdateRecommand":
                MessageBoxes.Ask(new("Admin:UpdateRecommand"), OpenMarket, onNo: Patch, onDismissed: Patch);
                break;
            case "ForceUpdate" when result.MarketLink == "": patchText.SetKeyArgs(result.OtherVersion); break;
            case "ForceUpdate": MessageBoxes.Ask(new("Admin:ForceUpdate"), OpenMarket); break;
            case "ServerDown": MessageBoxes.Ask(new("Admin:ServerDown"), ZURAdmin.QuitApp); break;
            default: MessageBoxes.Ask(new("Admin:UnknownError"), ZURAdmin.QuitApp); break;
        }

        void OpenMarket() => OpenPage(result.MarketLink);
    }

    void Patch() => currentStep = Run(StartPatch());

    /// <summary>Opens a page in the browser; without a browser the status line shows its address.</summary>
    void OpenPage(string address)
    {
        nowOpenUrl = Device.OpenAddress(address);
        if (!nowOpenUrl && address != "") patchText.Content = address;
    }

    /// <summary>Stops all routines at their next yield, which brings up the retry button.</summary>
    void Halt(string words)
    {
        patchText.Content = words;
        StopRoutines();
    }
}
