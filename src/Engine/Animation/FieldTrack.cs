using System.Numerics;

namespace Velmora.Engine;

/// <summary>What a field has at a moment of a clip.</summary>
[ContentKind]
public sealed class FieldKey
{
    /// <summary>Seconds into the clip.</summary>
    [Authored] public float at;

    [Authored] public FieldValue value;

    /// <summary>For fields that refer to something, such as a sprite: it changes at once.</summary>
    [Authored] public DataAsset? asset;

    /// <summary>How the value comes here from the key before.</summary>
    [Authored] public Ease ease = Ease.Linear;
}

/// <summary>One authored field over time. When its first key comes later than 0, the way to it begins at the value that the field has.</summary>
/// <param name="where">"Panel/Icon: Image.colour": names from the animator's object down, then the field; without names it is a field of the object itself.</param>
sealed class FieldTrack(string where, List<FieldKey> keys)
{
    public string On { get; } = where.IndexOf(':') is > 0 and var i ? where[..i].Trim() : "";
    public string Field { get; } = where[(where.IndexOf(':') + 1)..].Trim();
    public IReadOnlyList<FieldKey> Keys => keys;

    /// <param name="start">The value at time 0, when no key says it.</param>
    /// <param name="jumps">Each value stays until the next key.</param>
    public Vector4 At(float time, Vector4 start, bool jumps)
    {
        var (from, value) = (0f, start);
        foreach (var key in keys)
        {
            if (time < key.at) return jumps ? value : Vector4.Lerp(value, key.value.Numbers, key.ease.At((time - from) / (key.at - from)));
            (from, value) = (key.at, key.value.Numbers);
        }
        return value;
    }

    public DataAsset? AssetAt(float time)
    {
        DataAsset? asset = null;
        foreach (var key in keys) if (key.at <= time || asset is null) asset = key.asset;
        return asset;
    }
}
