using System.Numerics;

namespace Velmora.Engine;

/// <summary>Rotations as people write them: {pitch, yaw, roll} in degrees, applied roll first, yaw last.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180, ToDegrees = 180 / MathF.PI;

    public static Quaternion ToRotation(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * ToRadians, angles.X * ToRadians, angles.Z * ToRadians);

    public static Quaternion FromYaw(float yaw) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * ToRadians);

    /// <summary>The angles of a rotation, each within 0 to 360.</summary>
    public static Vector3 Of(Quaternion q)
    {
        float sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        if (MathF.Abs(sinPitch) > 0.99999f)     // straight up or down: yaw and roll are one turn, told as yaw
            return new(Positive(MathF.CopySign(90, sinPitch)), Positive(2 * MathF.Atan2(q.Y, q.W) * ToDegrees), 0);
        return new(
            Positive(MathF.Asin(sinPitch) * ToDegrees),
            Positive(MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) * ToDegrees),
            Positive(MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) * ToDegrees));
    }

    /// <summary>The rotation whose forward is the given direction; none for a direction without length.</summary>
    public static Quaternion Looking(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-10f) return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-10f) return Between(Vector3.UnitZ, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from); to = Vector3.Normalize(to);
        float cosine = Vector3.Dot(from, to);
        if (cosine < -0.99999f)
        {
            var side =
                MathF.Abs(from.X) < 0.9f ? Vector3.Cross(from, Vector3.UnitX) : Vector3.Cross(from, Vector3.UnitY);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(side), MathF.PI);
        }
        return Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + cosine));
    }

    /// <summary>Degrees from one heading to another, −180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        float d = Positive(to - from);
        return d > 180 ? d - 360 : d;
    }

    static float Positive(float angle) => angle % 360 is var a && a < 0 ? a + 360 : a;
}
