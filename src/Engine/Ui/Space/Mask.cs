using System.Numerics;

namespace Velmora.Engine;

/// <summary>Cuts drawing and hits of all that stands below to its rectangle.</summary>
public class Mask : UiComponent
{
    /// <summary>
    /// Canvas units over which the picture fades out inside the mask:
    /// at the left and right edge, and at the lower and upper one.
    /// </summary>
    [field: Authored("soft")] public Vector2 Soft { get; set; }

    protected internal override void OnEnabled() => Canvases.Rearranged();
    protected internal override void OnDisabled() => Canvases.Rearranged();
}
