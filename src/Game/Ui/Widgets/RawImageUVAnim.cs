namespace Velmora.Ui;

/// <summary>Scrolls the UVs of a repeating texture.</summary>
public sealed class RawImageUVAnim : Component
{
    /// <summary>
    /// How fast the texture scrolls along each axis, in widths and
    /// heights of it a second, before <see cref="speedFactor"/>.
    /// </summary>
    [Authored] public float speecU = 1, speedV = 1;

    /// <summary>The factor by which both speeds are multiplied.</summary>
    [Authored] public float speedFactor = 0.1f;

    protected override void OnFrame()
    {
        if (Object.Get<RawImage>() is not { } img) return;
        float way = speedFactor * Clock.FrameTime;
        img.Area = img.Area with { X = (img.Area.X + speecU * way) % 1, Y = (img.Area.Y + speedV * way) % 1 };
    }
}
