namespace Velmora.Startup;

/// <summary>
/// Downloads one file of a patch. It resumes a partial file, and retries after a failure
/// until no download has made any progress for two minutes.
/// </summary>
public sealed partial class HttpDownloadCore
{
    /// <summary>Milliseconds after which a small file, which the patch scene loads itself, counts as lost.</summary>
    public const int Request_TimeOut_MS = 30000;

    /// <summary>The number of mismatches at the seam after which the partial file is deleted.</summary>
    const int NOMATCH_FILEDELETE_COUNT = 5;

    const int RetryPause = 100, JoinTime = 1000;

    static readonly PerRun<long> lastSuccess = new();
    static readonly PerRun<bool> isPaused = new(), refusesRedirects = new();
    static readonly PerRun<TimeSpan> patience = new(TimeSpan.FromSeconds(120));

    readonly PatchList.PatchFileInfo fileInfo;
    readonly Action<Exception>? onCoreError;
    readonly Action<HttpDownloadCore>? onCoreComplete;
    readonly SemaphoreSlim? semaphore;
    readonly CancellationTokenSource cancel = new();

    Task? worker;
    int fileNoMatchCount;
    long localFileSize, downloadByte;
    volatile bool isComplete, hasFailed;

    /// <summary>Pauses all downloads.</summary>
    public static bool Pause
    {
        get => Volatile.Read(ref isPaused.Value);
        set => Volatile.Write(ref isPaused.Value, value);
    }

    /// <summary>An HTTP redirect is an error, and is not followed.</summary>
    public static bool DisableAutoRedirect
    {
        get => Volatile.Read(ref refusesRedirects.Value);
        set => Volatile.Write(ref refusesRedirects.Value, value);
    }

    /// <summary>How long all downloads may stall before they give up.</summary>
    public static ref TimeSpan Patience => ref patience.Value;

    /// <param name="bStart">The download begins at once.</param>
    /// <param name="onCoreError_">Gets the failure that ends it. Both callbacks may run on any thread.</param>
    /// <param name="semaphore_">Limits how many downloads run at once.</param>
    public HttpDownloadCore(
        PatchList.PatchFileInfo fileInfo_, bool bStart, Action<Exception>? onCoreError_ = null,
        Action<HttpDownloadCore>? onCoreComplete_ = null, SemaphoreSlim? semaphore_ = null)
    {
        (fileInfo, localFileSize) = (fileInfo_, fileInfo_.localsize);
        (onCoreError, onCoreComplete, semaphore) = (onCoreError_, onCoreComplete_, semaphore_);
        _UpdateLastSuccessTime();
        if (!bStart) return;
        try { Start(); }
        catch (Exception e) when (e.IsFileError())
        {
            ZLog.LogException(e);
            Fail(e);
        }
    }

    /// <summary>How much of the file is downloaded, 0 to 1; −1 when its size is not known.</summary>
    public float progress => FullSize == 0 ? -1 : (float)((double)Volatile.Read(ref localFileSize) / FullSize);

    public bool isDone => isComplete && progress == 1;
    public bool isError => hasFailed;

    /// <summary>Bytes received since this was last read.</summary>
    public long downloadSize => Interlocked.Exchange(ref downloadByte, 0);

    public void Start()
    {
        CreateDirectory();
        worker = Task.Run(Proc_Download);
    }

    public void Cancel() => cancel.Cancel();

    /// <summary>Waits a moment for the download to end after <see cref="Cancel"/>.</summary>
    public void ThreadJoin()
    {
        if (worker is not null) Task.WaitAny([worker], JoinTime);
    }

    public void CreateDirectory() => Utils.CreateFilesDirectory(fileInfo.localSavePath);

    async Task Proc_Download()
    {
        try { if (semaphore is not null) await semaphore.WaitAsync(cancel.Token); }
        catch (OperationCanceledException) { return; }

        try
        {
            while (!cancel.IsCancellationRequested && !await IsOverAfterAttempt()) await Task.Delay(RetryPause);
        }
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

    /// <summary>Handles a failure of the download.</summary>
    /// <returns>True when there is no sense in trying again.</returns>
    public bool _OnError(Exception error)
    {
        if (error is OperationCanceledException) return false;
        if (error is RedirectNotAllowedException || IsDiskFull(error)) return Fail(error);
        if (!cancel.IsCancellationRequested && !_CheckGiveup()) return false;

        if (fileNoMatchCount >= NOMATCH_FILEDELETE_COUNT) File.Delete(fileInfo.localSavePath);
        if (!IsConnectionError(error)) ZLog.LogError(error.ToString());
        return Fail(error);
    }

    bool Fail(Exception error)
    {
        hasFailed = true;
        onCoreError?.Invoke(error);
        return true;
    }

    public bool _CheckGiveup() => !Pause && (fileNoMatchCount >= NOMATCH_FILEDELETE_COUNT || HasStalled);

    static bool HasStalled =>
        Environment.TickCount64 - Volatile.Read(ref lastSuccess.Value) > Patience.TotalMilliseconds;

    public static void _UpdateLastSuccessTime() => Volatile.Write(ref lastSuccess.Value, Environment.TickCount64);

    /// <summary>Whether the disk is full: ENOSPC on Unix, ERROR_DISK_FULL on Windows.</summary>
    static bool IsDiskFull(Exception error) => error is IOException { HResult: 28 or unchecked((int)0x80070070) };

    /// <summary>Whether the error is ordinary network trouble, which is not worth logging.</summary>
    static bool IsConnectionError(Exception error) => error switch
    {
        TimeoutException or HttpIOException => true,
        HttpRequestException request => request.HttpRequestError is HttpRequestError.NameResolutionError
            or HttpRequestError.ConnectionError or HttpRequestError.ResponseEnded,
        _ => false,
    };
}
