namespace Velmora.Engine;

/// <summary>A model file: what is drawn, and for figures the bones with everything that they can play.</summary>
public sealed partial class ModelData : DataAsset
{
    /// <summary>None for things that don't move.</summary>
    public Skeleton? Skeleton { get; init; }

    /// <summary>By name, as in "Walk".</summary>
    public IReadOnlyDictionary<string, SkeletalClip> Clips { get; init; } = new Dictionary<string, SkeletalClip>();
}
