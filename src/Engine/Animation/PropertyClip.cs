namespace Velmora.Engine;

/// <summary>A movement of authored fields: places, rectangles, colours, flags, pictures, any number of a component.</summary>
[ContentKind]
public sealed class PropertyClip : DataAsset
{
    [Authored] public float length;
    [Authored] public bool loop;
    [Authored] public List<ClipEvent> events = [];
}
