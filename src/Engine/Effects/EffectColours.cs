namespace Velmora.Engine;

/// <summary>
/// The colours of a whole effect: particles and trails below that name none take these. So one effect serves for fire,
/// frost and poison.
/// </summary>
public sealed class EffectColours : Component
{
    /// <summary>
    /// The colour of the effect, a lighter one, and white. If there are fewer, the last one serves for the rest.
    /// </summary>
    [Authored] public List<Colour> colours = [];

    static readonly List<Colour> plain = [Colour.White];

    /// <summary>The colours that were written, or else those that the effect above gives.</summary>
    internal static List<Colour> Or(List<Colour> written, SceneObject o) =>
        written.Count > 0 ? written : o.GetAbove<EffectColours>()?.colours ?? plain;
}
