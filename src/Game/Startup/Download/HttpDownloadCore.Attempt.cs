using System.Net;

namespace Velmora.Startup;

// One download attempt. It resumes a little before the end of the local file, and compares that overlap (the seam)
// to be sure that the server still has the same file.
public sealed partial class HttpDownloadCore
{
    const int LongestOverlap = 10;

    /// <summary>Large enough not to slow a fast connection down.</summary>
    const int BufferSize = 256 << 10;
    static readonly TimeSpan answerTime = TimeSpan.FromSeconds(60), readTime = TimeSpan.FromSeconds(10);

    string FileName => Path.GetFileName(fileInfo.cdnFileInfo!.path);
    long FullSize => fileInfo.cdnFileInfo!.size;

    async Task Attempt(CancellationToken cancelled)
    {
        await WaitWhilePaused(cancelled);
        Debug.Log("download start : " + fileInfo.remoteUrl);
        localFileSize = File.Exists(fileInfo.localSavePath) ? new FileInfo(fileInfo.localSavePath).Length : 0;
        var seam = ReadEnd(fileInfo.localSavePath, (int)Math.Min(LongestOverlap, localFileSize));

        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        limit.CancelAfter(answerTime);
        try
        {
            var range = (localFileSize - seam.Length, FullSize);
            using var answer = await WebStream.Open(Address, range, !DisableAutoRedirect, limit.Token);
            Check(answer, seam.Length);
            await Read(answer.Body, seam, limit, cancelled);
        }
        catch (OperationCanceledException) when (!cancelled.IsCancellationRequested)
        {
            throw new TimeoutException("No answer from " + fileInfo.remoteUrl);
        }

        if (localFileSize != FullSize) throw new InvalidDataException("Download not complete " + FileName);
        OnComplete();
        Debug.Log("download end : " + fileInfo.remoteUrl);
    }

    /// <summary>The address to ask. After a mismatch at the seam it gets a query, to bypass caches.</summary>
    string Address
    {
        get
        {
            int mismatches = fileNoMatchCount % NOMATCH_FILEDELETE_COUNT;
            return mismatches > 0 ? $"{fileInfo.remoteUrl}?no={mismatches}" : fileInfo.remoteUrl;
        }
    }

    void Check(WebStream answer, int overlap)
    {
        ThrowUnlessGood(answer, fileInfo.remoteUrl);
        var sizeAfterwards = localFileSize - overlap + answer.Length;
        if (FullSize > 0 && sizeAfterwards != FullSize) throw new InvalidDataException("CDN File Error : " + FileName);
    }

    /// <summary>
    /// Throws unless the answer is good. The small files, which the patch scene fetches by itself, use this too.
    /// </summary>
    internal static void ThrowUnlessGood(WebStream answer, string address)
    {
        var status = (HttpStatusCode)answer.Status;
        if (status is HttpStatusCode.OK or HttpStatusCode.PartialContent) return;
        if (status == HttpStatusCode.Found) throw new RedirectNotAllowedException(answer.Location);
        var message = $"Unexpected response(http) status code: ({answer.Status}) {status}.\n{address}";
        throw new HttpRequestException(message);
    }

    async Task Read(Stream body, byte[] seam, CancellationTokenSource limit, CancellationToken cancelled)
    {
        // The file is written without a buffer, so that its length always equals the bytes received.
        var mode = localFileSize > 0 ? FileMode.Append : FileMode.Create;
        using var file =
            new FileStream(fileInfo.localSavePath, mode, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        var buffer = new byte[BufferSize];
        int toCompare = seam.Length;
        while (true)
        {
            if (Pause)
            {
                limit.CancelAfter(Timeout.InfiniteTimeSpan);
                await WaitWhilePaused(cancelled);
            }
            limit.CancelAfter(readTime);
            int count = await body.ReadAsync(buffer.AsMemory(0, toCompare > 0 ? toCompare : BufferSize), limit.Token);
            if (count == 0) return;

            if (toCompare > 0)
            {
                Compare(buffer.AsSpan(0, count), seam.AsSpan(seam.Length - toCompare, count));
                toCompare -= count;
            }
            else Keep(file, buffer.AsSpan(0, count));
        }
    }

    static async Task WaitWhilePaused(CancellationToken cancelled)
    {
        while (Pause)
        {
            await Task.Delay(RetryPause, cancelled);
            _UpdateLastSuccessTime();
        }
    }

    void Compare(ReadOnlySpan<byte> received, ReadOnlySpan<byte> local)
    {
        if (received.SequenceEqual(local)) return;
        fileNoMatchCount++;
        throw new CdnBadReadException();
    }

    /// <summary>Writes what has been received. Only that is progress: a server also answers when the disk refuses.</summary>
    void Keep(FileStream file, ReadOnlySpan<byte> received)
    {
        file.Write(received);
        _UpdateLastSuccessTime();
        Interlocked.Add(ref localFileSize, received.Length);
        Interlocked.Add(ref downloadByte, received.Length);
    }

    static byte[] ReadEnd(string path, int count)
    {
        if (count == 0) return [];
        using var file = File.OpenRead(path);
        file.Seek(-count, SeekOrigin.End);
        var end = new byte[count];
        file.ReadExactly(end);
        return end;
    }
}
