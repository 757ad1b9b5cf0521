using static Velmora.Data.DungeonType;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>From the moment in which the last foe falls, the stage is won, however the player leaves it.</summary>
public sealed class WonRunTests : IDisposable
{
    const long Gold = ItemInfoManager.ITEMID_GOLD;

    readonly Runner player = new();

    public WonRunTests() => player.OpenAll();

    public void Dispose() => player.Dispose();

    static BattleState State => Runner.Scene.battleState;

    // ---- where the run ends with the stage ----

    [Theory]
    [InlineData("chapter", "falling", "closed")]
    [InlineData("chapter", "coins", "closed")]
    [InlineData("chapter", "coins", "home")]
    [InlineData("chapter", "coins", "server lost")]
    [InlineData("Champions' Yard", "falling", "closed")]
    [InlineData("rank game", "falling", "closed")]
    [InlineData("rank game", "coins", "home")]
    [InlineData("rank game", "coins", "server lost")]
    [InlineData("rematch", "falling", "closed")]
    [InlineData("rematch", "coins", "home")]
    [InlineData("rematch", "coins", "server lost")]
    public void A_won_run_is_paid(string kind, string moment, string way)
    {
        long before = Owned(Gold);
        int points = Points;
        long earned = BeginAtTheEnd(kind);

        if (way == "server lost") player.Server.Stop();
        player.ClearField();
        if (moment == "coins") player.Wait(2);
        Leave(way);

        Assert.False(Run.IsValid());
        if (kind == "rank game") Assert.Equal(points + 100, Points);
        else Expect.Above(before + earned - 1, Owned(Gold));
        player.AssertAccountEqualsFreshSignIn();
    }

    static int Points => Game.data.account.rankGameData.rankgame.RankGamePoint;

    /// <returns>The gold that the run's last stage brings.</returns>
    long BeginAtTheEnd(string kind)
    {
        if (kind == "chapter") player.BeginAtBoss();
        if (kind == "rank game") player.Begin(RANKGAME, chapter: 0);
        if (kind == "rematch") player.Begin(endless: true);
        if (kind == "Champions' Yard")
        {
            player.Begin(ELITE, chapter: 0);
            player.PlayTo(5);
        }
        Assert.True(Run.IsLastStage);
        return BattleMap.stageInfo!.Gold;
    }

    void Leave(string way)
    {
        if (way != "home") player.Restart();
        if (way == "server lost") Assert.Contains("is saved now", player.Dismiss());
        if (way == "home")
        {
            // The house is out of reach: the result is on its way, and leads home.
            player.Press(Key.Escape);
            player.Wait(0.5f);
            Assert.Null(player.Find("btnHome"));
            player.LeaveResult();
        }
        player.Until(() => player.IsInLobby && !ClientSession.IsWaiting);
    }

    // ---- where another stage follows ----

    [Theory]
    [InlineData(WORLD, "falling", "closed")]
    [InlineData(WORLD, "coins", "closed")]
    [InlineData(WORLD, "cards", "closed")]
    [InlineData(WORLD, "cards", "server lost")]
    [InlineData(SURVIVAL, "falling", "closed")]
    [InlineData(ELITE, "cards", "closed")]
    public void A_won_stage_counts_and_its_cards_come_along(DungeonType dungeon, string moment, string way)
    {
        player.Begin(dungeon, chapter: dungeon == WORLD ? 1 : 0);
        long gold = BattleMap.stageInfo!.Gold;
        if (way == "server lost") player.Server.Stop();
        player.ClearField();
        if (moment == "coins") player.Wait(2);
        if (moment == "cards") player.Until(() => Runner.Scene.abilitySelect.IsOpen);
        int cards = Runner.Scene.levelupCount;

        player.Restart();
        player.Press("btnYes");
        player.UntilNextStage();
        Assert.Equal(2, Run.stage);
        Assert.Equal(gold, Run.historyData.earningGold);
        Assert.Equal(cards, Runner.Scene.levelupCount);
        Assert.Equal(cards, TakeCards());
        player.AssertAccountEqualsFreshSignIn();
    }

    /// <summary>Takes all cards that are offered before the fight.</summary>
    int TakeCards()
    {
        int before = Run.GetAbilityID(includeItemAbility: false).Count;
        player.Until(() =>
        {
            PickFirstCard();
            return Runner.Scene.levelupCount == 0 && !Runner.Scene.abilitySelect.IsOpen;
        });
        return Run.GetAbilityID(includeItemAbility: false).Count - before;
    }
}
