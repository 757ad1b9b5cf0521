using System.Diagnostics;

namespace Velmora.Engine;

/// <summary>Keeps a frame rate and never exceeds it, whatever the display. A late frame is not caught up with.</summary>
sealed class FramePace
{
    readonly Stopwatch watch = Stopwatch.StartNew();
    double due, last;

    /// <summary>Returns when the next frame may begin, with the real time since the last one.</summary>
    public float WaitForFrame(int framesASecond)
    {
        double length = 1.0 / framesASecond;

        // The system wakes a sleeper up to a millisecond late, so the rest is waited out.
        while (due - watch.Elapsed.TotalSeconds is > 0 and var left)
            if (left > 0.002) Thread.Sleep((int)((left - 0.001) * 1000)); else Thread.Yield();

        double now = watch.Elapsed.TotalSeconds;
        due = Math.Max(due + length, now);
        float seconds = last == 0 ? (float)length : (float)(now - last);
        last = now;
        return seconds;
    }
}
