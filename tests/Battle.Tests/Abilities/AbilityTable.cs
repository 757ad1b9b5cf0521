namespace Velmora.Battle.Tests;

/// <summary>The table in which every ability is played. Each family derives from it with its rows.</summary>
public abstract class AbilityTable
{
    public abstract AbilityCase[] Cases { get; }

    [Fact]
    public void Each_ability_does_what_its_text_says()
    {
        using var arena = new Arena();
        string[] broken = [.. Cases.Select(row => row.Check(arena)).OfType<string>()];
        Assert.True(broken.Length == 0, string.Join("\n", broken));
    }
}
