namespace Velmora.Engine;

/// <summary>A bundle that is being opened in the background. Routines can wait for it.</summary>
public sealed class BundleLoad : Wait
{
    volatile float progress;

    internal BundleLoad(string file, long offset) => Background.Run(() =>
    {
        try { Result = Bundle.Open(file, offset); }
        catch (Exception e) { Error = e; }
        progress = 1;
    });

    /// <summary>0 to 1; it reaches 1 also when the bundle can't be opened.</summary>
    public float Progress => progress;
    public bool IsDone => progress >= 1;

    /// <summary>Null until it is done, and after a failure.</summary>
    public Bundle? Result { get; private set; }

    /// <summary>Why there is no result.</summary>
    public Exception? Error { get; private set; }

    internal override bool IsOver(in WaitStart since) => IsDone;
}
