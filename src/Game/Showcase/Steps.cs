namespace Velmora.Showcase;

/// <summary>What is seen, heard and felt of a figure's feet.</summary>
public sealed class Steps : Component
{
    [Authored] public SceneObject? effect;
    [Authored] public AudioInstance? sound;

    /// <summary>How much the picture trembles under its weight.</summary>
    [Authored] public float shake;

    [Bindable]
    void FootStep()
    {
        effect.Play(Position);
        AudioSystem.PlayAudio(sound, Placement);
        Tremble();
    }

    /// <summary>It drops on the ground, or roars.</summary>
    [Bindable]
    void Tremble() => FollowCamera.Present?.Shake(shake);
}
