/*
 * Tests how a run is rolled on the client, sent as text and credited on the server. The
 * constructor loads tables, NewRun starts a run with its random streams, and GameServer.Travel
 * makes the copy that the other side holds. MergeStageData adds a reported stage to historyData
 * within the limits of tables and rolls; TotalGameData.MergeAssetChange takes the server's answer
 * into the client. Messages gathered in tables.Errors are compared too.
 */
using Velmora.Data;
using Velmora.Data.Tests;

namespace Velmora.Account.Tests;

public sealed class RunTests : IDisposable
{
    const int Kills = 6;
    readonly TableSet tables = new();

    /// <summary>
    /// Makes three worlds of 30 stages. Whoever is killed in world n drops item n, a boss also 10 + n.
    /// </summary>
    public RunTests()
    {
        tables.With("SpecialDungeonDef", new { DungeonType = "WORLD", DataFileName = "WorldStage", StartID = 10000 });
        for (int world = 0; world < 3; world++)
        {
            tables.With("WorldStage", Enumerable.Range(1, 30).Select(no => new
            {
                ID = 10000 + world * 1000 + no, World = world, StageNo = no, Gold = 100, AccountExp = 10, CharExp = 20,
            }));
            Drop(1 + world, $"몬스터드롭_월드{world + 1}");
            Drop(11 + world, $"월드던전_기타_월드{world + 1}");
        }
        tables.Load();

        void Drop(int item, string key) => tables
            .With("reward", new { ID = item, StringKey = key })
            .With("rewardsub", TableSet.SurePart(reward: item, item));
    }

    public void Dispose() => tables.Dispose();

    /// <summary>
    /// World ID 202 is the second chapter of the third world. ResetRandom readies the streams that
    /// Roll and the drops draw from.
    /// </summary>
    static StagePlayData NewRun(int worldID = 202)
    {
        var run = new StagePlayData { stage = 3, startData = { DungeonType = DungeonType.WORLD, worldID = worldID } };
        run.ResetRandom();
        return run;
    }

    /// <summary>
    /// Draws 50 numbers and so moves the stream on; two rolls are comparable only if both streams
    /// stood at the same place.
    /// </summary>
    static int[] Roll(ZManagedRandom? stream) => [.. Enumerable.Range(0, 50).Select(_ => stream!.Range(0, 1000))];

    static int[][] RollAll(StagePlayData.StageStartData streams) =>
    [
        Roll(streams.randomAbility), Roll(streams.randomDropBoss),
        Roll(streams.randomDropElite), Roll(streams.randomDropEtc),
    ];

    [Fact]
    public void A_run_read_from_its_text_rolls_the_same_again()
    {
        var run = NewRun();
        var rolls = RollAll(run.stageStartData);
        Assert.Equal(4, rolls.DistinctBy(r => string.Join(' ', r)).Count());

        var account = new AccountPlayData();
        // The streams have moved on by 50 draws, yet the copy repeats them from the first: a run
        // read from text starts its streams anew.
        account.SetObject(run);
        var again = GameServer.Travel(account).GetObject();
        Assert.Equal(rolls, RollAll(again.stageStartData));
        Assert.Equal(Json.Write(run), Json.Write(again));
    }

    /// <summary>
    /// Missing, null, broken off and wrongly shaped text must all give a run that is not valid,
    /// without an exception.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"stage\":")]
    [InlineData("[7]")]
    public void A_run_that_is_not_there_is_an_empty_one(string text) =>
        Assert.False(new AccountPlayData { db_PlayData = new() { PlayDataJSON = text } }.GetObject().IsValid());

    // Chapter c of three; the last one is all its world's own.
    [Theory]
    [InlineData(0, 0.6)]
    [InlineData(2, 0.8)]
    [InlineData(3, 1)]
    [InlineData(902, 1.6)]      // a world without stages
    public void Later_chapters_drop_more_of_their_own_world(int worldID, float factor) =>
        Assert.Equal(factor, NewRun(worldID).stageStartData.stageLevelFactor, 1e-6);

    // The client rolls in the order of the kills. The server does not know it and must find it.
    [Fact]
    public void What_the_player_saw_is_credited_whenever_the_boss_died()
    {
        // The boss dies at place seed % 7, so 40 rounds try each of the seven places at least five
        // times.
        for (int seed = 0; seed < 40; seed++)
        {
            var run = NewRun();
            run.stageStartData.Reset(0.5f);
            var reported = new StagePlayData.StageData { normalKillCount = Kills, bossKillCount = 1 };
            for (int kill = 0; kill <= Kills; kill++)
            {
                var grade = kill == seed % (Kills + 1) ? MonsterGrade.eBoss : MonsterGrade.eNormal;
                reported.dropItems.AddRange(RewardManager.GetWroldDropItem(run.world, run, grade));
            }
            // The client's streams have moved on with its rolls. The copy starts them anew, so the
            // server can repeat the draws.
            run = GameServer.Travel(run);
            run.MergeStageData(reported, new());
            Assert.Equal(Ids(reported.dropItems), Ids(run.historyData.dropItems));
        }
        Assert.Empty(tables.Errors);

        static IEnumerable<long> Ids(List<DB_Item> items) => items.Select(item => item.ItemID).Order();
    }

    [Fact]
    public void A_lost_stage_pays_its_kills_although_no_drop_was_gathered()
    {
        var run = NewRun();
        // dropItems is left empty, so the six items, one for each kill, come from the server's
        // side alone.
        run.MergeStageData(new() { normalKillCount = Kills }, new(), isWon: false);
        Assert.Equal(Kills, run.historyData.dropItems.Sum(i => i.ItemCount));
        Assert.Empty(tables.Errors);
    }

    [Fact]
    public void Nobody_is_credited_more_than_the_stage_holds()
    {
        var run = NewRun();
        // Gold is held to 100 × 1.5 = 150 and account experience to 10 × 1.05 = 10.5, cut to 10.
        // Negative kills, experience and time count as zero, and 999 items shrink to the number of
        // accepted kills.
        run.MergeStageData(new()
        {
            normalKillCount = 1000, eliteKillCount = -5, dropItems = [new() { ItemID = 1, ItemCount = 999 }],
            earningGold = 5000, accountExp = 11, charExp = -50, playTime = -9,
        }, new() { dungeonGoldRatio = 0.5f, dungeonExpRatio = 0.05f });
        var history = run.historyData;
        Assert.Equal(RewardManager.MostKills, history.killCount);
        Assert.Equal(0, history.playTime);
        Assert.Equal(150, history.earningGold);
        Assert.Equal(10, history.accountExp);
        Assert.Equal(0, history.charExp);
        Assert.Equal(RewardManager.MostKills, history.dropItems.Sum(i => i.ItemCount));
        // Drops and gold leave a message; the account experience of 11 is cut to 10 without one.
        Assert.Equal(["item drop miss match S&C", "serverCalcGold 150 < 5000"], tables.Errors);
    }

    [Fact]
    public void Abilities_are_lost_from_their_end_and_stored_from_their_beginning()
    {
        var run = new StagePlayData
        {
            historyData = { abilityIDs = [5, 7, 5] }, stageData = { newAbility = [9], itemAbility = [3] },
        };
        // Takes the last 5 out of what GetAbilityID gives. Removing 6, which the run lacks,
        // changes nothing.
        run.RemoveAbility(5);
        run.RemoveAbility(6);
        Assert.Equal([5, 7, 9, 3], run.GetAbilityID(true));
        // historyData has held 5, 7, 5 until here. Storing takes out the first 5 and appends 9;
        // the item's ability 3 is not stored.
        run.MergeAbilityData(run.stageData.newAbility, run.stageData.deleteAbility);
        Assert.Equal([7, 5, 9], run.historyData.abilityIDs);
    }

    // A revival changes the run in the middle of a stage that the server knows nothing of yet. The answer to a won stage
    // may come late, when the player has taken a card already.
    [Theory]
    [InlineData(3, 40)]
    [InlineData(4, 0)]
    public void An_answer_leaves_the_present_stage_alone(int stageOfAnswer, int gold)
    {
        var data = new TotalGameData();
        data.UpdatePlayData(NewRun());
        data.playData.levelChoices.won = 2;
        // Copied before the gold and the choice below, so the answer knows of two levels won and
        // no card taken.
        var answer = GameServer.Travel(data.playData);
        answer.stage = stageOfAnswer;
        answer.historyData.remainGemRevival = false;
        data.playData.stageData.earningGold = 40;
        data.playData.levelChoices.Make();
        var rolled = Roll(data.playData.stageStartData.randomAbility);

        data.MergeAssetChange(new() { playData = answer });
        var run = data.playData;
        Assert.Equal(stageOfAnswer, run.stage);
        Assert.Equal(gold, run.earningGold);
        // Two won less one made leaves 1, although the answer alone would say 2.
        Assert.Equal(1, run.levelChoices.Open);
        Assert.False(run.historyData.remainGemRevival);
        // Within the same stage the stream goes on, so the next 50 numbers differ. A new stage
        // takes the answer's stream, which starts from the first number and repeats them.
        Assert.Equal(gold != 0, !rolled.SequenceEqual(Roll(data.playData.stageStartData.randomAbility)));
        Assert.Equal(gold, data.account.playData.GetObject().earningGold);
    }
}
