using System.Numerics;

namespace Velmora.Engine;

/// <summary>What a game asks of points and directions beyond the arithmetic of <see cref="Vector3"/>.</summary>
public static class Vectors
{
    extension(Vector3 a)
    {
        /// <summary>The same direction with length 1, or zero when there is no direction to speak of.</summary>
        public Vector3 Normalised => a.Length() is var length && length < 1e-5f ? Vector3.Zero : a / length;

        /// <summary>The same vector on the ground, without its height.</summary>
        public Vector3 Flat => a with { Y = 0 };

        /// <summary>Whether two vectors are equal but for rounding errors.</summary>
        public bool IsNear(Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;

        /// <summary>Linear interpolation, clamped at both ends, unlike <see cref="Vector3.Lerp"/>.</summary>
        public Vector3 Toward(Vector3 b, float part) => Vector3.Lerp(a, b, part.Held(0, 1));

        public Vector3 MovedToward(Vector3 target, float step)
        {
            float way = Vector3.Distance(a, target);
            return way <= step ? target : a + (target - a) * (step / way);
        }

        /// <summary>Degrees between two directions; 0 when one of them has no length.</summary>
        public float AngleTo(Vector3 b)
        {
            float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
            return lengths < 1e-15f ? 0 : MathF.Acos((Vector3.Dot(a, b) / lengths).Held(-1, 1)) * Angles.ToDegrees;
        }

        /// <summary>
        /// The vector turned toward a target by at most that many
        /// degrees, while its length changes by at most that much.
        /// </summary>
        public Vector3 TurnedToward(Vector3 target, float degrees, float lengthStep = 0)
        {
            float length = a.Length().MovedToward(target.Length(), lengthStep);
            float angle = a.AngleTo(target);
            if (angle <= degrees) return (target == Vector3.Zero ? a : target).Normalised * length;

            var axis = Vector3.Cross(a, target).Normalised;
            // For opposite directions any axis would do, so a turn in the ground plane is preferred.
            if (axis == Vector3.Zero)
            {
                bool isVertical = a.Flat.IsNear(Vector3.Zero);
                axis = isVertical ? Vector3.UnitX : Vector3.Cross(Vector3.Cross(a, Vector3.UnitY), a).Normalised;
            }
            var turn = Quaternion.CreateFromAxisAngle(axis, degrees * Angles.ToRadians);
            return Vector3.Transform(a.Normalised, turn) * length;
        }
    }

    extension(Vector2 a)
    {
        public Vector2 Normalised => a.Length() is var length && length < 1e-5f ? Vector2.Zero : a / length;

        public bool IsNear(Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-10f;

        public Vector2 Toward(Vector2 b, float part) => Vector2.Lerp(a, b, part.Held(0, 1));

        public Vector2 MovedToward(Vector2 target, float step)
        {
            float way = Vector2.Distance(a, target);
            return way <= step ? target : a + (target - a) * (step / way);
        }
    }

    extension(Quaternion a)
    {
        /// <summary>The rotation turned toward a target by at most that many degrees, on the shortest way.</summary>
        public Quaternion TurnedToward(Quaternion target, float degrees)
        {
            float angle = 2 * MathF.Acos(MathF.Abs(Quaternion.Dot(a, target)).Held(0, 1)) * Angles.ToDegrees;
            return angle <= degrees ? target : Quaternion.Slerp(a, target, degrees / angle);
        }
    }
}
