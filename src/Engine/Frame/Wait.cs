namespace Velmora.Engine;

/// <summary>The moment at which a routine began to wait.</summary>
readonly record struct WaitStart(double GameTime, double RealTime, int Frame, bool AtFrameEnd);

/// <summary>
/// What a routine waits for; null is the next frame. Waits hold no state of their own: keep one in a static field and
/// share it.
/// A wait is over in a later frame at the earliest.
/// </summary>
public abstract class Wait
{
    /// <summary>Waits until the picture of this frame has been drawn.</summary>
    public static readonly Wait FrameEnd = new ForCondition(static () => true);

    public static Wait Seconds(float gameTime) => new ForGameTime(gameTime);
    public static Wait RealSeconds(float seconds) => new ForRealTime(seconds);
    public static Wait Until(Func<bool> condition) => new ForCondition(condition);
    public static Wait For(Task work) => new ForCondition(() => work.IsCompleted);

    internal abstract bool IsOver(in WaitStart since);

    sealed class ForGameTime(float seconds) : Wait
    {
        internal override bool IsOver(in WaitStart since) => Clock.GameTime - since.GameTime >= seconds - 1e-6;
    }

    sealed class ForRealTime(float seconds) : Wait
    {
        internal override bool IsOver(in WaitStart since) => Clock.RealTime - since.RealTime >= seconds - 1e-6;
    }

    sealed class ForCondition(Func<bool> condition) : Wait
    {
        internal override bool IsOver(in WaitStart since) => condition();
    }
}
