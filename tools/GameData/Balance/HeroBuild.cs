namespace Velmora.GameData.Balance;

/// <summary>All that makes a hero strong at one moment: experience, gear, runes, relics, talents and skills.</summary>
/// <param name="Items">What he wears, his runes and his relics.</param>
/// <param name="Talents">The levels of talents, by ability id.</param>
/// <param name="SkillLevels">The levels of the hero's button skills, in their order.</param>
/// <param name="Rating">What all this comes to in a fight.</param>
sealed record HeroBuild(
    long AccountExp, long HeroExp, HeroBuild.Piece[] Items, Dictionary<long, int> Talents, int[] SkillLevels,
    Rating Rating)
{
    public sealed record Piece(long ItemID, EItemGrade Grade, int Level);
}
