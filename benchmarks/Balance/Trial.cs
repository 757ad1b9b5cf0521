using Velmora.Data;
using Velmora.GameData.Balance;

namespace Velmora.Benchmarks;

/// <summary>The bots by how well they fight. Perfect is the dodging bot when it overlooks nothing.</summary>
enum BotKind { Standing, Walking, Dodging, Perfect }

/// <summary>One run that a bot is to play. The same trial always goes the same way.</summary>
/// <param name="Series">The figures that it counts for.</param>
/// <param name="Chapter">From 1 on through all worlds; those of hard difficulty follow.</param>
sealed record Trial(string Series, BotKind Bot, EHeroType Hero, int Chapter, HeroBuild Build, int Seed)
{
    /// <summary>Whether the run ends with the fall of the chapter's boss, who has no followers then.</summary>
    public bool IsDuel { get; init; }

    /// <summary>A trial of the dodging bot, with what a typical player owns when he reaches that chapter.</summary>
    public static Trial Typical(string series, EHeroType hero, int chapter)
    {
        var builds = TypicalPlayers.BuildsAtFirstClear(chapter)[chapter - 1];
        return new(series, BotKind.Dodging, hero, chapter, builds[builds.Length / 2], Seed: chapter);
    }

    public override string ToString() => $"{Series}, {Hero.Word}, chapter {Chapter}, seed {Seed}";
}

sealed record Played(Trial Trial, Outcome Outcome);

/// <param name="Stages">The stages that were begun.</param>
/// <param name="Seconds">How long the whole run lasted, as a player would sit through it.</param>
/// <param name="Fault">The first error that the game logged, or where the run got stuck.</param>
sealed record Outcome(bool IsWon, List<StageOutcome> Stages, double Seconds, double SecondsToCompute, string? Fault);

/// <summary>What one stage was like.</summary>
sealed record StageOutcome(string Arena)
{
    /// <summary>How long the fight lasted: game time from the first blow that could be struck to the last.</summary>
    public float Seconds { get; set; }

    /// <summary>The stat name of the stage's boss, if it has one, and for how long he stood.</summary>
    public string? Boss { get; set; }
    public float BossSeconds { get; set; }

    /// <summary>The hero's health at most and at the start, and what he lost and got back.</summary>
    public float MaxHealth { get; set; }
    public float Health { get; set; }
    public float Harm { get; set; }
    public float Mended { get; set; }

    public bool IsHurtAtEnd => Health - Harm + Mended < MaxHealth;

    public List<long> Abilities { get; set; } = [];

    /// <summary>The moves that the boss has shown, without follow-ups and roars.</summary>
    public HashSet<string> BossMoves { get; set; } = [];

    /// <summary>How foes have hurt the hero, by the foe's stat name and the name of its move.</summary>
    public Dictionary<string, Blows> HarmBy { get; set; } = [];
}

/// <param name="Harm">The health that all blows together have cost.</param>
readonly record struct Blows(int Count, float Harm, float Hardest)
{
    public Blows Times(float factor) => new(Count, Harm * factor, Hardest * factor);

    public static Blows operator +(Blows a, Blows b) =>
        new(a.Count + b.Count, a.Harm + b.Harm, Math.Max(a.Hardest, b.Hardest));

    public static Blows Sum(IEnumerable<Blows> all) => all.Aggregate((sum, next) => sum + next);
}
