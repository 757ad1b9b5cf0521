namespace Velmora.Engine.Tests;

/// <summary>A fresh headless run for one test, with everything that was logged as an error.</summary>
public sealed class World : IDisposable
{
    public List<LogEntry> Errors { get; } = [];

    public World(params EnginePart[] parts)
    {
        // Tests without a run may have left texts and settings behind, which only the end of a run clears.
        Runtime.Begin();
        Runtime.End();
        Log.Written += Keep;
        Runtime.Begin(parts);
    }

    public void Step(int frames = 1, float seconds = 0.02f)
    {
        for (int i = 0; i < frames; i++) Runtime.Step(seconds);
    }

    void Keep(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) Errors.Add(entry);
    }

    public void Dispose()
    {
        Runtime.End();
        Log.Written -= Keep;
    }
}

/// <summary>Notes which of its hooks are called.</summary>
public sealed class Witness : Component
{
    public static readonly List<string> Seen = [];

    [Authored] public int authored;
    [Authored] public SceneObject? link;
    public int plain;
    public Action<string>? Then;

    void See(string hook)
    {
        Seen.Add($"{Name}.{hook}");
        Then?.Invoke(hook);
    }

    protected override void OnCreated() => See("created");
    protected override void OnEnabled() => See("enabled");
    protected override void OnDisabled() => See("disabled");
    protected override void OnStarted() => See("started" + (plain == 0 ? "" : plain));
    protected override void OnFrame() => See("frame");
    protected override void OnDestroyed() => See("destroyed");

    /// <summary>What the witnesses have noted since the last call.</summary>
    public static string Take()
    {
        var all = string.Join(' ', Seen);
        Seen.Clear();
        return all;
    }
}
