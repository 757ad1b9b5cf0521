namespace Velmora.Battle;

/// <summary>
/// The edge of the picture flares up when the player's hero is hit hard, and throbs while his health is low.
/// Enabled only while it shows.
/// </summary>
public sealed class HurtScreenEdge : Graphic
{
    /// <summary>The number of corners of the rounded opening in the middle.</summary>
    const int Segments = 32;

    /// <summary>Seconds until a flare is gone.</summary>
    [Authored] public float lifeTime = 0.5f;

    /// <summary>Canvas units that the red edge reaches in from the sides of the screen.</summary>
    [Authored] public float depth = 110;

    /// <summary>The opacity of a flare over its life, from 0 to 1.</summary>
    [Authored] public Curve opacity = new(1);

    /// <summary>How strong a flare is, over the part of his full health that the hero loses, from 0 to 1.</summary>
    [Authored] public Curve strength = new(1);

    /// <summary>The opacity of the warning for low health, over one heartbeat from 0 to 1.</summary>
    [Authored] public Curve throb = new(0.5f);

    /// <summary>Seconds that one heartbeat of the warning for low health takes.</summary>
    [Authored] public float beatTime = 1;

    float age = float.PositiveInfinity, beat, peak;

    /// <summary>The edge throbs, since the hero's health is low.</summary>
    public bool Warns
    {
        get;
        set
        {
            if (value && !field)
            {
                beat = 0;
                Enabled = true;
            }
            field = value;
        }
    }

    /// <summary>The opacity of the outer rim at this moment.</summary>
    public float Glow => Math.Max(Flaring, Warns ? throb.At(beat) : 0);

    float Flaring => age < lifeTime ? peak * opacity.At(age / lifeTime) : 0;

    /// <param name="lost">The share of the hero's full health that the hit takes.</param>
    public void Flare(float lost)
    {
        float strong = strength.At(lost);

        // A scratch does not put out what a heavy blow has lit.
        if (strong >= Flaring)
        {
            peak = strong;
            age = 0;
            Enabled = true;
        }
    }

    protected override void OnFrame()
    {
        // Real time: it must not stay while the game stands still for the hero's defeat.
        age += Clock.UnscaledFrameTime;
        beat = (beat + Clock.UnscaledFrameTime / beatTime) % 1;
        Enabled = Warns || age < lifeTime;
        MeshChanged();
    }

    protected override void FillMesh(GraphicMesh mesh)
    {
        var rim = Colour with { A = Colour.A * Glow };
        for (int i = 0; i < Segments; i++)
        {
            var (outerFrom, innerFrom) = Spoke(i, rim);
            var (outerTo, innerTo) = Spoke(i + 1, rim);
            mesh.AddPolygon(outerFrom, outerTo, innerTo, innerFrom);
        }
    }

    /// <summary>A point of the picture's border, and the matching one of the opening.</summary>
    (Corner Outer, Corner Inner) Spoke(int index, Colour rim)
    {
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / Segments);
        var onSquare = new Vector2(cos, sin) / Math.Max(Math.Abs(cos), Math.Abs(sin));
        var onOpening = Vector2.Lerp(onSquare, new(cos, sin), 0.4f);
        var half = Placement.Size / 2;
        var opening = half - new Vector2(depth);
        return (new(onSquare * half, rim, default), new(onOpening * opening, rim with { A = 0 }, default));
    }
}
