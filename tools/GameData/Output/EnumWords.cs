namespace Velmora.GameData;

static class EnumWords
{
    /// <summary>The word by which pictures and families name a value of the game's enums: eRare is "rare".</summary>
    public static string Word(this Enum value) => value.ToString()[1..].ToLowerInvariant();
}
