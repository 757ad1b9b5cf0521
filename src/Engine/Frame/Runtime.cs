namespace Velmora.Engine;

/// <summary>
/// The game loop, on the thread that began it. Without a window the caller drives it with <see cref="Step"/>.
/// </summary>
public static class Runtime
{
    static EnginePart[] parts = [];

    public static bool IsRunning { get; private set; }

    /// <summary>Whether the game has asked to end. Whoever steps it stops after this frame.</summary>
    public static bool QuitAsked { get; private set; }

    public static void Quit() => QuitAsked = true;

    /// <summary>
    /// Whether the game has asked to begin anew. Whoever steps it then ends this run, and begins another.
    /// </summary>
    public static bool RestartAsked { get; private set; }

    public static void Restart() => RestartAsked = true;

    /// <summary>
    /// Raised after a run has ended. A static field needs no listener: as a <see cref="PerRun{T}"/> it resets itself.
    /// </summary>
    public static event Action? Ended;

    public static void Begin(params EnginePart[] plugged)
    {
        if (IsRunning) End();
        Clock.Reset();
        Screen.Reset();
        Layers.Clear();
        IsRunning = true;
        QuitAsked = false;
        RestartAsked = false;
        CommonCulture.Use();
        MainThread.Clear();
        Scenes.Begin();
        parts = plugged;
        foreach (var part in parts) part.Begin();
    }

    /// <summary>Plays one frame of the given real seconds.</summary>
    public static void Step(float seconds)
    {
        int physicsSteps = Clock.Advance(seconds);
        MainThread.RunPosted();
        foreach (var part in parts) part.TakeInput();
        for (int i = 0; i < physicsSteps; i++) StepPhysics();

        FrameHooks.RunStarts();
        FrameHooks.RunFrame();
        Routines.RunDue();
        foreach (var part in parts) part.Animate();
        FrameHooks.RunStarts();
        FrameHooks.RunLate();

        // Start hooks run before layout and drawing, so that a refilled list never shows its old rows for a frame.
        Destruction.RemoveMarked();
        FrameHooks.RunStarts();
        foreach (var part in parts) part.Layout();
        foreach (var part in parts) part.Effects();
        foreach (var part in parts) part.Draw();

        Routines.RunFrameEnd();
        Destruction.RemoveMarked();
        Scenes.Switch();
    }

    static void StepPhysics()
    {
        FrameHooks.RunStarts();
        FrameHooks.RunPhysics();
        foreach (var part in parts) part.FindContacts();
        FrameHooks.RunStarts();
        foreach (var part in parts) part.ReportContacts();
    }

    /// <summary>Tells the game that the window was minimised or hidden, or is back.</summary>
    public static void Pause(bool paused) => Scenes.Tell(c => { if (c.IsOn) c.OnPaused(paused); });

    /// <summary>Tells the game that the window has got or lost the keyboard. The game itself goes on.</summary>
    public static void Focus(bool focused) => Scenes.Tell(c => { if (c.IsOn) c.OnFocus(focused); });

    public static void End()
    {
        if (!IsRunning) return;
        Scenes.Tell(c => c.OnQuitting());
        Scenes.End();
        foreach (var part in parts.Reverse()) part.End();
        parts = [];
        Routines.Clear();
        FrameHooks.Clear();
        Destruction.Clear();
        Folders.EndRun();
        Assets.Clear();
        Layers.Clear();
        IsRunning = false;
        Ended.CallEach();
    }
}
