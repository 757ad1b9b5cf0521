namespace Velmora.Battle;

/// <summary>Keys for all that a finger does but walking, which the joystick reads by itself.</summary>
sealed class KeyInput(
    Entity owner, HeroOrders orders, ChargedSkill chargedSkill, ControlWidgets widgets, ControlUses uses)
{
    /// <summary>The input settings' buttons for the skills that are aimed. They also pick one of three cards.</summary>
    public static readonly string[] SkillButtons = ["Skill1", "Skill2", "Skill3"];

    /// <summary>The input settings' button for each of the hero's skill slots.</summary>
    public static readonly string[] SlotButtons = ["Swipe", "DoubleTap", .. SkillButtons];

    /// <summary>The text that stands on the key of a skill slot.</summary>
    public static string KeyNameOf(int slot) => $"{Input.Settings.KeysOf(SlotButtons[slot])[0]}".Replace("Digit", "");

    /// <summary>The skill slot whose key has readied a skill and is still held down.</summary>
    int? heldSlot;

    public void Listen() => Input.Arrived += Read;
    public void StopListening() => Input.Arrived -= Read;

    /// <summary>Like touches, keys are ignored while gestures are off or a window covers the battlefield.</summary>
    bool ReachesField => Gestures.Enabled && !widgets.IsGestureOverGui(Gestures.ElementAt(Screen.Size / 2));

    void Read()
    {
        if (Input.IsPressed("CancelAim")) chargedSkill._CancelChargeSkill();
        if (!chargedSkill.IsAiming) heldSlot = null;
        for (int slot = 0; slot < SlotButtons.Length; slot++)
            if (Input.IsPressed(SlotButtons[slot]) && ReachesField) Press(slot);

        if (chargedSkill is { IsAiming: true, chargeInput.IsUseByButton: true })
            chargedSkill.chargeInput.Hover(Input.PointerPosition);
        if (heldSlot is not { } held) return;
        uses.NoteInput();
        if (!Input.IsHeld(SlotButtons[held])) Release();
    }

    void Press(int slot)
    {
        uses.NoteInput();
        chargedSkill._CancelChargeSkill();
        heldSlot = null;
        if (slot == EntitySkillManager.SWIPE_SKILL_INDEX_)
            orders.Swipe(ControlSpace.MouseMoveToWorldDirection(Input.Heading));
        else if (slot == EntitySkillManager.DOUBLETAP_SKILL_INDEX) orders.DoubleTap();
        else
        {
            chargedSkill.ReadyByButton(owner.skillManager.GetSkill(slot));
            heldSlot = slot;
        }
    }

    void Release()
    {
        heldSlot = null;
        // The cancel area may have appeared right under a pointer that rests.
        bool isOverCancelArea = chargedSkill.chargeInput.HasPointed
            && widgets.IsCancelArea(Gestures.ElementAt(Input.PointerPosition));
        if (!ReachesField || isOverCancelArea) chargedSkill._CancelChargeSkill();
        else chargedSkill.Release();
    }
}
