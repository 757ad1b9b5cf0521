namespace Velmora.Engine;

/// <summary>A coroutine that belongs to a component. Another routine can wait for it by yielding it.</summary>
public sealed class Routine : Wait
{
    readonly IEnumerator<Wait?> steps;
    readonly List<Routine> waiting = [];
    Wait? wait;
    WaitStart since;
    bool isStepping, endsAtNextWait;

    internal Routine(Component owner, IEnumerator<Wait?> steps) => (Owner, this.steps) = (owner, steps);

    internal Component Owner { get; }

    /// <summary>Whether the routine has ended: done, stopped or failed.</summary>
    public bool IsDone { get; private set; }

    public void Stop()
    {
        if (IsDone) return;
        if (IsAtWork) endsAtNextWait = true;
        else End();
    }

    /// <summary>
    /// Whether the routine is running right now, or one for which it waits
    /// is. One that deactivates its own object still runs to its next yield.
    /// </summary>
    bool IsAtWork => isStepping || (wait is Routine { IsDone: false } inner && inner.IsAtWork);

    internal override bool IsOver(in WaitStart since) => IsDone;

    internal bool IsDue(bool frameEnd)
    {
        if (IsDone || isStepping || ReferenceEquals(wait, FrameEnd) != frameEnd) return false;
        bool sincePhaseBegan = since.Frame == Clock.Frame && (!frameEnd || since.AtFrameEnd);
        if (sincePhaseBegan) return false;
        try { return wait is null || wait.IsOver(since); }
        catch (Exception e) { Fail(e); return false; }
    }

    internal void Step()
    {
        isStepping = true;
        try
        {
            do
            {
                if (!steps.MoveNext()) { isStepping = false; Finish(); return; }
                wait = steps.Current;
            }
            while (!endsAtNextWait && wait is Routine { IsDone: true });
        }
        catch (Exception e) { Fail(e); return; }
        isStepping = false;
        if (endsAtNextWait) { End(); return; }
        since = new(Clock.GameTime, Clock.RealTime, Clock.Frame, Routines.IsFrameEnd);
        (wait as Routine)?.waiting.Add(this);
        EndStopped();
    }

    /// <summary>Ends the routine normally: one that waits for it resumes in the same step.</summary>
    void Finish()
    {
        Close();
        foreach (var outer in waiting)
            if (!outer.IsDone && ReferenceEquals(outer.wait, this)) outer.Step();
    }

    void Fail(Exception e)
    {
        Log.Exception(e, Owner);
        isStepping = false;
        steps.Dispose();
        Finish();
    }

    /// <summary>
    /// Stops the routine from outside. Those that wait for it resume in a later frame, unless they are stopped too.
    /// </summary>
    void End()
    {
        Close();
        steps.Dispose();
        EndStopped();
    }

    /// <summary>
    /// Ends the routines that were stopped while this one ran, and that wait for it, directly or through others.
    /// </summary>
    void EndStopped()
    {
        foreach (var outer in waiting)
        {
            if (outer.IsDone) continue;
            if (outer.endsAtNextWait) outer.End();
            else outer.EndStopped();
        }
    }

    void Close()
    {
        IsDone = true;
        Owner.Object.RoutineCount--;
    }
}
