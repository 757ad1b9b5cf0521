using Velmora.GameData.Balance;

namespace Velmora.Benchmarks;

/// <summary>
/// Boils the dodging bot's runs down to a line for each arena, by which the game's tables are judged.
/// </summary>
static class FightMeasures
{
    /// <param name="IsWon">A lost stage tells how harmful it is, but not how long.</param>
    sealed record Sample(StageOutcome Stage, bool IsWon, (float Length, float Harm) Scale, Rating Hero);

    public static IEnumerable<MeasuredFight> Of(IEnumerable<Played> runs) =>
        from sample in runs.Where(run => run.Trial is { Bot: BotKind.Dodging, IsDuel: false }).SelectMany(SamplesOf)
        group sample by sample.Stage.Arena into arena
        where arena.Any(sample => sample.IsWon)
        select Measure(arena.Key, [.. arena]);

    static IEnumerable<Sample> SamplesOf(Played run)
    {
        var hero = run.Trial.Build.Rating;
        var rows = Chapters.StagesOf(run.Trial.Chapter);
        var stages = run.Outcome.Stages;
        int won = run.Outcome.IsWon ? stages.Count : stages.Count - 1;
        return stages.Select((stage, no) => new Sample(stage, no < won, MeasuredFight.Scale(hero, rows[no], no), hero));
    }

    static MeasuredFight Measure(string arena, List<Sample> all)
    {
        var won = all.FindAll(one => one.IsWon);
        float seconds = won.Sum(one => one.Stage.Seconds) / won.Sum(one => one.Scale.Length);
        float harm = all.Sum(one => one.Stage.Harm / one.Stage.MaxHealth)
            / all.Sum(one => one.Stage.Seconds * one.Scale.Harm);

        // Only healing for a hero who is still hurt at the end counts: then nothing of it was wasted.
        float mended = won.Where(one => one.Stage.IsHurtAtEnd).Select(MendedIn).DefaultIfEmpty().Average();
        return new(arena, all.Count, MathF.Round(seconds, 1), MathF.Round(harm, 5), MathF.Round(mended, 3));
    }

    /// <summary>
    /// The part of his health that a hero got back, without the
    /// level-up, whose part shrinks as heroes grow. None follows a boss.
    /// </summary>
    static float MendedIn(Sample one) =>
        Math.Max(0, one.Stage.Mended / one.Stage.MaxHealth - (one.Stage.Boss is null ? one.Hero.Mending : 0));
}
