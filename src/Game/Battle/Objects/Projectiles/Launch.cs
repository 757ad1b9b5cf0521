/*
 * Works out a shot's launch from its step: start and direction come from createTransform, the
 * destination from destinationTranform, and only then is the start moved toward that destination.
 */
namespace Velmora.Battle;

/// <summary>
/// Where a projectile starts, in which direction, and for which destination. Its warning is drawn from the same answer.
/// </summary>
public readonly record struct Launch(Vector3 Position, Vector3 Direction, TargetData Destination)
{
    public static Launch Of(TimeScript_SpawnProjectile step, Placement generator, SkillUseData use)
    {
        var (position, direction, _) = step.createTransform.Calc(generator, use);
        var goal = step.destinationTranform;
        // A distance of 0 counts as 1, so the destination still lies ahead of the start.
        var destination = goal.createDirection
            ? new TargetData(position + direction * (goal.foward.value is not 0 and var ahead ? ahead : 1))
            : goal.ToTargetData(generator, use);

        var toward = (destination.GetPosition() - position).Normalised;
        position += toward * step.createTransform.dest.value;
        if (step.projectile.moveType != ProjectileMoveType.Move || goal.createDirection)
            return new(position, direction, destination);

        // Aims again from the moved start, now at the chest, so the direction can differ from the
        // one used for the move.
        if (use.skill is { needTarget: true })
            toward = (destination.GetBonePos(BoneTransform.BoneType.Chest) - position).Normalised;
        return new(position, toward == Vector3.Zero ? generator.Forward : toward, destination);
    }
}
