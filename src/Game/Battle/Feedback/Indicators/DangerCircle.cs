namespace Velmora.Battle;

/// <summary>The circle in which a blow will land.</summary>
public readonly record struct DangerCircle(Vector3 Centre, float Radius)
{
    /// <summary>The radius of a blow's mark. Marks come in two sizes only, so that players learn them.</summary>
    public static float RadiusFor(float size) => size > 1 ? 2 : 1;
}
