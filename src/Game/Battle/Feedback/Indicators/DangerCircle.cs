namespace Velmora.Battle;

/// <summary>Where a blow will land.</summary>
public readonly record struct DangerCircle(Vector3 Centre, float Radius)
{
    /// <summary>Warnings come in two sizes, so that players learn them.</summary>
    public static float RadiusFor(float size) => size > 1 ? 2 : 1;
}
