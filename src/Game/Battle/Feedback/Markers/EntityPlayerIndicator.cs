namespace Velmora.Battle;

/// <summary>The ring below a unit of the player's. Its arrow shows where the unit faces.</summary>
public sealed class EntityPlayerIndicator : Component
{
    [Authored] public GroundMark projector = null!;

    /// <summary>Half the width of the ring below the hero.</summary>
    [Authored] public float size = 1;

    /// <summary>Half the width of the ring below a pet: smaller, so that nobody takes a pet for the hero.</summary>
    [Authored] public float petSize = 0.55f;

    /// <summary>Degrees a second at which the ring's arrow follows a turn of the unit.</summary>
    [Authored] public float turnSpeed = 1200;

    Entity? owner;

    /// <summary>Gives the unit the battle scene's marker, which ends together with it.</summary>
    public static void AttachTo(Entity unit)
    {
        if (BattleScene.Instance is { } scene) scene.entityPlayerIndicator.Spawn(scene.Object)?.Init(unit);
    }

    public void Init(Entity unit)
    {
        owner = unit;
        projector.halfWidth = unit.HasController ? size : petSize;
        Placement.Place(unit.Position, unit.Placement.Rotation);
    }

    protected override void OnLate()
    {
        if (!owner)
        {
            Object.Recycle();
            return;
        }
        projector.Enabled = Entity.IsActiveEntity(owner);
        var rotation = Placement.Rotation.TurnedToward(owner.Placement.Rotation, turnSpeed * Clock.FrameTime);
        Placement.Place(owner.Position, rotation);
    }
}
