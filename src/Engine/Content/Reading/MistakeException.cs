namespace Velmora.Engine;

/// <summary>
/// A mistake after which a value, member or record can't be read. Whoever reads a list or record of them reports it and
/// goes on with the next one.
/// </summary>
sealed class MistakeException(ContentNode at, string text) : Exception(text)
{
    public void Report() => Mistakes.Add(at, Message);
}
