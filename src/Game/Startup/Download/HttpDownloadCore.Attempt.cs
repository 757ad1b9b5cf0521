using System.Net;

namespace Velmora.Startup;

// One attempt: the last bytes that are here are fetched again and compared, the rest follows them.
public sealed partial class HttpDownloadCore
{
    const int LongestOverlap = 10;

    /// <summary>Large enough that a fast line does not wait for us.</summary>
    const int BufferSize = 256 << 10;
    static readonly TimeSpan answerTime = TimeSpan.FromSeconds(60), readTime = TimeSpan.FromSeconds(10);

    string FileName => Path.GetFileName(fileInfo.cdnFileInfo!.path);

    async Task Attempt(CancellationToken cancelled)
    {
        await Pauses(cancelled);
        Debug.Log("download start : " + fileInfo.remoteUrl);
        localFileSize = File.Exists(fileInfo.localSavePath) ? new FileInfo(fileInfo.localSavePath).Length : 0;
        var seam = ReadEnd(fileInfo.localSavePath, (int)Math.Min(LongestOverlap, localFileSize));

        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        limit.CancelAfter(answerTime);
        try
        {
            using var answer = await WebStream.Open(Address, (localFileSize - seam.Length, fileInfo.cdnFileInfo!.size), !DisableAutoRedirect, limit.Token);
            Check(answer, seam.Length);
            _UpdateLastSuccessTime();
            await Read(answer.Body, seam, limit, cancelled);
        }
        catch (OperationCanceledException) when (!cancelled.IsCancellationRequested) { throw new TimeoutException("No answer from " + fileInfo.remoteUrl); }

        if (localFileSize != fileInfo.cdnFileInfo.size) throw new InvalidDataException("Download not complete " + FileName);
        OnComplete();
        Debug.Log("download end : " + fileInfo.remoteUrl);
    }

    /// <summary>After a file that does not fit, one that no cache between here and the server can know.</summary>
    string Address => fileNoMatchCount % NOMATCH_FILEDELETE_COUNT is > 0 and var number ? $"{fileInfo.remoteUrl}?no={number}" : fileInfo.remoteUrl;

    void Check(WebStream answer, int overlap)
    {
        ThrowUnlessGood(answer, fileInfo.remoteUrl);
        if (fileInfo.cdnFileInfo!.size is > 0 and var size && answer.Length - overlap + localFileSize != size) throw new InvalidDataException("CDN File Error : " + FileName);
    }

    /// <summary>Also for the small files, which the patch scene fetches by itself.</summary>
    internal static void ThrowUnlessGood(WebStream answer, string address)
    {
        if (answer.Status == (int)HttpStatusCode.Found) throw new RedirectNotAllowedException(answer.Location);
        if (answer.Status is not ((int)HttpStatusCode.OK or (int)HttpStatusCode.PartialContent))
            throw new HttpRequestException($"Unexpected response(http) status code: ({answer.Status}) {(HttpStatusCode)answer.Status}.\n{address}");
    }

    async Task Read(Stream body, byte[] seam, CancellationTokenSource limit, CancellationToken cancelled)
    {
        // Without a buffer of its own the file is always as long as what has come.
        using var file = new FileStream(fileInfo.localSavePath, localFileSize > 0 ? FileMode.Append : FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        var buffer = new byte[BufferSize];
        int toCompare = seam.Length;
        while (true)
        {
            if (Pause)
            {
                limit.CancelAfter(Timeout.InfiniteTimeSpan);
                await Pauses(cancelled);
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
            _UpdateLastSuccessTime();
        }
    }

    static async Task Pauses(CancellationToken cancelled)
    {
        while (Pause)
        {
            await Task.Delay(RetryPause, cancelled);
            _UpdateLastSuccessTime();
        }
    }

    void Compare(ReadOnlySpan<byte> come, ReadOnlySpan<byte> here)
    {
        if (come.SequenceEqual(here)) return;
        fileNoMatchCount++;
        throw new CdnBadReadException();
    }

    void Keep(FileStream file, ReadOnlySpan<byte> come)
    {
        file.Write(come);
        Interlocked.Add(ref localFileSize, come.Length);
        Interlocked.Add(ref downloadByte, come.Length);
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
