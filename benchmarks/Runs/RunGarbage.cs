using System.Runtime;

namespace Velmora.Benchmarks;

/// <summary>
/// Counts what the main thread allocates while a chapter's stages are fought: kills, drops and HUD included.
/// A frame in which a unit is born does not count, nor the one after.
/// </summary>
sealed class RunGarbage
{
    readonly HashSet<long> units = [];
    long bytes;
    int frames, sinceBirth;

    /// <summary>
    /// The bytes allocated in a frame. The second run counts: in the
    /// first one, code that runs for the first time sets itself up.
    /// </summary>
    public static double BytesAFrame(Trial trial)
    {
        // A background collection books the unused rest of each thread's allocation buffer as allocated.
        GCSettings.LatencyMode = GCLatencyMode.Batch;
        try { return OfSecondRun(trial); }
        finally { GCSettings.LatencyMode = GCLatencyMode.Interactive; }
    }

    static double OfSecondRun(Trial trial)
    {
        using var game = new TrialGame(trial);
        var first = new WatchedRun(game, trial.Chapter);
        first.PlayUntil(() => WatchedRun.IsWon, WatchedRun.Hurry);
        first.ReturnToLobby(WatchedRun.Hurry);

        var garbage = new RunGarbage();
        new WatchedRun(game, trial.Chapter).PlayUntil(() => WatchedRun.IsWon, garbage.PlayFrame);
        return (double)garbage.bytes / garbage.frames;
    }

    void PlayFrame()
    {
        bool wasFighting = WatchedRun.IsFighting;
        int waves = WavesBegun;
        long before = GC.GetAllocatedBytesForCurrentThread();
        WatchedRun.Hurry();
        long made = GC.GetAllocatedBytesForCurrentThread() - before;

        sinceBirth = HasNewUnit() || WavesBegun != waves ? 0 : sinceBirth + 1;
        if (!wasFighting || !WatchedRun.IsFighting || sinceBirth < 2) return;
        bytes += made;
        frames++;
    }

    static int WavesBegun => Stage.StageSpawnManager.Instance?.nextSpawnIndex ?? 0;

    bool HasNewUnit()
    {
        int known = units.Count;
        foreach (var unit in Entity.activeEntities) units.Add(unit.uid);
        return units.Count > known;
    }
}
