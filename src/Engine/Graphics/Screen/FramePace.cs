using System.Diagnostics;

namespace Velmora.Engine;

/// <summary>Sixty frames a second and never more, whatever the display. A late frame is not caught up with.</summary>
sealed class FramePace
{
    const double Length = 1.0 / 60;

    readonly Stopwatch watch = Stopwatch.StartNew();
    double due, last;

    /// <summary>Returns when the next frame may begin, with the real time since the last one.</summary>
    public float WaitForFrame()
    {
        // The system wakes a sleeper up to a millisecond late, so the rest is waited out.
        while (due - watch.Elapsed.TotalSeconds is > 0 and var left)
            if (left > 0.002) Thread.Sleep((int)((left - 0.001) * 1000)); else Thread.Yield();

        double now = watch.Elapsed.TotalSeconds;
        due = Math.Max(due + Length, now);
        float seconds = last == 0 ? (float)Length : (float)(now - last);
        last = now;
        return seconds;
    }
}
