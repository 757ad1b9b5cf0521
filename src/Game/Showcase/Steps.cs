namespace Velmora.Showcase;

/// <summary>What is seen and heard of a figure's feet.</summary>
public sealed class Steps : Component
{
    [Authored] public SceneObject? effect;
    [Authored] public AudioInstance? sound;

    /// <summary>The picture trembles under heavy ones.</summary>
    [Authored] public float shake;

    [Bindable]
    void FootStep()
    {
        effect.Spawn(Position);
        AudioSystem.PlayAudio(sound, Placement);
        if (shake > 0) FollowCamera.Present?.Shake(shake);
    }
}
