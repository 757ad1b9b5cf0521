namespace Velmora.Stage;

/// <summary>
/// The hero's skill buttons on one side of the screen, and the places of what both sides share. The options choose
/// the side.
/// </summary>
public sealed class SkillLayout : UiComponent
{
    [Authored] public List<UIComponent_SkillSlot> slots = [];

    /// <summary>A skill that is released over it is dropped.</summary>
    [Authored] public Image cancelArea = null!;

    /// <summary>In a rank game, level-ups wait behind this button.</summary>
    [Authored] public SceneObject levelUpButton = null!;

    [Authored] public RectPlacement manaPlace = null!, stickPlace = null!;

    /// <summary>Takes over what both sides share. Its buttons are hidden until they get their skills.</summary>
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
