using Velmora.Net;

namespace Velmora.Startup;

/// <summary>
/// Downloads the files of a patch, several at once. Ask <see cref="PrepareDownloadAsync"/> what is missing, start,
/// poll the progress each frame, and always cancel at the end.
/// </summary>
public sealed partial class Patcher
{
    /// <param name="total">The bytes that were missing at the start.</param>
    /// <param name="download">The bytes that have been received since.</param>
    public readonly record struct Progress(long total, long download)
    {
        public double rate => total == 0 ? 1 : (double)download / total;
    }

    List<HttpDownloadCore> downloadList = [];
    Progress progress;
    long tempDownloadSizeForSpeed;
    DateTime dtLastSpeedCheck;
    int downloadCompleteCount;
    Exception? _error;

    /// <summary>The first failure that ended a download. The others go on.</summary>
    public Exception? error
    {
        get => Volatile.Read(ref _error);
        set => Interlocked.CompareExchange(ref _error, value, null);
    }

    public bool done => Volatile.Read(ref downloadCompleteCount) == downloadList.Count;

    /// <summary>Pauses the downloads of all patchers.</summary>
    public static bool Pause
    {
        get => HttpDownloadCore.Pause;
        set
        {
            Velmora_Analytics.LogEventPatch(value ? "Patch_DownLoadThread_Pause" : "Patch_DownLoadThread_Ing");
            HttpDownloadCore.Pause = value;
        }
    }

    /// <param name="threadCount">How many files are downloaded at the same time.</param>
    public void StartDownload(int threadCount, PatchList patchList)
    {
        progress = new(patchList.GetTotalPatchSize(), 0);
        var semaphore = new SemaphoreSlim(threadCount);
        HttpDownloadCore Begin(PatchList.PatchFileInfo file) =>
            new(file, bStart: true, OnCoreError, OnCoreComplete, semaphore);
        downloadList = [.. patchList.files.Select(Begin)];
    }

    public void OnCoreError(Exception error_) => error = error_;
    public void OnCoreComplete(HttpDownloadCore core) => Interlocked.Increment(ref downloadCompleteCount);

    public bool IsDone() => downloadList.TrueForAll(static d => d.isDone);

    /// <summary>How far the download is, counting the bytes received since the last call.</summary>
    public Progress GetProgress()
    {
        long received = 0;
        foreach (var download in downloadList) received += download.downloadSize;
        tempDownloadSizeForSpeed += received;
        return progress = progress with { download = progress.download + received };
    }

    /// <summary>The speed of the download since the last call, as a text.</summary>
    public string GetDownloadSpeed()
    {
        var now = DateTime.UtcNow;
        var since = dtLastSpeedCheck;
        long bytes = tempDownloadSizeForSpeed;
        dtLastSpeedCheck = now;
        if (since == default) return "0 Kb";
        tempDownloadSizeForSpeed = 0;
        return Utils.ByteToString((long)(bytes / Math.Max(0.001, (now - since).TotalSeconds)));
    }

    /// <summary>Ends all downloads. Partial files stay, to be resumed.</summary>
    public void CancelDownload()
    {
        foreach (var download in downloadList) download.Cancel();
        foreach (var download in downloadList) download.ThreadJoin();
        downloadList = [];
    }
}
