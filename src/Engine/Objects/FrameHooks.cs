namespace Velmora.Engine;

/// <summary>Where a component stands in the lists of <see cref="FrameHooks"/>; −1 = not in that list.</summary>
struct HookSlots
{
    public static readonly HookSlots None = new() { Physics = -1, Frame = -1, Late = -1 };
    public int Physics, Frame, Late;
}

/// <summary>
/// The components that are called again and again, in the order in which they were switched on.
/// A walk takes those that were on when it began: who leaves meanwhile is left out, who joins waits for the next walk.
/// </summary>
static class FrameHooks
{
    static readonly List<Component?> physics = [], frame = [], late = [];
    static readonly List<Component> waiting = [];

    public static void Join(Component c, Hooks hooks)
    {
        if ((hooks & Hooks.Physics) != 0) { c.Slots.Physics = physics.Count; physics.Add(c); }
        if ((hooks & Hooks.Frame) != 0) { c.Slots.Frame = frame.Count; frame.Add(c); }
        if ((hooks & Hooks.Late) != 0) { c.Slots.Late = late.Count; late.Add(c); }
    }

    public static void Leave(Component c, Hooks hooks)
    {
        if ((hooks & Hooks.Physics) != 0) physics[c.Slots.Physics] = null;
        if ((hooks & Hooks.Frame) != 0) frame[c.Slots.Frame] = null;
        if ((hooks & Hooks.Late) != 0) late[c.Slots.Late] = null;
        c.Slots = HookSlots.None;
    }

    public static void AwaitStart(Component c) => waiting.Add(c);

    /// <summary>Runs the pending start hooks, also of what these hooks bring into the scene.</summary>
    public static void RunStarts()
    {
        for (int i = 0; i < waiting.Count; i++) waiting[i].Start();
        waiting.Clear();
    }

    public static void RunPhysics()
    {
        Close(physics, static (c, i) => c.Slots.Physics = i);
        for (int i = 0, n = physics.Count; i < n; i++)
            if (physics[i] is { } c)
                try { c.OnPhysics(); } catch (Exception e) { Log.Exception(e, c); }
    }

    public static void RunFrame()
    {
        Close(frame, static (c, i) => c.Slots.Frame = i);
        for (int i = 0, n = frame.Count; i < n; i++)
            if (frame[i] is { } c)
                try { c.OnFrame(); } catch (Exception e) { Log.Exception(e, c); }
    }

    public static void RunLate()
    {
        Close(late, static (c, i) => c.Slots.Late = i);
        for (int i = 0, n = late.Count; i < n; i++)
            if (late[i] is { } c)
                try { c.OnLate(); } catch (Exception e) { Log.Exception(e, c); }
    }

    public static void Clear()
    {
        physics.Clear(); frame.Clear(); late.Clear(); waiting.Clear();
    }

    /// <summary>Closes the gaps that leavers left.</summary>
    static void Close(List<Component?> list, Action<Component, int> moved)
    {
        int to = 0;
        for (int from = 0; from < list.Count; from++)
        {
            if (list[from] is not { } c) continue;
            if (to != from) { list[to] = c; moved(c, to); }
            to++;
        }
        list.RemoveRange(to, list.Count - to);
    }
}
