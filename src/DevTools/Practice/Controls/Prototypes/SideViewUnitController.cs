using Velmora.Battle;
using static Velmora.Battle.ComboInfo;

namespace Velmora.Practice;

/// <summary>A unit seen from the side: it walks left or right, jumps, and strikes by itself while it stands.</summary>
public sealed class SideViewUnitController : PrototypeController
{
    public enum EInputMove { eRightMove, eLeftMove, eJump, eJumpDown, eStop }

    /// <summary>Upward speeds of a jump, and of the hop before a drop.</summary>
    const float JumpSpeed = 13.5f, HopSpeed = 2.5f;

    /// <summary>Seconds for which a dropping unit falls through the ground that it stood on.</summary>
    const float DropTime = 0.5f;

    protected override void Steer()
    {
        if (owner.currentState.IsName("Idle")) EntityAIHelper.AutoSkillAttack(owner, currentPosition: false);
    }

    public void InputMove(EInputMove move)
    {
        // The stop always counts: a unit that missed it would walk on by itself.
        if (move == EInputMove.eStop) owner.moveBehaviour.Cancel();
        if (!owner.currentState.IsWalkOrIdle() && !owner.IsStateCancelEnable()) return;
        switch (move)
        {
            case EInputMove.eRightMove: WalkAlongX(1); break;
            case EInputMove.eLeftMove: WalkAlongX(-1); break;
            case EInputMove.eJump: Jump(JumpSpeed, 0); break;
            case EInputMove.eJumpDown: Jump(HopSpeed, DropTime); break;
        }
    }

    void Jump(float speed, float ignoreGroundTime)
    {
        if (!owner.currentState.IsWalkOrIdle() || !owner.physicsFactor.IsOnGround) return;
        owner.target = null;
        new EntityCommand_Jump(speed, ignoreGroundTime).Do(owner);
    }

    /// <param name="input">Right and Left as on the screen. To the combo, Right is ahead and Left is back.</param>
    public void InputAction(EComboInput input)
    {
        if (input == EComboInput.None || !Enum.IsDefined(input)) return;
        if (input is EComboInput.Right or EComboInput.Left)
        {
            bool isAhead = Placement.Forward.X * (input == EComboInput.Right ? 1 : -1) > 0;
            input = isAhead ? EComboInput.Right : EComboInput.Left;
        }
        owner.reservedCommand = new EntityCommand_ComboAction(input);
    }
}
