namespace Velmora.Engine;

/// <summary>For what takes longer than a frame: packing, decoding, reading.</summary>
public static class Background
{
    static int unfinished;

    /// <summary>Whether any work or load has not ended yet.</summary>
    public static bool IsBusy => Volatile.Read(ref unfinished) > 0;

    public static BackgroundWork<T> Run<T>(Func<T> work) => new(work);

    public static BackgroundWork<bool> Run(Action work) => new(() => { work(); return true; });

    internal static Task<T> Start<T>(Func<T> work)
    {
        Interlocked.Increment(ref unfinished);
        return Task.Run(() =>
        {
            try { return work(); }
            finally { Interlocked.Decrement(ref unfinished); }
        });
    }
}
