using System.Diagnostics;

namespace Velmora.Engine;

public enum LogKind { Info, Warning, Error, Exception }

/// <summary>An entry of the log.</summary>
/// <param name="Stack">The calls that led to the entry; only for errors.</param>
/// <param name="IsReported">Somebody has already reported it to the crash service.</param>
public readonly record struct LogEntry(LogKind Kind, string Message, string Stack, object? About, bool IsReported);

/// <summary>The engine's log. Callable from any thread; listeners are called on the thread that writes.</summary>
public static class Log
{
    /// <summary>Raised for every entry.</summary>
    public static event Action<LogEntry>? Written;

    /// <summary>
    /// Whether plain information is printed too. Warnings and errors always are, and listeners get everything.
    /// </summary>
    public static bool PrintsInfo { get; set; } = true;

    /// <summary>Whether each entry is printed with date and time, for a program that runs for days.</summary>
    public static bool PrintsTime { get; set; }

    public static void Info(string message, object? about = null) =>
        Write(new(LogKind.Info, message, "", about, false));
    public static void Warn(string message, object? about = null) =>
        Write(new(LogKind.Warning, message, "", about, false));

    public static void Error(string message, object? about = null, bool isReported = false) =>
        Write(new(LogKind.Error, message, new StackTrace(1, true).ToString(), about, isReported));

    public static void Exception(Exception e, object? about = null, bool isReported = false) =>
        Write(new(LogKind.Exception, $"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "", about, isReported));

    static void Write(LogEntry entry)
    {
        var line = entry.About is null ? entry.Message : $"{entry.Message} [{Describe(entry.About)}]";
        if (entry.Kind == LogKind.Exception) line += "\n" + entry.Stack;
        if (entry.Kind != LogKind.Info) line = $"{entry.Kind}: {line}";
        if (PrintsTime) line = $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}";
        if (entry.Kind != LogKind.Info) Console.Error.WriteLine(line);
        else if (PrintsInfo) Console.Out.WriteLine(line);
        foreach (var listener in Delegate.EnumerateInvocationList(Written))
            try { listener(entry); }
            catch (Exception e) { Console.Error.WriteLine($"A listener of the log has failed: {e}"); }
    }

    static string Describe(object about) =>
        about is Component c ? $"{c.Object?.Path}: {c.GetType().Name}" : about.ToString() ?? "";
}
