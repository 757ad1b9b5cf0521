namespace Velmora.Engine;

/// <summary>Where something stands in a rectangle that is larger than it.</summary>
public enum Alignment
{
    UpperLeft, UpperCentre, UpperRight,
    MiddleLeft, MiddleCentre, MiddleRight,
    LowerLeft, LowerCentre, LowerRight,
}

static class AlignmentValues
{
    extension(Alignment a)
    {
        /// <summary>How much of the spare room lies before the thing, from the left or from the top.</summary>
        public float Before(Axis axis) => (axis == Axis.Horizontal ? (int)a % 3 : (int)a / 3) * 0.5f;
    }
}
