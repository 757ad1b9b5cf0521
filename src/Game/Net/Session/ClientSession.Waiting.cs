namespace Velmora.Net;

// The wait spinner covers the screen until every awaited answer has arrived.
public sealed partial class ClientSession
{
    static readonly PerRun<Dictionary<string, int>> waiting = new(() => []);
    static Dictionary<string, int> waitingCount => waiting.Value;

    public static bool IsWaiting => waitingCount.Count > 0;

    public static void IncWaitingCount(Type? type) => IncWaitingCount(type?.Name);

    /// <param name="name">The name of an answer, or of any other slow operation.</param>
    public static void IncWaitingCount(string? name)
    {
        if (string.IsNullOrEmpty(name)) return;
        waitingCount[name] = waitingCount.GetValueOrDefault(name) + 1;
        _UpdateWaitingUI();
    }

    public static void DecWaitingCount(string name)
    {
        if (!waitingCount.TryGetValue(name, out int count)) return;
        if (count > 1) waitingCount[name] = count - 1; else waitingCount.Remove(name);
        _UpdateWaitingUI();
    }

    /// <summary>Whether the answer to a request is still to come. An error is an answer too.</summary>
    public static bool IsWaitingFor(string name) => waitingCount.ContainsKey(name);

    public static void _UpdateWaitingUI() => Screen?.ShowWaiting(IsWaiting);
}
