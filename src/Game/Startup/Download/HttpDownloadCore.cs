namespace Velmora.Startup;

/// <summary>
/// Fetches one file of a patch. It goes on from what is there already, and tries again after a failure
/// until no download at all has come any further for two minutes.
/// </summary>
public sealed partial class HttpDownloadCore
{
    /// <summary>Milliseconds for the small files, which the patch scene fetches by itself.</summary>
    public const int Request_TimeOut_MS = 30000;

    /// <summary>So often may the bytes at the seam differ before the file is begun anew.</summary>
    const int NOMATCH_FILEDELETE_COUNT = 5;

    const int RetryPause = 100, JoinTime = 1000;

    static long lastSuccess;
    static volatile bool isPaused, staysPut;

    readonly PatchList.PatchFileInfo fileInfo;
    readonly Action<Exception>? onCoreError;
    readonly Action<HttpDownloadCore>? onCoreComplete;
    readonly SemaphoreSlim? semaphore;
    readonly CancellationTokenSource cancel = new();

    Task? worker;
    int fileNoMatchCount;
    long localFileSize, downloadByte;
    volatile bool isComplete, hasFailed;

    static HttpDownloadCore() => Runtime.Ended += () => (Pause, DisableAutoRedirect) = (false, false);

    /// <summary>Holds all downloads.</summary>
    public static bool Pause { get => isPaused; set => isPaused = value; }

    /// <summary>Servers may not send the downloads elsewhere.</summary>
    public static bool DisableAutoRedirect { get => staysPut; set => staysPut = value; }

    /// <summary>How long all downloads may stand still before they give up.</summary>
    public static TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(120);

    /// <param name="bStart">Begin at once.</param>
    /// <param name="onCoreError_">Told of the failure that ends it, on any thread like the next one.</param>
    /// <param name="semaphore_">Lets only some work at the same time.</param>
    public HttpDownloadCore(PatchList.PatchFileInfo fileInfo_, bool bStart, Action<Exception>? onCoreError_ = null, Action<HttpDownloadCore>? onCoreComplete_ = null, SemaphoreSlim? semaphore_ = null)
    {
        (fileInfo, onCoreError, onCoreComplete, semaphore, localFileSize) = (fileInfo_, onCoreError_, onCoreComplete_, semaphore_, fileInfo_.localsize);
        _UpdateLastSuccessTime();
        if (!bStart) return;
        try { Start(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ZLog.LogException(e);
            Fail(e);
        }
    }

    /// <summary>Part of the file that is here; −1 when its size is not known.</summary>
    public float progress => fileInfo.cdnFileInfo!.size == 0 ? -1 : (float)((double)Volatile.Read(ref localFileSize) / fileInfo.cdnFileInfo.size);

    public bool isDone => isComplete && progress == 1;
    public bool isError => hasFailed;

    /// <summary>Bytes that have come since the last look.</summary>
    public long downloadSize => Interlocked.Exchange(ref downloadByte, 0);

    public void Start()
    {
        CreateDirectory();
        worker = Task.Run(Proc_Download);
    }

    public void Cancel() => cancel.Cancel();

    /// <summary>Waits a moment for its end after <see cref="Cancel"/>.</summary>
    public void ThreadJoin()
    {
        if (worker is not null) Task.WaitAny([worker], JoinTime);
    }

    public void CreateDirectory() => Utils.CreateFilesDirectory(fileInfo.localSavePath);

    async Task Proc_Download()
    {
        try { if (semaphore is not null) await semaphore.WaitAsync(cancel.Token); }
        catch (OperationCanceledException) { return; }

        try { while (!cancel.IsCancellationRequested && !await IsOverAfterAttempt()) await Task.Delay(RetryPause); }
        finally { semaphore?.Release(); }
    }

    async Task<bool> IsOverAfterAttempt()
    {
        try
        {
            await Attempt(cancel.Token);
            return true;
        }
        catch (Exception e) { return _OnError(e); }
    }

    public void OnComplete()
    {
        isComplete = true;
        onCoreComplete?.Invoke(this);
    }

    // ---- failures ----

    /// <returns>True when there is no sense in trying again.</returns>
    public bool _OnError(Exception error)
    {
        if (error is OperationCanceledException) return false;
        if (error is RedirectNotAllowedException || IsDiskFull(error)) return Fail(error);
        if (!cancel.IsCancellationRequested && !_CheckGiveup()) return false;

        if (fileNoMatchCount >= NOMATCH_FILEDELETE_COUNT) File.Delete(fileInfo.localSavePath);
        if (!IsOfConnection(error)) ZLog.LogError(error.ToString());
        return Fail(error);
    }

    bool Fail(Exception error)
    {
        hasFailed = true;
        onCoreError?.Invoke(error);
        return true;
    }

    public bool _CheckGiveup() =>
        !Pause && (fileNoMatchCount >= NOMATCH_FILEDELETE_COUNT || Environment.TickCount64 - Volatile.Read(ref lastSuccess) > Patience.TotalMilliseconds);

    public static void _UpdateLastSuccessTime() => Volatile.Write(ref lastSuccess, Environment.TickCount64);

    /// <summary>By the number that the system gives: that of Unix or of Windows.</summary>
    static bool IsDiskFull(Exception error) => error is IOException { HResult: 28 or unchecked((int)0x80070070) };

    /// <summary>Nothing that a log could help with.</summary>
    static bool IsOfConnection(Exception error) => error is TimeoutException or HttpIOException or HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError or HttpRequestError.ConnectionError or HttpRequestError.ResponseEnded };
}
