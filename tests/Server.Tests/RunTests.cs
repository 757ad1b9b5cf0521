using System.Text.Json;
using System.Text.Json.Nodes;

namespace Velmora.Server.Tests;

public sealed class RunTests : IDisposable
{
    const long NotYet = 129, DevilsContract = 200;

    readonly TestServer server = new(allowCheats: true);
    readonly TestClient player;

    public RunTests()
    {
        player = new(server);
        player.SignIn();
    }

    public void Dispose() => server.Dispose();

    DB_Character Hero(EHeroType type) => player.Copy.account.character.FindByHeroType(type)!;

    [Fact]
    public void What_a_won_run_has_brought_stays_with_the_account()
    {
        player.Begin();
        Assert.Equal(-1, player.Win().newHeroType);
        player.Begin(chapter: 2);
        var end = player.Win();

        Expect.Above(0, end.history.earningGold);
        Assert.NotEmpty(end.history.dropItems);
        Expect.Above(80, end.history.killCount);
        Assert.Equal((int)EHeroType.eIronveil, end.newHeroType);
        Assert.NotEmpty(end.changes.GetObtainedItem("misssion"));
        Assert.NotEmpty(end.changes.GetObtainedItem("boss_equip"));
        player.AssertIsUpToDate();

        server.Restart();
        player.SignIn();
        var quessa = Hero(EHeroType.eQuessa);
        Assert.Equal(10, quessa.GetClearedStageNo(DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, 2));
        Assert.True(Hero(EHeroType.eIronveil).IsOpen);
        Assert.Equal(4, player.Copy.account.character.characters.Count);
        Expect.Above(1000 + end.history.earningGold, player.Copy.inventory.Gold);

        // The first clear pays once for each hero.
        player.Begin(chapter: 2);
        Assert.Empty(player.Win().changes.GetObtainedItem("misssion"));
        player.Begin(chapter: 2, hero: EHeroType.eIronveil);
        Assert.NotEmpty(player.Win().changes.GetObtainedItem("misssion"));
    }

    [Fact]
    public void The_flag_that_opens_all_heroes_counts_for_the_server_too()
    {
        File.WriteAllText(Path.Combine(server.Folder, "RemoteConfig.json"), """{ "Start_OneCharacter": false }""");
        server.Restart();
        player.SignIn();
        Assert.False(Hero(EHeroType.eTavor).IsOpen);
        player.Begin(hero: EHeroType.eTavor).Fight();
        player.GoOn().Good();

        // A run that began with the flag can still be ended without it.
        File.Delete(Path.Combine(server.Folder, "RemoteConfig.json"));
        server.Restart();
        player.SignIn();
        player.GoOn().Good();
        player.Begin();
        Expect.Above(0, Hero(EHeroType.eTavor).CharacterExp);
    }

    // From the second world on a boss sometimes drops what belongs to the world before, and then the others draw other
    // numbers.
    [Theory]
    [InlineData(EWorld.eWorld1, 4)]
    [InlineData(EWorld.eWorld3, 0)]
    [InlineData(EWorld.eWorld3, 3)]
    [InlineData(EWorld.eWorld3, 8)]
    public void Drops_are_credited_as_the_player_has_seen_them(EWorld world, int killsBeforeBoss)
    {
        player.Cheat("AllOpen");
        player.Begin(world: world);
        var seen = new List<DB_Item>();
        while (true)
        {
            var run = player.Copy.playData;
            run.Fight(killsBeforeBoss: killsBeforeBoss);
            seen.AddRange(run.stageData.dropItems);
            if (run.stage == 10) break;
            player.GoOn();
            Assert.Equal(Bag(seen), Bag(player.Copy.playData.historyData.dropItems));
        }
        Assert.Equal(Bag(seen), Bag(player.End(EGameEndReason.Win).history.dropItems));

        static IEnumerable<string> Bag(IEnumerable<DB_Item> items) =>
            from item in items
            group item.ItemCount by (item.ItemID, item.ItemGrade) into same
            orderby same.Key
            select $"{same.Key} {same.Sum()}";
    }

    [Fact]
    public void A_lost_answer_is_given_again_and_changes_nothing()
    {
        player.Begin().Fight();
        var first = player.Copy.playData;
        player.GoOn();
        int credited = player.Copy.playData.historyData.killCount;
        var again = player.Ask<NEXT_STAGE_ACK>(new NEXT_STAGE_REQ { stagePlayData = first });
        Assert.Equal(2, again.changes.playData!.stage);
        Assert.Equal(credited, again.changes.playData.historyData.killCount);

        player.Copy.playData.Fight();
        var last = player.Copy.playData;
        var end = player.End(EGameEndReason.Lose);
        long gold = player.Copy.inventory.Gold;
        var repeated = EndAgain(last);
        Assert.Equal(Json.Write(end), Json.Write(repeated));
        Assert.Equal(gold, player.Copy.inventory.Gold);
        player.AssertIsUpToDate();
    }

    END_GAME_ACK EndAgain(StagePlayData run) =>
        player.Ask<END_GAME_ACK>(new END_GAME_REQ { endReason = EGameEndReason.Win, stagePlayData = run });

    [Fact]
    public void A_run_whose_first_answer_was_lost_is_paid_once()
    {
        long hero = Hero(EHeroType.eQuessa).CharacterUID, before = Tickets();
        foreach (long key in (long[])[7, 7, 8])
        {
            var start = new PLAY_GAME_REQ
            {
                newGame = true, dungeonType = DungeonType.WORLD, chapterNo = 1, uidChar = hero, runKey = key,
            };
            player.Ask<PLAY_GAME_ACK>(start).Good();
        }
        Assert.Equal(before - 2 * ItemInfoManager.PLAY_TICKET_USE_COUNT, Tickets());

        long Tickets() => player.Copy.inventory.autoRechargeItems
            .Where(counter => counter.ItemID == ItemInfoManager.ITEMID_TICKET || IsOfHero(counter.ItemID))
            .Sum(counter => counter.GetCount());

        static bool IsOfHero(long item) =>
            GameInfoManager.Instance.item.GetHeroPlayTicketID(EHeroType.eQuessa) == item;
    }

    [Fact]
    public void The_result_and_the_boss_card_outlast_a_restart()
    {
        var run = player.Begin();
        var end = player.Win().Good();
        server.Restart();
        player.SignIn();
        var repeated = EndAgain(run);
        Assert.Equal(Json.Write(end), Json.Write(repeated));

        bool Pick() => !player.Ask<BATTLE_END_CARD_SELECT_ACK>(new BATTLE_END_CARD_SELECT_REQ()).IsError();
        Assert.True(Pick());
        server.Restart();
        player.SignIn();
        Assert.False(Pick());
    }

    [Fact]
    public void A_repeated_result_tells_what_was_won_and_takes_nothing_back_that_has_changed_since()
    {
        player.Begin();
        player.Win().Good();
        var run = player.Begin(chapter: 2);
        var won = Won(player.Win().Good());
        Assert.Contains(won, item => item.StartsWith($"{ItemInfoManager.ITEMID_GOLD} "));

        // Gold is spent, equipment dismantled, a level gained, a letter opened, a day and a month end.
        player.GiveItem(ItemInfoManager.ITEMID_CASH, 1000);
        var equipment = player.Copy.inventory.FindItemsByItemType(EItemType.eEquip).FindAll(item => !item.IsEquiped());
        player.Ask<DECOMPOSE_EQUIP_ACK>(
            new DECOMPOSE_EQUIP_REQ { listTargetUIDs = equipment.ConvertAll(item => item.ItemUID) }).Good();
        player.Cheat("Velmora_AddExp", new { exp = 5000, eHeroType = EHeroType.eAccount });
        server.Now = server.Now.AddDays(20);
        player.SignIn();
        player.Ask<RESET_DAILY_DATA_ACK>(new RESET_DAILY_DATA_REQ()).Good();
        player.Ask<POSTBOX_CLAIM_ACK>(
            new POSTBOX_CLAIM_REQ { uidPost = player.Copy.account.postBox.accountPosts[^1].PostUID }).Good();

        Assert.Equal(won, Won(EndAgain(run).Good()));
        player.AssertIsUpToDate();

        static IEnumerable<string> Won(END_GAME_ACK end) =>
            from tag in (string[])["", "boss_equip", "misssion"]
            from item in end.changes.GetObtainedItem(tag)
            select $"{item.ItemID} x {item.ItemCount} {tag}";
    }

    [Fact]
    public void No_boss_is_credited_on_a_stage_without_one()
    {
        var run = player.Begin();
        run.stageData.bossKillCount = 1;
        run.stageData.dropItems = RewardManager.GetWroldDropItem(run.world, run, MonsterGrade.eBoss);
        var history = player.End(EGameEndReason.Lose).Good().history;
        Assert.Equal(0, history.killCount);
        Assert.Empty(history.dropItems);
    }

    [Fact]
    public void The_stage_goes_on_after_a_revival_and_only_once()
    {
        var run = player.Begin();
        run.Fight();
        var before = Json.Write(run.stageData);
        var fall = new DIE_NOT { AccountUID = player.Way.AccountUID, LoginAuthKey = player.Way.authkey };
        server.Core.Post(player.Game, AnyPacket.FromBasePacket(fall));
        Assert.Equal(0, Json.Read<StagePlayData>(player.StoredRun())!.stageData.charHP);

        Assert.Null(player.Ask<REVIVAL_ACK>(new REVIVAL_REQ { showAds = true }).errorDesc);
        Assert.Equal(before, Json.Write(player.Copy.playData.stageData));
        Expect.Above(0, Json.Read<StagePlayData>(player.StoredRun())!.stageData.charHP);
        Assert.NotNull(player.Ask<REVIVAL_ACK>(new REVIVAL_REQ { showAds = true }).errorDesc);
    }

    [Fact]
    public void An_abandoned_run_keeps_its_finished_stages()
    {
        player.Begin().Fight();
        player.GoOn();
        long earned = player.Copy.playData.historyData.earningGold, before = player.Copy.inventory.Gold;
        player.Copy.playData.Fight();
        player.Begin();
        Assert.Equal(before + earned, player.Copy.inventory.Gold);
        Assert.Null(player.Ask<DELETE_GAME_PLAYDATA_ACK>(new DELETE_GAME_PLAYDATA_REQ()).errorDesc);
        Assert.Equal(before + earned, player.Copy.inventory.Gold);
        Assert.NotNull(player.Ask<PLAY_GAME_ACK>(new PLAY_GAME_REQ { newGame = false }).errorDesc);
    }

    [Fact]
    public void Heroes_of_a_survival_follow_each_other()
    {
        player.Cheat("AllOpen");
        player.Cheat("Velmora_AddTicket", new { amount = 1 });
        EHeroType[] heroes = [EHeroType.eOluma, EHeroType.eQuessa, EHeroType.eTavor];
        player.Begin(DungeonType.SURVIVAL, reserve: [heroes[0], heroes[1], heroes[0], heroes[2]]);
        long[] order = [.. heroes.Select(hero => Hero(hero).CharacterUID)];
        for (int fallen = 0; fallen < 3; fallen++)
        {
            Assert.Equal(order[fallen], player.Copy.playData.uidChar);
            player.Copy.playData.Fight();
            player.GoOn().Good();
            // Each request is sent twice, as after a lost answer.
            var fall = new SPAWN_NEXT_CHAR_REQ { uidFallenChar = order[fallen], newAbility = [DevilsContract] };
            Assert.Equal(fallen == 2, player.Ask<SPAWN_NEXT_CHAR_ACK>(fall).IsError());
            Assert.Equal(fallen == 2, player.Ask<SPAWN_NEXT_CHAR_ACK>(fall).IsError());
        }
        Assert.Equal([DevilsContract, DevilsContract], player.Copy.playData.historyData.abilityIDs);
        player.End(EGameEndReason.Lose).Good();
        Assert.All(heroes, hero => Expect.Above(0, Hero(hero).CharacterExp));
        Assert.Equal(0, Hero(EHeroType.eIronveil).CharacterExp);
    }

    [Theory]
    [InlineData(new long[] { }, new[] { NotYet }, 1)]
    [InlineData(new[] { NotYet }, new long[] { }, 0)]
    [InlineData(new[] { NotYet }, new[] { NotYet }, 1)]
    [InlineData(new[] { NotYet, NotYet }, new[] { NotYet }, 0)]
    public void An_ability_that_was_used_up_may_be_taken_again(long[] usedUp, long[] taken, int kept)
    {
        player.Begin().stageData.newAbility = [NotYet];
        player.GoOn().Good();
        var stage = player.Copy.playData.stageData;
        stage.deleteAbility = [.. usedUp];
        stage.newAbility = [.. taken];
        player.GoOn().Good();
        Assert.Equal(kept, player.Copy.playData.GetAbilityID(false).Count);
    }

    // The devil opens after the stage was reported, so the client reports his bargain with the next stage.
    [Fact]
    public void Every_bargain_with_the_devil_is_kept()
    {
        var gifts = GameInfoManager.Instance.ability.FindAllAbilities(EHeroType.eDevil)!.Select(gift => gift.ID);
        List<long> expected = [];
        player.Begin();
        foreach (long gift in gifts.Where(id => id != DevilsContract))
        {
            player.GoOn().Good();
            player.Copy.playData.stageData.newAbility.AddRange(DevilsContract, gift);
            expected.AddRange(DevilsContract, gift);
        }
        player.GoOn().Good();
        Assert.Equal(expected, Json.Read<StagePlayData>(player.StoredRun())!.historyData.abilityIDs);
    }

    [Fact]
    public void Only_real_arenas_are_noted_as_cleared()
    {
        player.Cheat("AllOpen");
        player.Cheat("Velmora_AddTicket", new { amount = 1 });
        var arena = player.Begin(DungeonType.ELITE).GetCurrentStageInfo()!.FindArenas()[0];
        foreach (var name in new[] { arena, new string('x', 100_000) })
        {
            player.Copy.playData.lastStageName = name;
            player.GoOn().Good();
        }
        Assert.Equal([arena], Json.Read<StagePlayData>(player.StoredRun())!.historyData.listClearBossStage);
    }

    // The server goes on with its own copy of the run. Tells whoever adds a field that no rule takes it over.
    [Fact]
    public void What_a_stage_changes_in_the_run_passes_the_gate()
    {
        string[] ofServer = ["startData", "historyData", "stageStartData", "stage"];
        string[] endsWithItsStage = ["$.lastStageName", "$.stageData.hasFallen", "$.stageData.rogueLikeLevel"];
        player.Cheat("AllOpen");
        player.Cheat("Velmora_AddTicket", new { amount = 100 });
        string unchanged = PassGate();
        var lost =
            from value in ValuesOf(JsonNode.Parse(Json.Write(new StagePlayData())))
            let field = value.GetPath()
            where !ofServer.Contains(field.Split('.')[1]) && PassGate(field) == unchanged
            select field;
        Assert.Equal(endsWithItsStage, lost.Order());
    }

    /// <param name="changed">The only field that the stage has changed.</param>
    /// <returns>What the server has stored of the run.</returns>
    string PassGate(string? changed = null)
    {
        var run = JsonNode.Parse(Json.Write(player.Begin(DungeonType.ELITE)))!;
        if (ValuesOf(run).FirstOrDefault(value => value.GetPath() == changed) is { } value)
            value.ReplaceWith<JsonNode>(value.GetValueKind() switch
            {
                JsonValueKind.Number => 2,
                JsonValueKind.String => "2",
                _ => true,
            });
        player.Copy.UpdatePlayData(Json.Read<StagePlayData>(run.ToJsonString())!);
        player.GoOn().Good();
        var stored = Json.Read<StagePlayData>(player.StoredRun())!;
        (stored.startData, stored.stageStartData) = (new(), new());
        return Json.Write(stored);
    }

    static IEnumerable<JsonValue> ValuesOf(JsonNode? node) => node switch
    {
        JsonObject parts => parts.SelectMany(part => ValuesOf(part.Value)),
        JsonValue value => [value],
        _ => [],
    };

    [Fact]
    public void A_special_dungeon_is_normal_whatever_was_asked()
    {
        player.Cheat("Velmora_AddTicket", new { amount = 1 });
        var run = player.Begin(DungeonType.SURVIVAL, difficulty: EDifficulty.eExpert);
        Assert.Equal(EDifficulty.eNormal, run.difficulty);
    }

    [Fact]
    public void An_endless_battle_needs_the_clear_of_its_own_difficulty()
    {
        player.Begin();
        player.Win();
        Assert.Throws<InvalidOperationException>(() => player.Begin(bossOnly: true, difficulty: EDifficulty.eHard));
        player.Begin(difficulty: EDifficulty.eHard);
        player.Win();
        Assert.Equal(EDifficulty.eHard, player.Begin(bossOnly: true, difficulty: EDifficulty.eHard).difficulty);
    }

    [Fact]
    public void A_card_costs_what_the_server_asks()
    {
        player.Begin();
        player.Win();
        long before = player.Copy.inventory.Ticket;
        var pick = new BATTLE_END_CARD_SELECT_REQ { priceItemID = ItemInfoManager.ITEMID_GOLD, price = -1000 };
        player.Ask<BATTLE_END_CARD_SELECT_ACK>(pick).Good();
        Assert.Equal(before - ItemInfoManager.CARD_SELECT_TICKET_COUNT, player.Copy.inventory.Ticket);
    }

    [Fact]
    public void An_endless_battle_begins_with_a_grown_hero()
    {
        player.Cheat("AllOpen");
        var run = player.Begin(bossOnly: true);
        Assert.Equal(10, run.stage);
        Assert.Equal(8, run.GetAbilityID(false).Count);
        Expect.Above(0, run.stageData.charHP);
        Assert.Equal(-1, player.Win().newHeroType);
    }
}
