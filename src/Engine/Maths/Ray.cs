using System.Numerics;

namespace Velmora.Engine;

/// <summary>A half line. The direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets the plane; false when it runs along it or away from it.</summary>
    public bool Meets(Plane plane, out Vector3 point)
    {
        float approach = Plane.DotNormal(plane, Direction);
        float distance = -Plane.DotCoordinate(plane, Origin) / approach;
        bool meets = MathF.Abs(approach) > 1e-6f && distance >= 0;
        point = meets ? At(distance) : Vector3.Zero;
        return meets;
    }
}
