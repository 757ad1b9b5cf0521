namespace Velmora.Core;

/// <summary>Non-fatal reports for the people who mend the game. Where they go is up to whoever listens.</summary>
public static class CrashReports
{
    /// <summary>Tells the reports of one player from those of others. Nothing that anybody could sign in with.</summary>
    public static string UserId { get; set; } = "";

    /// <summary>Called on the thread that reports.</summary>
    public static event Action<Exception>? Sent;

    public static void Send(Exception exception) => Sent?.Invoke(exception);
}
