using System.Numerics;
using Velmora.Account;
using Velmora.Bots;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Stage;
using static Velmora.Battle.EnityController_VorrinStyle;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>A new player's first quarter of an hour, by pointer and keys alone.</summary>
public class FirstRunTests
{
    /// <summary>Not the first: in a window, the real mouse moves that one.</summary>
    const int Finger = 1;

    /// <summary>A point of the battlefield that no widget covers.</summary>
    static Vector2 Field => Screen.Size * new Vector2(0.4f, 0.35f);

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
        foreach (var lesson in new[] { EControl.eSwipe, EControl.eDoubleTab, EControl.eChargeSkill }) Learn(player, lesson);

        List<StagePlayData.StageData> stages = [];
        player.Hands = () =>
        {
            if (Instance?.battleState == BattleState.ePlayGame && !stages.Contains(Run.stageData)) stages.Add(Run.stageData);

            // The stages are drawn anew each time, and an unlucky run must not fail the test.
            if (Instance is { IsPlayerAlive: true }) Hero.statManager.SetHP(Hero.statManager.MaxHP);
            bot.Act();
        };
        long goldBefore = Game.data.inventory.GetItemCount(ItemInfoManager.ITEMID_GOLD);
        while (Runner.Scene.battleState != BattleState.eWorldClear) PlayStage(player);
        player.Hands = null;
        player.UntilAnswered();
        player.Presses = ["closeArea"];
        player.Until(() => Scenes.Find<UIPopup_BattleResult>() is not null);
        player.LeaveResult();

        Assert.Equal(10, stages.Count);
        Assert.Equal(stages.Sum(stage => stage.accountExp), Game.data.account.dbAccount.AccountExp);
        Assert.True(Game.data.inventory.GetItemCount(ItemInfoManager.ITEMID_GOLD) >= goldBefore + stages.Sum(stage => stage.earningGold));
        Assert.All(stages.SelectMany(stage => stage.dropItems), drop => Assert.True(Game.data.inventory.GetItemCount(drop.ItemID) >= drop.ItemCount));
        BagTests.FollowGuideIntoBow(player);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void The_tutorial_is_played_in_a_window()
    {
        if (!Window.IsPossible) return;
        using var player = new Runner(() => Parts.For(new Window("Tutorial")));
        player.Begin();
        player.Wait(2);
        Picture.Save("Tutorial Walk.png");
        foreach (var lesson in new[] { EControl.eSwipe, EControl.eDoubleTab, EControl.eChargeSkill }) Learn(player, lesson);
        player.Hands = bot.Act;
        PlayStage(player);
        Assert.Equal(2, Run.stage);
    }

    static void PlayStage(Runner player)
    {
        var stage = Runner.Scene;
        player.Until(() => stage.battleState == BattleState.eWorldClear || (stage.IsDestroyed && Instance is not null));
    }

    /// <summary>Fights and walks on until the picture stops; it goes on for the right gesture only.</summary>
    void Learn(Runner player, EControl control)
    {
        var lesson = Scenes.FindAll<Velmora_Tutorial>().Single(one => one.controlType == control);
        var keys = new Controls();
        player.Hands = () => keys.Steer(IsFoeNear ? Vector3.Zero : new(-Hero.Position.X, 0, 1));
        player.Until(() => lesson.IsAsking);
        player.Hands = null;
        keys.Steer(Vector3.Zero);

        var frozen = (Hero.Position, Hero.statManager.hp, lesson.actionEnemy!.Position);
        player.Press(control == EControl.eSwipe ? Key.E : Key.Space);
        player.Wait(1.5f);
        Assert.True(lesson.IsAsking);
        Assert.Equal(frozen, (Hero.Position, Hero.statManager.hp, lesson.actionEnemy.Position));
        if (Window.IsOpen) Picture.Save($"Tutorial {control}.png");

        MakeGesture(player, control);
        player.Wait(0.2f);
        Assert.False(lesson.IsAsking);
    }

    static bool IsFoeNear => Foes.Exists(foe => Vector3.Distance(foe.Position, Hero.Position) < 6);

    static void MakeGesture(Runner player, EControl control)
    {
        if (control == EControl.eDoubleTab)
        {
            player.Click(Field);
            player.Click(Field);
            return;
        }
        InputFeed.Press(Finger, Field);
        player.Wait(control == EControl.eSwipe ? 0.05f : 0.8f);
        InputFeed.Move(Finger, Field + Screen.Size * (control == EControl.eSwipe ? new Vector2(-0.3f, 0) : new(0, 0.1f)));
        if (control == EControl.eChargeSkill) player.Wait(0.2f);
        if (Window.IsOpen && control == EControl.eChargeSkill) Picture.Save("Tutorial Aim.png");
        InputFeed.Release(Finger);
    }
}
