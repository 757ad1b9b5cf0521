/*
 * Checks what becomes of an unfinished run when the program starts again and the player wants
 * another one. Tests call LeaveARunBehind to get a run in 3-1 at stage 2 that outlives a restart,
 * then WayTo to open a window and get its start button. That button brings up a yes/no box: yes
 * goes on with the saved run, no gives it up. ReadWhatTheOldRunBrings then reads what the old run
 * was worth and waits for the new stage. The constructor has to open all chapters first, because
 * the saved run begins in the third world.
 */
using static Velmora.Data.DungeonType;
using static Velmora.Play.Tests.DungeonGuest;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>An unfinished run waits for the player, who wants to begin another one.</summary>
public sealed class SavedRunTests : IDisposable
{
    /// <summary>
    /// The expected texts spell SavedStage out as "3-1, stage 2", so they must change along with
    /// it.
    /// </summary>
    const int SavedStage = 2, RematchGuide = 9, FirstChapter = 1;

    readonly Runner player = new();

    public SavedRunTests()
    {
        player.OpenEventsPage();
        player.OpenAll();
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("chapter", WORLD)]
    [InlineData("rematch", WORLD)]
    [InlineData("rank game", RANKGAME)]
    [InlineData("Champions' Yard", ELITE)]
    public void Each_start_asks_until_the_saved_run_is_ended(string what, DungeonType dungeon)
    {
        LeaveARunBehind();
        var start = WayTo(what);
        // Dismissing the question decides nothing: the run must still be there for the second
        // press.
        player.DoubleClick(start);
        Assert.Contains("3-1, stage 2", player.Dismiss());
        Assert.True(player.IsInLobby);
        Assert.Equal(SavedStage, Run.stage);

        player.Press(start);
        player.DoubleClick(player.UntilOpen<UIMessageBox_YesNo>().btnNo!);
        ReadWhatTheOldRunBrings();
        Assert.Equal(dungeon, Run.DungeonType);
        // The saved run was in eWorld3 and no rematch, so these two checks tell the new run from
        // the old one.
        Assert.Equal(what == "rematch", Run.bossInfiniteBattle);
        Assert.NotEqual(EWorld.eWorld3, Run.world);
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void Going_on_needs_no_tickets_and_without_them_nothing_ends_the_run()
    {
        LeaveARunBehind();
        // Both kinds of ticket are emptied, and only in the client's data; the server's store
        // keeps its counts.
        long ofHero = GameInfoManager.Instance.item.GetHeroPlayTicketID(Game.currentHeroType);
        foreach (long ticket in new[] { ItemInfoManager.ITEMID_TICKET, ofHero })
            Game.data.inventory.FindAutoRechargeItem_ByItemID(ticket)!.LastCount = 0;
        var start = WayTo("chapter");
        player.Press(start);
        Assert.DoesNotContain("the run ends", player.ReadBox());
        player.Press("btnNo");
        Assert.Contains("ticket", player.Dismiss());

        player.Press(start);
        player.Press("btnYes");
        player.UntilNextStage();
        Assert.Equal(EWorld.eWorld3, Run.world);
        Assert.Equal(SavedStage, Run.stage);
    }

    [Fact]
    public void Whoever_gives_the_saved_run_up_reads_what_he_gets_for_having_come_that_far()
    {
        // A run in the first world will do here. The lobby's own question is answered with no, so
        // no new stage follows and ReadWhatTheOldRunBrings, which waits for one, can't be used.
        player.Begin();
        player.PlayTo(SavedStage);
        player.Restart();
        player.Press("btnNo");
        Assert.Equal("For getting this far", player.ReadBox());
        player.AssertAccountEqualsFreshSignIn();
    }

    [Fact]
    public void A_refused_start_does_not_end_the_saved_run()
    {
        LeaveARunBehind();
        // Only the server's store changes. The client still takes its heroes for open and sends
        // the request, which is then refused.
        player.ChangeStore("UPDATE GdCharacter SET IsOpen = 0");
        player.Press(WayTo("chapter"));
        player.Press("btnNo");
        player.Until(() => Scenes.Find<UIMessageBox_OK>() is not null);
        player.Dismiss();
        Assert.Equal(SavedStage, Run.stage);

        // Signing in again shows that the server has kept the run, not just the client's memory.
        player.Restart();
        Assert.Contains("3-1, stage 2", player.Dismiss());
    }

    [Fact]
    public void The_level_that_a_given_up_run_brings_is_an_achievement()
    {
        const int Level = 10;
        LeaveARunBehind();
        // One short of the level, so that what the old run brings is enough to reach it.
        player.ReachLevel(Level, missing: 1);
        player.Press(WayTo("chapter"));
        player.Press("btnNo");
        ReadWhatTheOldRunBrings();
        Assert.Equal(Level, Game.data.account.GetLevel());
        Assert.Contains($"Level{Level}", File.ReadAllText(Path.Combine(player.Folder, "achievements.json")));
    }

    void ReadWhatTheOldRunBrings()
    {
        Assert.Equal("For getting this far", player.ReadBox());
        player.Press(Key.Enter);
        player.UntilNextStage();
    }

    /// <summary>
    /// Closes the program in Corvane 3-1, and leaves the lobby's question about the run without an answer.
    /// </summary>
    void LeaveARunBehind()
    {
        player.Begin(world: EWorld.eWorld3);
        player.PlayTo(SavedStage);
        player.Restart();
        Assert.Contains("3-1, stage 2", player.Dismiss());
    }

    /// <summary>Opens the window from which another run is started.</summary>
    /// <returns>The button that starts it.</returns>
    Button WayTo(string what)
    {
        // The names match the InlineData above. Any name but these two goes on to the chapter
        // window, where all but "rematch" get the ordinary start button.
        if (what == "rank game")
        {
            UISystem.Instance.Show("UIPopup_RankScoreQuest");
            return Scenes.Find<UIPopup_RankScoreQuest>()!.btnPlay;
        }
        if (what == "Champions' Yard")
        {
            player.Press("Events tab");
            player.Wait(0.6f);
            player.OpenPanel(ELITE);
            return Scenes.Find<Velmora_StageSelect_Elite>()!.play;
        }
        player.PassGuide(RematchGuide);
        SelectionVisits.Open(FirstChapter);
        player.Wait(0.5f);
        var panel = Velmora_StageSelect_World.Instance!;
        return what == "rematch" ? panel.infiniteBattle : panel.play;
    }
}
