/*
 * Finds abilities that nobody tests: it gathers the rows of the ability tables by reflection, then
 * walks the game's current ability table and compares.
 */
namespace Velmora.Battle.Tests;

public class AbilityTableTests
{
    /// <summary>An ability that works before the battle, by its row in the ability table.</summary>
    const string HeadStart = "talent_head_start";

    [Fact]
    public void Every_ability_has_a_case_and_shows_its_own_text()
    {
        using var arena = new Arena();
        // A new family is found by itself, but needs a parameterless constructor.
        var played = typeof(AbilityTable).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(AbilityTable)))
            .SelectMany(family => ((AbilityTable)Activator.CreateInstance(family)!).Cases)
            .Select(row => row.Ability).Append(HeadStart).ToHashSet();

        foreach (var row in GameInfoManager.Instance.ability.table.GetCurrent().Values)
        {
            if (Assets.Load<EngineObject>(row.AssetPath) is not SkillAssetRoot asset) continue;
            Expect.Equal(row.descriptionKey, asset.tooltipStringKey, $"{asset.Name} must have the id {row.ID}");
            bool isHeroSkill = row.IsActiveSkill || row.IsCommandSkill;
            // Hero skills need no row here, though their text key was checked above.
            if (!isHeroSkill) Assert.Contains(asset.Name, played);
        }
    }
}
