using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

// How far the download is, and what it asks: a network that costs money is used only when the player agrees.
public sealed partial class Velmora_PatchScene
{
    /// <summary>Tell the size before the first download. Some stores demand it.</summary>
    [Authored] public bool asksForSize;

    EDownloadOption LTEUseConfirm;
    UIMessageBox_YesNo? LTEConfirmMsgBox;
    bool isSizeConfirmed;

    bool AsksForSize => asksForSize && !isSizeConfirmed;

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
            if (progress.rate < 1 && LTEUseConfirm == EDownloadOption.None && internetReachability == Reachability.Carrier) yield return Run(LTEConfirm(Remaining(progress)));
            if (LTEUseConfirm == EDownloadOption.WifiOnly) FollowNetwork();

            textAge += Clock.UnscaledFrameTime;
            if (textAge > 1)
            {
                textAge = 0;
                patchText.Content = $"{Utils.ByteToString(progress.download)}/{Utils.ByteToString(progress.total)} {(float)progress.rate:P1} ({patcher.GetDownloadSpeed()})";
            }
            yield return null;
        }
        yield return Run(Finish());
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
        LTEConfirmMsgBox = Ask(new("System_FileDownloader_013_2", size), null);
        while (LTEConfirmMsgBox) yield return null;
        isSizeConfirmed = true;
        Hold(false);
    }

    /// <summary>Asks again, later, when the device has come to another network meanwhile.</summary>
    IEnumerator<Wait?> LTEConfirm(string downloadSize)
    {
        Hold(true);
        yield return null;
        LTEConfirmMsgBox = Ask(new("System_FileDownloader_013", downloadSize), () => Choose(EDownloadOption.LTE, "Patch_LTE"), () => Choose(EDownloadOption.WifiOnly, "Patch_WifiOnly"));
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
