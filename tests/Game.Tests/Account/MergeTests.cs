/*
 * Guards the agreement between what the server stores, what it reports as changes and what a
 * client merges. One test plays long random sequences from the actions table and compares the
 * merged client with a new sign-in after every step. Another sends a made-up row of each shared
 * record type through the store's operations for it and looks for it in the answer, the merged
 * client and a new sign-in. Both compare through Text, which turns data into JSON with sorted
 * arrays, so equal content gives equal text.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using Velmora.Data;
using Velmora.Data.Tests;

namespace Velmora.Account.Tests;

public class MergeTests
{
    // A long life of requests: after each, what the client has merged must be what a new sign-in would bring.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Merging_every_answer_is_as_good_as_signing_in_again(int seed)
    {
        using var server = new GameServer();
        // Seeded, so a failing run can be repeated. Adding, removing or reordering actions changes
        // what a seed plays.
        var random = new Random(seed);
        var client = server.SignIn();
        for (int step = 0; step < 150; step++)
        {
            // About one step in ten jumps by up to 999 hours, some 41 days, and so crosses days
            // and months. The others stay within the hour.
            server.Now += TimeSpan.FromHours(random.NextDouble() < 0.1 ? random.Next(1000) : random.NextDouble());
            var action = actions[random.Next(actions.Length)];
            client.MergeAssetChange(server.Request(account => action(account, random)));
            // Letters can run out without any request touching them, so the client has to drop
            // them itself before the comparison.
            client.account.postBox.DeleteExpired();
            Assert.Equal(Text(server.SignIn()), Text(client));
        }
        Assert.Empty(server.Errors);
    }

    public static TheoryData<Type> Shared => [.. Schema.Shared];

    // Tells whoever adds a record what he has forgotten on its way from the store to the client.
    [Theory]
    [MemberData(nameof(Shared))]
    public void Each_row_that_the_store_writes_reaches_the_client(Type record)
    {
        using var server = new GameServer();
        var before = server.SignIn();
        var row = RowOf(before, record);
        // Sorted by name, so an Insert runs before an Update, which needs the row to be there.
        var operations = OperationsFor(record);
        // Without this check, a record with no operation would pass, because the loop would have
        // nothing to do.
        Assert.True(operations.Count > 0, $"IDatabase has no operation that stores a {record.Name}");
        foreach (var operation in operations)
        {
            // Parameters after the row get the default value of their type, so each type needs a
            // constructor without parameters.
            var others = operation.GetParameters().Skip(1).Select(p => Activator.CreateInstance(p.ParameterType));
            var changes = server.Request(my => operation.Invoke(my.inventory.database, [row, .. others]));
            Assert.True(Text(changes).Contains(Text(row)), $"{operation.Name} does not note the row in its Changes");

            // A new copy of the state before any operation, so a row merged for the insert cannot
            // hide that the update's answer lacks it.
            var client = GameServer.Travel(before);
            client.MergeAssetChange(changes);
            Assert.True(Text(client).Contains(Text(row)), $"MergeAssetChange does not take over a {record.Name}");
            Assert.True(Text(server.SignIn()).Contains(Text(row)), $"No part of the account loads a {record.Name}");
        }
    }

    /// <summary>A new row that belongs to the player, to his first hero, and to the present seasons.</summary>
    static object RowOf(TotalGameData player, Type record)
    {
        var row = Activator.CreateInstance(record)!;
        // Fill comes first and Set then replaces the keys. With made-up owners or seasons the row
        // would not be found when the account is loaded.
        RecordTests.Fill(row, 1);
        Set("AccountUID", player.AccountUID);
        Set("accountUID", player.AccountUID);
        Set("CharacterUID", player.account.character.characters[0].CharacterUID);
        Set("SeasonNumber", player.account.battlePass.dbBattlePass.SeasonNumber);
        Set("RankGameSeasonNo", player.account.rankGameData.rankgame.RankGameSeasonNo);
        Set("utcOffset", player.account.serverData.GetUTCOffset());
        return row;

        // Names are case-sensitive, hence both spellings of the account column above. A record
        // without the column is left as it is.
        void Set(string column, object value) => record.GetProperty(column)?.SetValue(row, value);
    }

    /// <summary>The store's operations that insert such a row, and then those that update it.</summary>
    static List<MethodInfo> OperationsFor(Type record) =>
    [
        .. typeof(IDatabase).GetMethods().OrderBy(method => method.Name).Where(method =>
            method.GetParameters().FirstOrDefault()?.ParameterType == record && !method.Name.StartsWith("Delete")),
    ];

    [Fact]
    public void A_guide_completed_while_an_answer_is_on_its_way_stays_completed()
    {
        var client = new AccountServerData();
        var server = new AccountServerData();
        client.GuideComplete(4);
        client.GuideComplete(5);
        server.GuideComplete(4);
        server.GuideComplete(0);
        // Merging joins both sides: 0 comes from the server, 4 is known to both, and 5, which the
        // server has not heard of, must survive.
        client.Merge(server.list);
        Assert.Equal([0, 4, 5], Enumerable.Range(0, 32).Where(client.IsGuideComplete));
    }

    /// <summary>
    /// Steps for the random test, run on an account loaded for that one request. The object is
    /// dropped afterwards, so an action counts only through what it writes to the store and notes
    /// as changes.
    /// </summary>
    static readonly Action<TotalGameData, Random>[] actions =
    [
        // Items
        (my, random) => my.inventory.IncreaseItem(
            Any(GameInfoManager.Instance.item.table.GetCurrent().Keys, random), random.Next(1, 6),
            (EItemGrade)random.Next(5)),
        (my, random) => my.inventory.IncreaseItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1),
        (my, random) =>
        {
            // Any fails on an empty list, and the account may own nothing yet. The counters in the
            // next action are taken without a check, so there has to be at least one.
            if (my.inventory.items.Count == 0) return;
            my.inventory.DecreaseItem(Any(my.inventory.items, random).ItemID, random.Next(1, 4));
        },
        (my, random) => my.inventory.DecreaseItem(Any(my.inventory.autoRechargeItems, random).ItemID, 1),
        (my, random) =>
        {
            if (my.inventory.items.Count == 0) return;
            // Slot and item are drawn separately, so pairs that do not fit are tried as well.
            var slot = (EEquipType)random.Next(6);
            my.inventory.EquipItem(EHeroType.eQuessa, slot, Any(my.inventory.items, random).ItemUID);
        },

        // Heroes
        (my, random) =>
        {
            // Experience comes first, so the counters are set up for the level just reached.
            my.account.dbAccount.IncreaseExp(random.Next(500), my.inventory.database);
            my.inventory.InsertAutoRechargeItem(my.account.GetLevel());
        },
        (my, random) => my.UpdateLastPlayData(
            AnyHero(my, random), DungeonType.WORLD, (EDifficulty)random.Next(2), (EWorld)random.Next(3)),
        (my, random) => my.UpdateClearStageNo(
            AnyHero(my, random), DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1,
            random.Next(1, 3), 1, random.Next(11)),
        (my, random) => my.account.character.UpdateClearedMission(AnyHero(my, random), random.Next(9)),
        (my, random) => my.account.ability.ChangeAbilityLevel(random.Next(301, 313), random.Next(1, 9)),

        // Goals
        (my, random) => my.account.achieveData.UpdateAchieve(
            (AchieveInfo.AchieveActionType)random.Next(20), random.Next(1, 30)),
        (my, random) => my.account.achieveData.ResetDailyQuest(),
        (my, random) =>
        {
            foreach (var cell in GameInfoManager.Instance.bingo.CreateNewBingoBoard3x3(my))
                my.inventory.database!.UpdateBingoCell(cell);
        },
        (my, random) =>
        {
            // Without a board there is nothing to do. Otherwise the hero and world are read from
            // the cell itself, so the cleared game matches it.
            if (my.account.achieveData.FindBingoCell(2, 2) is not { } cell) return;
            my.account.achieveData.OnClearWorldGame((EHeroType)cell.HeroType, cell.WorldID);
        },
        (my, random) => my.account.battlePass.IncreaseKillCount(random.Next(40)),
        (my, random) => my.account.battlePass.UpdateClearData(random.Next(9), random.Next(3)),
        (my, random) =>
        {
            // One season for both calls, so the points and the quest belong to the same month.
            int points = random.Next(1000, 3000), season = LocalDateTime.UtcNow.GetMonthID();
            my.account.rankGameData.ChangeRankGamePoint(points, season);
            my.account.rankGameData.UpdateQuest(points, season);
        },

        // What the client notes down, and his run
        (my, random) => my.account.serverData.GuideComplete(random.Next(32)),
        (my, random) => my.account.keyValues.SetObject($"key{random.Next(3)}", new { Number = random.Next(9) }),
        (my, random) =>
        {
            // The changed run reaches the store only through SetObject at the end.
            var run = my.account.playData.GetObject();
            run.stage = random.Next(1, 10);
            run.startData.DungeonType = DungeonType.WORLD;
            run.ResetRandom();
            my.account.playData.SetObject(run);
        },
    ];

    static long AnyHero(TotalGameData my, Random random) =>
        Any(my.account.character.characters, random).CharacterUID;

    /// <summary>
    /// Counts first and then walks to the chosen place, so a seed repeats only if the order of the
    /// sequence does.
    /// </summary>
    static T Any<T>(IEnumerable<T> of, Random random) => of.ElementAt(random.Next(of.Count()));

    /// <summary>
    /// All that a copy holds, as text. The order of rows, the zone of
    /// times and the account in rows that the client made don't matter.
    /// </summary>
    static string Text(object data)
    {
        // The number is the account of GameServer and has to change along with it.
        var text = Json.Write(data).Replace("Z\"", "\"").Replace("\"AccountUID\":1001", "\"AccountUID\":0");
        return Sort(JsonNode.Parse(text))!.ToJsonString();
    }

    /// <summary>
    /// Inner arrays are sorted before the rows around them are compared as text, so nested order
    /// has no influence. Fields keep the order in which they were written. Values are cloned
    /// because a JsonNode can have only one parent.
    /// </summary>
    static JsonNode? Sort(JsonNode? node) => node switch
    {
        JsonObject fields => new JsonObject(fields.Select(field => KeyValuePair.Create(field.Key, Sort(field.Value)))),
        JsonArray rows =>
            new JsonArray([.. rows.Select(Sort).OrderBy(row => row!.ToJsonString(), StringComparer.Ordinal)]),
        _ => node?.DeepClone(),
    };
}
