namespace Velmora.Core;

public static class LanguageHelper
{
    /// <summary>
    /// The string tables' codes, in the order of <see cref="DeviceLanguage"/>. Not all are ISO codes.
    /// </summary>
    const string Codes = "AF AR EU BY BG CA ZH CS DA NL EN ET FO FI FR DE EL IW HU IS IN IT JP KO LV LT NO PL PT "
        + "RO RU SH SK SL ES SV TH TR UK VI CT CT";

    /// <summary>The language that the player's system speaks; EN for one that has no code.</summary>
    public static string Get2LetterISOCodeFromSystemLanguage() => Code(Device.Language);

    public static string Code(DeviceLanguage language) => Codes.Split(' ').ElementAtOrDefault((int)language) ?? "EN";
}
