using Velmora.Account;
using Velmora.Core;

namespace Velmora.Server.Tests;

/// <summary>An account as lines of text, for comparing the client's copy with the server's.</summary>
static class AccountRows
{
    /// <summary>All rows, in one order. Runs are left out: the client knows more of the present stage.</summary>
    public static List<string> Of(TotalGameData copy)
    {
        var lines = new List<string>();
        void Add(params IEnumerable<object> rows) => lines.AddRange(rows.Select(row => Json.Write(row)).Order());
        var account = copy.account;
        Add(copy.inventory.items);
        Add(copy.inventory.autoRechargeItems);
        Add(account.character.characters.Select(c => new { c.CharacterUID, c.HeroType, c.IsOpen, c.CharacterExp, c.ActiveSkillID, c.ClearMissionID }.ToString()!));
        Add(account.character.characters.SelectMany(c => c.lstActiveSkill));
        Add(account.character.characters.SelectMany(c => c.lstLastPlay));
        Add(account.character.characters.SelectMany(c => c.lstWorldClear));
        Add(account.ability.abilities);
        Add(account.keyValues.keyValues);
        Add(account.agreeData.agree.Select(a => (a.AgreeType, a.AgreeValue).ToString()));
        Add(account.postBox.accountPosts);
        Add(account.battlePass.dbBattlePass, account.battlePass.dbBattlePassClear, account.rankGameData.rankgame);
        Add(account.rankGameData.quests);
        Add(account.serverData.list.Select(d => (d.ServerDataType, d.ServerDataValue).ToString()));
        Add(account.achieveData.listAchieve);
        Add(account.achieveData.listDailyQuest);
        Add(account.achieveData.listEventBingo);
        Add(account.friendData.lstFriend.Select(f => f.FriendAccountUID.ToString()));
        Add(new { account.dbAccount.AccountExp, account.dbAccount.NickName, account.dbAccount.InviteAccountUID, account.dbAccount.IsShowReview, account.dbAccount.IsShowPackageRecommend }.ToString()!);
        return lines.ConvertAll(line => line.Replace("Z\"", "\""));
    }
}
