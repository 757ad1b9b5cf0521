/*
 * Replaces one component in a copy: (3, 5) with Vertical 9 gives (3, 9).
 */
using System.Numerics;

namespace Velmora.Engine;

static class AxisValues
{
    extension(Vector2 v)
    {
        public Vector2 With(Axis axis, float value) => axis == Axis.Horizontal ? new(value, v.Y) : new(v.X, value);
    }
}
