/*
 * Reads the server's JSON content and holds it against the game tables, the string tables and the
 * typeface. Check parses the file once and hands the content to one method for each subject. These
 * pass their findings to Demand, which tells the ones that fail. They share no results, so their
 * order only decides the order of the reports. A file that can't be parsed gives a single mistake
 * and no further checks.
 */
using System.Text.Json;
using PacketDef;
using Velmora.Data;
using Velmora.Engine;
using Velmora.Server;

namespace Velmora.ContentBuilder.Tables;

/// <summary>
/// Checks what the server gives to new players and sends to all: start items, letters, and the made-up rivals.
/// </summary>
sealed class ServerFile(
    string file, GameInfoManager tables, Names names, StringTables texts, Letters letters, Action<Mistake> tell)
{
    const int Rivals = 50;

    public void Check()
    {
        // The file is optional: without it there is nothing to check.
        if (!File.Exists(file)) return;
        try
        {
            var content = ServerContent.Read(File.ReadAllText(file));
            CheckGifts(content);
            CheckLetters(content);
            CheckRankGame(content.rankGame);
            CheckRivals(content.rivals);
        }
        catch (JsonException e)
        {
            tell(new(file, (int)(e.LineNumber ?? 0) + 1, 1, e.Message));
        }
    }

    void Demand(bool isRight, string who, string mistake)
    {
        if (!isRight) tell(new(file, 1, 1, $"{who}: {mistake}"));
    }

    bool IsItem(long id) => tables.item.table.Find(id) is not null;

    void CheckGifts(ServerContent content)
    {
        foreach (var gift in content.startItems)
            Demand(IsItem(gift.ItemID), "startItems", $"there is no item {gift.ItemID}");
    }

    void CheckLetters(ServerContent content)
    {
        // The unclaimed letter is only checked for its texts; item, dates and code are asked of
        // the welcome and system letters.
        var sent = content.welcomePosts.Concat(content.systemPosts).ToArray();
        foreach (var letter in sent.Append(content.unclaimedPost)) CheckText(letter);
        foreach (var letter in sent)
        {
            string who = NameOf(letter);
            Demand(IsItem(letter.ItemID) && letter.ItemCount > 0, who, $"there is no item {letter.ItemID}");
            // The dates must run from start to end to deletion; equal ones pass.
            Demand(letter.SendStartDate <= letter.SendEndDate && letter.SendEndDate <= letter.DeltionDate, who,
                "it goes before it has come");
            // A codeOfRival of 0 means that the letter tells no code, so it needs neither a rival
            // nor a place for one.
            Demand(letter.codeOfRival == 0 || CanTellCode(letter, content.rivals), who,
                "codeOfRival: there is no such rival, or no {0} for the code");
        }
    }

    void CheckText(ServerContent.Letter letter)
    {
        var subject = letter.PostSubject;
        var message = letter.PostMessage;
        // The languages are the folders of the string tables, so a new folder there demands its
        // language of each letter here.
        Demand(texts.Languages.All(l => subject.ContainsKey(l) && message.ContainsKey(l)), NameOf(letter),
            "it is not written in every language");
        Demand(letters.FindMissing(string.Concat([.. subject.Values, .. message.Values])) is null, NameOf(letter),
            "the typeface lacks a letter of it");
    }

    static string NameOf(ServerContent.Letter letter) => $"letter \"{letter.PostSubject.Values.FirstOrDefault()}\"";

    static bool CanTellCode(ServerContent.Letter letter, List<ServerContent.Rival> rivals) =>
        rivals.Exists(rival => rival.id == letter.codeOfRival)
        && letter.PostMessage.Values.All(text => text.Contains("{0}"));

    void CheckRankGame(ServerContent.RankGameRules rules)
    {
        bool isFair = rules is { win: > 0, loss: >= 0, shareAtStart: >= 0 and <= 1 };
        // The lowest rival may stand right at MIN_SCORE, but the best one has to be strictly above
        // the lowest.
        bool isLadder = rules.lastRival >= DB_AccountRankGame.MIN_SCORE && rules.bestRival > rules.lastRival;
        Demand(isFair && isLadder, "rankGame", "nobody could climb it");
    }

    void CheckRivals(List<ServerContent.Rival> rivals)
    {
        // The order counts as well: 2, 1, 3 and so on fails even if all 50 IDs are there.
        Demand(rivals.Select(rival => rival.id).SequenceEqual(Enumerable.Range(1, Rivals)), "rivals",
            $"there are {Rivals}, numbered from 1 on");
        foreach (var rival in rivals)
        {
            string name = rival.nickName;
            Demand(REGISTER_NICKNAME_REQ.IsValidNickName(name) == ENickNameCheckResult.OK, name,
                "no player could have that name");
            Demand(letters.FindMissing(name) is null, name, "the typeface lacks a letter of that name");
            Demand(names.Picture($"flagicon/{rival.country}") is null, name, $"there is no flag \"{rival.country}\"");
        }
        // Case is ignored, so "Fox" and "fox" count as 2 and are told once, not once for each
        // rival.
        foreach (var (name, count) in rivals.CountBy(rival => rival.nickName, StringComparer.OrdinalIgnoreCase))
            Demand(count == 1, name, "two rivals have that name");
    }
}
