/*
 * Serves 64 MiB from a local server and times Patcher's download of it against plain copies.
 * Publish writes the files and their list once; All then lets a copy and a download take turns, so
 * that a slow spell hits both, and compares the medians. The files lie in one temporary folder,
 * deleted after the last run.
 */
using System.Diagnostics;
using Velmora.Startup;
using Velmora.Startup.Tests;

namespace Velmora.Benchmarks;

/// <summary>
/// Measures a whole content download from this machine, with all its checks
/// on the way, beside the same bytes simply copied from the same server.
/// </summary>
static class PatchFigures
{
    /// <summary>
    /// Runs is odd, so that index 7 / 2 = 3 is the true middle of the sorted times.
    /// </summary>
    const int Runs = 7, FileSize = 8 << 20, Files = 8;

    public static IEnumerable<Figure> All()
    {
        using var server = new FileServer();
        var folder = Directory.CreateTempSubdirectory("velmora-").FullName;
        var list = Publish(server, folder);
        Patcher.PrepareDownload(list, server.Address, Path.Combine(folder, "here"));
        double[] patched = new double[Runs], copied = new double[Runs];
        for (int i = 0; i < Runs; i++)
        {
            copied[i] = Time(() => Copy(server, folder));
            patched[i] = Time(() => Download(server, folder, list));
        }
        Directory.Delete(folder, recursive: true);
        Array.Sort(patched);
        Array.Sort(copied);
        // Dividing the copy's time by the patch's gives relative speed: 1 s against 1.25 s makes
        // 0.8.
        yield return new("patch", copied[Runs / 2] / patched[Runs / 2], "of a plain copy's speed");
    }

    static string Publish(FileServer server, string folder)
    {
        var source = Directory.CreateDirectory(Path.Combine(folder, "source")).FullName;
        // The fixed seed gives the same bytes each time, and random bytes hardly compress.
        var random = new Random(1);
        for (int i = 0; i < Files; i++)
        {
            var bytes = server.Files[$"{i}"] = new byte[FileSize];
            random.NextBytes(bytes);
            File.WriteAllBytes(Path.Combine(source, $"{i}"), bytes);
        }
        var list = Path.Combine(folder, "list");
        Patcher.MakePatchFile(source, list);
        return list;
    }

    static void Download(FileServer server, string folder, string list)
    {
        var here = Path.Combine(folder, "here");
        // Removes the last run's files, so that none can be reused.
        Utils.RecursiveDelete(here);
        var patcher = new Patcher();
        patcher.StartDownload(4, Patcher.PrepareDownload(list, server.Address, here)!);
        while (!patcher.IsDone()) Thread.Sleep(1);
        patcher.CancelDownload();
    }

    static void Copy(FileServer server, string folder)
    {
        for (int i = 0; i < Files; i++)
        {
            using var answer = WebStream.Open($"{server.Address}/{i}", null, true, default).Result;
            using var file = File.Create(Path.Combine(folder, "copy"));
            answer.Body.CopyTo(file);
        }
    }

    static double Time(Action what)
    {
        long start = Stopwatch.GetTimestamp();
        what();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
