namespace Velmora.Core;

/// <summary>Where the in-game log viewer would take errors in. There is no viewer, so nothing is kept.</summary>
public static class LogCollector
{
    public static void AddToList(string? message, string? stackTrace, string? contextName) { }
}
