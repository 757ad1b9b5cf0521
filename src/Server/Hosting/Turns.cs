using Velmora.NetLink;

namespace Velmora.Server;

/// <summary>
/// Gives each remote network a few turns at a time, so that nobody waits behind all that a busy one wants. This program
/// itself need not wait.
/// </summary>
/// <param name="atOnce">How many turns a network may have at the same time.</param>
/// <param name="places">How many may have a turn or wait for one.</param>
sealed class Turns(int atOnce, Quota places)
{
    sealed class Queue(int atOnce)
    {
        public readonly SemaphoreSlim Free = new(atOnce);
        public int Members;
    }

    readonly Dictionary<RemoteNetwork, Queue> queues = [];

    /// <returns>The turn, which ends when it is disposed; null for this program.</returns>
    /// <exception cref="Refusal">Too many are waiting already.</exception>
    public async ValueTask<IDisposable?> Take(RemoteNetwork from, CancellationToken abort = default)
    {
        if (from.IsThisProgram) return null;
        Refusal.Unless(places.TryTake(from), No.Busy);
        var queue = Join(from);
        try { await queue.Free.WaitAsync(abort); }
        catch
        {
            Leave(from, queue);
            throw;
        }
        return new Turn(() =>
        {
            queue.Free.Release();
            Leave(from, queue);
        });
    }

    Queue Join(RemoteNetwork from)
    {
        lock (queues)
        {
            if (!queues.TryGetValue(from, out var queue)) queues[from] = queue = new(atOnce);
            queue.Members++;
            return queue;
        }
    }

    void Leave(RemoteNetwork from, Queue queue)
    {
        lock (queues)
            if (--queue.Members == 0) queues.Remove(from);
        places.GiveBack(from);
    }

    sealed class Turn(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
