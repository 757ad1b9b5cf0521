using System.Diagnostics;

namespace Velmora.Core;

/// <summary>
/// The log of all game code. An error is also sent to the crash reports and the log collector;
/// logging it does not throw.
/// </summary>
public static class Debug
{
    public static bool isDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static void Log(object? message, EngineObject? context = null) => Engine.Log.Info(Text(message), context);
    public static void LogFormat(string format, params object?[] args) => Log(string.Format(format, args));

    public static void LogWarning(object? message, EngineObject? context = null) =>
        Engine.Log.Warn(Text(message), context);
    public static void LogWarningFormat(string format, params object?[] args) =>
        LogWarning(string.Format(format, args));

    public static void LogError(object? message, EngineObject? context = null)
    {
        Engine.Log.Error(Text(message), context, isReported: true);
        Report(
            new CustomStackTraceException(Text(message), new StackTrace(1, true).ToString()), context.OrNone()?.Name);
    }

    public static void LogErrorFormat(string format, params object?[] args)
    {
        var message = string.Format(format, args);
        Engine.Log.Error(message, null, isReported: true);
        Report(new CustomStackTraceException(message, new StackTrace(1, true).ToString()), null);
    }

    public static void LogException(Exception? exception, EngineObject? context = null)
    {
        if (exception is null) return;
        Engine.Log.Exception(exception, context, isReported: true);
        Report(exception, null);
    }

    /// <summary>Shows a message only in the error list: no line in the log, no report.</summary>
    public static void LogCollectWithStackTrace(object? message) =>
        LogCollector.AddToList(Text(message), new StackTrace(1, true).ToString(), null);

    public static void Assert(bool condition)
    {
        if (!condition) throw new InvalidOperationException();
    }

    /// <summary>Pauses a debugger that is attached.</summary>
    public static void Break()
    {
        if (Debugger.IsAttached) Debugger.Break();
    }

    /// <summary>From now on errors that did not come through this class are reported too.</summary>
    public static void Initialize()
    {
        Engine.Log.Written -= LogMessageReceived;       // once is enough, however often this is called
        Engine.Log.Written += LogMessageReceived;
    }

    /// <summary>Reports an error that the engine has logged. It runs on the thread that wrote the entry.</summary>
    public static void LogMessageReceived(LogEntry entry)
    {
        if (entry.Kind < LogKind.Error || entry.IsReported) return;
        Report(new CustomStackTraceException(entry.Message, entry.Stack), null);
    }

    static void Report(Exception exception, string? context)
    {
        CrashReports.Send(exception);
        LogCollector.AddToList(exception.Message, exception.StackTrace, context);
    }

    static string Text(object? message) => message?.ToString() ?? "";
}

/// <summary>Switches the reports on once the crash-reporting service is ready.</summary>
public static class DebugInitializer
{
    public static void Initialize()
    {
        CrashReports.Initialize();
        Debug.Initialize();
    }
}
