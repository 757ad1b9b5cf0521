using Velmora.Net;

namespace Velmora.Startup;

/// <summary>
/// Fetches the files of a patch, some at the same time. First ask <see cref="PrepareDownloadAsync"/> what is missing, then start, look at
/// the progress frame by frame, and cancel at the end in any case.
/// </summary>
public sealed partial class Patcher
{
    /// <param name="total">Bytes that were missing at the start.</param>
    /// <param name="download">Bytes that have come since.</param>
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

    /// <summary>Holds the downloads of all patchers.</summary>
    public static bool Pause
    {
        get => HttpDownloadCore.Pause;
        set
        {
            Velmora_Analytics.LogEventPatch(value ? "Patch_DownLoadThread_Pause" : "Patch_DownLoadThread_Ing");
            HttpDownloadCore.Pause = value;
        }
    }

    /// <param name="threadCount">How many files at the same time.</param>
    public void StartDownload(int threadCount, PatchList patchList)
    {
        progress = new(patchList.GetTotalPatchSize(), 0);
        var semaphore = new SemaphoreSlim(threadCount);
        downloadList = [.. patchList.files.Select(file => new HttpDownloadCore(file, true, OnCoreError, OnCoreComplete, semaphore))];
    }

    public void OnCoreError(Exception error_) => error = error_;
    public void OnCoreComplete(HttpDownloadCore core) => Interlocked.Increment(ref downloadCompleteCount);

    public bool IsDone() => downloadList.TrueForAll(static d => d.isDone);

    /// <summary>Counts what has come since the last call.</summary>
    public Progress GetProgress()
    {
        long come = 0;
        foreach (var download in downloadList) come += download.downloadSize;
        tempDownloadSizeForSpeed += come;
        return progress = progress with { download = progress.download + come };
    }

    /// <summary>Bytes a second since the last call, as a text.</summary>
    public string GetDownloadSpeed()
    {
        var now = DateTime.UtcNow;
        var (since, bytes) = (dtLastSpeedCheck, tempDownloadSizeForSpeed);
        dtLastSpeedCheck = now;
        if (since == default) return "0 Kb";
        tempDownloadSizeForSpeed = 0;
        return Utils.ByteToString((long)(bytes / Math.Max(0.001, (now - since).TotalSeconds)));
    }

    /// <summary>Ends all downloads. What has come stays, for the next time.</summary>
    public void CancelDownload()
    {
        foreach (var download in downloadList) download.Cancel();
        foreach (var download in downloadList) download.ThreadJoin();
        downloadList = [];
    }
}
