namespace Velmora.Battle;

// Leads the player's hero along slanted and round walls. Sliding along an axis only helps at walls that stand square.
public sealed partial class Unit
{
    /// <summary>Degrees to the side that are tried in turn, the smallest first.</summary>
    static readonly float[] glancingAngles = [30, -30, 50, -50, 70, -70];

    /// <summary>Units of free way that a turn needs, so that a wall that is met head-on stops the hero.</summary>
    const float GlancingRoom = 0.4f;

    /// <summary>The least part of his speed that the hero keeps along a wall.</summary>
    const float GlancingSpeed = 0.6f;

    bool GlanceOff(Vector3 step)
    {
        foreach (float degrees in glancingAngles)
        {
            float angle = float.DegreesToRadians(degrees);
            var aside = Vector3.Transform(step, Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle));
            if (!BattleMap.IsValidPos(Position + aside.Normalised * GlancingRoom, aside, radius, false)) continue;
            var next = Position + aside * Math.Max(MathF.Cos(angle), GlancingSpeed);
            if (_MoveTo(next, aside, false)) return true;
        }
        return false;
    }
}
