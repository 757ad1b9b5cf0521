namespace Velmora.Core;

/// <summary>Marks a stretch of code for a profiler. No profiler is built in.</summary>
public readonly struct ZProfileSample : IDisposable
{
    public static ZProfileSample Sample(string name) => default;
    public void Dispose() { }
}

/// <inheritdoc cref="ZProfileSample"/>
public readonly struct ZMemProfileSample : IDisposable
{
    public static ZMemProfileSample Sample(string name) => default;
    public void Dispose() { }
}
