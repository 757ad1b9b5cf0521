namespace Velmora.Engine;

/// <summary>The times of the running frame. They stand still until the next one begins.</summary>
public static class Clock
{
    /// <summary>Length of a physics step; only the number of steps follows the frame time.</summary>
    public const float PhysicsStep = 0.02f;

    /// <summary>A slower machine gets longer frames, but none longer than this.</summary>
    const float LongestFrame = 0.1f;

    static float timeFactor = 1, physicsDebt;

    /// <summary>Speed of the game, 0 = frozen. A change counts from the next frame on.</summary>
    public static float TimeFactor
    {
        get => timeFactor;
        set => timeFactor = float.IsFinite(value)
            ? Math.Max(0, value)
            : throw new ArgumentOutOfRangeException(nameof(value), value, "A time factor is a number from 0 up");
    }

    /// <summary>Game time that this frame lasts.</summary>
    public static float FrameTime { get; private set; }

    /// <summary>Real length of this frame, neither capped nor scaled.</summary>
    public static float UnscaledFrameTime { get; private set; }

    /// <summary>Sum of all frame times since the start.</summary>
    public static double GameTime { get; private set; }

    /// <summary>
    /// Real seconds since the start; in a stepped run the sum of the given lengths, so that it repeats exactly.
    /// </summary>
    public static double RealTime { get; private set; }

    /// <summary>Grows by one each frame.</summary>
    public static int Frame { get; private set; }

    /// <summary>The next physics step is a whole step away, as at the start: what follows can be repeated exactly.</summary>
    public static void AlignPhysics() => physicsDebt = 0;

    /// <summary>Begins a frame and tells how many physics steps it has.</summary>
    internal static int Advance(float seconds)
    {
        Frame++;
        UnscaledFrameTime = Math.Max(0, seconds);
        FrameTime = Math.Min(UnscaledFrameTime, LongestFrame) * timeFactor;
        RealTime += UnscaledFrameTime;
        GameTime += FrameTime;

        // A hair of tolerance, so that five frames of 0.02 s are five steps whatever the rounding.
        physicsDebt += FrameTime;
        int steps = (int)((physicsDebt + 1e-5f) / PhysicsStep);
        physicsDebt -= steps * PhysicsStep;
        return Math.Min(steps, 5);
    }

    internal static void Reset()
    {
        (timeFactor, physicsDebt, FrameTime, UnscaledFrameTime) = (1, 0, 0, 0);
        (GameTime, RealTime, Frame) = (0, 0, 0);
    }
}
