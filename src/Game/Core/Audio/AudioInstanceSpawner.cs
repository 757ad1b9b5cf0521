namespace Velmora.Core;

/// <summary>Plays a sound whenever its object becomes active: a torch, an aura, running water.</summary>
public sealed class AudioInstanceSpawner : Component
{
    /// <summary>What it plays.</summary>
    [Authored] public AudioInstance? template;

    /// <summary>The sound follows the object, and stops when it is disabled.</summary>
    [Authored] public bool attach;

    /// <summary>It ends without a fade.</summary>
    [Authored] public bool stopImmediate;

    Held<AudioInstance> runtimeInstance;

    /// <summary>Plays it once more, somewhere else.</summary>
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
