using System.Numerics;

namespace Velmora.Engine;

/// <summary>The lighting and fog of a place. The one that was enabled last is in effect.</summary>
public sealed class Atmosphere : Component
{
    static readonly List<Atmosphere> active = [];
    internal static readonly Atmosphere Plain = new();

    /// <summary>Surfaces in the sun are multiplied by this.</summary>
    [Authored] public Colour sun = Colour.White;

    /// <summary>Surfaces in the shade are multiplied by this.</summary>
    [Authored] public Colour shade = new(0.66f, 0.62f, 0.86f);

    /// <summary>The fog's colour.</summary>
    [Authored] public Colour haze = new(0.96f, 0.97f, 0.81f);

    /// <summary>Distance from the camera at which the haze begins; only with perspective.</summary>
    [Authored] public float hazeNear;

    /// <summary>Distance at which it is thickest; 0 = no haze.</summary>
    [Authored] public float hazeFar;

    /// <summary>Strength of the haze along the upper edge of the screen; 0 gives a vignette instead.</summary>
    [Authored] public float veil;

    /// <summary>Strength of the vignette along the upper and lower edge; it lets bars and buttons stand out.</summary>
    [Authored] public float dusk = 0.41f;

    /// <summary>Strength of banks of mist along the sides of a stage, below figures and marks.</summary>
    [Authored] public float mist;

    /// <summary>Colour of the sky at the upper edge; only with perspective.</summary>
    [Authored] public Colour sky = new(0.54f, 0.83f, 0.93f);

    public static Atmosphere Current => active.Count > 0 ? active[^1] : Plain;

    protected internal override void OnEnabled() => active.Add(this);
    protected internal override void OnDisabled() => active.Remove(this);
}
