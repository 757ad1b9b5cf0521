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

    /// <summary>Waits for the end of the work, but not longer than that. False if it has not ended by then.</summary>
    public bool EndsWithin(long milliseconds) => Task.WaitAny([task], (int)Math.Max(0, milliseconds)) == 0;

    /// <summary>The error by which the work has failed; null if it has not.</summary>
    public Exception? Failure => task.Exception?.InnerException;

    /// <summary>Blocks until the work is done, and rethrows its exception.</summary>
    public T Result => task.GetAwaiter().GetResult();

    /// <summary>
    /// Calls something with the result, on the main thread at the beginning
    /// of the first frame after the work's end. A failure is logged instead.
    /// </summary>
    public BackgroundWork<T> Then(Action<T> next)
    {
        task.ContinueWith(_ => MainThread.Post(() => next(Result)), TaskScheduler.Default);
        return this;
    }

    internal override bool IsOver(in WaitStart since) => IsDone;
}
