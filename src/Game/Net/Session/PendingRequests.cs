namespace Velmora.Net;

/// <summary>
/// The requests without an answer yet, and who gets the answers. The server answers in the order of the requests.
/// </summary>
sealed class PendingRequests
{
    /// <param name="Answer">The type name of the answer.</param>
    public readonly record struct Request(string Answer, Action? OnFail = null, Action<string>? OnRefused = null);

    readonly List<Request> requests = [];

    /// <summary>The callbacks that wait for an answer, by the type name of the answer.</summary>
    readonly Dictionary<string, Action<BaseACK>> action = [];

    public bool IsEmpty => requests.Count == 0;

    public void Add(Request request) => requests.Add(request);

    /// <summary>Sets the callback for the next answer of that type, in place of one that still waits.</summary>
    public void SetCallback(string answer, Action<BaseACK> callback) => action[answer] = callback;

    /// <summary>
    /// Takes an answer that has arrived. Its request and callback are removed before anybody is called, since a
    /// callback may send the same request again.
    /// </summary>
    /// <returns>The oldest request with that answer, and the callback if there is one.</returns>
    public (Request Request, Action<BaseACK>? Callback) Close(string answer)
    {
        action.Remove(answer, out var callback);
        int index = requests.FindIndex(request => request.Answer == answer);
        if (index < 0) return (default, callback);

        var oldest = requests[index];
        requests.RemoveAt(index);
        return (oldest, callback);
    }

    /// <summary>Gives up all requests, when no answer will come any more.</summary>
    /// <returns>The requests that have failed by this.</returns>
    public Request[] CloseAll()
    {
        var failed = requests.ToArray();
        requests.Clear();
        action.Clear();
        return failed;
    }
}
