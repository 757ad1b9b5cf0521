/*
 * Shows the current auto-play choices and stores a new one as soon as its toggle changes, with no
 * confirming step. OnStarted sets the auto-move toggle, then hands each active skill of the
 * current hero to FillRow, which binds one row. Both kinds of toggle end in Save, under keys that
 * AutoPlay supplies.
 */
using Velmora.Account;
using Velmora.Battle;
using Velmora.Data;
using Velmora.Ui;

namespace Velmora.Stage;

/// <summary>What <see cref="AutoPlay"/> may do in the endless boss mode. The choices belong to the device.</summary>
public sealed class UIPopup_InfiniteDungeonSetting : UIPopup
{
    [Authored] public Toggle tgAutoMove = null!;

    // Each list has one entry for every active skill of the hero.
    [Authored] public List<Toggle> autoSkillUse = [];
    [Authored] public List<Image> skillRawImage = [];
    [Authored] public List<Text> textSkillName = [], textLearnLevel = [];

    public static bool IsEnableAutoMove => AutoPlay.IsEnableAutoMove;

    public static bool IsAutoUseSkill(long abilityID) => AutoPlay.IsOn(AutoPlay.SkillKey(abilityID));

    protected override void OnStarted()
    {
        // The value is set before the listener is added, so that showing the stored choice does
        // not save it again.
        tgAutoMove.Value = IsEnableAutoMove;
        tgAutoMove.Changed.Listen(AutoMoveChange);
        var hero = GameDataManager.Instance.currentChar;
        var skills = GameInfoManager.Instance.ability.GetActiveSkill(hero.characterType);
        // Rows follow the opening level: skills that open at 10, 1 and 5 take rows 2, 0 and 1.
        foreach (var (row, skill) in skills.OrderBy(skill => skill.openLevel).Index())
            FillRow(row, skill, isLearnt: hero.GetLevel() >= skill.openLevel);
    }

    void FillRow(int row, AbilityInfo skill, bool isLearnt)
    {
        if (skill.LoadAsset<EngineObject>() is IToolTipData asset)
        {
            skillRawImage[row].Sprite = asset.GetIcon();
            textSkillName[row].SetKeyArgs(asset.GetName());
        }
        var toggle = autoSkillUse[row];
        toggle.Value = IsAutoUseSkill(skill.ID);
        toggle.Changed.Listen(isOn => Save(AutoPlay.SkillKey(skill.ID), isOn));
        // At exactly the opening level the toggle shows; below it, the level text takes its place.
        toggle.SetVisible(isLearnt);
        textLearnLevel[row].SetKeyArgs(UnlockText.AtHeroLevel(skill.HeroType, skill.openLevel));
        textLearnLevel[row].SetVisible(!isLearnt);
    }

    public void AutoMoveChange(bool isOn) => Save(AutoPlay.AutoMoveKey, isOn);

    static void Save(string key, bool isOn)
    {
        Preferences.Set(key, isOn ? 1 : 0);
        Preferences.Flush();
    }
}
