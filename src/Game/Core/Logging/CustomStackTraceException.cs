namespace Velmora.Core;

/// <summary>Carries a stack trace that was written down elsewhere.</summary>
public sealed class CustomStackTraceException(string message, string stackTrace) : Exception(message)
{
    readonly string customST = stackTrace;

    public override string StackTrace => customST;
}
