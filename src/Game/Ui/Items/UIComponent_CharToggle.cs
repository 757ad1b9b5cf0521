using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>A hero's portrait that can be selected.</summary>
public sealed class UIComponent_CharToggle : UiComponent
{
    static readonly Colour closed = new(0.5f, 0.5f, 0.5f);

    [Authored] public Image imageIcon = null!;
    [Authored] public Text textLv = null!;
    [Authored] public Toggle toggle = null!;

    /// <summary>
    /// The red dots for new equipment, for equipment that can level
    /// up, and for a skill that can. Their keys hold "{HeroType}".
    /// </summary>
    [Authored] public GuideRedDot? guideReddot, guideUpgradeEquip, guideSkillLevelUp;

    /// <summary>The mark on a hero who is still locked.</summary>
    [Authored] public SceneObject? lockMark;

    /// <summary>An effect around the portrait.</summary>
    [Authored] public SceneObject? fxChar;

    /// <summary>The effect around the portrait is shown.</summary>
    [Authored] public bool showFX;

    public DB_Character? charData { get; private set; }

    /// <summary>The portrait acts as a button: each click selects the hero, and the toggle never stays on.</summary>
    public bool useByButton { get; private set; }

    /// <param name="checkEnablePlay">The portrait is grey if the hero is locked.</param>
    public void SetData(
        DB_Character charData, ToggleGroup? group = null, bool useByButton = false, bool checkEnablePlay = false)
    {
        this.charData = charData;
        this.useByButton = useByButton;
        ShowPortrait();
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

    /// <summary>Shows the hero in the costume that he wears now.</summary>
    public void ShowPortrait()
    {
        if (charData is not { } hero) return;
        imageIcon.Sprite = GameDataManager.Instance.data.inventory.GetAvatar(hero)?.LoadIcon();
    }

    public void SetLevel(int level) => textLv.SetKeyFormat("레벨.숫자", level);

    /// <summary>Shows the hero as locked.</summary>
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

    void OnToggleChange(bool isOn)
    {
        if (!isOn || charData is not { } hero) return;
        if (hero.characterType == GameDataManager.Instance.currentHeroType && !useByButton) return;
        MakeCurrent(hero);
        if (useByButton) SetCurrent(false);
    }

    /// <summary>Makes this the current hero, and raises the event CharChange.</summary>
    public static void MakeCurrent(DB_Character hero)
    {
        GameDataManager.Instance.ChangeChar(hero.characterType);
        var change = new CharChangeEventInfo
        {
            uidChar = hero.CharacterUID,
            eHeroType = hero.characterType,
        };
        GameEventSystem.OnEvent(GameEventSystem.EventType.CharChange, change);
    }
}
