namespace Velmora.Battle;

/// <summary>Walks the hero while the joystick is deflected, by a finger or by the steering keys.</summary>
sealed class StickInput(Entity owner, HeroOrders orders, ChargedSkill chargedSkill, ControlUses uses)
{
    /// <summary>How far a resting finger may move the stick without walking, so that it can hold for a skill.</summary>
    const float IdleDeadZone = 0.15f;

    readonly SceneObject? movePoint = owner.Object.GetBelow<EnityController_VorrinStyle_Eff>(inactiveToo: true)?.Object;
    Joystick? joystick;

    public void Listen(Joystick? next)
    {
        if (joystick is not null)
        {
            joystick.Moved -= On_JoystickMove;
            joystick.MoveEnded -= On_JoystickMoveEnd;
            On_JoystickMoveEnd();
        }
        joystick = next;
        if (joystick is null) return;
        joystick.Moved += On_JoystickMove;
        joystick.MoveEnded += On_JoystickMoveEnd;
        ShowMoving(false);
    }

    void On_JoystickMove(Vector2 axes)
    {
        uses.NoteInput();
        if (!uses.IsStickEnabled || chargedSkill.IsAiming || !orders.IsHeroAlive) return;
        ShowMoving(true);
        chargedSkill._CancelChargeSkill();
        orders.Walk(ControlSpace.MouseMoveToWorldDirection(axes));
    }

    /// <summary>Ends the walk even while the controls are off: the hero would walk on by himself.</summary>
    void On_JoystickMoveEnd()
    {
        ShowMoving(false);
        if (owner.IsOn) orders.Halt();
    }

    /// <summary>Lets a stick that moves already follow the smallest deflection.</summary>
    void ShowMoving(bool isMoving)
    {
        bool needsDeadZone = !isMoving && !chargedSkill.IsSkillUse_OnlyButton;
        joystick?.deadValue = new(needsDeadZone ? ControlSpace.dpiFactor * IdleDeadZone : 0);
        movePoint.SetVisible(isMoving);
    }
}
