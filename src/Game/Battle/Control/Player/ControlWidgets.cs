namespace Velmora.Battle;

/// <summary>The parts of the HUD that belong to the controls. Any of them may be missing.</summary>
sealed class ControlWidgets
{
    List<Button> listSkillSlot = [];

    public Velmora_Joystick? Stick { get => field.OrNone(); set; }

    /// <summary>The area of the screen in which an aimed skill is dropped instead of used.</summary>
    Image? cancelArea { get => field.OrNone(); set; }

    public bool IsStickShown => Stick is { joystick.IsShown: true };

    public void SetSkillUI(List<Button> buttons, Image? area)
    {
        listSkillSlot = buttons;
        cancelArea = area;

        // Its animator sets itself up when it first plays: better now than in the fight.
        ShowCancelArea(true);
        ShowCancelArea(false);
    }

    public void ShowCancelArea(bool show)
    {
        if (cancelArea is not { } area) return;
        area.Object.Active = area.TakesHits = show;
        if (show) area.Object.Get<Animator>()?.Play("Show");
    }

    /// <summary>The joystick lies over the whole battlefield, and does not count as interface.</summary>
    public bool IsGestureOverGui(SceneObject? element) =>
        element && !(Stick is { } stick && element.IsBelow(stick.joystick.Object));

    public bool IsCancelArea(SceneObject? element) => element && element == cancelArea?.Object;

    public bool IsSkillButton(SceneObject? element)
    {
        if (!element) return false;
        foreach (var button in listSkillSlot)
            if (element.IsBelow(button.Object)) return true;
        return false;
    }
}
