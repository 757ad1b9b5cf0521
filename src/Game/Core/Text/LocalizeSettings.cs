namespace Velmora.Core;

/// <summary>Which languages there are, and where their texts lie.</summary>
public sealed class LocalizeSettings : AssetJson<LocalizeSettingData>
{
    static readonly PerRun<LocalizeSettings?> loaded = new();

    public static LocalizeSettings Instance
    {
        get
        {
            if (loaded.Value is null) (loaded.Value = new()).LoadFromJsonFile();
            return loaded.Value;
        }
    }

    public override string JsonSavePath => "Assets/Resources/LocalizeSettings.txt";
}

public sealed class LocalizeSettingData
{
    /// <summary>The language that is loaded before the player's own.</summary>
    public string baseLanguageCode = "KO";

    /// <summary>The folder that holds a folder for each language.</summary>
    public string languageRootPath = "ExampleProject/Localization/";

    public List<string> languages = [];

    /// <summary>The tables of every language, in the order in which they are loaded.</summary>
    public List<string> stringFiles = [];

    /// <summary>The languages that players can choose.</summary>
    public List<LanguageNameAndCode> languageNames = [];
}

public sealed class LanguageNameAndCode
{
    public string isoName = "", displayName = "";
}
