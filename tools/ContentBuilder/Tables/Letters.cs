using Velmora.Engine;

namespace Velmora.ContentBuilder.Tables;

/// <summary>The letters that the game can show. Any other would be an empty box.</summary>
sealed class Letters
{
    readonly Font? typeface = Assets.Load<Font>("Resources/UI/Fonts/NanumSquareRoundB");

    /// <summary>
    /// The first letter that is missing in the text; null when all are there, or where no typeface is installed.
    /// </summary>
    public string? FindMissing(string text)
    {
        if (typeface is null) return null;
        foreach (var letter in text.EnumerateRunes())
            if (!typeface.Has(letter.Value)) return letter.ToString();
        return null;
    }
}
