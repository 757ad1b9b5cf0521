namespace Velmora.Engine;

/// <summary>Writes the next samples, left and right in turn, 48,000 pairs a second. Callable from any thread.</summary>
public delegate void AudioFill(Span<float> stereo);

/// <summary>What plays the mix: a sound device, or a file.</summary>
public interface IAudioOutput
{
    /// <summary>Begins to play.</summary>
    /// <returns>False when it can't be had: the game then runs silent.</returns>
    bool Begin(AudioFill fill);
    void End();
}
