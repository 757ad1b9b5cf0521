namespace Velmora.Battle;

/// <summary>
/// The player's control of his hero. Stick, touches and keys each have a class of their own; this one puts them
/// together and is all that the stage, the HUD and the tutorial talk to.
/// </summary>
public sealed class EnityController_VorrinStyle : EnityController_InputBase
{
    /// <summary>The members' names are also the names of analytics events.</summary>
    public enum EControl { eNone, eSwipe, eDoubleTab, eChargeSkill, eMove }

    /// <summary>How the player readies a skill, and what shows while he aims it.</summary>
    [Authored] public ChargeSettings charge = new();

    /// <summary>
    /// Switches the stick, its widgets and the auto play. Touches and keys follow <see cref="Gestures.Enabled"/>.
    /// </summary>
    public bool IsEnableControll { get => uses.IsStickEnabled; set => uses.IsStickEnabled = value; }

    readonly ControlWidgets widgets = new();
    readonly ControlUses uses = new();

    Entity owner = null!;
    HeroOrders orders = null!;
    ChargedSkill chargedSkill = null!;
    StickInput stick = null!;
    TouchInput touches = null!;
    KeyInput keys = null!;
    AutoPlay autoPlay = null!;

    /// <summary>The skill slot that a hold on the battlefield readies.</summary>
    public int chargeSkillIndex => chargedSkill.chargeSkillIndex;

    // ---- for the HUD ----

    /// <summary>Called by <see cref="Velmora_Joystick.Init"/>. Without a widget the player has no stick.</summary>
    internal void SetJoystick(Velmora_Joystick? widget)
    {
        widgets.Stick = widget;
        stick.Listen(IsOn ? widget?.joystick : null);
    }

    /// <param name="listSkillSlot">The buttons whose clicks call <see cref="ReadyChargeSkillByBtn"/>.</param>
    public void SetSkillUI(List<Button> listSkillSlot, Image? cancelArea, int chargeSkillIndex)
    {
        widgets.SetSkillUI(listSkillSlot, cancelArea);
        chargedSkill.chargeSkillIndex = chargeSkillIndex;
    }

    /// <summary>The player is aiming a skill.</summary>
    public bool IsSkillReady => chargedSkill.IsAiming;

    public bool IsSelectedSkill(BattleSkillAsset? asset) =>
        IsSkillReady && chargedSkill.chargeInput.curActiveSkill == asset;

    public void ReadyChargeSkillByBtn(BattleSkillAsset? asset) => chargedSkill.ReadyByButton(asset);

    // ---- for the tutorial ----

    /// <summary>Allows only this control, until it has been used.</summary>
    public void SetForceControl(EControl control, Action? onComplete) => uses.Force(control, onComplete);

    public bool IsEnableControl(EControl control) => uses.IsAllowed(control);

    /// <summary>Uses the aimed skill on the hero's target.</summary>
    public void TutorialActiveSkill()
    {
        if (owner.target is { } target) chargedSkill.ReleaseAt(target.Position);
    }

    // ---- life cycle ----

    protected override void OnCreated()
    {
        owner = Object.Get<Entity>() ?? throw new InvalidOperationException("A controller needs a unit on its object");
        orders = new(owner, uses);
        chargedSkill = new(owner, charge, orders, widgets, uses);
        stick = new(owner, orders, chargedSkill, uses);
        touches = new(orders, chargedSkill, widgets, uses);
        keys = new(owner, orders, chargedSkill, widgets, uses);
        autoPlay = new(owner);
    }

    protected override void OnEnabled()
    {
        uses.NoteInput();
        stick.Listen(widgets.Stick?.joystick);
        touches.Listen();
        keys.Listen();
    }

    protected override void OnDisabled()
    {
        stick.Listen(null);
        touches.StopListening();
        keys.StopListening();
        LetGo();
    }

    protected override void OnDestroyed() => chargedSkill?.chargeInput.DestroyGuides();

    protected override void OnFocus(bool focused)
    {
        if (!focused) LetGo();
    }

    protected override void OnPaused(bool paused)
    {
        if (paused) LetGo();
    }

    protected override void OnFrame()
    {
        // Nothing would end the slow motion any more once the hero is down or touches are switched off.
        if (!orders.IsHeroAlive || !Gestures.Enabled) LetGo();

        // A player without controls has not left them alone: auto play waits for them, too.
        autoPlay.UpdateInfiniteDungeonMove(IsEnableControll ? uses.SecondsSinceInput : 0, widgets.IsStickShown);
        if (!IsEnableControll || widgets.Stick is not { } widget) return;

        bool isSteered = !AutoPlay.IsEndlessBattle && uses.IsAllowed(EControl.eMove);
        widget.Show(IsSkillReady, chargedSkill._GetChargeRate(), mayShowGuide: isSteered);
    }

    /// <summary>Drops the aimed skill, and lets no finger that is still down do anything when it lifts.</summary>
    void LetGo()
    {
        chargedSkill._CancelChargeSkill();
        touches.Forget();
    }
}
