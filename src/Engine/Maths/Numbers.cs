namespace Velmora.Engine;

/// <summary>
/// Rules for single numbers. For the nearest whole number use <see cref="MathF.Round(float)"/>:
/// halves go to the even one.
/// </summary>
public static class Numbers
{
    extension(float a)
    {
        /// <summary>Whether two numbers are equal but for rounding errors.</summary>
        public bool IsNear(float b) =>
            MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

        /// <summary>
        /// The number kept between two bounds. With crossed bounds the lower one wins,
        /// where <see cref="Math.Clamp(float, float, float)"/> would fail.
        /// </summary>
        public float Held(float low, float high) => a < low ? low : a > high ? MathF.Max(low, high) : a;

        /// <summary>Linear interpolation, clamped at both ends, unlike <see cref="float.Lerp"/>.</summary>
        public float Toward(float b, float part) => float.Lerp(a, b, part.Held(0, 1));

        public float MovedToward(float target, float step) =>
            MathF.Abs(target - a) <= step ? target : a + MathF.CopySign(step, target - a);

        /// <summary>
        /// Closes the same part of the gap in each second, whatever the frame
        /// rate is: after 1 / speed seconds about a third of it is left.
        /// </summary>
        /// <param name="near">The gap that is closed at once, since the last bit of the way would never end.</param>
        public float EasedToward(float target, float speed, float seconds, float near = 0)
        {
            float eased = float.Lerp(target, a, MathF.Exp(-speed * seconds));
            return MathF.Abs(eased - target) < near ? target : eased;
        }
    }

    extension(int a)
    {
        public int Held(int low, int high) => a < low ? low : a > high ? Math.Max(low, high) : a;
    }
}
