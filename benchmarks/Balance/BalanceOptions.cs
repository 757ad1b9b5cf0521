using System.Globalization;
using Velmora.Data;

namespace Velmora.Benchmarks;

/// <summary>What to play of the whole, while tuning.</summary>
sealed class BalanceOptions
{
    public const string Usage = """
        balance [--workers 3] [--runs 0.25] [--series first.dodging,later] [--chapters 2,3] [--heroes Quessa] [--log file]
          --runs is a factor of the usual number of runs; --log gets each run as a line of JSON
        """;

    public int Workers { get; private set; } = Environment.ProcessorCount;
    public double Runs { get; private set; } = 1;
    public string? Log { get; private set; }

    string[] series = [];
    int[] chapters = [];
    EHeroType[] heroes = [];

    /// <exception cref="FormatException">An option or its value is not understood.</exception>
    public BalanceOptions(string[] args)
    {
        foreach (var option in args.Chunk(2))
            switch (option)
            {
                case ["--workers", var count]: Workers = Math.Max(1, int.Parse(count)); break;
                case ["--runs", var factor]: Runs = double.Parse(factor, CultureInfo.InvariantCulture); break;
                case ["--series", var list]: series = list.Split(','); break;
                case ["--chapters", var list]: chapters = [.. list.Split(',').Select(int.Parse)]; break;
                case ["--heroes", var list]: heroes = [.. list.Split(',').Select(HeroNamed)]; break;
                case ["--log", var file]: Log = file; break;
                default: throw new FormatException($"What is \"{string.Join(' ', option)}\"?");
            }
    }

    static EHeroType HeroNamed(string name) =>
        Enum.TryParse($"e{name}", out EHeroType hero) ? hero : throw new FormatException($"There is no hero {name}");

    public bool Wants(Trial trial) =>
        (series is [] || series.Any(trial.Series.StartsWith))
        && (chapters is [] || chapters.Contains(trial.Chapter))
        && (heroes is [] || heroes.Contains(trial.Hero));
}
