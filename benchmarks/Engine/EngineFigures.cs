using System.Diagnostics;

namespace Velmora.Benchmarks;

/// <summary>Measures what the engine costs without a window.</summary>
static class EngineFigures
{
    public static IEnumerable<Figure> All()
    {
        Kinds.Register(typeof(EngineFigures).Assembly);
        yield return ColdLoad();        // first, while nothing is warm yet
        yield return Frame(out var garbage);
        yield return garbage;
        yield return Clone();
        yield return Rebuild();
        if (Window.IsPossible) yield return PictureFigures.DrawRatio();
        Runtime.End();
        if (!Window.IsPossible) yield break;
        foreach (var figure in StartFigures.Apart("start")) yield return figure;
    }

    static void Begin()
    {
        Runtime.Begin(Parts.Headless());
        Package.Open();
        foreach (var bundle in new[] { "entity_monster", "gamecommon" })
            Bundle.Open(Path.Combine(Folders.Package, "ContentBundles", bundle));
        Bundle.OpenFolder("measured", Path.Combine(AppContext.BaseDirectory, "measured"));
    }

    /// <summary>Loads from closed bundles to the objects of the first stage, in a new process.</summary>
    static Figure ColdLoad()
    {
        Runtime.Begin(Parts.Headless());
        var watch = Stopwatch.StartNew();
        Package.Open();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Folders.Package, "ContentBundles")))
            if (Path.GetExtension(file) == "") Bundle.Open(file);
        Assets.Load<SceneObject>(Velmora_SceneManager.BattleMaster)!.CopyAsleep();
        Assets.Load<SceneObject>("world_corvane/Stage/Goblin_Picnic")!.CopyAsleep();
        return new("content.load", watch.Elapsed.TotalMilliseconds, "ms");
    }

    /// <summary>
    /// Plays a steady battle: 40 units hunt a hero around walls, 100 volumes fly about, 200 particles, 60 widgets.
    /// </summary>
    static Figure Frame(out Figure garbage)
    {
        Begin();
        Scenes.Load("Battle");
        var time = Figure.MedianTime(1500, () => Runtime.Step(1 / 60f));

        const int frames = 600;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++) Runtime.Step(1 / 60f);
        garbage = new("frame.garbage", (GC.GetAllocatedBytesForCurrentThread() - before) / frames, "B");
        return new("frame.cpu", time, "ms");
    }

    /// <summary>Copies, activates and destroys a unit of 30 objects.</summary>
    static Figure Clone()
    {
        Begin();
        var unit = Assets.Load<SceneObject>("measured/Unit")!;
        return new("clone.time", 1000 * Figure.MedianTime(3000, () => unit.Copy().DestroyNow()), "us");
    }

    /// <summary>Rebuilds a window of 300 widgets, all of it.</summary>
    static Figure Rebuild()
    {
        Begin();
        var window = Assets.Load<SceneObject>("measured/Window")!.Copy();
        var line = Assets.Load<SceneObject>("measured/HudLine")!;
        for (int i = 0; i < 50; i++) line.Copy(window.Find("Rows"));
        Runtime.Step(1 / 60f);
        var all = (RectPlacement)window.Placement;
        return new("ui.rebuild", Figure.MedianTime(300, () => Canvases.RebuildNow(all)), "ms");
    }
}
