/*
 * Checks how GameDataManager picks the current hero, lets letters expire and limits its questions
 * for ranks. Each test begins a World, and those that depend on time enter a ThreadContext whose
 * clock reads a local variable. Assigning that variable is what moves time.
 */
using Velmora.Data;

namespace Velmora.Account.Tests;

public class GameDataManagerTests
{
    [Fact]
    public void A_hero_that_is_not_there_gives_way_to_the_first()
    {
        using var world = new World();
        var manager = GameDataManager.Instance;
        Assert.Equal(EHeroType.eQuessa, manager.currentHeroType);
        manager.data.account.character.characters.AddRange(
            [new() { CharacterUID = 7, HeroType = 100 }, new() { CharacterUID = 8, HeroType = 102 }]);
        Assert.Equal(7, manager.currentChar.CharacterUID);
        manager.ChangeCharByUID(8);
        // No hero has UID 9, so 8 stays chosen and the stored name stays that of 8.
        manager.ChangeCharByUID(9);
        Assert.Equal(8, manager.currentChar.CharacterUID);
        Assert.Equal("eOluma", Preferences.GetText("CurrentPlayHero"));
    }

    [Fact]
    public void Letters_vanish_when_their_time_is_over()
    {
        using var world = new World();
        var now = DateTime.UtcNow;
        using var clock = new ThreadContext { Clock = () => now }.Enter();
        var data = GameDataManager.Instance.data;
        var letters = data.account.postBox.accountPosts;
        foreach (int seconds in new[] { 3, 3, 90 }) letters.Add(new() { DeltionDate = now.AddSeconds(seconds) });
        // The clock stands still during these frames, so nothing is due yet and no change is
        // flagged.
        world.Step(60);
        Assert.Equal(3, letters.Count);
        Assert.Equal(0, data.dfPostBoxChange.Flag());
        now = now.AddSeconds(4);
        world.Step(60);
        Assert.Single(letters);
        // Both letters of 3 seconds went, yet the flag counts a single change.
        Assert.Equal(1, data.dfPostBoxChange.Flag());
    }

    // Seconds at which a screen asks for news, and those at which the server is really asked. An answer comes at second
    // 125 and 126.
    [Fact]
    public void The_server_is_asked_for_ranks_once_a_minute()
    {
        using var world = new World();
        var start = DateTime.UtcNow;
        var now = start;
        using var clock = new ThreadContext { Clock = () => now }.Enter();
        var ranks = GameDataManager.Instance.rankData;
        var asked = new List<(int, int)>();
        ranks.SendRequest = (board, known) => asked.Add(((int)(now - start).TotalSeconds, known));
        for (int second = 0; second < 300; second++)
        {
            now = start.AddSeconds(second);
            ranks.RequestNewRankData(RankTableType.RankGame);
            if (second is 125 or 126)
                ranks.Merge(RankTableType.RankGame, 202605, new() { changeNo = 7 }, new(3, 50, 1200));
        }
        // The question at 0 gets no answer and is repeated after more than 120 seconds. The answer
        // at 126 holds for more than 60, so the next comes at 187, now with change number 7
        // instead of -1.
        Assert.Equal([(0, -1), (121, -1), (187, 7)], asked[..3]);
        // A clock that has gone back must not block questions: one is sent at once.
        now = start.AddHours(-1);
        ranks.RequestNewRankData(RankTableType.RankGame);
        Assert.Equal((-3600, 7), asked[^1]);

        // Another account must not see the rank merged for the one before.
        GameDataManager.Instance.data = new() { account = new() { dbAccount = new() { AccountUID = 1002 } } };
        Assert.Null(ranks.GetMyRankData(RankTableType.RankGame));
    }
}
