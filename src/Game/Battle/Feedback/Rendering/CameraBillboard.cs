namespace Velmora.Battle;

/// <summary>Turns its object the way that the main camera looks.</summary>
public sealed class CameraBillboard : Component
{
    protected override void OnLate()
    {
        if (Camera.Main is { } camera) Placement.Forward = camera.Placement.Forward;
    }
}
