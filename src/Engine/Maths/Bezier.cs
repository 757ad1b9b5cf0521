using System.Numerics;

namespace Velmora.Engine;

public static class Bezier
{
    /// <summary>A point of the cubic curve that leaves a toward b and reaches d from c; part is from 0 to 1.</summary>
    public static Vector3 Cubic(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float part)
    {
        float rest = 1 - part;
        return rest * rest * rest * a
            + 3 * rest * rest * part * b
            + 3 * rest * part * part * c
            + part * part * part * d;
    }
}
