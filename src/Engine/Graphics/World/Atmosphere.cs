using System.Numerics;

namespace Velmora.Engine;

/// <summary>The lighting and fog of a place. The one that was enabled last is in effect.</summary>
public sealed class Atmosphere : Component
{
    static readonly List<Atmosphere> active = [];
    internal static readonly Atmosphere Plain = new();

    /// <summary>The colour by which surfaces in the sun are multiplied.</summary>
    [Authored] public Colour sun = Colour.White;

    /// <summary>The colour by which surfaces in the shade are multiplied.</summary>
    [Authored] public Colour shade = new(0.66f, 0.62f, 0.86f);

    /// <summary>The colour of haze and mist.</summary>
    [Authored] public Colour haze = new(0.96f, 0.97f, 0.81f);

    /// <summary>Units from the camera at which the haze begins. Only with perspective.</summary>
    [Authored] public float hazeNear;

    /// <summary>Units from the camera at which the haze is thickest; 0 = no haze. Only with perspective.</summary>
    [Authored] public float hazeFar;

    /// <summary>How strong the haze along the screen's upper edge is, from 0 to 1; 0 = a vignette instead.</summary>
    [Authored] public float veil;

    /// <summary>
    /// How strong the vignette along the upper and lower edge is, from 0 to 1. It lets bars and buttons stand out.
    /// </summary>
    [Authored] public float dusk = 0.41f;

    /// <summary>The mist along the sides of a stage.</summary>
    [Authored] public MistBanks mist;

    /// <summary>The colour of the sky at the upper edge. Only with perspective.</summary>
    [Authored] public Colour sky = new(0.54f, 0.83f, 0.93f);

    public static Atmosphere Current => active.Count > 0 ? active[^1] : Plain;

    protected internal override void OnEnabled() => active.Add(this);
    protected internal override void OnDisabled() => active.Remove(this);
}
