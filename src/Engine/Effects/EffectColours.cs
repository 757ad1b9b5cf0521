namespace Velmora.Engine;

/// <summary>
/// The colours of a whole effect: particles and trails below that name none take these. So one effect serves for fire,
/// frost and poison.
/// </summary>
public sealed class EffectColours : Component
{
    /// <summary>The colour, a lighter one, white. Fewer serve as well.</summary>
    [Authored] public List<Colour> colours = [];

    static readonly List<Colour> plain = [Colour.White];

    /// <summary>What was written, or else what the effect above gives.</summary>
    internal static List<Colour> Or(List<Colour> written, SceneObject o) =>
        written.Count > 0 ? written : o.GetAbove<EffectColours>()?.colours ?? plain;
}
