using System.Numerics;

namespace Velmora.Engine;

/// <summary>One particle. Its position is computed from its birth values and age, so it needs no update.</summary>
struct Particle
{
    /// <summary>Place and velocity at its birth.</summary>
    public Vector3 From, Velocity;

    /// <summary>Moment of birth on the clock of its system, and seconds that it lives.</summary>
    public float Born, Life;

    /// <summary>Half its width and half its height.</summary>
    public Vector2 Size;

    /// <summary>Angle at its birth, and turn in a second, in degrees.</summary>
    public float Turn, Spin;
}
