namespace Velmora.Core;

/// <summary>Put it on an important sound's template: the music ducks while the sound plays.</summary>
public sealed class MusicRoom : Component
{
    /// <summary>The music's volume while ducked, 0 to 1.</summary>
    [Authored] public float left;

    /// <summary>Seconds until the music may come back; 0: when the sound has ended.</summary>
    [Authored] public float seconds;

    static readonly List<MusicRoom> taken = [];

    double until;

    /// <summary>The lowest volume that any playing sound asks for.</summary>
    internal static float Left
    {
        get
        {
            float least = 1;
            foreach (var room in taken)
                if (Clock.RealTime < room.until) least = MathF.Min(least, room.left);
            return least;
        }
    }

    protected override void OnEnabled()
    {
        until = seconds > 0 ? Clock.RealTime + seconds : double.PositiveInfinity;
        taken.Add(this);
    }

    protected override void OnDisabled() => taken.Remove(this);
}
