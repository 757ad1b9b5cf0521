namespace Velmora.Core;

/// <summary>Plays a sound whenever its object becomes active: a torch, an aura, running water.</summary>
public sealed class AudioInstanceSpawner : Component
{
    /// <summary>The sound that is played.</summary>
    [Authored] public AudioInstance? template;

    /// <summary>
    /// The sound follows the object and stops when it is disabled. If not, it plays to its end where it began.
    /// </summary>
    [Authored] public bool attach;

    /// <summary>An attached sound stops at once, without a fade.</summary>
    [Authored] public bool stopImmediate;

    Held<AudioInstance> runtimeInstance;

    /// <summary>Plays the sound once more, somewhere else.</summary>
    public void SpawnAudio(Placement location) => AudioSystem.PlayAudio(template, location);

    protected override void OnEnabled()
    {
        if (!template)
        {
            Debug.LogError($"{Name} has no sound to play", this);
            return;
        }
        if (AudioSystem.PlayAudio(template, Placement) is { } copy) runtimeInstance = copy.Hold();
    }

    protected override void OnLate()
    {
        if (attach && runtimeInstance.OrNone() is { } copy) copy.Position = Position;
    }

    protected override void OnDisabled()
    {
        if (attach) runtimeInstance.OrNone()?.StopMusic(stopImmediate);
        runtimeInstance = default;
    }
}
