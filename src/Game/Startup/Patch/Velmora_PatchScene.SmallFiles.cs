/*
 * Fetches the version file and the bundle list, which are small enough to be held in memory.
 * DownloadPatchFile repeats Fetch until it succeeds, so its caller may read the local file right
 * after it.
 */
namespace Velmora.Startup;

public sealed partial class Velmora_PatchScene
{
    const int MostTries = 10;

    /// <summary>Downloads a small file in one piece. Too many failures halt the patch.</summary>
    IEnumerator<Wait?> DownloadPatchFile(string remote, string local)
    {
        for (int errorCount = 0; ;)
        {
            // Further tries have a query in the address, to bypass caches.
            var fetching = Fetch(errorCount == 0 ? remote : $"{remote}?index{errorCount % 3}", local);
            yield return Wait.For(fetching);
            if (fetching.Exception?.InnerException is not { } failure) yield break;

            if (failure is RedirectNotAllowedException away)
            {
                patchText.Content = "redirection not allowed";
                OpenPage(away.openUrl);
                while (nowOpenUrl) yield return null;
            }
            // A refused redirection counts as a failure too. The tenth failure halts the patch,
            // and the routine ends at the wait below.
            if (++errorCount == MostTries)
            {
                Debug.LogException(failure);
                Halt("error : " + Path.GetFileName(local));
            }
            yield return Wait.Seconds(2);
        }
    }

    static Task Fetch(string address, string local) => Task.Run(async () =>
    {
        using var limit = new CancellationTokenSource(HttpDownloadCore.Request_TimeOut_MS);
        // A cancelled task has no Exception, and DownloadPatchFile would take it for a success.
        // Timeouts are therefore turned into a TimeoutException.
        try
        {
            using var answer = await WebStream.Open(address, null, !HttpDownloadCore.DisableAutoRedirect, limit.Token);
            HttpDownloadCore.ThrowUnlessGood(answer, address);
            using var body = new MemoryStream();
            await answer.Body.CopyToAsync(body, limit.Token);
            // Checked before writing, so a cut-off answer does not replace an earlier local file.
            if (body.Length != answer.Length) throw new InvalidDataException("down load file not match");
            File.WriteAllBytes(local, body.ToArray());
        }
        catch (OperationCanceledException) { throw new TimeoutException("No answer from " + address); }
    });
}
