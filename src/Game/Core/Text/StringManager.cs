using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Velmora.Core;

/// <summary>
/// The texts of the current language by key. Until the content is there, those of the start-up scenes; then all of the
/// base language; then those of the language that the player has chosen.
/// </summary>
public sealed class StringManager
{
    static readonly PerRun<StringManager?> _instance = new();
    static readonly PerRun<string?> code = new();
    static readonly PerRun<int> edition = new();

    readonly Dictionary<string, string> stringTable = [];
    readonly HangulJosaParser hangulJosaParser = new();
    readonly KeywordReplacer keywordReplacer = new();

    StringManager() { }

    public static StringManager Instance
    {
        get
        {
            if (_instance.Value is null)
            {
                _instance.Value = new();
                LoadAll();
            }
            return _instance.Value;
        }
    }

    /// <summary>The language whose tables are loaded; null during start-up.</summary>
    public static string? lanCode => code.Value;

    /// <summary>A number that grows whenever all texts are replaced.</summary>
    public static int Edition => edition.Value;

    /// <summary>
    /// Loads the few texts needed before the content bundles are open. Does nothing once texts are loaded.
    /// </summary>
    public static void LoadStartupString()
    {
        if (_instance.Value is not null) return;
        var texts = _instance.Value = new();
        var path = $"Resources/Localization/{Velmora_Options.data.languageCode}/StartupString";
        if (ResourceManager.LoadOrCache<TextAsset>(path, false) is { } table) texts.LoadFromText(table.Text);
    }

    /// <summary>Drops all texts, as at the start of the program.</summary>
    public static void Forget()
    {
        _instance.Value = null;
        code.Value = null;
    }

    public static void LoadAll() => Replace(LocalizeSettings.Instance.data.baseLanguageCode);

    /// <summary>Changes the language, and refreshes the texts on screen.</summary>
    public static void ChangeLaguage(string isoCode)
    {
        if (isoCode == lanCode) return;
        Replace(isoCode);
        LocalizedText.OnLanguageChange();
    }

    static void Replace(string isoCode)
    {
        Instance.stringTable.Clear();
        edition.Value++;
        LoadAllTextFile(isoCode);
    }

    /// <summary>Adds all tables of a language to those that are there.</summary>
    public static void LoadAllTextFile(string lanCode_)
    {
        code.Value = lanCode_;
        var settings = LocalizeSettings.Instance.data;
        foreach (var name in settings.stringFiles)
        {
            var path = Path.Combine("Assets", settings.languageRootPath, lanCode_, name);
            Instance.LoadFromText(ResourceManager.LoadText(path));
        }
    }

    /// <summary>
    /// Reads a table with one entry a line: key, tab, text, and perhaps a tab and a text to take when that one is
    /// empty. "\n" begins a new line of the text. Lines without a tab are notes; later entries replace earlier ones.
    /// </summary>
    public void LoadFromText(string fullText)
    {
        using var lines = new StringReader(fullText);
        while (lines.ReadLine() is { } line)
        {
            if (line.Split('\t') is not [{ Length: > 0 } key, var text, .. var others]) continue;
            if (text == "") text = others.FirstOrDefault("");
            if (text != "") stringTable[key] = text.Replace("\\n", "\n");
        }
    }

    public void LoadFromFile(string path) => LoadFromText(File.ReadAllText(path));

    public void LoadFromFileStream(Stream stream)
    {
        using var reader = new StreamReader(stream, leaveOpen: true);
        LoadFromText(reader.ReadToEnd());
    }

    public void MergeStringTable(IReadOnlyDictionary<string, string> dicAdditinal_)
    {
        foreach (var (key, text) in dicAdditinal_) stringTable[key] = text;
    }

    /// <summary>The text of a key; "" for one that no table has.</summary>
    public string GetString(string? strKey_) =>
        !string.IsNullOrEmpty(strKey_) && stringTable.TryGetValue(strKey_, out var text)
            ? keywordReplacer.Replace(text)
            : "";

    /// <summary>
    /// Formats the text and resolves its Korean particles; "" when the placeholders don't match the arguments.
    /// </summary>
    public string GetStringFormat(string? strKey_, params object?[] args_)
    {
        var format = GetString(strKey_);
        try { return _ParseJosa(string.Format(format, args_)); }
        catch (FormatException)
        {
            Debug.LogError(format + "이녀석이 포멧에러를 발생시킴");
            return "";
        }
    }

    /// <summary>Chooses the form of each Korean particle.</summary>
    public string _ParseJosa(string src) => hangulJosaParser.Parse(src);

    /// <summary>The key of a member's name.</summary>
    public static string GetEnumKey(Enum enumValue_) => $"{enumValue_.GetType().Name}.{enumValue_}.Name";

    /// <summary>The key of a member's description.</summary>
    public static string GetEnumDesc(Enum enumValue_) => $"{enumValue_.GetType().Name}.{enumValue_}.Desc";

    public LocalizedKeyArgs GetEnumString(Enum enumValue_) => LocalizedKeyArgs.FromEnum(enumValue_);

    /// <summary>The text of a key that begins with the enum's full type name.</summary>
    public string GetEnum(Enum enumValue_, string strExt_) =>
        GetString($"{enumValue_.GetType().FullName}.{enumValue_}{strExt_}");

    /// <inheritdoc cref="GetEnum"/>
    public string GetEnumFormat(Enum enumValue_, string strExt_, params object?[] args_) =>
        GetStringFormat($"{enumValue_.GetType().FullName}.{enumValue_}{strExt_}", args_);

    /// <summary>
    /// The text of a server in the player's language. It is plain, or a JSON object with a text for each language, of
    /// which the first one stands in for a missing one.
    /// </summary>
    [return: NotNullIfNotNull(nameof(jsonOrText))]
    public static string? GetJsonTableString(string? jsonOrText)
    {
        if (jsonOrText is null || !jsonOrText.StartsWith('{')) return jsonOrText;
        try
        {
            var texts = Json.Read<Dictionary<string, string?>>(jsonOrText)!;
            return texts.GetValueOrDefault(lanCode ?? "EN") ?? texts.Values.OfType<string>().FirstOrDefault("");
        }
        catch (JsonException) { return jsonOrText; }
    }
}
