using System.Diagnostics;

namespace Velmora.Benchmarks;

/// <summary>Measures what the engine's picture costs, compared with code written for that picture alone.</summary>
static class PictureFigures
{
    const double Seconds = 12;

    public static Figure DrawRatio()
    {
        Runtime.Begin(new AnimationPart(), new Window("draw.ratio"));
        Screen.SetWidth(720);
        Package.Open();
        foreach (var bundle in new[] { "entity_char", "entity_monster", "gamecommon", "world_corvane" })
            Bundle.Open(Path.Combine(Folders.Package, "ContentBundles", bundle));
        Bundle.OpenFolder("measured", Path.Combine(AppContext.BaseDirectory, "measured"));
        Scenes.Load("Picture");
        Runtime.Step(1 / 60f);

        var figures = Scenes.FindAll<ModelRenderer>();
        foreach (var figure in figures) figure.Object.Active = false;
        Runtime.Step(1 / 60f);
        var byHand = new HandWrittenBattle(Camera.Main!, figures, Picture.Target);
        foreach (var figure in figures) figure.Object.Active = true;
        return new("draw.ratio", Ratio(() => Runtime.Step(1 / 60f), byHand), "");
    }

    /// <summary>
    /// How much longer the engine takes than the hand-written code.
    /// Both draw in turns, so that a busy machine slows both down.
    /// </summary>
    public static double Ratio(Action playFrame, HandWrittenBattle byHand)
    {
        List<double> ours = [], theirs = [];
        for (var all = Stopwatch.StartNew(); all.Elapsed.TotalSeconds < Seconds;)
        {
            ours.Add(Time(playFrame));
            theirs.Add(Time(() => Window.Show(byHand.Draw())));
        }
        return Median(ours) / Median(theirs);
    }

    static double Time(Action draw)
    {
        long start = Stopwatch.GetTimestamp();
        draw();
        Gpu.Finish();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Median(List<double> times) => times.Order().ElementAt(times.Count / 2);
}
