namespace Velmora.Engine;

/// <summary>
/// A model file: named parts, and for figures the skeleton and its animation clips. The skins of a hero are parts of
/// one file; so are the pieces that a stage is built of.
/// </summary>
public sealed class ModelData : DataAsset, IMedium<ModelData>
{
    /// <summary>The parts by their names, as in "hero_archer_hare" or "pond".</summary>
    public IReadOnlyDictionary<string, ModelPart> Parts { get; init; } = new Dictionary<string, ModelPart>();

    /// <summary>The skeleton; none for things that don't move.</summary>
    public Skeleton? Skeleton { get; init; }

    /// <summary>The animation clips by their names, as in "Walk".</summary>
    public IReadOnlyDictionary<string, SkeletalClip> Clips { get; init; } = new Dictionary<string, SkeletalClip>();

    static IReadOnlyList<string> IMedium<ModelData>.Extensions { get; } = ["model"];
    static ModelData IMedium<ModelData>.Read(MediaFile file) => ModelFile.Read(file);

    /// <summary>
    /// Finds a part: a skin of the figure, a piece by its full name, or without a name the model's main part.
    /// </summary>
    public ModelPart? FindPart(string skin)
    {
        var own = Name[(Name.LastIndexOf('/') + 1)..];
        return Parts.GetValueOrDefault(skin == "" ? own : $"{own}_{skin}")
            ?? Parts.GetValueOrDefault(skin)
            ?? (skin == "" ? Parts.Values.FirstOrDefault() : null);
    }
}
