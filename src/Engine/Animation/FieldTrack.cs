using System.Numerics;

namespace Velmora.Engine;

/// <summary>One authored field over time, on the animator's object or below it.</summary>
[ContentKind]
public sealed class FieldTrack
{
    /// <summary>Names from the animator's object down, as in "Panel/Icon"; none for the object itself.</summary>
    [Authored] public string on = "";

    /// <summary>"Image.colour"; without a component a value of the placement, as in "scale"; or "active".</summary>
    [Authored] public string field = "";

    /// <summary>When the first one comes later than 0, the way to it begins at the value that the field has.</summary>
    [Authored] public List<FieldKey> keys = [];

    /// <param name="start">The value at time 0, when no key says it.</param>
    internal Vector4 At(float time, Vector4 start)
    {
        var from = new FieldKey { value = start };
        foreach (var key in keys)
        {
            if (time < key.at) return Vector4.Lerp(from.value, key.value, key.ease.At((time - from.at) / (key.at - from.at)));
            from = key;
        }
        return from.value;
    }

    internal DataAsset? AssetAt(float time)
    {
        DataAsset? asset = null;
        foreach (var key in keys) if (key.at <= time || asset is null) asset = key.asset;
        return asset;
    }
}

/// <summary>What a field has at a moment.</summary>
[ContentKind]
public struct FieldKey()
{
    /// <summary>Seconds into the clip.</summary>
    [Authored] public float at;

    /// <summary>Up to four numbers: a size, a place, a colour. A flag is on at 1.</summary>
    [Authored] public Vector4 value;

    /// <summary>For fields that refer to something, such as a sprite: it changes at once.</summary>
    [Authored] public DataAsset? asset;

    /// <summary>How the value comes here from the key before.</summary>
    [Authored] public Ease ease = Ease.Linear;
}
