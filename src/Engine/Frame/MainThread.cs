using System.Collections.Concurrent;

namespace Velmora.Engine;

/// <summary>The game's main thread. Other threads post actions to it, which run in order.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> posted = new();

    /// <summary>Runs the action on the main thread, at the beginning of a frame. Callable from any thread.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    internal static void Clear() => posted.Clear();

    internal static void RunPosted()
    {
        // Only what has arrived by now is run: an action that posts another one must not hold the frame.
        for (int n = posted.Count; n > 0 && posted.TryDequeue(out var action); n--)
            try { action(); } catch (Exception e) { Log.Exception(e); }
    }
}
