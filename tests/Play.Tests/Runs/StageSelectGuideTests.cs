/*
 * Follows guides through the stage selection and checks when they come, where they lead and that
 * the server's data notes them as complete. PlayerWhoHasSeen brings a player into the lobby with
 * some guides already done, and Win takes him from a chapter's boss through the result. Row finds
 * a chapter's line in the open selection, and FollowGuide is given its targets as functions
 * because they may not exist until the step before has opened their window.
 */
namespace Velmora.Play.Tests;

/// <summary>A new player's way through the stage selection, with the guides that lead him.</summary>
public sealed class StageSelectGuideTests
{
    const int PlayGuide = 0, ItemGuide = 4, EndlessGuide = 9, SecondChapterGuide = 11;

    static TotalGameData Data => GameDataManager.Instance.data;
    static UIGuideFocus Guide => UIGuideFocus.Instance!;
    static Velmora_StageSelect_World Panel => Velmora_StageSelect_World.Instance!;

    /// <summary>
    /// Throws unless exactly one visible row has that number, so the selection has to be open.
    /// </summary>
    static UIComponent_World_StageGrid Row(int no) =>
        Scenes.FindAll<UIComponent_World_StageGrid>().Single(row => row.IsOn && row.chapter.No == no);

    /// <summary>
    /// Guides that are not named can still come: the rematch test leaves out EndlessGuide for that
    /// reason.
    /// </summary>
    static Runner PlayerWhoHasSeen(params int[] guides)
    {
        var runner = new Runner();
        runner.SkipGuide();
        foreach (int guide in guides) ClientSession.Instance.Send_GUIDE_COMPLETE_REQ(guide);
        runner.Cheat("Velmora_AddTicket", new { amount = 1 });      // its answer comes after theirs
        return runner;
    }

    static void Win(Runner runner, int chapter)
    {
        runner.BeginAtBoss(chapter);

        // The server notes the last play at a run's start, which the cheat has skipped.
        Data.UpdateLastPlayData(Data.playData.uidChar, DungeonType.WORLD, EDifficulty.eNormal, EWorld.eWorld1);
        runner.WinRun();
        runner.LeaveResult();
    }

    [Fact]
    public void The_first_guide_leads_into_one_run_however_often_start_is_pressed()
    {
        // A plain Visitor, so Runner's Step, which can keep guides from beginning, plays no part.
        using var visitor = new Visitor();
        visitor.Start();
        visitor.Until(() => visitor.IsInLobby);
        // Counts common tickets and the hero's own together, so it doesn't matter which kind pays
        // for the run.
        long Tickets() => Data.inventory.Ticket
            + Data.inventory.GetItemCount(GameInfoManager.Instance.item.GetHeroPlayTicketID(EHeroType.eQuessa));
        long before = Tickets();

        visitor.FollowGuide(() => visitor.Find("play")!);
        visitor.FollowGuide(() => Row(1));
        visitor.FollowGuide(() => Panel.play);
        // Presses start once more right after the guided press. The panel may be gone by then,
        // hence the null check. A second run would cost the price twice, and the ticket count
        // below would show it.
        Velmora_StageSelect_World.Instance?.OnClickPlay();
        visitor.Until(() => Scenes.Active.Name.StartsWith("Stage_"));

        Assert.Equal(1, Data.playData.startData.chapterNo);
        Assert.Equal(before - ItemInfoManager.PLAY_TICKET_USE_COUNT, Tickets());
        Assert.True(Data.account.serverData.IsGuideComplete(PlayGuide));
    }

    [Fact]
    public void A_guide_leads_to_the_second_chapter_once_that_is_open_and_Enter_follows_it()
    {
        using var visitor = PlayerWhoHasSeen(PlayGuide, ItemGuide);
        visitor.Wait(1);
        Assert.False(Guide.goFocus.Object.IsActive);

        Win(visitor, chapter: 1);
        for (int step = 0; step < 3; step++)
        {
            // Enter is pressed only when the guide points at something and no answer is pending,
            // once for each of its three steps.
            visitor.Until(() => Guide.goFocus.Object.IsActive && !ClientSession.IsWaiting);
            visitor.Wait(0.6f);
            visitor.Press(Key.Enter);
        }
        visitor.UntilNextStage();
        Assert.Equal(2, Data.playData.startData.chapterNo);
        Assert.True(Data.account.serverData.IsGuideComplete(SecondChapterGuide));
    }

    [Fact]
    public void The_rematch_is_explained_on_a_cleared_chapter_and_starts_only_when_asked_for()
    {
        using var visitor = PlayerWhoHasSeen(PlayGuide, ItemGuide, SecondChapterGuide);
        Win(visitor, chapter: 1);
        // Opening the selection is not enough; the guide must wait until the cleared chapter
        // itself is pressed.
        visitor.Press("play");
        visitor.Wait(1);
        Assert.False(Guide.goFocus.Object.IsActive);

        visitor.Press(Row(1));
        visitor.Wait(4);      // its line is typed
        // This press belongs to the guide: it completes it, but must neither ask the server for a
        // run nor start one. The next press on the same button does.
        visitor.FollowGuide(() => Panel.infiniteBattle);
        visitor.Wait(0.5f);
        Assert.True(Data.account.serverData.IsGuideComplete(EndlessGuide));
        Assert.False(ClientSession.IsWaiting);
        Assert.False(Data.playData.IsValid());

        visitor.Press("infiniteBattle");
        visitor.UntilNextStage();
        Assert.True(Data.playData.startData.bossInfiniteBattle);
    }

    [Fact]
    public void Esc_skips_a_guide_and_leaves_its_window_open()
    {
        using var visitor = new Runner(followsGuides: true);
        visitor.FollowGuide(() => visitor.Find("play")!);
        // Escape is meant for the guide, so it has to wait until the guide takes the keys.
        visitor.Until(() => Guide.HasKeys);
        visitor.Press(Key.Escape);

        Assert.Null(UIGuideFocus.Running);
        Assert.True(Data.account.serverData.IsGuideComplete(PlayGuide));
        // Row finds only visible rows, so this also proves that the selection is still open.
        visitor.Press(Row(1));
    }

    [Fact]
    public void The_hero_whom_a_chapter_promises_is_presented_after_it()
    {
        using var visitor = PlayerWhoHasSeen(PlayGuide, ItemGuide, SecondChapterGuide);
        visitor.Press("play");
        visitor.Wait(0.5f);
        // Read before the win, because afterwards the row no longer shows the promised hero.
        var promised = Row(2).rewardChar!.charData!.characterType;

        Win(visitor, chapter: 2);
        visitor.Until(() => Scenes.Find<Velmora_NewCharacter>()?.playerUnit?.Name == promised.ToString());
        visitor.Press(Key.Escape);
        visitor.Wait(5);
        visitor.Press("btnClose");
        visitor.Until(() => visitor.IsInLobby);
        visitor.SkipGuide();      // this chapter opens the talents
        visitor.Press("play");
        visitor.Wait(0.5f);
        Assert.False(Row(2).rewardChar!.IsOn);
    }
}
