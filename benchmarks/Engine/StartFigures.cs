using System.Diagnostics;
using System.Globalization;
using Velmora.DevTools;
using Velmora.Engine;

namespace Velmora.Benchmarks;

/// <summary>
/// Measures how soon a player sees something, and what the game takes of his memory. Only a fresh process can tell.
/// </summary>
static class StartFigures
{
    const int FirstDrawn = 2, Settled = 180;

    /// <summary>Starts the game here and now, right in a fight on the range.</summary>
    public static IEnumerable<Figure> Here()
    {
        var window = new Window("start.time");
        DevStart.Scene("Range", Parts.For(window));
        for (int i = 0; i < FirstDrawn; i++) window.PlayFrame();
        using var process = Process.GetCurrentProcess();
        yield return new("start.time", (DateTime.Now - process.StartTime).TotalSeconds, "s");
        for (int i = FirstDrawn; i < Settled; i++) window.PlayFrame();
        process.Refresh();
        yield return new("memory", process.WorkingSet64 / 1e6, "MB");
        Runtime.End();
    }

    /// <summary>
    /// Runs a suite in a process of its own, twice with the same data folder. The second start counts: the first one
    /// warms the disk.
    /// </summary>
    public static IEnumerable<Figure> Apart(string suite)
    {
        var folder = Directory.CreateTempSubdirectory("velmora-").FullName;
        Run(suite, folder);
        var figures = Run(suite, folder);
        Directory.Delete(folder, recursive: true);
        return figures;
    }

    static List<Figure> Run(string suite, string folder)
    {
        var host = Environment.ProcessPath!;
        bool isDotnet = Path.GetFileNameWithoutExtension(host).Equals("dotnet", StringComparison.OrdinalIgnoreCase);
        string[] arguments = isDotnet ? [typeof(StartFigures).Assembly.Location, suite, folder] : [suite, folder];

        using var process = Process.Start(new ProcessStartInfo(host, arguments) { RedirectStandardOutput = true })!;
        var figures = new List<Figure>();
        while (process.StandardOutput.ReadLine() is { } line)
            if (Read(line) is { } figure) figures.Add(figure);
        return figures;
    }

    /// <summary>Reads a figure from a line such as "start.time 0.71 s"; null for any other line.</summary>
    static Figure? Read(string line) =>
        line.Split(' ') is [var name, var value, var unit]
        && double.TryParse(value, CultureInfo.InvariantCulture, out var number)
            ? new(name, number, unit) : null;
}
