using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>A right click attacks a unit or walks to a point. Keys 1 and 2 use two skills at the mouse.</summary>
public sealed class EnityController_SkyreachStyle : PrototypeController
{
    protected override void OnStarted() => owner.autoBaseAttack = true;

    protected override void Steer()
    {
        if (Input.IsPressed(Key.MouseRight)) AttackOrWalk();
        if (!BattleMap.GetMouseGroundPosition(out var mouse)) return;
        if (Input.IsPressed(Key.Digit1)) UseSkill(0, mouse);
        if (Input.IsPressed(Key.Digit2)) UseSkill(1, mouse);
    }

    void AttackOrWalk()
    {
        if (UnitUnderMouse() is { } unit) owner.skillManager.ExcuteBaseAttack(owner.target = unit);
        else if (BattleMap.GetMouseGroundPosition(out var point))
            owner.moveBehaviour.MoveTo(EMoveType.eDefaultMove, point);
    }

    void UseSkill(int slot, Vector3 point)
    {
        SmartKey_MouseTargetChange();
        if (owner.skillManager.ExcuteSkill(slot, owner.target, point)) owner.Look(point);
    }

    public void SmartKey_MouseTargetChange() => owner.target = UnitUnderMouse() ?? owner.target;

    /// <summary>The unit under the mouse, but never the player's own, which would then strike itself.</summary>
    Entity? UnitUnderMouse() => UnitPicker.PickEntity(Input.PointerPosition, unit => unit != owner);
}
