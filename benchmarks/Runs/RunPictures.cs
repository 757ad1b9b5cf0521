using System.Diagnostics;

namespace Velmora.Benchmarks;

using static Velmora_BattleScene;
using static WatchedRun;

/// <summary>
/// Measures a chapter in a window, at the lowest quality. Of the frames that are not measured few are drawn.
/// </summary>
/// <param name="SlowestLoad">Milliseconds that the slowest of the chapter's gates takes.</param>
sealed record RunPictures(double SlowestLoad, double BossFramesASecond)
{
    const int LowestQuality = 1;

    /// <summary>How many frames of the boss fight are measured: its first 15 seconds.</summary>
    const int BossFrames = 900;

    const float FrameTime = 1 / 60f;

    public static RunPictures Measure(Trial trial)
    {
        var window = new Window("run.fps") { SkipsDrawing = true };
        using var game = new TrialGame(trial, window);
        Velmora_Options.data.quality = LowestQuality;
        var run = new WatchedRun(game, trial.Chapter);
        run.PlayUntil(() => Scene is not null, Hurry);

        List<double> loads = [];
        while (!TrialGame.Account.playData.IsLastStage) loads.Add(PassGate(run, window));
        return new(loads.Max(), FightBoss(run, window));
    }

    /// <summary>
    /// Measures the time from the last frame of the closing curtain to the first picture of the next stage.
    /// </summary>
    static double PassGate(WatchedRun run, Window window)
    {
        var left = Scene!;
        run.PlayUntil(() => left.battleState == BattleState.eGateOpen, () => Hurry(window));

        long start = 0;
        run.PlayUntil(() => left.IsDestroyed, () =>
        {
            if (!left.curtain.IsClosed) start = Stopwatch.GetTimestamp();
            WalkWhileLoading();
        });
        Draw(window);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>Walks to the gate while the next stage is read: that gets no more time than the walk takes.</summary>
    static void WalkWhileLoading()
    {
        var watch = Stopwatch.StartNew();
        while (TrialGame.IsLoading && watch.Elapsed.TotalSeconds < FrameTime) Thread.Yield();
        Runtime.Step(FrameTime);
    }

    /// <summary>
    /// Measures the frames a second of the boss fight. They follow each other
    /// without a pause, so the figure may exceed the 60 that the game keeps to.
    /// </summary>
    static double FightBoss(WatchedRun run, Window window)
    {
        run.PlayUntil(() => IsFighting && StageSpawnManager.Instance is { IsBossStage: true }, Hurry);
        int frames = 0;
        var watch = new Stopwatch();
        run.PlayUntil(() => frames == BossFrames || Scene!.battleState != BattleState.ePlayGame, () =>
        {
            watch.Start();
            Draw(window);
            watch.Stop();
            frames++;
        });
        return frames / watch.Elapsed.TotalSeconds;
    }

    static void Draw(Window window)
    {
        window.SkipsDrawing = false;
        Runtime.Step(FrameTime);
        Gpu.Finish();
        window.SkipsDrawing = true;
    }
}
