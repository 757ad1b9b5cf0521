namespace Velmora.Core;

/// <summary>Error reports for the developers. They stay in a local file, which the player can send in.</summary>
public static class CrashReports
{
    public const string reportFile = "Reports.txt";

    /// <summary>The most reports in a run, since an error often repeats in every frame.</summary>
    const int MostInRun = 200;

    static readonly Lock writing = new();
    static readonly PerRun<string?> place = new();
    static readonly PerRun<int> left = new(MostInRun);
    static readonly PerRun<string> userId = new("");

    static CrashReports() =>
        AppDomain.CurrentDomain.UnhandledException += static (_, crash) => SendLast((Exception)crash.ExceptionObject);

    /// <summary>An anonymous id of the player. It must not be one with which anybody could sign in.</summary>
    public static ref string UserId => ref userId.Value;

    /// <summary>Starts writing reports. The previous run's file is kept as ".old".</summary>
    public static void Initialize()
    {
        lock (writing)
        {
            if (place.Value is not null) return;
            string file = place.Value = Path.Combine(Folders.Persistent, reportFile);
            try { if (File.Exists(file)) File.Move(file, file + ".old", overwrite: true); }
            catch (Exception e) when (e.IsFileError())
            {
                Log.Warn($"The last run's reports stay in {file}: {e.Message}");
            }
        }
    }

    /// <summary>Writes a report. It can be called from any thread.</summary>
    public static void Send(Exception exception)
    {
        lock (writing)
        {
            if (place.Value is not { } file || left.Value-- <= 0) return;
            var report = $"{DateTime.UtcNow:u} {UserId}\n{exception.Message}\n{exception.StackTrace}\n\n";
            try { File.AppendAllText(file, report); }
            catch (Exception e) when (e.IsFileError())
            {
                left.Value = 0;       // stop reporting: logging this failure would only lead here again
            }
        }
    }

    /// <summary>Reports the exception that ends the program, even when the limit of reports is reached.</summary>
    static void SendLast(Exception exception)
    {
        lock (writing) left.Value = 1;
        Send(exception);
    }
}
