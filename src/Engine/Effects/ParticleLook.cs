using System.Numerics;

namespace Velmora.Engine;

/// <summary>Which way particles are turned.</summary>
public enum Facing
{
    /// <summary>Toward the viewer.</summary>
    Viewer,

    /// <summary>Flat on the ground.</summary>
    Ground,

    /// <summary>Toward the viewer, with the upper end where they fly to.</summary>
    Flight,

    /// <summary>Toward the viewer, upright on the ground.</summary>
    Upright,
}

/// <summary>How the particles of a system look, and how they change while they live. Curves run from 0 (birth) to 1 (end).</summary>
[ContentKind]
public sealed class ParticleLook
{
    [Authored] public ParticleShape shape;
    [Authored] public Facing facing;

    /// <summary>The colour, a lighter one, white. Fewer serve as well.</summary>
    [Authored] public List<Colour> colours = [];

    /// <summary>What the colours have become at the end; none = they stay.</summary>
    [Authored] public List<Colour> endColours = [];

    /// <summary>1 paints, 0 only adds light. On bright ground light alone is hardly seen.</summary>
    [Authored] public float cover = 1;

    /// <summary>Half the width.</summary>
    [Authored] public MinMax size = 0.5f;

    /// <summary>Half the height; 0 = the same as the width.</summary>
    [Authored] public MinMax length;

    /// <summary>Degrees.</summary>
    [Authored] public MinMax turn;

    /// <summary>Degrees a second.</summary>
    [Authored] public MinMax spin;

    [Authored] public Curve sizeOverLife = new(1);

    /// <summary>Width alone, besides the size.</summary>
    [Authored] public Curve widthOverLife = new(1);

    [Authored] public Curve opacityOverLife = new(1);

    LayerColours start, end;
    bool isReady;

    internal void Draw(EffectMesh mesh, in Particle p, float age, Vector3 place, Vector3 velocity, float scale)
    {
        if (!isReady) Prepare();
        float u = age / p.Life, opacity = opacityOverLife.At(u), size = sizeOverLife.At(u) * scale;
        if (opacity <= 0 || size <= 0) return;
        var (x, y) = Axes(mesh, velocity, p.Turn + p.Spin * age);
        var colours = endColours.Count > 0 ? start.Toward(end, u) : start;
        mesh.Add(Shapes.Of(shape), place, x * (p.Size.X * size * widthOverLife.At(u)), y * (p.Size.Y * size), opacity < 1 ? colours.Faded(opacity) : colours);
    }

    void Prepare()
    {
        start = LayerColours.From(colours, cover);
        end = LayerColours.From(endColours, cover);
        isReady = true;
    }

    (Vector3 X, Vector3 Y) Axes(EffectMesh mesh, Vector3 velocity, float turn)
    {
        var (x, y) = facing switch
        {
            Facing.Ground => (Vector3.UnitX, Vector3.UnitZ),
            Facing.Upright => (mesh.Right, Vector3.UnitY),
            _ => (mesh.Right, mesh.Up),
        };
        var (sin, cos) = MathF.SinCos(turn * Angles.ToRadians);
        if (facing == Facing.Flight && mesh.InPicture(velocity) is var way && way.LengthSquared() > 1e-8f) (sin, cos) = (way.X / way.Length(), way.Y / way.Length());
        return (x * cos - y * sin, x * sin + y * cos);
    }
}
