using System.Numerics;

namespace Velmora.Engine;

/// <summary>One particle. Its position is computed from its birth values and age, so it needs no update.</summary>
struct Particle
{
    /// <summary>The place and the velocity at the particle's birth.</summary>
    public Vector3 From, Velocity;

    /// <summary>The moment of the particle's birth on the clock of its system, and the seconds that it lives.</summary>
    public float Born, Life;

    /// <summary>Half the width and half the height of the particle.</summary>
    public Vector2 Size;

    /// <summary>The angle at the particle's birth, and the degrees by which it turns in a second.</summary>
    public float Turn, Spin;
}
