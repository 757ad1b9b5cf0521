using System.Text.Json;

namespace Velmora.Core;

/// <summary>The player's settings, stored in a file.</summary>
public static partial class Velmora_Options
{
    public const string optionFile = "GameSettings.json";

    static readonly PerRun<OptionDatas?> _data = new();

    /// <summary>The player has just started the game for the first time: there was no file with settings.</summary>
    public static bool IsFirstStart => isFirstStart.Value;
    static readonly PerRun<bool> isFirstStart = new();

    /// <summary>Raised when the player changes the language, with the old and the new code.</summary>
    public static event Action<string, string>? LanguageChosen
    {
        add => languageChosen.Value += value;
        remove => languageChosen.Value -= value;
    }

    static readonly PerRun<Action<string, string>?> languageChosen = new();

    public static string optionFileFullPath => Path.Combine(Folders.Persistent, optionFile);

    public static OptionDatas data => _data.Value ??= Read() ?? MakeFirst();

    public static void Save()
    {
        if (_data.Value is null) return;
        try { SafeFile.Write(optionFileFullPath, Json.Write(_data.Value)); }
        catch (Exception e) when (e.IsFileError())
        {
            Debug.LogError($"The settings can't be written to {optionFileFullPath}: {e.Message}");
        }
    }

    /// <summary>Reads the file; null when it is missing or unreadable.</summary>
    static OptionDatas? Read()
    {
        isFirstStart.Value = !File.Exists(optionFileFullPath);
        if (IsFirstStart) return null;
        try
        {
            if (Json.Read<OptionDatas>(SafeFile.Read(optionFileFullPath)) is not { } stored) return null;
            stored.Mend();
            return stored;
        }
        catch (Exception e) when (e is JsonException || e.IsFileError())
        {
            Debug.LogError($"{optionFileFullPath} is broken, the settings begin anew: {e.Message}");
            return null;
        }
    }

    static OptionDatas MakeFirst()
    {
        var first = _data.Value = new() { quality = Gpu.IsReady && !Gpu.IsSoftware ? 2 : 1 };
        first.InitLanguage();
        Save();
        return first;
    }
}
