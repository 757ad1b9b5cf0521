using System.Diagnostics;

namespace Velmora.Engine;

/// <summary>
/// The frame limiter, independent of the display's refresh rate. It does not catch up after a late frame.
/// </summary>
sealed class FramePace
{
    readonly Stopwatch watch = Stopwatch.StartNew();
    double due, last;

    /// <summary>Waits until the next frame may begin, and returns the real time since the last one.</summary>
    public float WaitForFrame(int framesASecond)
    {
        double length = 1.0 / framesASecond;

        // Sleep may overshoot by a millisecond, so the rest is spent spinning.
        while (due - watch.Elapsed.TotalSeconds is > 0 and var left)
            if (left > 0.002) Thread.Sleep((int)((left - 0.001) * 1000)); else Thread.Yield();

        double now = watch.Elapsed.TotalSeconds;
        due = Math.Max(due + length, now);
        float seconds = last == 0 ? (float)length : (float)(now - last);
        last = now;
        return seconds;
    }
}
