using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

// The download's progress and questions: a metered network is used only when the player agrees.
public sealed partial class Velmora_PatchScene
{
    /// <summary>Tell the size before the first download. Some stores demand it.</summary>
    [Authored] public bool asksForSize;

    EDownloadOption LTEUseConfirm;
    UIMessageBox_YesNo? LTEConfirmMsgBox;
    bool isSizeConfirmed;

    bool AsksForSize => asksForSize && !isSizeConfirmed;
    bool MustAskAboutCarrier => LTEUseConfirm == EDownloadOption.None && internetReachability == Reachability.Carrier;

    IEnumerator<Wait?> _UpdateProgress()
    {
        patchText.Content = "start";
        yield return null;
        if (AsksForSize) yield return Run(ConfirmSize(Remaining(patcher!.GetProgress())));

        float textAge = 0;
        while (!patcher!.IsDone() && patcher.error is null)
        {
            var progress = patcher.GetProgress();
            patchProgress.Share = (float)progress.rate;
            if (progress.rate < 1 && MustAskAboutCarrier) yield return Run(LTEConfirm(Remaining(progress)));
            if (LTEUseConfirm == EDownloadOption.WifiOnly) FollowNetwork();

            textAge += Clock.UnscaledFrameTime;
            if (textAge > 1)
            {
                textAge = 0;
                patchText.Content = ProgressLine(progress, patcher.GetDownloadSpeed());
            }
            yield return null;
        }
        yield return Run(Finish());
    }

    static string ProgressLine(Patcher.Progress progress, string speed)
    {
        var (received, total) = (Utils.ByteToString(progress.download), Utils.ByteToString(progress.total));
        return $"{received}/{total} {(float)progress.rate:P1} ({speed})";
    }

    IEnumerator<Wait?> Finish()
    {
        patcher!.CancelDownload();
        patchComplete = patcher.error is null;
        patchText.Content = patcher.error?.Message ?? "Complete";
        if (patchComplete) patchProgress.Share = 1;
        if (patcher.error is RedirectNotAllowedException away)
        {
            yield return Wait.Seconds(1);
            OpenPage(away.openUrl);
            while (nowOpenUrl) yield return null;
        }
        else if (patcher.error is not null) Debug.LogException(patcher.error);
        yield return null;
    }

    IEnumerator<Wait?> ConfirmSize(string size)
    {
        LTEConfirmMsgBox = MessageBoxes.Ask(new("System_FileDownloader_013_2", size), null);
        while (LTEConfirmMsgBox) yield return null;
        isSizeConfirmed = true;
        Hold(false);
    }

    /// <summary>The question closes unanswered when the device joins a local network.</summary>
    IEnumerator<Wait?> LTEConfirm(string downloadSize)
    {
        Hold(true);
        yield return null;
        LTEConfirmMsgBox = MessageBoxes.Ask(new("System_FileDownloader_013", downloadSize),
            onYes: () => Choose(EDownloadOption.LTE, "Patch_LTE"),
            onNo: () => Choose(EDownloadOption.WifiOnly, "Patch_WifiOnly"));
        while (LTEConfirmMsgBox)
        {
            if (internetReachability == Reachability.LocalNetwork && !LTEConfirmMsgBox.nowClose)
            {
                LTEConfirmMsgBox.Close();
                Velmora_Analytics.LogEventPatch("Patch_ReConnetWifi");
            }
            yield return null;
        }
        Hold(false);
    }

    void Choose(EDownloadOption answer, string name)
    {
        LTEUseConfirm = answer;
        Velmora_Analytics.LogEventPatch(name);
    }

    void FollowNetwork()
    {
        bool isHeld = internetReachability == Reachability.Carrier;
        if (Patcher.Pause && !isHeld) Velmora_Analytics.LogEventPatch("Patch_NetworkNotStable");
        Hold(isHeld);
    }

    static void Hold(bool isHeld)
    {
        if (Patcher.Pause != isHeld) Patcher.Pause = isHeld;
    }

    static string Remaining(Patcher.Progress progress) => Utils.ByteToString(progress.total - progress.download);
}
