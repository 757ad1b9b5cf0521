namespace Velmora.Benchmarks;

/// <summary>Fights against each boss alone: whom he beats, whom he spares, and what is seen of him.</summary>
static class BossFigures
{
    /// <summary>
    /// The wins without a scratch. Fair fights allow them: one in 50 tries, by a bot that overlooks nothing. Only all
    /// bosses together are judged, since each alone has too few tries for that.
    /// </summary>
    static readonly Mark unhurtWins = new(2, 100);

    /// <summary>A boss's hardest blow, in percent of a typical hero's health.</summary>
    static readonly Mark hardestBlow = new(0, 25);

    /// <summary>The part of fights that show a boss's rarest move, in percent.</summary>
    static readonly Mark rarestMove = new(90, 100);

    /// <summary>Seconds that a boss usually stands. Who falls sooner can't show everything.</summary>
    const float UsualLength = 35;

    public static IEnumerable<Figure> Of(IEnumerable<Played> played)
    {
        var fights = played.Where(run => run.Trial.IsDuel && run.Outcome.Stages is [{ Boss: not null }, ..]).ToList();
        var bosses = fights.GroupBy(run => run.Outcome.Stages[0].Boss!).OrderBy(boss => boss.Key);
        return Unhurt("boss", unhurtWins, fights).Concat(bosses.SelectMany(boss => Of(boss.Key, [.. boss])));
    }

    static IEnumerable<Figure> Unhurt(string name, Mark mark, List<Played> fights)
    {
        var perfect = fights.FindAll(run => run.Trial.Bot == BotKind.Perfect);
        if (perfect.Count > 0)
            yield return mark.Judge($"{name}.unhurt", Share(perfect, IsWonUnhurt), "%", perfect.Count);
    }

    static IEnumerable<Figure> Of(string boss, List<Played> fights)
    {
        var grown = fights.FindAll(run => run.Trial.Series == TrialPlan.GrownDuel);
        // Whole runs judge who only stands: he comes to the boss hurt, while this hero of later chapters is fresh.
        if (grown.Count > 0) yield return Mark.None.Judge($"{boss}.standing", Share(grown, IsWon), "%", grown.Count);

        foreach (var figure in Unhurt(boss, Mark.None, fights)) yield return figure;

        var atOwnLevel = fights.Except(grown).Select(run => run.Outcome.Stages[0]).ToList();
        if (atOwnLevel.Count > 0)
            yield return hardestBlow.Judge($"{boss}.blow", 100 * atOwnLevel.Max(HardestBlow), "%", atOwnLevel.Count);

        var usual = fights.FindAll(run => IsWon(run) && run.Outcome.Stages[0].BossSeconds >= UsualLength);
        if (usual.Count > 0) yield return rarestMove.Judge($"{boss}.moves", ShareOfRarestMove(usual), "%", usual.Count);
    }

    static bool IsWon(Played run) => run.Outcome.IsWon;

    static bool IsWonUnhurt(Played run) => IsWon(run) && run.Outcome.Stages[0].HarmBy.Count == 0;

    static float HardestBlow(StageOutcome fight) =>
        fight.HarmBy.Values.Select(blows => blows.Hardest / fight.MaxHealth).DefaultIfEmpty().Max();

    static double ShareOfRarestMove(List<Played> fights) =>
        fights.SelectMany(run => run.Outcome.Stages[0].BossMoves).Distinct()
            .Min(move => Share(fights, run => run.Outcome.Stages[0].BossMoves.Contains(move)));

    static double Share(List<Played> fights, Func<Played, bool> isSo) => 100.0 * fights.Count(isSo) / fights.Count;
}
