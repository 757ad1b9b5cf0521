namespace Velmora.Core;

/// <summary>Reports for the people who mend the game. They stay in a file on the player's machine, which the player can send along.</summary>
public static class CrashReports
{
    public const string reportFile = "Reports.txt";

    /// <summary>What fails once often fails in every frame: the first ones tell enough.</summary>
    const int MostInRun = 200;

    static readonly Lock writing = new();
    static string? place;
    static int left;

    static CrashReports() => Runtime.Ended += () =>
    {
        lock (writing) place = null;
    };

    /// <summary>Tells the reports of one player from those of others. Nothing that anybody could sign in with.</summary>
    public static string UserId { get; set; } = "";

    /// <summary>From now on reports are kept. Those of the last run stay beside them.</summary>
    public static void Initialize()
    {
        lock (writing)
        {
            if (place is not null) return;
            (place, left) = (Path.Combine(Folders.Persistent, reportFile), MostInRun);
            if (File.Exists(place)) File.Move(place, place + ".old", overwrite: true);
        }
    }

    /// <summary>Callable from any thread.</summary>
    public static void Send(Exception exception)
    {
        lock (writing)
        {
            if (place is null || left-- <= 0) return;
            try { File.AppendAllText(place, $"{DateTime.UtcNow:u} {UserId}\n{exception.Message}\n{exception.StackTrace}\n\n"); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { left = 0; }    // nobody is left to tell
        }
    }
}
