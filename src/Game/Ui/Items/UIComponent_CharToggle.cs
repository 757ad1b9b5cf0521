using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>A hero as a portrait that can be chosen. Alone, it only shows the hero.</summary>
public sealed class UIComponent_CharToggle : UiComponent
{
    static readonly Colour closed = new(0.5f, 0.5f, 0.5f);

    [Authored] public Image imageIcon = null!;
    [Authored] public Text textLv = null!;
    [Authored] public Toggle toggle = null!;

    /// <summary>Lit when something new fits the hero, when its equipment and when its skills can get a level. Their keys hold "{HeroType}".</summary>
    [Authored] public GuideRedDot? guideReddot, guideUpgradeEquip, guideSkillLevelUp;

    /// <summary>On heroes that may not play yet.</summary>
    [Authored] public SceneObject? lockMark;

    /// <summary>Plays round the portrait.</summary>
    [Authored] public SceneObject? fxChar;
    [Authored] public bool showFX;

    public DB_Character? charData { get; private set; }

    /// <summary>Chooses the hero each time and never stays on.</summary>
    public bool useByButton { get; private set; }

    /// <param name="checkEnablePlay">Grey, when the hero may not play yet.</param>
    public void SetData(DB_Character charData, ToggleGroup? group = null, bool useByButton = false, bool checkEnablePlay = false)
    {
        (this.charData, this.useByButton) = (charData, useByButton);
        imageIcon.Sprite = GameDataManager.Instance.data.inventory.GetAvatar(charData)?.LoadIcon();
        toggle.Changed.Unlisten(OnToggleChange);
        toggle.Changed.Listen(OnToggleChange);
        toggle.Group = useByButton ? null : group;
        if (useByButton && toggle.check is { } mark)
        {
            mark.Active = false;
            toggle.check = null;
        }
        SetLevel(charData.GetLevel());
        foreach (var badge in (ReadOnlySpan<GuideRedDot?>)[guideReddot, guideUpgradeEquip, guideSkillLevelUp])
        {
            badge?.SetReplacer("{HeroType}", charData.characterType.ToString());
            badge.SetVisible(false);
        }
        if (checkEnablePlay && !charData.IsEnablePlay) SetDisable();
        fxChar.SetVisible(showFX);
    }

    public void SetLevel(int level) => textLv.SetKeyFormat("레벨.숫자", level);

    /// <summary>This hero may not play yet.</summary>
    public void SetDisable()
    {
        imageIcon.Colour = closed;
        textLv.Object.Active = false;
        lockMark.SetVisible(true);
    }

    public void ShowReddot(bool show) => guideReddot.SetVisible(show);
    public void ShowSkillLevelUp(bool show) => guideSkillLevelUp.SetVisible(show);
    public void ShowEquipUpgrade(bool show) => guideUpgradeEquip.SetVisible(show && charData is { IsEnablePlay: true });

    public void SetCurrent(bool isOn) => toggle.Value = isOn;

    /// <summary>The player uses this hero from now on, and everybody hears of it.</summary>
    void OnToggleChange(bool isOn)
    {
        if (!isOn || charData is not { } hero) return;
        if (hero.characterType == GameDataManager.Instance.currentHeroType && !useByButton) return;
        GameDataManager.Instance.ChangeChar(hero.characterType);
        GameEventSystem.OnEvent(GameEventSystem.EventType.CharChange, new GameEventSystem.CharChangeEventInfo { uidChar = hero.CharacterUID, eHeroType = hero.characterType });
        if (useByButton) SetCurrent(false);
    }
}
