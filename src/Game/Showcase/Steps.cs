namespace Velmora.Showcase;

/// <summary>What is seen and heard of a figure's feet.</summary>
public sealed class Steps : Component
{
    [Authored] public SceneObject? effect;
    [Authored] public List<AudioClip> sounds = [];

    /// <summary>The picture trembles under heavy ones.</summary>
    [Authored] public float shake;

    [Bindable]
    void FootStep()
    {
        effect.Spawn(Position);
        Sounds.Play(sounds, Position);
        if (shake > 0) FollowCamera.Present?.Shake(shake);
    }
}
