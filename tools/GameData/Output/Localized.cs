namespace Velmora.GameData;

/// <summary>A text in every language of the game.</summary>
sealed record Localized(string EN, string KO)
{
    public static readonly string[] Languages = ["EN", "KO"];

    public string In(string language) => language == "KO" ? KO : EN;

    public static implicit operator Localized((string EN, string KO) both) => new(both.EN, both.KO);
}
