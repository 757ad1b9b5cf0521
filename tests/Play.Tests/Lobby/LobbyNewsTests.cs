/*
 * Follows what the lobby shows of its own accord: chat lines that take turns, and the notices
 * after a won chapter. The chat test feeds lines to the chatting manager and measures how long
 * they stand. The other test wins chapters through Win, and checks after each whether LobbyNews is
 * quiet or the expected popup opens.
 */
namespace Velmora.Play.Tests;

/// <summary>What the lobby says unasked: tips, a new world, the request for a rating.</summary>
public sealed class LobbyNewsTests : IDisposable
{
    readonly Runner player = new();

    public LobbyNewsTests() => player.SkipGuide();

    public void Dispose() => player.Dispose();

    [Fact]
    public void Chat_lines_take_turns_and_the_button_cuts_in()
    {
        var chat = Scenes.FindAll<UIComponent_Chatting_Lobby>().Single();
        player.Until(() => chat.displayText.Content != "");
        ClientChattingManager.Instance.AddChatting(new() { nickName = "Pip", text = "one" });
        ClientChattingManager.Instance.AddChatting(new() { text = "two" });
        // A line with a nickname is shown as "Pip : one", one without as its bare text.
        player.Until(() => chat.displayText.Content == "Pip : one");
        player.Wait(7.5f);
        Assert.Equal("Pip : one", chat.displayText.Content);
        // The first line still stands after 7.5 seconds and has made way after 8.5, so its turn
        // ends in between.
        player.Wait(1);
        Assert.Equal("two", chat.displayText.Content);

        player.Press("btnOpenUI");
        Assert.Equal("We are developing day and night.", chat.displayText.Content);
        player.Until(() => chat.displayText.Content == "");

        // A tip is not left standing in a language that the player has just switched off.
        ClientChattingManager.Instance.AddChatting(new() { text = "three" });
        player.Until(() => chat.displayText.Content == "three");
        Velmora_Options.data.SetStringOption("languageCode", "KO");
        player.Wait(1);
        Assert.Equal("", chat.displayText.Content);
    }

    [Fact]
    public void A_new_world_is_announced_once_and_its_first_chapter_asks_for_a_rating_once()
    {
        // The guide to the Events tab brings notices of its own.
        const int EventsGuide = 8;
        Runner.Game.data.account.serverData.GuideComplete(EventsGuide);
        // The step is completed in the client's data and reported to the server too, as both are
        // compared at the end.
        ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(EventsGuide);
        ServiceSettings.Instance.storePage = "store";
        int lastChapter = Chapter.CountOf(EDifficulty.eNormal, EWorld.eWorld1);
        // The last chapter but one opens no new world, so nothing may be announced yet.
        Win(EWorld.eWorld1, lastChapter - 1);
        Assert.True(LobbyNews.IsQuiet);

        Win(EWorld.eWorld1, lastChapter);
        var notice = player.UntilOpen<UIPopup_NewWorld>();
        Assert.Equal(LocalizedKeyArgs.FromEnum(EWorld.eWorld2).ToString(), notice.textWorldName.Content);
        player.Press("btnClose");
        // Winning the same chapter again must not repeat the notice.
        Win(EWorld.eWorld1, lastChapter);
        Assert.True(LobbyNews.IsQuiet);

        Win(EWorld.eWorld2, 1);
        player.UntilOpen<UIPopup_Review>();
        player.Press(Key.Escape);
        player.Until(() => LobbyNews.IsQuiet);
        player.AssertAccountEqualsFreshSignIn();
        Assert.True(Runner.Game.data.account.dbAccount.IsShowReview);
    }

    /// <summary>
    /// Plays one chapter from its boss back to the quiet lobby. Presses is emptied before
    /// returning, because the world notice has a btnClose of its own, which the test wants to find
    /// and press itself.
    /// </summary>
    void Win(EWorld world, int chapter)
    {
        player.BeginAtBoss(chapter, world);
        player.WinRun();
        player.LeaveResult();
        player.Presses = ["btnClose"];      // a hero may have joined
        player.Until(() => player.IsInLobby);
        player.Presses = [];
        player.SkipGuide();
        player.Wait(0.2f);
    }
}
