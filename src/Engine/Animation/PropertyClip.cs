namespace Velmora.Engine;

/// <summary>
/// Animates authored fields: positions, rectangles, colours, flags, sprites, any number of a component.
/// Fields that the next state does not write go back to what they were before.
/// </summary>
public sealed class PropertyClip : DataAsset
{
    /// <summary>Seconds that the clip lasts; 0 = up to its last key or call.</summary>
    [Authored] public float length;

    [Authored] public bool loop;

    /// <summary>
    /// The keys of each field: "scale", "FadeGroup.alpha", "Panel/Icon: Image.colour", "Badge: active".
    /// </summary>
    [Authored] public Dictionary<string, List<FieldKey>> tracks = [];

    [Authored] public List<ClipEvent> events = [];

    internal FieldTrack[] Tracks => field ??= tracks.Select(t => new FieldTrack(t.Key, t.Value)).ToArray();

    internal float Length => length > 0 ? length : KeyTimes.Concat(events.Select(e => e.at)).DefaultIfEmpty().Max();

    IEnumerable<float> KeyTimes => tracks.Values.SelectMany(keys => keys).Select(key => key.at);
}
