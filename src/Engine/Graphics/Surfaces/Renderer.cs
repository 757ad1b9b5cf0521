using System.Numerics;

namespace Velmora.Engine;

/// <summary>Something that cameras see.</summary>
public abstract class Renderer : Component
{
    SurfaceOverrides overrides;

    /// <summary>The material. It is shared with others: <c>Set</c> changes a value for this renderer alone.</summary>
    [Authored] public Material? material;

    /// <summary>The name of the sorting layer, for what is transparent. Later layers lie above earlier ones.</summary>
    [Authored] public string sortingLayer = SortingLayers.Default;

    /// <summary>
    /// The order within the sorting layer. A higher one lies above; what has the same order is sorted by distance.
    /// </summary>
    [Authored] public int sortingOrder;

    /// <summary>The object throws a shadow.</summary>
    [Authored] public bool castsShadow = true;

    /// <summary>The shadows of other things fall on the object.</summary>
    [Authored] public bool receivesShadow = true;

    internal virtual Shading Shading => material.OrNone()?.shading ?? default;

    /// <summary>
    /// Changes a value of the material for this renderer alone. A name that the material lacks changes nothing.
    /// </summary>
    public void Set(string name, Colour value)
    {
        if (SurfaceProperty.Find(Shading, name) is { } property) overrides.Set(property, value);
    }

    public void Set(string name, float value) => Set(name, new Colour(value, value, value, value));

    internal SurfaceValues Values
    {
        get
        {
            var values = overrides.Over(material.OrNone() is { } m ? m.Values : SurfaceValues.Plain);
            if (!receivesShadow) values.Numbers = values.Numbers with { W = 0 };
            return values;
        }
    }
}
