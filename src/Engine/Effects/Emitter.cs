using System.Numerics;

namespace Velmora.Engine;

public enum EmitterShape { Point, Disc, Ring, Ball, Cone, Box }

/// <summary>A burst: particles that are emitted at once.</summary>
[ContentKind]
public sealed class ParticleBurst
{
    /// <summary>Seconds into the effect at which the burst comes.</summary>
    [Authored] public float at;

    [Authored] public int count = 1;
}

/// <summary>How many particles are emitted, from where and how fast.</summary>
[ContentKind]
public sealed class Emitter
{
    /// <summary>How many particles are emitted in a second; 0 = only bursts.</summary>
    [Authored] public float rate;

    [Authored] public List<ParticleBurst> bursts = [];

    /// <summary>
    /// Where particles come from. Disc and ring lie on the ground
    /// and throw outward, a ball to all sides, a cone forward.
    /// </summary>
    [Authored] public EmitterShape shape;

    /// <summary>The radius of a disc, ring, ball or cone, in units.</summary>
    [Authored] public float radius;

    /// <summary>Half the size of a box, along each axis, in units.</summary>
    [Authored] public Vector3 box;

    /// <summary>Degrees between the middle and the edge of a cone.</summary>
    [Authored] public float spread = 20;

    /// <summary>The particles of a burst stand evenly round the middle. If not, chance places them.</summary>
    [Authored] public bool even;

    /// <summary>Units a second at which particles fly away from the middle, drawn for each from this span.</summary>
    [Authored] public MinMax speed;

    /// <summary>Units a second that all particles move besides: smoke rises, rain falls.</summary>
    [Authored] public Vector3 drift;

    /// <param name="loops">The effect loops: its bursts come again while their earlier particles live.</param>
    internal int MostAtOnce(float duration, float lifetime, bool loops)
    {
        int passes = loops && duration > 0 ? (int)(lifetime / duration) + 1 : 1;
        return (int)MathF.Ceiling(rate * lifetime) + 2 + bursts.Sum(b => b.count) * passes;
    }

    /// <summary>The place and direction of a new particle, relative to the effect.</summary>
    /// <param name="part">Which particle of its burst it is, from 0 to 1.</param>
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
