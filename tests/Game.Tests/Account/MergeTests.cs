using System.Text.Json.Nodes;
using Velmora.Data;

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
        var random = new Random(seed);
        var client = server.SignIn();
        for (int step = 0; step < 150; step++)
        {
            server.Now += TimeSpan.FromHours(random.NextDouble() < 0.1 ? random.Next(1000) : random.NextDouble());
            var action = actions[random.Next(actions.Length)];
            client.MergeAssetChange(server.Request(account => action(account, random)));
            client.account.postBox.DeleteExpired();
            Assert.Equal(Text(server.SignIn()), Text(client));
        }
        Assert.Empty(server.Errors);
    }

    [Fact]
    public void A_guide_completed_while_an_answer_is_on_its_way_stays_completed()
    {
        var (client, server) = (new AccountServerData(), new AccountServerData());
        client.GuideComplete(4);
        client.GuideComplete(5);
        server.GuideComplete(4);
        server.GuideComplete(0);
        client.Merge(server.list);
        Assert.Equal([0, 4, 5], Enumerable.Range(0, 32).Where(client.IsGuideComplete));
    }

    static readonly Action<TotalGameData, Random>[] actions =
    [
        (a, r) => a.inventory.IncreaseItem(Any(GameInfoManager.Instance.item.table.GetCurrent().Keys, r), r.Next(1, 6), (EItemGrade)r.Next(5)),
        (a, r) => a.inventory.IncreaseItem(ItemInfoManager.ITEMID_BATTLEPASS_CASH_TICKET, 1),
        (a, r) => { if (a.inventory.items.Count > 0) a.inventory.DecreaseItem(Any(a.inventory.items, r).ItemID, r.Next(1, 4)); },
        (a, r) => a.inventory.DecreaseItem(Any(a.inventory.autoRechargeItems, r).ItemID, 1),
        (a, r) => { if (a.inventory.items.Count > 0) a.inventory.EquipItem(EHeroType.eQuessa, (EEquipType)r.Next(6), Any(a.inventory.items, r).ItemUID); },
        (a, r) =>
        {
            a.account.dbAccount.IncreaseExp(r.Next(500), a.inventory.database);
            a.inventory.InsertAutoRechargeItem(a.account.GetLevel());
        },
        (a, r) => a.UpdateLastPlayData(Any(a.account.character.characters, r).CharacterUID, DungeonType.WORLD, (EDifficulty)r.Next(2), (EWorld)r.Next(3)),
        (a, r) => a.UpdateClearStageNo(Any(a.account.character.characters, r).CharacterUID, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1, r.Next(1, 3), 1, r.Next(11)),
        (a, r) => a.account.character.UpdateClearedMission(Any(a.account.character.characters, r).CharacterUID, r.Next(9)),
        (a, r) => a.account.achieveData.UpdateAchieve((AchieveInfo.AchieveActionType)r.Next(20), r.Next(1, 30)),
        (a, r) => a.account.achieveData.ResetDailyQuest(),
        (a, r) =>
        {
            foreach (var cell in GameInfoManager.Instance.bingo.CreateNewBingoBoard3x3(a)) a.inventory.database!.UpdateBingoCell(cell);
        },
        (a, r) =>
        {
            if (a.account.achieveData.FindBingoCell(2, 2) is { } cell) a.account.achieveData.OnClearWorldGame((EHeroType)cell.HeroType, cell.WorldID);
        },
        (a, r) => a.account.battlePass.IncreaseKillCount(r.Next(40)),
        (a, r) => a.account.battlePass.UpdateClearData(r.Next(9), r.Next(3)),
        (a, r) =>
        {
            int points = r.Next(1000, 3000), season = LocalDateTime.UtcNow.GetMonthID();
            a.account.rankGameData.ChangeRankGamePoint(points, season);
            a.account.rankGameData.UpdateQuest(points, season);
        },
        (a, r) => a.account.serverData.GuideComplete(r.Next(32)),
        (a, r) => a.account.keyValues.SetObject($"key{r.Next(3)}", new { Number = r.Next(9) }),
        (a, r) =>
        {
            var run = a.account.playData.GetObject();
            (run.stage, run.startData.DungeonType) = (r.Next(1, 10), DungeonType.WORLD);
            run.ResetRandom();
            a.account.playData.SetObject(run);
        },
    ];

    static T Any<T>(IEnumerable<T> of, Random random) => of.ElementAt(random.Next(of.Count()));

    /// <summary>All that a copy holds. The order of rows, the zone of times and the account in rows that the client made don't matter.</summary>
    static string Text(TotalGameData data) =>
        Sort(JsonNode.Parse(Json.Write(data).Replace("Z\"", "\"").Replace("\"AccountUID\":1001", "\"AccountUID\":0"))!).ToJsonString();

    static JsonNode Sort(JsonNode node)
    {
        if (node is JsonObject fields)
            return new JsonObject(fields.Select(f => KeyValuePair.Create(f.Key, f.Value is null ? null : (JsonNode?)Sort(f.Value))));
        if (node is JsonArray rows)
            return new JsonArray([.. rows.Select(r => Sort(r!)).OrderBy(r => r.ToJsonString(), StringComparer.Ordinal)]);
        return node.DeepClone();
    }
}
