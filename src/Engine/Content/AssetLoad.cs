namespace Velmora.Engine;

/// <summary>An asset that is loading in the background. Routines can wait for it.</summary>
public sealed class AssetLoad<T>(string path) : Wait where T : class
{
    volatile bool isDone;

    public string Path => path;
    public bool IsDone => isDone;

    /// <summary>The asset; null until it is loaded, and when there is none.</summary>
    public T? Result { get; private set; }

    internal void Run()
    {
        try { Result = Assets.Load<T>(path); } catch (Exception e) { Log.Exception(e, path); }
        isDone = true;
    }

    internal override bool IsOver(in WaitStart since) => IsDone;
}
