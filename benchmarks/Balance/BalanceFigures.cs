using System.Text.Json;
using Velmora.GameData;
using Velmora.GameData.Balance;

namespace Velmora.Benchmarks;

/// <summary>How the three bots fare in real chapters, against the marks of good balance.</summary>
static class BalanceFigures
{
    /// <summary>The wins that each series should have, in percent.</summary>
    static readonly Dictionary<string, Mark> wins = new()
    {
        ["first.standing"] = new(0, 10), ["first.walking"] = new(30, 60), ["first.dodging"] = new(97, 100),
        ["early.standing"] = new(0, 10), ["early.dodging"] = new(95, 100),
        ["later.standing"] = new(0, 2), ["later.walking"] = new(5, 25), ["later.dodging"] = new(70, 90),
        ["grown.standing"] = new(0, 25), ["grown.walking"] = new(50, 85), ["grown.dodging"] = new(98, 100),
        ["hard.walking"] = new(5, 25), ["hard.dodging"] = new(70, 90),
    };

    /// <summary>
    /// The wins in the chapters 1-2 to 1-4 for who only walks: from the first chapter a slope leads to the later ones.
    /// </summary>
    static readonly Dictionary<int, Mark> slope = new() { [2] = new(25, 45), [3] = new(15, 35), [4] = new(10, 25) };

    static readonly Mark stageSeconds = new(20, 60), chapterMinutes = new(6, 8);
    static readonly Mark captainSeconds = new(28, 45), rulerSeconds = new(35, 60);

    /// <summary>
    /// The gap between the best and the worst hero: in points of wins, and in percent of the time that they take.
    /// </summary>
    static readonly Mark winGap = new(0, 12), timeGap = new(0, 20);

    /// <summary>The stage up to which a hero who only stands should get: most of the first chapter.</summary>
    const int FarStage = 7;

    /// <summary>Below so many runs a world's wins say too little.</summary>
    const int FewRuns = 100;

    public static IEnumerable<Figure> All(BalanceOptions options)
    {
        if (!options.Measures) MeasuredFights.WarnIfOutdated();
        string content = MeasuredFights.HashOfContent();
        using var context = GameTables.Make().Enter();
        var played = Workers.Play([.. TrialPlan.Make(options.Runs).Where(options.Wants)], options.Workers);
        Tell(played, options.Log);
        if (options.TellsHarm) HarmReport.Print(played);
        if (options.Measures) new MeasuredFights(content, [.. FightMeasures.Of(played)]).Save();
        var skills = SkillShare.All(TrialPlan.Heroes.Where(hero => options.Wants("skills", hero)));
        foreach (var figure in OfRuns(played).Concat(BossFigures.Of(played)).Concat(skills)) yield return figure;
    }

    static IEnumerable<Figure> OfRuns(List<Played> played)
    {
        var series = played.ToLookup(run => run.Trial.Series);
        List<Played> standing = [.. series["first.standing"]];
        List<Played> dodging = [.. series["early.dodging"], .. series["later.dodging"]];

        foreach (var figure in wins.Where(mark => series.Contains(mark.Key))
            .SelectMany(mark => OfWins(mark.Key, mark.Value, [.. series[mark.Key]]))) yield return figure;
        foreach (var figure in OfChapters("walking", [.. series["early.walking"], .. series["later.walking"]], slope))
            yield return figure;
        if (standing.Count > 0)
        {
            double far = standing.Average(run => run.Outcome.Stages.Count >= FarStage ? 100 : 0);
            yield return new Mark(50, 100).Judge($"first.standing.stage{FarStage}", far, "%", standing.Count);
        }
        if (!dodging.Exists(run => run.Outcome.IsWon)) yield break;
        foreach (var figure in OfHeroes(dodging).Concat(OfLengths(dodging)).Concat(OfChapters("dodging", dodging, [])))
            yield return figure;
    }

    /// <summary>
    /// The part of runs that were won, over all chapters and in each world that has several of them. A world with few
    /// runs is not judged: one more or less would decide.
    /// </summary>
    static IEnumerable<Figure> OfWins(string name, Mark mark, List<Played> runs)
    {
        yield return mark.Judge(name, Wins(runs), "%", runs.Count);
        var worlds = runs.GroupBy(run => Chapters.WorldOf(run.Trial.Chapter)).ToList();
        if (worlds.Count == 1) yield break;
        foreach (var world in worlds.Where(world => world.DistinctBy(run => run.Trial.Chapter).Count() > 1))
        {
            var ofWorld = world.Count() < FewRuns ? Mark.None : mark;
            yield return ofWorld.Judge($"{name}.{world.Key}", Wins(world), "%", world.Count());
        }
    }

    static void Tell(List<Played> played, string? log)
    {
        if (log is not null)
            File.WriteAllLines(log, played.Select(run => JsonSerializer.Serialize(run)));
        foreach (var (trial, outcome) in played.Where(run => run.Outcome.Fault is not null))
            Console.Error.WriteLine($"{trial}: {outcome.Fault}");
    }

    static double Wins(IEnumerable<Played> runs) => runs.Average(run => run.Outcome.IsWon ? 100 : 0);

    static List<Played> Won(IEnumerable<Played> runs) => [.. runs.Where(run => run.Outcome.IsWon)];

    static IEnumerable<StageOutcome> StagesOf(IEnumerable<Played> runs) => runs.SelectMany(run => run.Outcome.Stages);

    static double Minutes(IEnumerable<Played> runs) => runs.Average(run => run.Outcome.Seconds) / 60;

    static IEnumerable<Figure> OfHeroes(List<Played> runs)
    {
        var heroes = runs.GroupBy(run => run.Trial.Hero.Word).ToList();
        yield return winGap.Judge("heroes.gap", heroes.Max(Wins) - heroes.Min(Wins), "points", runs.Count);
        foreach (var hero in heroes) yield return Mark.None.Judge($"{hero.Key}.wins", Wins(hero), "%", hero.Count());

        var winners = heroes.Select(hero => (hero.Key, Runs: Won(hero))).Where(hero => hero.Runs.Count > 0).ToList();
        double slower = winners.Max(hero => Minutes(hero.Runs)) / winners.Min(hero => Minutes(hero.Runs));
        yield return timeGap.Judge("heroes.time", 100 * (slower - 1), "%", Won(runs).Count);
        foreach (var (name, won) in winners)
            yield return Mark.None.Judge($"{name}.time", Minutes(won), "min", won.Count);
    }

    static IEnumerable<Figure> OfLengths(List<Played> runs)
    {
        var won = Won(runs);
        yield return chapterMinutes.Judge("chapter.time", Minutes(won), "min", won.Count);
        foreach (var series in won.GroupBy(run => run.Trial.Series))
        {
            double seconds = StagesOf(series).Where(stage => stage.Boss is null).Average(stage => stage.Seconds);
            yield return stageSeconds.Judge($"{series.Key}.stage.time", seconds, "s", series.Count());
        }
        foreach (var boss in StagesOf(won).Where(stage => stage.Boss is not null).GroupBy(stage => stage.Boss!))
        {
            var mark = boss.Key.StartsWith("captain", StringComparison.Ordinal) ? captainSeconds : rulerSeconds;
            yield return mark.Judge($"{boss.Key}.time", boss.Average(stage => stage.BossSeconds), "s", boss.Count());
        }
    }

    static IEnumerable<Figure> OfChapters(string bot, List<Played> runs, Dictionary<int, Mark> marks) =>
        from run in runs
        group run by run.Trial.Chapter into chapter
        let mark = marks.GetValueOrDefault(chapter.Key)
        select mark.Judge($"chapter{chapter.Key}.{bot}", Wins(chapter), "%", chapter.Count());
}
