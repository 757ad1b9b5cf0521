namespace Velmora.Battle;

// Sliding along an axis only helps at walls that stand square. The stick also leads past slanted and round ones.
public sealed partial class Unit
{
    /// <summary>Degrees to the side, the smallest turn first.</summary>
    static readonly float[] glancingAngles = [30, -30, 50, -50, 70, -70];

    /// <summary>Metres for which the way must be free, so that a wall met head-on stops him.</summary>
    const float GlancingRoom = 0.4f;

    /// <summary>The least share of his speed that he keeps.</summary>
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
