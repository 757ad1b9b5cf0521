/*
 * Plays the nickname, friends and ranking windows through a Runner, which xunit makes anew for
 * each test and Dispose ends. The tests type and press as a player does, then read the labels and
 * the client's account data. ChooseName and EnterCode each run through refused entries first, by
 * way of Submit, and leave the window with an accepted one. Some tests write straight into the
 * client's data or move the clock to reach a state that play would reach slowly. FirstPlace and
 * Read turn ranking rows into text that can be compared.
 */
using System.Text.RegularExpressions;

namespace Velmora.Play.Tests;

/// <summary>Nickname, friends and ranking, by pointer and keys against the real server.</summary>
public sealed class SocialTests : IDisposable
{
    readonly Runner player = new();

    public void Dispose() => player.Dispose();

    static AccountData Account => Runner.Game.data.account;

    /// <summary>
    /// Null means that no such window exists or that each one is already closing, so a window that
    /// is still on its way out does not count as open.
    /// </summary>
    static T? Open<T>() where T : UIBase => Scenes.FindAll<T>().Find(window => !window.nowClose);

    void PressFriendsDoor() => Scenes.FindAll<Velmora_LobbyBattle>().Single().OnClickFriend();

    /// <summary>
    /// Types the text into the focused field and presses the button. Returns what the error line says.
    /// </summary>
    string Submit(InputField field, string text, Button button, ErrorLine error)
    {
        // Typing goes to whatever has the focus, so the field must have it already. Clearing the
        // text first keeps the last attempt from becoming part of this one. The box check holds
        // the window to its own error line as the place for complaints.
        field.Text = "";
        player.Type(text);
        player.Press(button);
        player.UntilAnswered();
        Assert.False(MessageBoxes.IsAnyOpen);
        return error.label.Content;
    }

    [Fact]
    public void A_newcomer_chooses_a_name_and_befriends_the_neighbour()
    {
        player.SkipGuide();
        player.OpenAll();
        PressFriendsDoor();
        // Closing the name window must not let the player through to the friends: the door asks
        // for a name first, and asks again at the next press.
        player.Press(player.UntilOpen<UIPopup_CreateNickName>().btnClose);
        player.Wait(0.5f);
        Assert.Null(Open<UIPopup_Friend>());

        PressFriendsDoor();
        ChooseName(player.UntilOpen<UIPopup_CreateNickName>());
        var friends = player.UntilOpen<UIPopup_Friend>();
        Assert.Equal("Lv. 1 TenLetters", friends.text_nickName.Content);
        Assert.True(friends.emptyNote.IsActive);

        player.Press(friends.btnCopy);
        string ownCode = Device.Clipboard.Text;
        // Turns the copied code back into an account number, which shows that the code stands for
        // this player's own inviteNumber.
        Assert.Equal(Account.friendData.inviteNumber, REGISTER_NICKNAME_REQ.NickNameHashToAccountUID(ownCode));
        player.Press(friends.btnHelp);
        // The help box quotes the neighbour's code, and the pattern picks it out as twelve
        // upper-case hex digits. EnterCode builds its wrong codes from it.
        string neighboursCode = Regex.Match(player.ReadBox(), "[0-9A-F]{12}").Value;
        player.Press("btnOK");
        EnterCode(friends, ownCode, neighboursCode);

        var row = Assert.Single(friends.grid.Object.GetAllBelow<UIComponent_Friend>());
        Assert.EndsWith("Noodle", row.text_NickName.Content);
        Assert.Equal("Brought you here", row.text_FriendType.Content);
        Assert.Equal("Friends 1/20", friends.text_Count.Content);
        Assert.False(friends.objSubPopup.Active);
        Assert.False(friends.btnOpenSubPopup.IsOn);
        Assert.False(friends.emptyNote.Active);
        // The rows above come from the client's state, so this compares the account with what a
        // new sign-in brings.
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_code_is_shared_only_where_others_can_use_it()
    {
        player.SkipGuide();
        // Set in the client's data alone, without a request, so the window can be shown directly
        // and not through the door that asks for a name.
        Account.dbAccount.NickName = "Thistle";
        Assert.False(OpenFriends().btnShare.IsOn);
        player.Leave(player.UntilOpen<UIPopup_Friend>());

        // The share button was off before this address was set. The window has been left and is
        // shown anew, and only then is the button pressed.
        ZURAdminSetting.Instance!.settings.appInfoAddress = "https://play.example.com/";
        player.Press(OpenFriends().btnShare);
        Assert.Contains("as Thistle. Enter my code ", player.ReadBox());

        static UIPopup_Friend OpenFriends() => UISystem.Instance.Show<UIPopup_Friend>()!;
    }

    [Fact]
    public void The_guide_to_the_rank_game_ends_for_who_wants_no_name()
    {
        const int RankGuide = 12;
        player.SkipGuide();
        // Marks guides 0 to 11 as done, so that guide 12 is the next. Guides are switched on only
        // afterwards, or an earlier one could take the lead.
        for (int guide = 0; guide < RankGuide; guide++) Account.serverData.GuideComplete(guide);
        player.ReachLevel(17);
        player.FollowsGuides = UIGuideFocus.newGuideEnable = true;
        player.FollowGuide(() => player.Find("rankGamePlay")!);
        player.Press(player.UntilOpen<UIPopup_CreateNickName>().btnClose);
        player.Wait(1);
        // Refusing the name must end the guide as well; one that still waited for a name would
        // keep the lobby from falling quiet.
        Assert.True(LobbyNews.IsQuiet);
    }

    void ChooseName(UIPopup_CreateNickName popup)
    {
        (string Typed, string Error)[] refused =
        [
            ("", "UI_닉네임비어있음".FromTable()), ("  ", "UI_닉네임비어있음".FromTable()),
            ("two words", "UI_닉네임공백있음".FromTable()), ("ElevenSigns", "UI_닉네임길이오버".FromTableFormat(10)),
            ("noodle", "Server:NameTaken".FromTable()), ("<b>x", "Server:BadName".FromTable()),
        ];
        // Spaces alone count as empty, and "ElevenSigns" has 11 letters where 10 are allowed.
        // "noodle" is taken although the neighbour is written "Noodle", so case makes no
        // difference. Each refusal must leave the window open for the next attempt.
        foreach (var (typed, error) in refused)
            Assert.Equal(error, Submit(popup.nickNameField, typed, popup.btnCreate, popup.text_Error));

        // A space that vanishes as it is typed is told of, and the next letter ends the complaint.
        popup.nickNameField.Text = "";
        player.Type("T");
        player.Type(" ");
        Assert.Equal("UI_닉네임공백있음".FromTable(), popup.text_Error.label.Content);
        player.Type("e");
        Assert.Equal("", popup.text_Error.label.Content);
        Assert.Equal("Te", popup.nickNameField.Text);

        popup.nickNameField.Text = "";
        // Twelve characters are typed, but the two outer spaces are dropped and ten letters
        // remain, which is just within the limit. Enter then does the work of the button.
        player.Type(" TenLetters ");
        Assert.Equal("", popup.text_Error.label.Content);
        Assert.Equal("TenLetters", popup.signText.Content);
        player.Press(Key.Enter);
    }

    void EnterCode(UIPopup_Friend popup, string ownCode, string goodCode)
    {
        player.Press(popup.btnOpenSubPopup);
        // Escape closes only the inner panel and leaves the friends window open, so the panel has
        // to be opened again before a code can be typed.
        player.Press(Key.Escape);
        Assert.False(popup.objSubPopup.Active);
        Assert.False(popup.nowClose);
        player.Press(popup.btnOpenSubPopup);

        (string Typed, string ErrorKey)[] refused =
        [
            (" ", "UI_초대코드비어있음"), (goodCode[1..], "UI_초대코드포멧오류"), ("0" + goodCode, "UI_초대코드포멧오류"),
            ("NOTHEXATALL!", "UI_초대코드포멧오류"), (REGISTER_NICKNAME_REQ.AccountUIDToHashKey(0), "UI_초대코드포멧오류"),
            (REGISTER_NICKNAME_REQ.AccountUIDToHashKey(987_654_321), "Server:BadCode"), (ownCode, "Server:BadCode"),
        ];
        // Codes of 11 and 13 digits, one of 12 signs that are not hex, and the code of account 0
        // fail by their format. The code of an unknown account and the player's own are well
        // formed, and get the Server:BadCode text instead.
        foreach (var (typed, key) in refused)
        {
            var said = Submit(popup.inviteCodeField, typed, popup.btnSubmitInviteCode, popup.text_Error);
            Assert.Equal(key.FromTable(), said);
        }

        popup.inviteCodeField.Text = "";
        // Lower case and outer spaces are forgiven: the field itself must show the code in
        // capitals and without spaces before it is sent.
        player.Type($" {goodCode.ToLowerInvariant()} ");
        Assert.Equal(goodCode, popup.inviteCodeField.Text);
        player.Press(Key.Enter);
        player.UntilAnswered();
    }

    [Fact]
    public void The_guide_leads_to_the_name_which_outlasts_a_restart_of_the_server()
    {
        player.SkipGuide();
        player.OpenAll();
        const int NickNameGuide = 10;
        // Leaves guide 10 as the only one of the first 32 that is not done, so that no other guide
        // competes for the focus.
        for (int guide = 0; guide < 32; guide++)
            if (guide != NickNameGuide) Account.serverData.GuideComplete(guide);
        player.FollowsGuides = UIGuideFocus.newGuideEnable = true;
        player.Presses = ["btnClose"];
        player.Until(() => UIGuideFocus.Instance!.goFocus.Object.IsActive && Open<UIPopup>() is null);
        // Emptied before the name window comes, because that window has a btnClose too and must
        // stay open.
        player.Presses = [];

        player.FollowGuide(() => player.Find("rankGamePlay")!);
        var popup = player.UntilOpen<UIPopup_CreateNickName>();
        while (!Account.serverData.IsGuideComplete(NickNameGuide))
        {
            player.FollowGuide(() => popup.nickNameField);
            player.Wait(0.1f);
        }
        player.UntilAnswered();
        player.Type("Thistle");
        Assert.Equal("Thistle", popup.nickNameField.Text);

        // The server goes before the button is raised, so the request meets no server. The button
        // must lock at once, and nobody presses it again: the window can close only if the game
        // gets the name through by itself once the server is back.
        player.Server.Stop();
        popup.btnCreate.Click.Raise();
        Assert.False(popup.btnCreate.Interactable);
        player.Wait(0.2f);
        player.Server.Start();
        player.Until(() => popup.nowClose);
        Assert.Equal("Thistle", Account.dbAccount.NickName);
    }

    [Fact]
    public void The_friend_list_tells_when_each_was_seen_and_counts_requests_too()
    {
        player.SkipTo(new(2041, 3, 9, 12, 0, 0, DateTimeKind.Utc));
        Account.dbAccount.AccountExp = GameInfoManager.Instance.accountExp.GetTotalExp(11);
        Account.friendData.lstRequest = [new() { RequestNickName = "Pebble" }];
        // Now is noon on 9 March. Seven days back plus an hour is 13:00 on 2 March, still within
        // the week, so the date is shown. One second more than seven days gives the other text.
        Account.friendData.lstFriend =
        [
            new() { FriendLastLoginTime = player.Now.AddDays(-7).AddHours(1) },
            new() { FriendLastLoginTime = player.Now.AddDays(-7).AddSeconds(-1) },
        ];
        var popup = UISystem.Instance.Show<UIPopup_Friend>()!;

        var rows = popup.grid.Object.GetAllBelow<UIComponent_Friend>();
        Assert.Equal(
            ["Last seen 2041-03-02", "Not seen for a week", "Waiting for an answer"],
            rows.Select(row => row.text_Status.Content));
        // Two friends and one open request make three, so a request takes up a place among the 20.
        Assert.Equal("Friends 3/20", popup.text_Count.Content);
        Assert.Equal(11, Account.GetLevel());
        Assert.False(popup.btnOpenSubPopup.IsOn);
    }

    [Fact]
    public void The_ranking_shows_the_servers_board_and_follows_into_a_new_season()
    {
        player.SkipTo(new(2041, 3, 31, 23, 59, 10, DateTimeKind.Utc));
        // Waits for open requests before the ranks are cleared; a late answer could otherwise fill
        // them again and spoil the check of the empty board.
        player.Until(() => ClientSession.Instance.IsAtRest);
        var ranks = Runner.Game.rankData;
        ranks.Clear();
        var popup = UISystem.Instance.Show<UIPopup_Ranking>()!;
        popup.SetData(RankTableType.RankGame);
        Assert.Equal(("-", "Not on the board", "0"), Read(popup.myRankItem));

        player.Until(() => popup.scroll.Count > 0);
        // March's winner is kept for later: after the change of season the first place must show a
        // lower score than this one.
        var march = ranks.GetRankData(RankTableType.RankGame)!.topRank!.rankData![0];
        Assert.Equal(("1", march.accountData.nickName, $"{march.score:N0}"), Read(FirstPlace(popup)));
        Assert.True(FirstPlace(popup).flag.IsOn);
        Assert.True(FirstPlace(popup).rosette.IsOn);
        Assert.Equal(Account.dbAccount.GetDisplayName(), popup.myRankItem.NickName.Content);

        // The lobby learns of the new season first: the board is asked for only once a minute.
        player.PassMidnight();
        player.Until(() => ranks.monthRankSeason == 204104);
        player.PassTime(TimeSpan.FromMinutes(2));
        player.Until(() => double.Parse(FirstPlace(popup).RP.Content) < march.score);

        popup.SetData(RankTableType.eQuessa);
        player.Until(() => popup.scroll.Count == 1);
        Assert.Equal("1-0- 0", FirstPlace(popup).RP.Content);
        DrawOddEntries(popup.myRankItem);
    }

    static void DrawOddEntries(UIComponent_Ranking_GridItem row)
    {
        // Rank 0 is drawn as a dash, and this board splits the score 2345 into "3-3- 45". The name
        // must appear letter for letter, with its tags and braces.
        row.SetData(RankTableType.eTavor, new(0, 1, 2345) { accountData = new() { nickName = "<b>{0}</b>" } });
        Assert.Equal(("-", "<b>{0}</b>", "3-3- 45"), Read(row));
        Assert.False(row.NickName.IsRich);

        // The entry carries the player's own account number with an outdated name. The row must
        // show the present name, not the one in the entry.
        var stale = new AccountSimpleData { accountUID = Account.dbAccount.AccountUID, nickName = "OldName" };
        row.SetData(RankTableType.RankGame, new(1234, 2000, 1500) { accountData = stale });
        Assert.Equal(("1,234", Account.dbAccount.GetDisplayName(), "1,500"), Read(row));

        (string, string)[] countries =
            [("KR", "kr"), ("zz", "velmora"), ("", "velmora"), ("../flagicon/kr", "velmora")];
        // The country's case is ignored. An unknown, empty or path-like country gets the velmora
        // flag; the last one would lead to the kr picture if it were simply joined to the folder.
        foreach (var (country, flag) in countries)
        {
            row.SetData(RankTableType.RankGame, new() { accountData = new() { country = country } });
            Assert.Equal(Assets.Load<Sprite>("flagicon/" + flag), row.flag.Sprite);
        }
    }

    /// <summary>
    /// Needs a filled list, since the first entry is read without a check: wait for scroll.Count
    /// before calling. The row is looked up anew at each call, so it follows a board that has been
    /// replaced.
    /// </summary>
    static UIComponent_Ranking_GridItem FirstPlace(UIPopup_Ranking popup) =>
        (UIComponent_Ranking_GridItem)popup.scroll.FindGridByData(popup.scroll.GridDataList[0])!;

    static (string Rank, string Name, string Score) Read(UIComponent_Ranking_GridItem row) =>
        (row.rankText.Content, row.NickName.Content, row.RP.Content);
}
