using Velmora.Data;

namespace Velmora.Practice;

/// <summary>Who fights whom on the range, and where.</summary>
public sealed class FightPlan
{
    public EHeroType Hero = EHeroType.eIronveil;
    public PetInfo? Pet;
    public string Stage = "forest_middle";
    public int Seed = 1;

    /// <summary>Whether every foe that can be an elite is one.</summary>
    public bool Elites;

    /// <summary>The levels of the hero's abilities, by their ids.</summary>
    public readonly SortedDictionary<long, int> Abilities = [];

    /// <summary>How many foes there are of each kind, by their stat names.</summary>
    public readonly SortedDictionary<string, int> Foes = new(StringComparer.Ordinal);

    /// <summary>A first fight: two of each of the first kinds of foes.</summary>
    public static FightPlan Opening()
    {
        var plan = new FightPlan();
        foreach (var foe in RangeContent.Foes(atMost: 4)) plan.Foes[foe] = 2;
        return plan;
    }
}
