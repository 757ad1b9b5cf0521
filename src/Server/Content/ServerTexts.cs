namespace Velmora.Server;

/// <summary>What the server tells players, in their language.</summary>
sealed class ServerTexts(ServerFiles files)
{
    const string Fallback = "EN";

    readonly Dictionary<string, IReadOnlyDictionary<string, string>> languages = [];

    /// <summary>Without a text in that language, the English one.</summary>
    public string Get(No why, string language) =>
        In(language).GetValueOrDefault(why.ToString()) ?? In(Fallback).GetValueOrDefault(why.ToString()) ?? why.ToString();

    IReadOnlyDictionary<string, string> In(string language) =>
        languages.TryGetValue(language, out var known) ? known : languages[language] = files.TextsIn(language);
}
