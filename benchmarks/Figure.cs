using System.Diagnostics;
using System.Globalization;

namespace Velmora.Benchmarks;

/// <summary>One measured number.</summary>
public readonly record struct Figure(string Name, double Value, string Unit)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Name} {Value:0.###} {Unit}");

    /// <summary>
    /// The median time of many runs, in milliseconds: a busy machine disturbs it little. A second of warming up comes
    /// first, until the code is compiled for good.
    /// </summary>
    public static double MedianTime(int runs, Action what)
    {
        for (var warm = Stopwatch.StartNew(); warm.ElapsedMilliseconds < 1000;) what();
        var times = new double[runs];
        for (int i = 0; i < runs; i++)
        {
            long start = Stopwatch.GetTimestamp();
            what();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[runs / 2];
    }
}
