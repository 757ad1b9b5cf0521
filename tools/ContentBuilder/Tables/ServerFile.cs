using System.Text.Json;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Server;

namespace Velmora.ContentBuilder.Tables;

/// <summary>What the server gives to new players and sends to all: start items, letters, and the made-up rivals.</summary>
static class ServerFile
{
    const int Rivals = 50, LongestName = 10;

    public static void Check(string file, GameInfoManager tables, Names names, TextTables texts, Letters letters, Action<ContentProblem> tell)
    {
        if (!File.Exists(file)) return;
        ServerContent all;
        try { all = ServerContent.Read(File.ReadAllText(file)); }
        catch (JsonException e) { tell(new(file, (int)(e.LineNumber ?? 0) + 1, 1, e.Message)); return; }

        void Demand(bool isRight, string who, string mistake) { if (!isRight) tell(new(file, 1, 1, $"{who}: {mistake}")); }
        foreach (var gift in all.startItems) Demand(tables.item.table.Find(gift.ItemID) is not null, "startItems", $"there is no item {gift.ItemID}");
        static string Name(ServerContent.Letter post) => $"letter \"{post.PostSubject.Values.FirstOrDefault()}\"";
        foreach (var post in all.welcomePosts.Concat(all.systemPosts).Append(all.leftoverPost))
        {
            Demand(texts.Languages.All(l => post.PostSubject.ContainsKey(l) && post.PostMessage.ContainsKey(l)), Name(post), "it is not written in every language");
            Demand(letters.FindMissing(string.Concat(post.PostSubject.Values.Concat(post.PostMessage.Values))) is null, Name(post), "the typeface lacks a letter of it");
        }
        foreach (var post in all.welcomePosts.Concat(all.systemPosts))
        {
            var who = Name(post);
            Demand(tables.item.table.Find(post.ItemID) is not null && post.ItemCount > 0, who, $"there is no item {post.ItemID}");
            Demand(post.SendStartDate <= post.SendEndDate && post.SendEndDate <= post.DeltionDate, who, "it goes before it has come");
            Demand(post.codeOfRival == 0 || (all.rivals.Any(r => r.id == post.codeOfRival) && post.PostMessage.Values.All(m => m.Contains("{0}"))), who, "codeOfRival: there is no such rival, or no {0} for the code");
        }
        Demand(all.rankGame is { win: > 0, loss: >= 0, shareAtStart: >= 0 and <= 1, lastRival: >= DB_AccountRankGame.MIN_SCORE } && all.rankGame.bestRival > all.rankGame.lastRival, "rankGame", "nobody could climb it");
        Demand(all.rivals.Count == Rivals && all.rivals.Index().All(r => r.Item.id == r.Index + 1), "rivals", $"there are {Rivals}, numbered from 1 on");
        foreach (var rival in all.rivals)
        {
            Demand(rival.nickName.Length is > 0 and <= LongestName && !rival.nickName.Any(char.IsWhiteSpace), rival.nickName, "no player could have that name");
            Demand(letters.FindMissing(rival.nickName) is null, rival.nickName, "the typeface lacks a letter of that name");
            Demand(names.Picture($"flagicon/{rival.country}") is null, rival.nickName, $"there is no flag \"{rival.country}\"");
        }
        foreach (var same in all.rivals.GroupBy(r => r.nickName, StringComparer.OrdinalIgnoreCase).Where(s => s.Count() > 1)) Demand(false, same.Key, "two rivals have that name");
    }
}
