using System.Numerics;

namespace Velmora.Engine;

/// <summary>Cuts drawing and hits of all that stands below to its rectangle.</summary>
public class Mask : UiComponent
{
    /// <summary>Width of the fading border inside the left and right, and the lower and upper edge.</summary>
    [field: Authored("soft")] public Vector2 Soft { get; set; }

    protected internal override void OnEnabled() => Canvases.Rearranged();
    protected internal override void OnDisabled() => Canvases.Rearranged();
}
