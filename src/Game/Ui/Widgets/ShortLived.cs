namespace Velmora.Ui;

/// <summary>Destroys its object after a while, for effects that nobody looks after.</summary>
public sealed class ShortLived : Component
{
    [Authored] public float seconds = 1;

    protected override void OnStarted() => Object.Destroy(seconds);
}
