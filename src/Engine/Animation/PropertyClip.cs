namespace Velmora.Engine;

/// <summary>
/// A movement of authored fields: places, rectangles, colours, flags, pictures, any number of a component.
/// Fields that the next state does not write go back to what they were before.
/// </summary>
[ContentKind]
public sealed class PropertyClip : DataAsset
{
    /// <summary>Seconds; 0 = up to the last key or call.</summary>
    [Authored] public float length;

    [Authored] public bool loop;
    [Authored] public List<FieldTrack> tracks = [];
    [Authored] public List<ClipEvent> events = [];

    internal float Length
    {
        get
        {
            if (length > 0) return length;
            float last = 0;
            foreach (var track in tracks) foreach (var key in track.keys) last = Math.Max(last, key.at);
            foreach (var e in events) last = Math.Max(last, e.at);
            return last;
        }
    }
}
