using System.Text;

namespace Velmora.Engine;

/// <summary>
/// An HTTP-style request to a remote server, a built-in one or a packaged file; see <see cref="WebRoutes"/>. It runs in
/// the background: poll <see cref="IsDone"/>, or yield it in a routine.
/// </summary>
public sealed class WebRequest(string address, string method = "GET") : Wait
{
    readonly CancellationTokenSource abort = new();
    volatile bool isDone;
    string? text;

    public string Address => address;
    public string Method => method;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);
    public byte[]? Body { get; set; }

    /// <summary>Seconds after which the request gives up; 0 = never.</summary>
    public float TimeLimit { get; set; }

    public bool IsDone => isDone;

    /// <summary>The answer's status, as on the web: 200 is good, 404 not there. 0 while there is no answer.</summary>
    public int Status { get; private set; }
    public byte[] Bytes { get; private set; } = [];
    public string Text => text ??= Encoding.UTF8.GetString(Bytes);

    /// <summary>What went wrong, in words; empty when nothing did.</summary>
    public string Error { get; private set; } = "";

    /// <summary>Whether no answer came at all: no connection, or out of time.</summary>
    public bool IsNetworkFailure { get; private set; }

    /// <summary>Whether the server's certificate is not trusted, which counts as a network failure.</summary>
    public bool IsUntrusted { get; private set; }

    /// <summary>Whether the server answered, and refused.</summary>
    public bool IsRefusal => Status >= 400;

    public WebRequest Send()
    {
        _ = Exchange();
        return this;
    }

    /// <summary>Waits until the request is done. Set a time limit first.</summary>
    public WebRequest Complete()
    {
        while (!isDone) Thread.Sleep(1);
        return this;
    }

    async Task Exchange()
    {
        var limit = TimeLimit > 0 ? TimeSpan.FromSeconds(TimeLimit) : Timeout.InfiniteTimeSpan;
        try
        {
            var answering = Task.Run(() => WebRoutes.Answer(this, abort.Token));
            (Status, Bytes) = await answering.WaitAsync(limit).ConfigureAwait(false);
            if (IsRefusal) Error = $"{Address} answered {Status}";
        }
        catch (TimeoutException)
        {
            abort.Cancel();
            Fail($"No answer within {TimeLimit} s");
        }
        catch (HttpRequestException e) when (e.InnerException is UntrustedServerException why)
        {
            IsUntrusted = true;
            Fail(why.Message);
        }
        catch (Exception e) { Fail(e.Message); }
        isDone = true;
    }

    void Fail(string why)
    {
        IsNetworkFailure = true;
        Error = why;
    }

    internal override bool IsOver(in WaitStart since) => isDone;
}
