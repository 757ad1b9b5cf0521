namespace Velmora.Battle.Tests;

/// <summary>
/// A handful of seeds by default. For more: <c>FIGHT_SEEDS=100-2000 dotnet test --filter RandomFight</c>.
/// </summary>
public class RandomFightTests
{
    public static TheoryData<int> Seeds()
    {
        var range = (Environment.GetEnvironmentVariable("FIGHT_SEEDS") ?? "1-6").Split('-').Select(int.Parse).ToList();
        return [.. Enumerable.Range(range[0], range[^1] - range[0] + 1)];
    }

    [Theory, MemberData(nameof(Seeds))]
    public void A_random_fight_stays_sound_and_leaves_nothing_behind(int seed)
    {
        using var fight = new RandomFight(seed);
        fight.Play(seconds: 25);
        fight.End();
    }
}
