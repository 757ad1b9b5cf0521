using Velmora.Battle.Tests;
using Velmora.DevTools;
using Velmora.Practice;

namespace Velmora.Benchmarks;

/// <summary>What real fights cost. Each figure is that of the worst hero; times are <see cref="ThreadTime"/>.</summary>
static class BattleFigures
{
    const int Second = 60;

    public static IEnumerable<Figure> All()
    {
        var range = OpenRange(Parts.Headless());
        var hitch = FirstUses.SlowestFrame(range);      // first, while nothing is warm yet
        var heroes = RangeContent.Heroes();

        // The long fights of this figure also give the runtime the time to optimise the code that the next two measure.
        double garbage = heroes.Max(hero => Garbage(new(range, hero, units: 40, projectiles: 60)));
        double frame = heroes.Max(hero => MedianFrame(new(range, hero, units: 40, projectiles: 60)));
        double crowd = heroes.Max(hero => MedianFrame(new(range, hero, units: 200, projectiles: 300)));
        yield return new("battle.frame", frame, "ms");
        yield return new("battle.crowd", crowd, "ms");
        yield return new("battle.growth", crowd / frame, "");
        yield return new("battle.garbage", garbage, "B");
        yield return new("battle.hitch", hitch, "ms");

        foreach (var figure in WalkingFigures.All(range)) yield return figure;
        int inputFrames = heroes.Max(hero => InputDelay.Longest(range, hero));
        if (Window.IsPossible) yield return new("battle.draw", DrawRatio(heroes[^1]), "");
        yield return new("input.frames", inputFrames, "frames");
        Runtime.End();
    }

    /// <summary>Whether foes get at a hero who stands still.</summary>
    public static IEnumerable<Figure> Walking()
    {
        foreach (var figure in WalkingFigures.All(OpenRange(Parts.Headless()))) yield return figure;
        Runtime.End();
    }

    static BattleRange OpenRange(EnginePart[] parts)
    {
        DevStart.Scene("Range", parts);
        Runtime.Step(SteadyFight.FrameTime);
        return (BattleRange)BattleScene.Instance!;
    }

    static double MedianFrame(SteadyFight fight)
    {
        Play(fight, seconds: 10);
        var times = Enumerable.Range(0, 15 * Second).Select(_ => ThreadTime.Of(fight.Step)).Order().ToList();
        return times[times.Count / 2];
    }

    static double Garbage(SteadyFight fight)
    {
        Play(fight, seconds: 60);
        return fight.MeasureGarbage(30 * Second);
    }

    static void Play(SteadyFight fight, int seconds)
    {
        for (int i = 0; i < seconds * Second; i++) fight.Step();
    }

    /// <summary>
    /// How long a frame of a fight takes to draw, as a factor of the yardstick. That draws the same figures, but no
    /// effects, marks, bars, numbers or buttons.
    /// </summary>
    static double DrawRatio(EHeroType hero)
    {
        var window = new Window("battle.draw") { SkipsDrawing = true };
        var range = OpenRange([.. Parts.Headless(), window]);
        Screen.SetWidth(720);
        Quality.Level = Quality.LevelCount - 1;     // the yardstick has shadows and smooth edges
        var fight = new SteadyFight(range, hero, units: 14, projectiles: 0);
        Scenes.Find<EntityFlowCamera>()!.Init(fight.Hero, BattleMap.instance!.look!.layout);
        Play(fight, seconds: 5);

        var figures = fight.Units.Select(unit => unit.animator!.Object.Get<ModelRenderer>()!).ToList();
        window.SkipsDrawing = false;
        foreach (var figure in figures) figure.Enabled = false;
        fight.Step();
        var byHand = new HandWrittenBattle(Camera.Main!, figures, Picture.Target);
        foreach (var figure in figures) figure.Enabled = true;
        return PictureFigures.Ratio(fight.Step, byHand);
    }
}
