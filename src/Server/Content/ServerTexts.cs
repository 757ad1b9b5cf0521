/*
 * Looks up a text by the name of its No value, and gives that name itself when neither language
 * has one.
 */
namespace Velmora.Server;

/// <summary>The error texts that players read, localized.</summary>
sealed class ServerTexts(ServerFiles files)
{
    const string Fallback = "EN";

    readonly Dictionary<string, IReadOnlyDictionary<string, string>> languages = [];

    /// <summary>Falls back to English.</summary>
    public string Get(No why, string language) =>
        In(language).GetValueOrDefault(why.ToString()) ?? In(Fallback).GetValueOrDefault(why.ToString())
            ?? why.ToString();

    /// <summary>
    /// Loads a language on first use, then keeps it without a lock.
    /// </summary>
    IReadOnlyDictionary<string, string> In(string language) =>
        languages.TryGetValue(language, out var known) ? known : languages[language] = files.TextsIn(language);
}
