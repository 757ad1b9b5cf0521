namespace Velmora.Core;

/// <summary>A sound that its owner stops, as one that loops for as long as a bar fills.</summary>
public struct OwnedSound
{
    Held<AudioInstance> copy;

    /// <summary>Plays the sound in place of the one that is playing.</summary>
    public void Play(AudioInstance? template)
    {
        Stop();
        if (AudioSystem.PlayAudio(template) is { } sound) copy = sound.Hold();
    }

    public void Stop()
    {
        copy.OrNone()?.StopMusic(immediate: true);
        copy = default;
    }
}
