namespace Velmora.Engine;

/// <summary>The times of the running frame. They stand still until the next one begins.</summary>
public static class Clock
{
    /// <summary>Seconds of a physics step. The frame time only decides how many steps there are.</summary>
    public const float PhysicsStep = 0.02f;

    /// <summary>Seconds that a frame may last: on a slower machine the game runs slower.</summary>
    const float LongestFrame = 0.1f;

    static float timeFactor = 1, physicsDebt;

    /// <summary>The speed of the game; 0 = frozen. A change counts from the next frame on.</summary>
    public static float TimeFactor
    {
        get => timeFactor;
        set => timeFactor = float.IsFinite(value)
            ? Math.Max(0, value)
            : throw new ArgumentOutOfRangeException(nameof(value), value, "A time factor is a number from 0 up");
    }

    /// <summary>Seconds of game time that this frame lasts.</summary>
    public static float FrameTime { get; private set; }

    /// <summary>Real seconds that this frame lasts, neither limited nor scaled.</summary>
    public static float UnscaledFrameTime { get; private set; }

    /// <summary>Seconds of game time since the start.</summary>
    public static double GameTime { get; private set; }

    /// <summary>
    /// Real seconds since the start; in a stepped run the sum of the given lengths, so that it repeats exactly.
    /// </summary>
    public static double RealTime { get; private set; }

    /// <summary>The number of the frame.</summary>
    public static int Frame { get; private set; }

    /// <summary>
    /// Puts the next physics step a whole step away, as at the start, so that what follows can be repeated exactly.
    /// </summary>
    public static void AlignPhysics() => physicsDebt = 0;

    /// <summary>Begins a frame and tells how many physics steps it has.</summary>
    internal static int Advance(float seconds)
    {
        Frame++;
        UnscaledFrameTime = Math.Max(0, seconds);
        FrameTime = Math.Min(UnscaledFrameTime, LongestFrame) * timeFactor;
        RealTime += UnscaledFrameTime;
        GameTime += FrameTime;

        // There is a hair of tolerance, so that five frames of 0.02 s are five steps whatever the rounding.
        physicsDebt += FrameTime;
        int steps = (int)((physicsDebt + 1e-5f) / PhysicsStep);
        physicsDebt -= steps * PhysicsStep;
        return Math.Min(steps, 5);
    }

    internal static void Reset()
    {
        timeFactor = 1;
        physicsDebt = 0;
        FrameTime = 0;
        UnscaledFrameTime = 0;
        GameTime = 0;
        RealTime = 0;
        Frame = 0;
    }
}
