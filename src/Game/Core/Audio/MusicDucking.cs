namespace Velmora.Core;

/// <summary>Put it on an important sound's template: the music ducks while the sound plays.</summary>
public sealed class MusicDucking : Component
{
    /// <summary>The factor of the music's volume while the sound plays; 0 = silence.</summary>
    [Authored] public float volume;

    /// <summary>Seconds until the music comes back; 0 = when the sound has ended.</summary>
    [Authored] public float seconds;

    static readonly List<MusicDucking> active = [];

    double until;

    /// <summary>The lowest volume that any playing sound asks for.</summary>
    internal static float Volume
    {
        get
        {
            float least = 1;
            foreach (var sound in active)
                if (Clock.RealTime < sound.until) least = MathF.Min(least, sound.volume);
            return least;
        }
    }

    protected override void OnEnabled()
    {
        until = seconds > 0 ? Clock.RealTime + seconds : double.PositiveInfinity;
        active.Add(this);
    }

    protected override void OnDisabled() => active.Remove(this);
}
