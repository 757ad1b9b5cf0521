/*
 * Takes a new account through the tutorial and the first chapter, and compares what the stages
 * promised with what the account received. The Runner's Hands delegate lets a Bot fight while
 * PlayStage waits for one stage after another. A second test plays the tutorial in a real window
 * and saves a picture.
 */
using Velmora.Bots;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>A new player's first quarter of an hour, by pointer and keys alone.</summary>
public class FirstRunTests
{
    readonly Bot bot = new(new DodgingFighter(seed: 1));

    [Fact]
    public void A_new_player_is_guided_through_the_tutorial_and_the_first_chapter_and_is_paid_what_he_saw()
    {
        using var player = new Runner(followsGuides: true);
        player.Press("play");
        player.Until(() => player.Find("Chapter") is not null);
        player.Press(Scenes.FindAll<Button>().First(button => button.Name == "Chapter"));
        player.Press("Start");
        player.UntilNextStage();
        player.LearnAll();

        List<StagePlayData.StageData> stages = [];
        // Each stage is noted while it is being fought, because Run.stageData is replaced from
        // stage to stage. The sums below need all ten.
        player.Hands = () =>
        {
            bool isFighting = Instance?.battleState == BattleState.ePlayGame;
            if (isFighting && !stages.Contains(Run.stageData)) stages.Add(Run.stageData);

            // The stages are drawn anew each time, and an unlucky run must not fail the test.
            if (Instance is { IsPlayerAlive: true }) Hero.statManager.SetHP(Hero.statManager.MaxHP);
            bot.Act();
        };
        long goldBefore = Game.data.inventory.GetItemCount(ItemInfoManager.ITEMID_GOLD);
        while (Runner.Scene.battleState != BattleState.eWorldClear) PlayStage(player);
        // The bot must let go before the result is handled, or its input would mix with the
        // presses that follow.
        player.Hands = null;
        player.UntilAnswered();
        player.Presses = ["closeArea"];
        player.Until(() => Scenes.Find<UIPopup_BattleResult>() is not null);
        player.LeaveResult();

        Assert.Equal(10, stages.Count);
        Assert.Equal(stages.Sum(stage => stage.accountExp), Game.data.account.dbAccount.AccountExp);
        var bag = Game.data.inventory;
        long earned = stages.Sum(stage => stage.earningGold);
        // The bag may hold more than the stages paid, as other rewards can add to it, so this is a
        // lower limit. Experience is compared exactly.
        Expect.AtLeast(goldBefore + earned, bag.GetItemCount(ItemInfoManager.ITEMID_GOLD));
        foreach (var drop in stages.SelectMany(stage => stage.dropItems))
            Expect.AtLeast(drop.ItemCount, bag.GetItemCount(drop.ItemID));
        BagTests.FollowGuideIntoBow(player);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_tutorial_is_played_in_a_window()
    {
        // Without a window the test passes and checks nothing.
        if (!Window.IsPossible) return;
        using var player = new Runner(() => Parts.For(new Window("Tutorial")));
        player.Begin();
        player.Wait(2);
        Picture.Save("Tutorial Walk.png");
        player.LearnAll();
        player.Hands = bot.Act;
        PlayStage(player);
        Assert.Equal(2, Run.stage);
    }

    static void PlayStage(Runner player)
    {
        var stage = Runner.Scene;
        // A stage ends in one of two ways: the chapter is cleared, or its scene is destroyed and
        // the next one exists. Waiting for the destruction alone could return while Instance is
        // still null.
        player.Until(() => stage.battleState == BattleState.eWorldClear || (stage.IsDestroyed && Instance is not null));
    }
}
