/*
 * Keeps the running routines and steps those that are due, in one pass for ordinary waits and
 * another for the frame's end. Start runs a new routine to its first wait at once. Stopped
 * routines stay in the list, marked as done, until the next pass removes them.
 */
namespace Velmora.Engine;

/// <summary>All running routines, in the order in which they were started.</summary>
static class Routines
{
    static readonly List<Routine> running = [];

    /// <summary>Resumes the routines that wait for the end of the frame, after drawing.</summary>
    public static bool IsFrameEnd { get; private set; }

    public static Routine Start(Component owner, IEnumerator<Wait?> steps)
    {
        var routine = new Routine(owner, steps);
        owner.Object.RoutineCount++;
        if (!owner.Object.IsAwake)
        {
            Log.Warn("A routine was started on an object that is not active: it does nothing", owner);
            routine.Stop();
            return routine;
        }
        // Listed before its first step, so that StopAll finds it even during that step.
        running.Add(routine);
        routine.Step();
        return routine;
    }

    public static void StopAll(Component owner)
    {
        if (owner.Object.RoutineCount == 0) return;
        for (int i = 0; i < running.Count; i++) if (ReferenceEquals(running[i].Owner, owner)) running[i].Stop();
    }

    public static void ObjectWentToSleep(SceneObject o)
    {
        if (o.RoutineCount == 0) return;
        for (int i = 0; i < running.Count; i++) if (ReferenceEquals(running[i].Owner.Object, o)) running[i].Stop();
    }

    public static void RunDue() => Run(frameEnd: false);

    public static void RunFrameEnd()
    {
        IsFrameEnd = true;
        Run(frameEnd: true);
        IsFrameEnd = false;
    }

    static void Run(bool frameEnd)
    {
        running.RemoveAll(static r => r.IsDone);
        // The count is fixed first: routines started during the pass have had their first step in
        // Start and are not visited.
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i].IsDue(frameEnd)) running[i].Step();
    }

    public static void Clear() => running.Clear();
}
