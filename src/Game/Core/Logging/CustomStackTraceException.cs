namespace Velmora.Core;

/// <summary>An exception with a stack trace that was captured elsewhere.</summary>
public sealed class CustomStackTraceException(string message, string stackTrace) : Exception(message)
{
    readonly string customST = stackTrace;

    public override string StackTrace => customST;
}
