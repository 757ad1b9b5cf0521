/*
 * Reads the command line once, in the constructor, and then answers which trials and skill figures
 * are wanted. A filter left empty lets everything pass, and those that are set must all agree. The
 * check of a trial builds on the one of series and hero, and adds the chapter.
 */
using System.Globalization;
using Velmora.Data;

namespace Velmora.Benchmarks;

/// <summary>Options that select a part of the figures, to play only that while tuning.</summary>
sealed class BalanceOptions
{
    const string Usage = """
        balance [--workers 3] [--runs 0.25] [--series first.dodging,later] [--chapters 2,3] [--heroes quessa,tavor]
          --series     first, early, later, grown, hard or boss, with or without the bot; skills
          --runs       a factor of the usual number of runs
          --log file   writes each run as a line of JSON
          --harm       tells where the bots fell, and which moves hurt them
          --measure    writes the fights by which tools/GameData plays the days of a typical player
        """;

    public int Workers { get; } = Environment.ProcessorCount;
    public double Runs { get; } = 1;
    public string? Log { get; }
    public bool Measures { get; }
    public bool TellsHarm { get; }

    readonly string[] series = [], heroes = [];
    readonly int[] chapters = [];

    /// <exception cref="FormatException">An option or its value is not understood.</exception>
    public BalanceOptions(string[] args)
    {
        (Measures, TellsHarm) = (args.Contains("--measure"), args.Contains("--harm"));
        // The flags have no value, so they are taken out before the rest is cut into pairs. An
        // option left without its value makes a chunk of one, which ends in the default case.
        foreach (var option in args.Where(arg => arg is not ("--measure" or "--harm")).Chunk(2))
            switch (option)
            {
                case ["--workers", var count]: Workers = Math.Max(1, int.Parse(count)); break;
                // The invariant culture reads 0.25 alike on every machine, also where a comma
                // marks decimals.
                case ["--runs", var factor]: Runs = double.Parse(factor, CultureInfo.InvariantCulture); break;
                case ["--series", var list]: series = list.Split(','); break;
                case ["--chapters", var list]: chapters = [.. list.Split(',').Select(int.Parse)]; break;
                case ["--heroes", var list]: heroes = list.Split(','); break;
                case ["--log", var file]: Log = file; break;
                default: throw new FormatException($"What is \"{string.Join(' ', option)}\"?\n{Usage}");
            }
    }

    public bool Wants(Trial trial) =>
        Wants(trial.Series, trial.Hero) && (chapters is [] || chapters.Contains(trial.Chapter));

    /// <summary>
    /// Series match by their beginning: "later" selects "later.walking" and "later.dodging". Heroes
    /// must match the whole lower-case word.
    /// </summary>
    public bool Wants(string seriesName, EHeroType hero) =>
        (series is [] || series.Any(seriesName.StartsWith)) && (heroes is [] || heroes.Contains(hero.Word));
}
