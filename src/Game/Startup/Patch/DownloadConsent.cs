using Velmora.Net;
using Velmora.Ui;

namespace Velmora.Startup;

using static Velmora_PatchScene;

/// <summary>
/// The player's consent to what a download costs. Where a store demands it, the download is paused until he has seen
/// its size. It uses a metered network only when he agrees.
/// </summary>
/// <param name="reachability">Tells which network the device has now.</param>
sealed class DownloadConsent(Func<Reachability> reachability)
{
    EDownloadOption LTEUseConfirm;
    UIMessageBox_YesNo? LTEConfirmMsgBox;

    public bool IsSizeConfirmed { get; private set; }

    /// <summary>
    /// Whether the device is on a metered network, and the player has not said yet if the download may use it.
    /// </summary>
    public bool MustAskAboutCarrier => LTEUseConfirm == EDownloadOption.None && IsOnCarrier;

    public bool IsOnCarrier => reachability() == Reachability.Carrier;

    public IEnumerator<Wait?> ConfirmSize(string size)
    {
        LTEConfirmMsgBox = MessageBoxes.Ask(new("System_FileDownloader_013_2", size), null);
        while (LTEConfirmMsgBox) yield return null;
        IsSizeConfirmed = true;
        Hold(false);
    }

    /// <summary>
    /// Asks whether the download may use a metered network. The question closes unanswered when the device joins a
    /// local one.
    /// </summary>
    public IEnumerator<Wait?> LTEConfirm(string downloadSize)
    {
        Hold(true);
        yield return null;
        LTEConfirmMsgBox = MessageBoxes.Ask(new("System_FileDownloader_013", downloadSize),
            onYes: () => Choose(EDownloadOption.LTE, "Patch_LTE"),
            onNo: () => Choose(EDownloadOption.WifiOnly, "Patch_WifiOnly"));
        while (LTEConfirmMsgBox)
        {
            if (reachability() == Reachability.LocalNetwork && !LTEConfirmMsgBox.nowClose)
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

    /// <summary>Call it each frame: a player who has refused a metered network waits for a local one.</summary>
    public void FollowNetwork()
    {
        if (LTEUseConfirm != EDownloadOption.WifiOnly) return;
        if (Patcher.Pause && !IsOnCarrier) Velmora_Analytics.LogEventPatch("Patch_NetworkNotStable");
        Hold(IsOnCarrier);
    }

    static void Hold(bool isHeld)
    {
        if (Patcher.Pause != isHeld) Patcher.Pause = isHeld;
    }
}
