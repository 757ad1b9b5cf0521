namespace Velmora.DevTools;

static class Chase
{
    /// <summary>Turns toward the goal and steps that way. On the goal the chaser has no direction, and stays.</summary>
    public static void Step(Placement chaser, Vector3 goal, float distance)
    {
        var direction = (goal - chaser.Position).Normalised;
        if (direction == Vector3.Zero) return;
        chaser.Position = chaser.Position.MovedToward(goal, distance);
        chaser.Forward = direction;
    }
}
