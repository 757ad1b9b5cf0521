namespace Velmora.DevTools;

/// <summary>A peer has sent what no sound peer sends. That ends its connection, with one line in the log.</summary>
/// <param name="what">Completes "it sent …".</param>
public sealed class NonsenseException(string what) : Exception(what);
