namespace Velmora.Engine;

/// <summary>An asset on its way. Routines can wait for it.</summary>
public sealed class AssetLoad<T>(string path) : Wait where T : class
{
    public string Path => path;
    public bool IsDone { get; internal set; }

    /// <summary>Null until it is done, and when there is none.</summary>
    public T? Result { get; internal set; }

    internal override bool IsOver(in WaitStart since) => IsDone;
}
