using System.Runtime.InteropServices;

namespace Velmora.Engine;

/// <summary>The language and region of the user's system.</summary>
static partial class Locale
{
    /// <summary>The codes of the languages, in the order of <see cref="DeviceLanguage"/>.</summary>
    const string Codes = "af ar eu be bg ca zh cs da nl en et fo fi fr de el he hu is id it ja ko lv lt no pl pt ro ru "
        + "sh sk sl es sv th tr uk vi";

    public static DeviceLanguage Language => Parse(Name());
    public static string Region => RegionOf(Name());

    /// <summary>The region of a locale: "KR" for "ko_KR.UTF-8", "TW" for "zh-Hant-TW", "" for "C".</summary>
    public static string RegionOf(string locale)
    {
        var afterLanguage = locale.Split('.', '@')[0].Split('_', '-').Skip(1);
        return afterLanguage.FirstOrDefault(part => part.Length == 2, "").ToUpperInvariant();
    }

    /// <summary>The language of a locale, whose names are like "ko_KR.UTF-8", "zh-Hant-TW" or "C".</summary>
    public static DeviceLanguage Parse(string locale)
    {
        var parts = locale.ToLowerInvariant().Split('_', '-', '.', '@');
        return parts[0] switch
        {
            "c" or "posix" => DeviceLanguage.English,
            "iw" => DeviceLanguage.Hebrew,
            "in" => DeviceLanguage.Indonesian,
            "nb" or "nn" => DeviceLanguage.Norwegian,
            "sr" or "hr" or "bs" => DeviceLanguage.SerboCroatian,
            "zh" when parts.Intersect(["hans", "cn", "sg"]).Any() => DeviceLanguage.ChineseSimplified,
            "zh" when parts.Intersect(["hant", "tw", "hk", "mo"]).Any() => DeviceLanguage.ChineseTraditional,
            var code when Array.IndexOf(Codes.Split(' '), code) is >= 0 and var i => (DeviceLanguage)i,
            _ => DeviceLanguage.Unknown,
        };
    }

    static string Name()
    {
        if (OperatingSystem.IsWindows())
        {
            var name = new char[85];
            return new string(name, 0, Math.Max(0, GetUserDefaultLocaleName(name, name.Length) - 1));
        }
        foreach (var variable in (ReadOnlySpan<string>)["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(variable) is { Length: > 0 } name) return name;
        return "";
    }

    [LibraryImport("kernel32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int GetUserDefaultLocaleName([Out] char[] name, int length);
}
