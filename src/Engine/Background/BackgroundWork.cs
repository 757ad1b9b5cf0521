namespace Velmora.Engine;

/// <summary>
/// Work on another thread. Poll <see cref="IsDone"/>, yield it in a routine, or continue with <see cref="Then"/>.
/// </summary>
/// <remarks>It must leave engine objects alone: they belong to the main thread.</remarks>
public sealed class BackgroundWork<T> : Wait
{
    readonly Task<T> task;

    internal BackgroundWork(Func<T> work) => task = Background.Start(work);

    public bool IsDone => task.IsCompleted;

    /// <summary>Blocks the caller until the work is done, but not longer than that.</summary>
    public bool EndsWithin(long milliseconds) => Task.WaitAny([task], (int)Math.Max(0, milliseconds)) == 0;

    /// <summary>Why it has failed, else null.</summary>
    public Exception? Failure => task.Exception?.InnerException;

    /// <summary>Blocks until the work is done, and rethrows its exception.</summary>
    public T Result => task.GetAwaiter().GetResult();

    /// <summary>
    /// Runs on the main thread, at the beginning of the first frame after the work's end. A failure is logged instead.
    /// </summary>
    public BackgroundWork<T> Then(Action<T> next)
    {
        task.ContinueWith(_ => MainThread.Post(() => next(Result)), TaskScheduler.Default);
        return this;
    }

    internal override bool IsOver(in WaitStart since) => IsDone;
}
