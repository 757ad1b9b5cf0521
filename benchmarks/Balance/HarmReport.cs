namespace Velmora.Benchmarks;

/// <summary>
/// Tells for each chapter where the bots fell, and which moves of which foes hurt them: what to turn when a mark of
/// good balance is missed.
/// </summary>
static class HarmReport
{
    const int MovesTold = 6;

    public static void Print(IEnumerable<Played> played)
    {
        var chapters = played.GroupBy(run => (run.Trial.Series, run.Trial.Chapter)).OrderBy(runs => runs.Key);
        foreach (var chapter in chapters)
            Print($"{chapter.Key.Series}, chapter {chapter.Key.Chapter}", [.. chapter.Select(run => run.Outcome)]);
    }

    static void Print(string title, List<Outcome> runs)
    {
        var falls = runs.FindAll(run => !run.IsWon).GroupBy(run => run.Stages.Count).OrderBy(stage => stage.Key);
        string fell = string.Join(", ", falls.Select(stage => $"{stage.Count()} in stage {stage.Key}"));
        Console.WriteLine($"{title}: {runs.Count(run => run.IsWon)} of {runs.Count} won; fell: {fell}");

        var moves = runs.SelectMany(run => run.Stages)
            .SelectMany(SharesOf)
            .GroupBy(blows => blows.Move, blows => blows.Of)
            .Select(move => (Move: move.Key, Of: Blows.Sum(move)))
            .ToList();
        float all = moves.Sum(move => move.Of.Harm);
        foreach (var (move, of) in moves.OrderByDescending(move => move.Of.Harm).Take(MovesTold))
        {
            string blow = $"{of.Harm / of.Count:P0} of all health a blow, {of.Hardest:P0} at most";
            Console.WriteLine($"  {of.Harm / all,4:P0} {move}, {blow}");
        }
    }

    /// <summary>What each move did to the hero, in parts of his health.</summary>
    static IEnumerable<(string Move, Blows Of)> SharesOf(StageOutcome stage) =>
        stage.HarmBy.Select(move => (move.Key, move.Value.Times(1 / stage.MaxHealth)));
}
