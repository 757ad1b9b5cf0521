using Velmora.Battle;

namespace Velmora.Stage;

// The hero's skill buttons and mana, on the side that the player has chosen.
public sealed partial class Velmora_HUD
{
    [Authored] public UIComponent_HUD_CharMana manaHUD = null!;

    /// <summary>One layout of the buttons for each value of the option "activeSkill".</summary>
    [Authored] public List<SceneObject> listSkillSlotParent = [];

    /// <summary>The buttons of the chosen layout.</summary>
    public readonly List<UIComponent_SkillSlot> listActiveSkillSlot = [];

    /// <summary>A skill that is released over it is dropped.</summary>
    public Image? skillCancelArea { get; private set; }

    /// <summary>In a rank game, level-ups wait behind this button.</summary>
    public SceneObject? btnRankModeAbilitySelect { get; private set; }

    /// <summary>Shows the layout that the options ask for. Its buttons are hidden until they get skills.</summary>
    public void SelectActiveSkillContainer()
    {
        int option = Velmora_Options.data.activeSkill;
        for (int i = 0; i < listSkillSlotParent.Count; i++) listSkillSlotParent[i].Active = i == option;
        var layout = listSkillSlotParent.GetAt(option) ?? listSkillSlotParent[0];

        skillCancelArea = layout.FindChildByName("SkillCancelArea")?.Get<Image>();
        skillCancelArea.SetVisible(false);
        btnRankModeAbilitySelect = layout.FindChildByName("BTN_SelectAbility");
        btnRankModeAbilitySelect.SetVisible(false);
        Move(manaHUD.Object, layout.FindChildByName("ManaPlace"));
        Move(joystick.joysticGuide, layout.FindChildByName("StickPlace"));

        listActiveSkillSlot.Clear();
        listActiveSkillSlot.AddRange(layout.GetAllBelow<UIComponent_SkillSlot>(inactiveToo: true));
        foreach (var slot in listActiveSkillSlot) slot.SetVisible(false);
    }

    /// <summary>Widgets that all layouts share go where the chosen one has a marker for them.</summary>
    static void Move(SceneObject widget, SceneObject? marker)
    {
        if (marker?.Placement is RectPlacement goal && widget.Placement is RectPlacement place)
            place.PlaceInParent = goal.PlaceInParent;
    }

    /// <param name="uiIndex_">Counts the hero's active skills, without swipe and double tap.</param>
    public void SetSkillData(
        Unit owner_, EnityController_VorrinStyle controller_, int uiIndex_, BattleSkillAsset asset_,
        bool IsEnableUse_, LocalizedKeyArgs unlock_, Action<BattleSkillAsset?>? onClick_)
    {
        int skillIndex = uiIndex_ + EntitySkillManager.ACTIVE_SKILL_START_INDEX;
        var slot = listActiveSkillSlot[uiIndex_];
        slot.SetController(controller_);
        slot.SetData(owner_, skillIndex, asset_, IsEnableUse_, unlock_, onClick_);
    }

    /// <summary>Tells the controller where the buttons are, once they have their skills.</summary>
    /// <param name="chargeSkillIndex">The slot of the skill that a hold readies.</param>
    public void SetSkillUI(EnityController_VorrinStyle controller, int chargeSkillIndex) =>
        controller.SetSkillUI(listActiveSkillSlot.ConvertAll(slot => slot.btnSkill), skillCancelArea, chargeSkillIndex);

    [Bindable]
    public void OnClickShowAbilitySelect()
    {
        if (Velmora_BattleScene.Instance is not { ShowRankModeAbilitySelectButton: true } scene) return;

        // The scene runs it: a routine of the HUD would end as soon as the pause panel covers it.
        scene.Run(scene.Update_AbilitySelectFromLevelUp());
        btnRankModeAbilitySelect.SetVisible(false);
    }
}
