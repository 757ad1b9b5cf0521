using System.Numerics;
using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>
/// The look of all effects: a colour, over it a lighter one,
/// over that white. They are premultiplied, ready to be drawn.
/// </summary>
[InlineArray(Count)]
public struct LayerColours
{
    public const int Count = 3;
    Vector4 first;

    /// <param name="written">The colours as authored. With fewer than three, the last one serves for the rest.</param>
    /// <param name="cover">1 = the colours paint over what is behind, 0 = they only add light.</param>
    public static LayerColours From(IReadOnlyList<Colour> written, float cover)
    {
        var layers = new LayerColours();
        for (int i = 0; i < Count; i++)
        {
            Vector4 c = written.Count == 0 ? Colour.White : written[Math.Min(i, written.Count - 1)];
            layers[i] = new Vector4(c.X, c.Y, c.Z, cover) * c.W;
        }
        return layers;
    }

    public readonly LayerColours Toward(in LayerColours other, float part)
    {
        var mixed = new LayerColours();
        for (int i = 0; i < Count; i++) mixed[i] = Vector4.Lerp(this[i], other[i], part);
        return mixed;
    }

    /// <summary>All layers fade together.</summary>
    public readonly LayerColours Faded(float opacity)
    {
        var faded = new LayerColours();
        for (int i = 0; i < Count; i++) faded[i] = this[i] * opacity;
        return faded;
    }
}
