using System.Text.RegularExpressions;

namespace Velmora.Stage;

/// <summary>A text on paper whose numbers stand out, so that cards can be compared at a glance.</summary>
sealed partial class StressedNumbers(LocalizedKeyArgs text) : LocalizedKeyArgs(text.key)
{
    public override string ToString() => Number.Replace(text.ToString(), "<color=#1F8038>$0</color>");

    /// <summary>Finds the numbers, but leaves digits inside a tag alone.</summary>
    [GeneratedRegex(@"\d+([.,]\d+)*%?(?![^<]*>)")]
    private static partial Regex Number { get; }
}
