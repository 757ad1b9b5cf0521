namespace Velmora.Engine;

/// <summary>The places of a component in the lists of <see cref="FrameHooks"/>; −1 = it is not in that list.</summary>
struct HookSlots
{
    public static readonly HookSlots None = new() { Physics = -1, Frame = -1, Late = -1 };
    public int Physics, Frame, Late;
}

/// <summary>The components with per-frame hooks, and those whose start hook is pending.</summary>
static class FrameHooks
{
    static readonly Roster<Component>
        physics = new(static (c, slot) => c.Slots.Physics = slot),
        frame = new(static (c, slot) => c.Slots.Frame = slot),
        late = new(static (c, slot) => c.Slots.Late = slot);
    static readonly List<Component> waiting = [];

    public static void Join(Component c, Hooks hooks)
    {
        if ((hooks & Hooks.Physics) != 0) physics.Join(c);
        if ((hooks & Hooks.Frame) != 0) frame.Join(c);
        if ((hooks & Hooks.Late) != 0) late.Join(c);
    }

    public static void Leave(Component c, Hooks hooks)
    {
        if ((hooks & Hooks.Physics) != 0) physics.Leave(c.Slots.Physics);
        if ((hooks & Hooks.Frame) != 0) frame.Leave(c.Slots.Frame);
        if ((hooks & Hooks.Late) != 0) late.Leave(c.Slots.Late);
        c.Slots = HookSlots.None;
    }

    public static void AwaitStart(Component c) => waiting.Add(c);

    /// <summary>Runs the pending start hooks, also those of what these bring into the scene.</summary>
    public static void RunStarts()
    {
        for (int i = 0; i < waiting.Count; i++) waiting[i].Start();
        waiting.Clear();
    }

    public static void RunPhysics()
    {
        for (int i = 0, n = physics.BeginWalk(); i < n; i++)
            if (physics[i] is { } c)
                try { c.OnPhysics(); } catch (Exception e) { Log.Exception(e, c); }
    }

    public static void RunFrame()
    {
        for (int i = 0, n = frame.BeginWalk(); i < n; i++)
            if (frame[i] is { } c)
                try { c.OnFrame(); } catch (Exception e) { Log.Exception(e, c); }
    }

    public static void RunLate()
    {
        for (int i = 0, n = late.BeginWalk(); i < n; i++)
            if (late[i] is { } c)
                try { c.OnLate(); } catch (Exception e) { Log.Exception(e, c); }
    }

    public static void Clear()
    {
        physics.Clear(); frame.Clear(); late.Clear(); waiting.Clear();
    }
}
