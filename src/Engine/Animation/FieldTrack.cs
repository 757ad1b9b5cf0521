using System.Numerics;

namespace Velmora.Engine;

/// <summary>A keyframe of a property clip.</summary>
[ContentKind]
public sealed class FieldKey
{
    /// <summary>Seconds into the clip at which the field has this value.</summary>
    [Authored] public float at;

    [Authored] public FieldValue value;

    /// <summary>The value of a field that refers to something, such as a sprite. It changes at once.</summary>
    [Authored] public DataAsset? asset;

    /// <summary>How the value gets from the key before to this one.</summary>
    [Authored] public Ease ease = Ease.Linear;
}

/// <summary>
/// The keys of one field. When the first is later than 0, the track starts from the field's present value.
/// </summary>
/// <param name="where">The path below the animator's object, if any, and the field: "Panel/Icon: Image.colour".</param>
sealed class FieldTrack(string where, List<FieldKey> keys)
{
    public string On { get; } = where.IndexOf(':') is > 0 and var i ? where[..i].Trim() : "";
    public string Field { get; } = where[(where.IndexOf(':') + 1)..].Trim();
    public IReadOnlyList<FieldKey> Keys => keys;

    /// <summary>The value of the field at a time.</summary>
    /// <param name="start">The value at time 0, when no key says it.</param>
    /// <param name="jumps">Each value stays until the next key, with nothing in between.</param>
    public Vector4 At(float time, Vector4 start, bool jumps)
    {
        float from = 0;
        var value = start;
        foreach (var key in keys)
        {
            if (time < key.at)
            {
                float part = (time - from) / (key.at - from);
                return jumps ? value : Vector4.Lerp(value, key.value.Numbers, key.ease.At(part));
            }
            from = key.at;
            value = key.value.Numbers;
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
