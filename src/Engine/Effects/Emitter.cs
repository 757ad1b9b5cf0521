using System.Numerics;

namespace Velmora.Engine;

public enum EmitterShape { Point, Disc, Ring, Ball, Cone, Box }

/// <summary>A burst: particles that are emitted at once.</summary>
[ContentKind]
public sealed class ParticleBurst
{
    /// <summary>Seconds into the effect.</summary>
    [Authored] public float at;

    [Authored] public int count = 1;
}

/// <summary>How many particles are emitted, from where and how fast.</summary>
[ContentKind]
public sealed class Emitter
{
    /// <summary>Particles a second.</summary>
    [Authored] public float rate;

    [Authored] public List<ParticleBurst> bursts = [];

    /// <summary>Disc and ring lie on the ground and throw outward, a ball to all sides, a cone forward.</summary>
    [Authored] public EmitterShape shape;

    /// <summary>Of disc, ring, ball and cone.</summary>
    [Authored] public float radius;

    /// <summary>Half the size of a box.</summary>
    [Authored] public Vector3 box;

    /// <summary>Degrees between the middle and the edge of a cone.</summary>
    [Authored] public float spread = 20;

    /// <summary>
    /// The particles of a burst stand in equal distances round the middle; else where chance puts them.
    /// </summary>
    [Authored] public bool even;

    /// <summary>Away from the middle, units a second.</summary>
    [Authored] public MinMax speed;

    /// <summary>A velocity that all have besides: smoke rises, rain falls.</summary>
    [Authored] public Vector3 drift;

    /// <param name="loops">Its bursts come again while their earlier particles live.</param>
    internal int MostAtOnce(float duration, float lifetime, bool loops)
    {
        int passes = loops && duration > 0 ? (int)(lifetime / duration) + 1 : 1;
        return (int)MathF.Ceiling(rate * lifetime) + 2 + bursts.Sum(b => b.count) * passes;
    }

    /// <summary>Place and direction of a new particle, relative to the effect.</summary>
    /// <param name="part">Which one of its burst, 0 to 1.</param>
    internal (Vector3 Place, Vector3 Direction) Emit(ref Dice dice, float part)
    {
        float turns = even ? part + dice.Roll() * 0.04f : dice.Roll(), far = MathF.Sqrt(dice.Roll());
        var (sin, cos) = MathF.SinCos(turns * MathF.Tau);
        var flat = new Vector3(sin, 0, cos);
        switch (shape)
        {
            case EmitterShape.Disc: return (flat * (radius * far), flat);
            case EmitterShape.Ring: return (flat * radius, flat);
            case EmitterShape.Ball:
                float height = 2 * dice.Roll() - 1;
                var out_ = flat * MathF.Sqrt(1 - height * height) + Vector3.UnitY * height;
                return (out_ * (radius * far), out_);
            case EmitterShape.Cone:
                float wide = MathF.Tan(spread * Angles.ToRadians) * far;
                var across = new Vector3(sin, cos, 0);
                return (across * (radius * far), Vector3.Normalize(across * wide + Vector3.UnitZ));
            case EmitterShape.Box:
                var inCube = new Vector3(dice.Roll(), dice.Roll(), dice.Roll()) * 2 - Vector3.One;
                return (inCube * box, Vector3.UnitZ);
            default: return (Vector3.Zero, flat);
        }
    }
}
