/*
 * Plays whole runs with a bot while random input and sudden deaths disturb it, and checks that
 * each run still ends in the lobby with the clock running and the account intact. The Hands
 * delegate chains bot, Fidget and Strike, while the test waits for one scene change after another.
 * The seed feeds both the dice and the bot and picks the dungeon.
 */
using System.Numerics;
using Velmora.Battle;
using Velmora.Bots;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Stage;
using Velmora.Ui;
using static Velmora.Play.Tests.Runner;
using static Velmora.Stage.Velmora_BattleScene;

namespace Velmora.Play.Tests;

/// <summary>
/// A bot plays while somebody else hammers on Esc, Enter and the mouse, and fate fells foes and hero at any moment.
/// RUN_SEEDS=1-200 plays more than the handful of a normal test run.
/// </summary>
public class RestlessPlayerTests
{
    /// <summary>
    /// Escape stands here twice and so is drawn in two of five cases.
    /// </summary>
    static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Enter, Key.Digit1, Key.Space];
    static readonly DungeonType[] dungeons = [DungeonType.WORLD, DungeonType.SURVIVAL, DungeonType.ELITE, DungeonType.RANKGAME];
    static readonly EHeroType[] heroes = [EHeroType.eIronveil, EHeroType.eQuessa, EHeroType.eOluma, EHeroType.eTavor];

    public static TheoryData<int> Seeds() => SeedRange.From("RUN_SEEDS", "1-4");

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Every_run_finds_its_end_and_time_runs_again(int seed)
    {
        var dice = new Random(seed);
        var bot = new Bot(new WalkingFighter(seed));
        using var player = new Runner();
        player.OpenAll();
        player.Cheat("Velmora_AddExp", new { exp = 1 });

        var party = heroes.ToArray();
        dice.Shuffle(party);
        // Seeds 1 to 4 cover all four dungeons: 4 % 4 is 0, which gives WORLD with a chapter from
        // 1 to 3, while the others play chapter 1.
        player.Begin(dungeons[seed % dungeons.Length], chapter: seed % dungeons.Length == 0 ? dice.Next(1, 4) : 1, party: party);
        player.Hands = () =>
        {
            bot.Act();
            Fidget(dice);
            Strike(dice);
        };
        player.Presses = ["exitButton"];
        while (!player.IsInLobby) UntilSceneChanges(player);

        (player.Hands, player.Presses) = (null, []);
        // Open requests must be answered before the account is compared with a fresh sign-in.
        player.UntilAnswered();
        player.Wait(0.5f);
        Assert.Equal((false, 1, true), (Run.IsValid(), Clock.TimeFactor, Gestures.Enabled));
        player.AssertAccountEqualsFreshSignIn();
    }

    static void UntilSceneChanges(Runner player)
    {
        var scene = Scenes.Active;
        player.Until(() => Scenes.Active != scene);
    }

    static void Fidget(Random dice)
    {
        // One call in twelve does something, split evenly between a key and a double click.
        if (Instance is null || dice.Next(12) != 0) return;
        if (dice.Next(2) == 0)
        {
            var key = keys[dice.Next(keys.Length)];
            InputFeed.Press(key);
            InputFeed.Release(key);
            return;
        }

        // Left alone, the way home would end nearly every run in its first stage.
        var point = Screen.Size * new Vector2(dice.NextSingle(), dice.NextSingle());
        if (UISystem.Instance.GetTopMostScene() is Velmora_HUD_Pause && dice.Next(4) != 0) return;
        for (int click = 0; click < 2; click++)
        {
            InputFeed.Press(1, point);
            InputFeed.Release(1);
        }
    }

    static void Strike(Random dice)
    {
        // Fate strikes only during a running fight with a living hero, and not while the camera
        // shows a boss.
        if (Instance is not { IsPlayerAlive: true, battleState: BattleState.ePlayGame } || BattleScene.IsBossCamTime) return;
        if (dice.Next(10) == 0 && Foes is [var foe, ..]) Fell(foe);
        // The hero falls far more rarely than a foe, one call in 900 against one in ten, so that
        // runs can get beyond their first stage.
        if (dice.Next(900) == 0) FellHero();
    }
}
