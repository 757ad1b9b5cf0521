namespace Velmora.Battle;

/// <summary>An input of the player that waits on a unit until somebody asks for commands of its kind.</summary>
public abstract class EntityCommand
{
    public abstract void Do(Entity entity);
}

public sealed class EntityCommand_Jump(float JumpForce, float IgnoreGroundCheckTime) : EntityCommand
{
    public override void Do(Entity entity)
    {
        var physics = entity.physicsFactor;
        if (!physics.IsOnGround) return;
        physics.vecForceVelocity.Y = JumpForce;
        physics.IgnoreGroundCheckTime = IgnoreGroundCheckTime;
    }
}

/// <summary>The player's input for a combo. It chooses the running skill's follow-up, if it is in time.</summary>
public sealed class EntityCommand_ComboAction(ComboInfo.EComboInput input) : EntityCommand
{
    public override void Do(Entity entity)
    {
        var state = entity.currentState;
        if (entity.skillManager.currentSkill?.timeScript.FindCombo(input, state.accTime) is { } combo)
            state.reserveCombo = combo;
    }
}
