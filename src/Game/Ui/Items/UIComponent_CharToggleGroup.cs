using Velmora.Account;

namespace Velmora.Ui;

/// <summary>A row of the player's heroes. It follows their levels, costumes and unlocks, and who is current.</summary>
public sealed class UIComponent_CharToggleGroup : UiComponent
{
    [Authored] public ToggleGroup toggleGroup = null!;
    [Authored] public UIComponent_CharToggle toggleTemplate = null!;

    /// <summary>
    /// The portraits show red dots for new equipment, for equipment that can level up, and for skills that can.
    /// </summary>
    [Authored] public bool showReddot, showEquipUpgrade, showSkillLevelUp;

    /// <summary>The portraits act as buttons: none stays selected.</summary>
    [Authored] public bool useByButton;

    /// <summary>The portraits of locked heroes are grey.</summary>
    [Authored] public bool checkEnablePlay = true;

    readonly ZDataFlagChecker dfCharacter = new(-1), dfItem = new(-1);
    bool bEventRegisterd;

    public List<UIComponent_CharToggle> listCharToggle { get; } = [];

    protected override void OnEnabled()
    {
        if (bEventRegisterd) return;
        bEventRegisterd = true;
        GameEventSystem.AddListner(GameEventSystem.EventType.CharChange, OnCharChange);
    }

    protected override void OnDestroyed()
    {
        if (bEventRegisterd) GameEventSystem.RemoveListner(GameEventSystem.EventType.CharChange, OnCharChange);
    }

    protected override void OnFrame()
    {
        var data = GameDataManager.Instance.data;
        if (dfCharacter.Check(data.dfCharacterChange)) _UpdateCharacter();
        // Costumes are items, so the portraits change with those.
        if (dfItem.Check(data.inventory.dfItem)) foreach (var toggle in listCharToggle) toggle.ShowPortrait();
    }

    void _UpdateCharacter()
    {
        listCharToggle.Clear();
        Object.DestoryAllChildren(recycle: false);
        foreach (var hero in GameDataManager.Instance.data.account.character.characters)
        {
            var toggle = toggleTemplate.Spawn(Object);
            toggle.SetData(hero, toggleGroup, useByButton, checkEnablePlay);
            listCharToggle.Add(toggle);
        }
        SetAllTogglesOff();
        OnCharChange(null);
        ShowReddot(showReddot);
        ShowEquipUpgrade(showEquipUpgrade);
        ShowSkillLevelUp(showSkillLevelUp);
    }

    public void SetAllTogglesOff() => toggleGroup.SetAllOff();

    public void OnCharChange(GameEventSystem.EventInfo? info)
    {
        if (useByButton) return;
        long current = GameDataManager.Instance.currentChar.CharacterUID;
        foreach (var toggle in listCharToggle) if (toggle.charData!.CharacterUID == current) toggle.SetCurrent(true);
        foreach (var toggle in listCharToggle) if (toggle.charData!.CharacterUID != current) toggle.SetCurrent(false);
    }

    public void ShowReddot(bool show) => listCharToggle.ForEach(t => t.ShowReddot(show));
    public void ShowEquipUpgrade(bool show) => listCharToggle.ForEach(t => t.ShowEquipUpgrade(show));
    public void ShowSkillLevelUp(bool show) => listCharToggle.ForEach(t => t.ShowSkillLevelUp(show));
}
