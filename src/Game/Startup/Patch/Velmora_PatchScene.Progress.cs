/*
 * Watches a running download and shows how it goes until it is done or fails. Download starts the
 * patcher and runs _UpdateProgress, which asks about the size, follows the network each frame and
 * ends with Finish. Success is not reported here: Download reads patcher.error afterwards.
 */
namespace Velmora.Startup;

// The download's progress, and how it ends.
public sealed partial class Velmora_PatchScene
{
    /// <summary>The player is told the size before the first download, and asked. Some stores demand it.</summary>
    [Authored] public bool asksForSize;

    readonly DownloadConsent consent;

    /// <summary>
    /// Passed as a function, so each check reads the network of that moment.
    /// </summary>
    public Velmora_PatchScene() => consent = new(() => internetReachability);

    /// <summary>
    /// The consent lives as long as the scene, so a confirmed size is not asked for again in later
    /// passes.
    /// </summary>
    bool AsksForSize => asksForSize && !consent.IsSizeConfirmed;

    IEnumerator<Wait?> _UpdateProgress()
    {
        patchText.Content = "start";
        yield return null;
        if (AsksForSize) yield return Run(consent.ConfirmSize(Remaining(patcher!.GetProgress())));

        float textAge = 0;
        while (!patcher!.IsDone() && patcher.error is null)
        {
            var progress = patcher.GetProgress();
            patchProgress.Share = (float)progress.rate;
            // This loop stands still while the question is open. Nothing is asked once the rate
            // has reached 1.
            if (progress.rate < 1 && consent.MustAskAboutCarrier)
                yield return Run(consent.LTEConfirm(Remaining(progress)));
            consent.FollowNetwork();

            textAge += Clock.UnscaledFrameTime;
            // Renewed about once a second, while the bar moves each frame.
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
        var received = Utils.ByteToString(progress.download);
        var total = Utils.ByteToString(progress.total);
        return $"{received}/{total} {(float)progress.rate:P1} ({speed})";
    }

    IEnumerator<Wait?> Finish()
    {
        patcher!.CancelDownload();
        patchText.Content = patcher.error?.Message ?? "Complete";
        if (patcher.error is null) patchProgress.Share = 1;
        if (patcher.error is RedirectNotAllowedException away)
        {
            // Leaves the error readable for a second, since OpenPage may replace it with the
            // address.
            yield return Wait.Seconds(1);
            OpenPage(away.openUrl);
            while (nowOpenUrl) yield return null;
        }
        else if (patcher.error is not null) Debug.LogException(patcher.error);
        yield return null;
    }

    static string Remaining(Patcher.Progress progress) => Utils.ByteToString(progress.total - progress.download);
}
