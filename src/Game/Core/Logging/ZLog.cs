/*
 * Passes each message or exception straight to a replaceable delegate for its level; until a host
 * assigns others, all of them print to the console.
 */
namespace Velmora.Core;

/// <summary>The framework's small log, which any host can redirect.</summary>
public static class ZLog
{
    public static class ZLogHandler
    {
        public static Action<string> handlerInfo = Console.WriteLine;
        public static Action<string> handlerWarn = Console.WriteLine;
        public static Action<string> handlerError = Console.WriteLine;
        /// <summary>
        /// Binds to WriteLine(object), which prints the exception's ToString: type, message and any
        /// stack trace.
        /// </summary>
        public static Action<Exception> handlerException = Console.WriteLine;
    }

    public static void LogInfo(string message) => ZLogHandler.handlerInfo(message);
    public static void LogWarn(string message) => ZLogHandler.handlerWarn(message);
    public static void LogError(string message) => ZLogHandler.handlerError(message);

    /// <summary>
    /// Literal braces must be doubled here, or string.Format throws before anything is logged;
    /// LogInfo takes its text as it stands.
    /// </summary>
    public static void LogInfoFormat(string format, params object?[] args) => LogInfo(string.Format(format, args));
    public static void LogWarnFormat(string format, params object?[] args) => LogWarn(string.Format(format, args));
    public static void LogErrorFormat(string format, params object?[] args) => LogError(string.Format(format, args));

    public static void LogException(Exception exception) => ZLogHandler.handlerException(exception);
}
