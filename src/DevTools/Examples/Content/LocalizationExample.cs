/*
 * OnCreated fills the drop-down from the settings and loads the base language, OnStarted binds two
 * texts to keys, and each later choice goes through LoadLanguage.
 */
namespace Velmora.DevTools;

/// <summary>Shows that texts which are bound to keys follow a change of language.</summary>
public sealed class LocalizationExample : Component
{
    [Authored] public DropDown languages = null!;
    [Authored] public Text textByScript = null!, textByScriptFormat = null!;

    List<string> languageList = [];

    protected override void OnCreated()
    {
        var settings = LocalizeSettings.Instance.data;
        languageList = [.. settings.languages];
        languages.SetOptions(languageList);
        languages.Index = languageList.IndexOf(settings.baseLanguageCode);
        // Attached after the index is set, so the first load comes from the direct call below.
        languages.Changed.Listen(index => LoadLanguage(languageList[index]));
        LoadLanguage(settings.baseLanguageCode);
    }

    protected override void OnStarted()
    {
        textByScript.SetKey("1_$Key");
        textByScriptFormat.SetKeyFormat("1_$KeyFormat", new LocalizedKeyArgs("1_$Key"), 3200);
    }

    static void LoadLanguage(string code)
    {
        // The new strings have to be loaded before the texts are told of the change.
        StringManager.LoadAllTextFile(code);
        LocalizedText.OnLanguageChange();
    }
}
