namespace Velmora.Engine;

/// <summary>
/// An invalid value in content. The enclosing reader catches it, reports it and goes on with the next value.
/// </summary>
sealed class Fault(ContentNode at, string text) : Exception(text)
{
    /// <summary>A name that does not exist; the message ends with a hint at the names that do.</summary>
    public static Fault Unknown(ContentNode at, string text, string name, IEnumerable<string> known) =>
        new(at, text + Problems.Hint(name, known));

    public void Report() => Problems.Add(at, Message);
}
