using Velmora.Account;
using Velmora.Core;

namespace Velmora.Server.Tests;

/// <summary>Writes an account as lines of text, for comparing the client's copy with the server's.</summary>
static class AccountRows
{
    /// <summary>
    /// All rows of the account, in one order. Runs are left out: the client knows more of the present stage.
    /// </summary>
    public static List<string> Of(TotalGameData copy)
    {
        var lines = new List<string>();
        void Add(params IEnumerable<object> rows) => lines.AddRange(rows.Select(row => Json.Write(row)).Order());

        Add(copy.inventory.items);
        Add(copy.inventory.autoRechargeItems);

        var account = copy.account;
        Add(PartsOf(account.dbAccount));
        Add(account.ability.abilities);
        Add(account.keyValues.keyValues);
        Add(account.postBox.accountPosts.Where(letter => !letter.IsDeleted()));      // they vanish within a second
        Add(account.agreeData.agree.Select(a => (a.AgreeType, a.AgreeValue).ToString()));
        Add(account.serverData.list.Select(d => (d.ServerDataType, d.ServerDataValue).ToString()));
        Add(account.friendData.lstFriend.Select(f => f.FriendAccountUID.ToString()));

        var heroes = account.character.characters;
        Add(heroes.Select(PartsOf));
        Add(heroes.SelectMany(hero => hero.lstActiveSkill));
        Add(heroes.SelectMany(hero => hero.lstLastPlay));
        Add(heroes.SelectMany(hero => hero.lstWorldClear));

        Add(account.battlePass.dbBattlePass, account.battlePass.dbBattlePassClear);
        Add(account.rankGameData.rankgame);
        Add(account.rankGameData.quests);
        Add(account.achieveData.listAchieve);
        Add(account.achieveData.listDailyQuest);
        Add(account.achieveData.listEventBingo);
        return lines.ConvertAll(line => line.Replace("Z\"", "\""));
    }

    static string PartsOf(DB_Account account) => new
    {
        account.AccountExp, account.NickName, account.InviteAccountUID,
        account.IsShowReview, account.IsShowPackageRecommend,
    }.ToString()!;

    static string PartsOf(DB_Character hero) => new
    {
        hero.CharacterUID, hero.HeroType, hero.IsOpen, hero.CharacterExp, hero.ActiveSkillID, hero.ClearMissionID,
    }.ToString()!;
}
