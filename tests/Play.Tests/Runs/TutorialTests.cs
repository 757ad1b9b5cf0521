/*
 * Plays the tutorial with a Runner that follows guides, and disturbs it by other heroes, pauses,
 * skipped stages and leaving. The constructor calls SkipGuide before each test, and Begin then
 * starts the run. WalkInto stops inside a lesson that is still asking, whereas Learn also
 * completes it, so the tests that interrupt a lesson use the first. ReachTheButtonLesson shares
 * the way to the charge skill lesson between the two tests about its guide.
 */
using static Velmora.Battle.EnityController_VorrinStyle;
using static Velmora.Play.Tests.Runner;

namespace Velmora.Play.Tests;

/// <summary>The tutorial off its usual path: no lesson may hold the player, or follow him out.</summary>
public sealed class TutorialTests : IDisposable
{
    readonly Runner player = new(followsGuides: true);

    public TutorialTests() => player.SkipGuide();

    public void Dispose() => player.Dispose();

    static bool IsGuideShown => UIGuideFocus.Instance!.goFocus.IsOn;

    [Theory]
    [InlineData(EHeroType.eIronveil)]
    [InlineData(EHeroType.eOluma)]
    [InlineData(EHeroType.eTavor)]
    public void Every_hero_can_pass_it(EHeroType hero)
    {
        // Opening the heroes also passes the tutorial, so it is loaded by name.
        player.OpenAll();
        player.Begin(party: hero);
        Velmora_SceneManager.Instance.LoadNextSceneAsync(Run.GetCurrentStageInfo()!.TutorialPrefab);
        Velmora_SceneManager.Instance.GotoNextScene();
        player.UntilNextStage();
        // Created after the arrival and before the lessons, so it counts what they report; the
        // swipe lesson has to report exactly once.
        var reports = new Reports();
        player.LearnAll();
        Assert.Equal(1, reports.CountOf(nameof(EControl.eSwipe)));
        player.PlayTo(2);
    }

    [Fact]
    public void The_first_hint_goes_when_the_player_has_walked_for_a_second()
    {
        player.Begin();
        var hint = Scenes.Find<WalkHint>()!;
        player.Wait(1.5f);
        // Only walking counts: after 1.5 seconds of standing, 0.6 and 0.3 make 0.9 seconds, and
        // the hint stays. The last 0.3 in the other direction bring it to 1.2, past the second.
        foreach (float way in (float[])[0.6f, 0.3f])
        {
            InputFeed.Press(Key.A);
            player.Wait(way);
            InputFeed.Release(Key.A);
            player.Wait(0.5f);
            Assert.True(hint.IsOn);
        }
        InputFeed.Press(Key.D);
        player.Wait(0.3f);
        Assert.False(hint.IsOn);
    }

    [Fact]
    public void A_lesson_waits_for_a_hero_who_is_getting_up_and_outlasts_a_pause()
    {
        player.Begin();
        player.Until(() => Foes.Count > 0);
        // The lesson's collider is enabled only after the foes have fallen, hence the wait for it.
        Foes.ForEach(Fell);
        var lesson = Lessons.LessonOn(EControl.eSwipe);
        player.Until(() => lesson.boxCollider.Enabled);
        // The state is changed before the hero is moved, so that he arrives in the lesson while he
        // is still getting up.
        Hero.ChangeState<EntityStateRevival>("Revival")!.SetRevival(1, hpRate: 1);
        Hero.Position = lesson.Position;
        player.Until(() => lesson.IsAsking);

        // Losing the focus opens the pause, and btnContinue ends it. The lesson must still be
        // there to be learned.
        Runtime.Focus(false);
        player.Press("btnContinue");
        player.Wait(0.5f);
        player.Learn(EControl.eSwipe);
    }

    [Fact]
    public void Where_skills_are_used_by_button_a_guide_shows_button_and_target()
    {
        var lesson = ReachTheButtonLesson();
        Runtime.Focus(false);
        player.Press("btnContinue");
        player.Wait(0.5f);
        // The pause must not have cost the player the guide.
        Assert.True(IsGuideShown);

        // The button comes first and the target second; after both, lesson and guide have to be
        // gone.
        player.Press(Velmora_HUD.Instance!.listActiveSkillSlot[0].btnSkill);
        player.Wait(0.5f);
        player.Press(lesson.monsterArea!);
        player.Wait(0.5f);
        Assert.False(lesson.IsAsking);
        Assert.False(IsGuideShown);
    }

    [Fact]
    public void That_guide_does_not_follow_the_player_into_another_stage()
    {
        ReachTheButtonLesson();
        player.ExpectedErrors.Add("item drop miss match");      // the stage is skipped with its drops on the ground
        Runner.Scene.OnGotoNextStage();
        player.UntilNextStage();
        // Gives a guide that comes late the time to show itself.
        player.Wait(1);
        Assert.False(IsGuideShown);
    }

    [Fact]
    public void Leaving_in_a_lesson_leaves_nothing_frozen()
    {
        player.Begin();
        player.WalkInto(EControl.eSwipe);
        player.Press(Key.Escape);
        player.Press("btnHome");
        player.Press("btnYes");
        player.Until(() => player.IsInLobby);
        player.Wait(0.5f);
        // The lesson may have held both the game's time and the gestures, so both are checked in
        // the lobby.
        Assert.True(GameTimeManager.Instance.IsIdle);
        Assert.True(Gestures.Enabled);
    }

    Velmora_Tutorial ReachTheButtonLesson()
    {
        // Set before the run begins, so that the lessons meet the setting from the start. The
        // swipe and double tap lessons are learned on the way, and the returned lesson is still
        // asking.
        RemoteConfigInit.Instance.SetABComplete(new() { ["Skill_OnlyButton"] = true });
        player.Begin();
        player.Learn(EControl.eSwipe);
        player.Learn(EControl.eDoubleTab);
        var lesson = player.WalkInto(EControl.eChargeSkill);
        player.Wait(0.5f);
        Assert.True(IsGuideShown);
        return lesson;
    }
}
