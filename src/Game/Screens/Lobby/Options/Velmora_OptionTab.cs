using System.Globalization;
using Velmora.Stage;
using Velmora.Ui;

namespace Velmora.Screens;

/// <summary>The settings. A change applies at once; closing the window saves it.</summary>
public sealed class Velmora_OptionTab : UIPopup
{
    const string Language = "languageCode", SkillButtons = "activeSkill";

    [Authored] public Text version = null!, build = null!;
    [Authored] public DropDown languageSelect = null!;

    /// <summary>The arrangements of skill buttons, with one toggle for each, named by its number.</summary>
    [Authored] public ToggleGroup activeSkill = null!;

    /// <summary>The object with the choice of adverts, which is shown where there are any.</summary>
    [Authored] public SceneObject adverts = null!;

    static Velmora_Options.OptionDatas Options => Velmora_Options.data;
    static List<LanguageNameAndCode> Languages => LocalizeSettings.Instance.data.languageNames;

    protected override void OnStarted()
    {
        adverts.SetVisible(RemoteConfigInit.Instance.GetBool("ads"));
        version.Content = "version : " + Application.Version;
        build.Content = "build : " + ZURAdminSetting.Instance?.settings.buildTime;

        languageSelect.SetOptions(Languages.Select(l => l.displayName));
        languageSelect.Index = Math.Max(0, Languages.FindIndex(l => l.isoName == Options.GetStringOption(Language)));
        languageSelect.Changed.Listen(OnLanuageChange);

        foreach (var toggle in activeSkill.Members)
            if (NumberOf(toggle) == Options.GetIntOption(SkillButtons)) toggle.Value = true;
    }

    /// <summary>Changes the language, and plans the reminders again in it.</summary>
    void OnLanuageChange(int idx)
    {
        if (Options.GetStringOption(Language) == Languages[idx].isoName) return;
        Options.SetStringOption(Language, Languages[idx].isoName);
        Reminders.Tickets();
        Reminders.DailyQuest();
        Reminders.TimeReward();
        Reminders.TimeBoxes();
    }

    [Bindable]
    public void OnActiveSkillOptionChange(Toggle toggle)
    {
        if (toggle.Value && NumberOf(toggle) is { } number) Options.SetIntOption(SkillButtons, number);
    }

    static int? NumberOf(Toggle toggle) =>
        int.TryParse(toggle.Name, CultureInfo.InvariantCulture, out int number) ? number : null;

    /// <summary>
    /// Applies the quality that counts next: the lobby always uses
    /// a high one, and elsewhere the player's choice applies.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Options.ApplyOnSettingClose(Velmora_Lobby.Instance ? LobbyScene.Quality : -1);
        Velmora_Options.Save();
    }
}
