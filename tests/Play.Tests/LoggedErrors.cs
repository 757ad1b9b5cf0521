namespace Velmora.Play.Tests;

/// <summary>Collects the errors that are logged until it is disposed of.</summary>
sealed class LoggedErrors : List<string>, IDisposable
{
    public LoggedErrors() => Log.Written += Note;

    public void Dispose() => Log.Written -= Note;

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) Add(entry.Message);
    }
}
