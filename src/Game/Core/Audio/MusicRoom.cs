namespace Velmora.Core;

/// <summary>On the template of an important sound: the music makes room while it plays.</summary>
public sealed class MusicRoom : Component
{
    /// <summary>What is left of the music's loudness.</summary>
    [Authored] public float left;

    /// <summary>Seconds until the music may come back; 0: when the sound has ended.</summary>
    [Authored] public float seconds;

    static readonly List<MusicRoom> taken = [];

    double until;

    /// <summary>The least that anyone leaves now.</summary>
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
