using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velmora.Benchmarks;

/// <summary>
/// The processor time of the calling thread, which stands still while other programs have the core.
/// Outside Linux it is the time of the clock.
/// </summary>
static class ThreadTime
{
    const int ThreadClock = 3;

    /// <summary>The time that some work takes, in milliseconds.</summary>
    public static double Of(Action work)
    {
        double start = Now();
        work();
        return Now() - start;
    }

    public static double Now()
    {
        if (!OperatingSystem.IsLinux()) return Stopwatch.GetElapsedTime(0).TotalMilliseconds;
        ReadClock(ThreadClock, out var time);
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    readonly record struct Time(long Seconds, long Nanoseconds);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int ReadClock(int clock, out Time time);
}
