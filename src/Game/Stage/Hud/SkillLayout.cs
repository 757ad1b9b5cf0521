namespace Velmora.Stage;

/// <summary>
/// The hero's skill buttons on one side of the screen, and the places of what both sides share. The options choose
/// the side.
/// </summary>
public sealed class SkillLayout : UiComponent
{
    [Authored] public List<UIComponent_SkillSlot> slots = [];

    /// <summary>The area in which the player drops an aimed skill by letting go of it.</summary>
    [Authored] public Image cancelArea = null!;

    /// <summary>
    /// The button for a level-up's choice of ability. Only rank games show it: there the choices wait for a click.
    /// </summary>
    [Authored] public SceneObject levelUpButton = null!;

    /// <summary>The places that the mana bar and the joystick take in this layout.</summary>
    [Authored] public RectPlacement manaPlace = null!, stickPlace = null!;

    /// <summary>
    /// Moves the mana bar and the joystick to their places in this layout. The skill buttons stay hidden until they get
    /// their skills.
    /// </summary>
    public void Begin(SceneObject mana, SceneObject stick)
    {
        cancelArea.SetVisible(false);
        levelUpButton.Active = false;
        Move(mana, manaPlace);
        Move(stick, stickPlace);
        foreach (var slot in slots) slot.SetVisible(false);
    }

    static void Move(SceneObject widget, RectPlacement goal)
    {
        if (widget.Placement is RectPlacement place) place.PlaceInParent = goal.PlaceInParent;
    }

    [Bindable]
    public void OnClickShowAbilitySelect()
    {
        if (Velmora_BattleScene.Instance is not { ShowRankModeAbilitySelectButton: true } scene) return;

        // The scene runs it: a routine of the HUD would end as soon as the pause panel covers it.
        scene.Run(scene.Update_AbilitySelectFromLevelUp());
        levelUpButton.Active = false;
    }
}
