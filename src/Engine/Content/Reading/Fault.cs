namespace Velmora.Engine;

/// <summary>A written value that can't be used. Whoever reads the whole catches it, reports it and goes on with the next value.</summary>
sealed class Fault(ContentNode at, string text) : Exception(text)
{
    public void Report() => Problems.Add(at, Message);
}
