namespace Velmora.Play.Tests.Strips;

/// <summary>A short fight that the gallery shows as a strip of frames. Times are seconds from its start.</summary>
/// <param name="Name">
/// The name of the strip's picture. A strip that is written by hand replaces a found one of the same name.
/// </param>
public sealed record Strip(string Name)
{
    public EHeroType Hero { get; init; } = EHeroType.eIronveil;

    /// <summary>Where the hero stands; +z is up the picture.</summary>
    public (float X, float Z) HeroAt { get; init; } = (0, -2);

    /// <summary>The share of his health that he starts with.</summary>
    public float HeroHealth { get; init; } = 1;

    /// <summary>
    /// The hero's abilities: names of assets, with a level where it
    /// is not 1, as in "ability_burning ability_attack_speed:3".
    /// </summary>
    public string Abilities { get; init; } = "";

    /// <summary>The hero's pet, as in "Fox"; empty = none.</summary>
    public string Pet { get; init; } = "";

    public StripFoe[] Foes { get; init; } = [Dummy(0, 0), Dummy(-1.6f, 1.4f), Dummy(1.5f, 2.4f)];

    /// <summary>
    /// The name of a skill's asset, or of a foe's move. The hero or the first foe, whoever has it, uses it at the
    /// other, and nobody else acts. Without one, all but the dummies fight by themselves.
    /// </summary>
    public string Skill { get; init; } = "";

    /// <summary>Whether the hero does not strike by himself.</summary>
    public bool HeroRests { get; init; }

    /// <summary>Where the skill is aimed, if not at the opponent.</summary>
    public (float X, float Z)? Aim { get; init; }

    /// <summary>What else happens, each at its time: <c>[(0.5f, fight => fight.Walk(3, 0))]</c>.</summary>
    public (float Time, Action<StripFight> Act)[] Then { get; init; } = [];

    /// <summary>The second from which on the strip is shown.</summary>
    public float From { get; init; }

    /// <summary>The second at which the strip ends; 0 = when the skill is over, or after 3 s of a fight.</summary>
    public float Until { get; init; }

    /// <summary>The times of the frames, if they are not to be spread between start and end.</summary>
    public float[] At { get; init; } = [];

    public string Stage { get; init; } = "forest_small";
    public int Seed { get; init; } = 1;

    /// <summary>A goblin that only stands there.</summary>
    /// <param name="hp">0 = it outlasts everything and can't be pushed.</param>
    public static StripFoe Dummy(float x, float z, int hp = 0) => new("", x, z, Hp: hp);

    /// <param name="health">The part of its health with which the foe starts: for a boss's phase.</param>
    public static StripFoe Foe(string statName, float x, float z, float health = 1) => new(statName, x, z, health);
}

/// <param name="StatName">Empty for a dummy.</param>
public readonly record struct StripFoe(string StatName, float X, float Z, float Health = 1, int Hp = 0);

/// <summary>Strips that belong together. Every class of this kind is found by itself.</summary>
public interface IStripFamily
{
    IEnumerable<Strip> Strips { get; }
}
