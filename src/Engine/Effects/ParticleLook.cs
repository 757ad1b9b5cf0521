using System.Numerics;

namespace Velmora.Engine;

/// <summary>Which way particles are turned.</summary>
public enum Facing
{
    /// <summary>Particles face the viewer.</summary>
    Viewer,

    /// <summary>Particles lie flat on the ground, and are turned and stretched with the object.</summary>
    Ground,

    /// <summary>Particles face the viewer, with their upper end where they fly to.</summary>
    Flight,

    /// <summary>Particles face the viewer, and stand upright at their place.</summary>
    Upright,
}

/// <summary>
/// How the particles of a system look, and how they change while they live. Curves run from 0 (birth) to 1 (end).
/// </summary>
[ContentKind]
public sealed class ParticleLook
{
    [Authored] public ParticleShape shape;
    [Authored] public Facing facing;

    /// <summary>
    /// The colour of the particles, a lighter one, and white; empty
    /// = those of the whole effect, see <see cref="EffectColours"/>.
    /// </summary>
    [Authored] public List<Colour> colours = [];

    /// <summary>The colours that the particles have at the end of their life; empty = they keep theirs.</summary>
    [Authored] public List<Colour> endColours = [];

    /// <summary>
    /// How much particles hide what is behind them: 1 = they paint over
    /// it, 0 = they only add light, which is hardly seen on bright ground.
    /// </summary>
    [Authored] public float cover = 1;

    /// <summary>Half the width of a particle in units, drawn for each from this span.</summary>
    [Authored] public MinMax size = 0.5f;

    /// <summary>Half a particle's height in units, drawn for each from this span; 0 = the same as the width.</summary>
    [Authored] public MinMax length;

    /// <summary>Size and length ignore the object's scale: dust and rain look alike in small and large areas.</summary>
    [Authored] public bool worldSize;

    /// <summary>Degrees by which particles are turned at their birth, drawn for each from this span.</summary>
    [Authored] public MinMax turn;

    /// <summary>Degrees by which particles turn in a second, drawn for each from this span.</summary>
    [Authored] public MinMax spin;

    /// <summary>
    /// Units by which particles are drawn nearer to the viewer,
    /// so that the body to which they belong does not hide them.
    /// </summary>
    [Authored] public float inFront;

    /// <summary>Particles that touch melt into one cloud.</summary>
    [Authored] public bool melt;

    [Authored] public Curve sizeOverLife = new(1);

    /// <summary>
    /// A factor of the width alone, over the particle's life from 0 to 1. The size over its life counts as well.
    /// </summary>
    [Authored] public Curve widthOverLife = new(1);

    [Authored] public Curve opacityOverLife = new(1);

    LayerColours start, end;

    internal void Prepare(SceneObject o)
    {
        start = LayerColours.From(EffectColours.Or(colours, o), cover);
        end = LayerColours.From(endColours, cover);
    }

    /// <summary>The plane that the particles lie in, before each one's own turn.</summary>
    internal ParticlePlane Plane(EffectBatch batch, Placement placement)
    {
        var scale = worldSize ? Vector3.One : placement.EffectiveScale;
        var (x, y) = facing switch
        {
            Facing.Ground => (placement.Right, placement.Forward * (scale.X == 0 ? 1 : scale.Z / scale.X)),
            Facing.Upright => (batch.Right, Vector3.UnitY),
            _ => (batch.Right, batch.Up),
        };
        return new(batch, x, y, scale.X);
    }

    /// <param name="reach">How far the particle has gone from a middle that lies in the picture.</param>
    /// <param name="layer">The only layer of the shape that is drawn; none = all.</param>
    internal void Draw(
        in ParticlePlane plane, in Particle p, float age, Vector3 place, Vector3 velocity, float reach, int? layer)
    {
        float u = age % p.Life / p.Life;     // kept particles outlive their life
        float opacity = opacityOverLife.At(u), size = sizeOverLife.At(u) * plane.Scale;
        if (opacity <= 0 || size <= 0) return;
        var (x, y) = plane.Turned(p.Turn + p.Spin * age, facing == Facing.Flight ? velocity : default);
        x *= (p.Size.X * size * widthOverLife.At(u));
        y *= (p.Size.Y * size);
        if (facing == Facing.Upright) place += y;
        else if (facing != Facing.Ground) place += plane.Batch.Near * (reach + p.Size.Y * size);
        place += plane.Batch.Near * inFront;
        var now = endColours.Count > 0 ? start.Toward(end, u) : start;
        plane.Batch.Add(Shapes.Of(shape), place, x, y, opacity < 1 ? now.Faded(opacity) : now, layer);
    }
}

/// <summary>Directions in which all particles of a system are drawn.</summary>
readonly record struct ParticlePlane(EffectBatch Batch, Vector3 X, Vector3 Y, float Scale)
{
    /// <param name="along">The direction of the upper end, unless it is zero.</param>
    public (Vector3 X, Vector3 Y) Turned(float degrees, Vector3 along)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        if (along != Vector3.Zero && Batch.InPicture(along) is var way && way.LengthSquared() > 1e-8f)
        {
            sin = way.X / way.Length();
            cos = way.Y / way.Length();
        }
        return (X * cos - Y * sin, X * sin + Y * cos);
    }
}
