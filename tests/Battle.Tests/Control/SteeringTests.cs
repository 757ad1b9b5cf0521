/*
 * Walking, dashing, lessons and auto play under the standard controls are tested here, frame by
 * frame where the delay matters. Hand feeds the input and steps time, and the tests read the
 * hero's position, his target and the uses that Hand noted. Where an input must share a frame with
 * another, or a wait must be measured from it, it goes straight to InputFeed, because Hand's own
 * methods play a frame after each input.
 */
using static Velmora.Battle.EnityController_VorrinStyle;

namespace Velmora.Battle.Tests;

public class SteeringTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void He_walks_in_the_frame_of_the_input_also_out_of_a_hit_stop(bool byKey)
    {
        using var hand = new Hand();
        hand.Arena.Dummy();
        hand.Arena.PlayUntil(() => hand.Hero.StopSecond > 0);
        // The finger is put down before the position is read, so that the single frame measured
        // below holds only the pull.
        if (!byKey) hand.Press(Hand.Field);
        var before = hand.Hero.Position;

        if (byKey) hand.Press(Key.A);
        else hand.Move(Hand.Field - new Vector2(80, 0));
        // One frame at 60 a second: 0.04 to 0.1 units means 2.4 to 6 units a second, so even one
        // frame of delay would fail.
        Assert.InRange(hand.Hero.Position.X - before.X, -0.1f, -0.04f);
        Assert.Equal(!byKey, Velmora_Joystick.Instance!.joystick.stick!.Object.Active);
        Assert.False(Velmora_Joystick.Instance.joysticGuide.Active);
    }

    [Fact]
    public void When_he_stops_he_soon_winds_up_at_the_foe_who_is_nearest_now()
    {
        using var hand = new Hand();
        var first = hand.Arena.Dummy(-1, 1.5f);
        var second = hand.Arena.Dummy(2.4f, 1.5f);
        hand.Arena.PlayUntil(() => first.Lost() > 0);
        hand.Press(Key.Right);
        // At the start the first foe is nearer, 1.8 units against 2.8. From x 1 it is 2.5 against
        // about 2.05, so the second must become the target.
        hand.Arena.PlayUntil(() => hand.Hero.Position.X > 1);

        // Lift would play a frame that the wait below does not count.
        InputFeed.Release(Key.Right);
        Assert.InRange(hand.Arena.PlayUntil(() => hand.Hero.currentState.IsName("Attack")), 0, 0.1f);
        Assert.Same(second, hand.Hero.target);
    }

    // At the default swipe length a flick is faster than 600 pixels a second, of 1080 across.
    [Theory]
    [InlineData(60, 700, 3, true)]
    [InlineData(30, 700, 3, true)]
    [InlineData(144, 700, 3, true)]
    [InlineData(60, 500, 3, false)]
    [InlineData(30, 500, 3, false)]
    [InlineData(60, 700, 3.7f, true)]
    [InlineData(60, 700, 4, false)]
    public void A_flick_is_told_by_its_speed_at_any_frame_rate(float rate, float speed, float option, bool isSwipe)
    {
        using var hand = new Hand(rate);
        Velmora_Options.data.dashPixels = option;
        hand.Press(Hand.Field);
        // Half the speed in half a second, scaled to the screen's width: 700 gives 350 pixels on a
        // screen 1080 wide. The rate only changes how many moves that is cut into, 15 at 30 frames
        // a second and 72 at 144.
        hand.Stroke(new(-speed / 2 * Screen.Width / 1080, 0), 0.5f);

        Assert.Equal(isSwipe ? [0] : [], hand.Used.Select(use => use.Slot));
        if (isSwipe) Assert.InRange(hand.Used[0].Aim.X - hand.Hero.Position.X, -1.15f, -0.85f);
    }

    [Fact]
    public void Keys_dash_the_way_he_is_steered_and_do_the_double_tap_unless_a_window_is_in_the_way()
    {
        using var hand = new Hand();
        // S goes in without a frame, so both keys arrive in the same one and the dash must already
        // know the direction.
        InputFeed.Press(Key.S);
        hand.Press(Key.Space);
        Assert.Equal([(0, new Vector3(0, 0, -1))], hand.Used);
        hand.Tap(Key.E);
        Assert.Equal(1, hand.Used[^1].Slot);

        var window = new SceneObject("window");
        // Every point of the screen now counts as covered by the window, so the second E must add
        // no use.
        Gestures.ElementAt = _ => window;
        hand.Tap(Key.E);
        Assert.Equal(2, hand.Used.Count);
    }

    [Fact]
    public void A_lesson_allows_only_its_control_until_that_is_used()
    {
        using var hand = new Hand();
        int completed = 0;
        hand.Controller.SetForceControl(EControl.eDoubleTab, () => completed++);
        hand.Tap(Key.W);
        hand.Tap(Key.Space);
        hand.Tap(Key.Digit1);
        Assert.Equal(Vector3.Zero, hand.Hero.Position);
        Assert.Empty(hand.Used);
        Assert.Equal(0, completed);

        // Two quick clicks on the field make the double tap, which ends the lesson and gives the
        // other controls back.
        hand.Click(Hand.Field);
        hand.Click(Hand.Field);
        Assert.Equal(1, hand.Used.Single().Slot);
        Assert.Equal(1, completed);
        Assert.True(hand.Controller.IsEnableControl(EControl.eMove));
    }

    [Fact]
    public void Auto_play_takes_over_after_three_seconds_with_the_allowed_skills_and_yields_at_once()
    {
        using var hand = new Hand();
        Account.GameDataManager.Instance.data.playData.startData.bossInfiniteBattle = true;
        var rows = GameInfoManager.Instance.ability.GetActiveSkill(EHeroType.eIronveil);
        for (int i = 0; i < rows.Count; i++)
        {
            // Rows fill the slots from 2 on, and only row 1 keeps its permission, hence slot 3
            // alone below. The cooldown of 5 seconds outlasts the wait of at most 4, so a second
            // use cannot occur.
            hand.Skill(2 + i).coolTime = 5;
            hand.Hero.skillManager.SetSkill(2 + i, hand.Hero.skillManager.GetSkill(2 + i)!, rows[i].ID);
            if (i != 1) Preferences.Set(AutoPlay.SkillKey(rows[i].ID), 0);
        }
        var foe = hand.Arena.Dummy(0, 6);

        // With the three frames that Hand plays at its start this makes 2.85 seconds, just short
        // of the three.
        hand.Arena.Play(2.8f);
        Assert.Null(hand.Hero.target);
        hand.Arena.PlayUntil(() => foe.Lost() > 0, atMost: 4);
        Assert.Equal([3], hand.Used.Select(use => use.Slot));

        // A cutscene takes the controls away, and the hero waits as well.
        hand.Controller.IsEnableControll = false;
        hand.Arena.Play(0.1f);
        Assert.False(hand.Hero.skillManager.autoSkill);
        Assert.Equal(0, hand.Hero.statManager.forceAggroDistance);
        hand.Controller.IsEnableControll = true;
        hand.Arena.Play(0.1f);
        Assert.True(hand.Hero.skillManager.autoSkill);

        hand.Press(Key.S);
        Assert.False(hand.Hero.skillManager.autoSkill);
        Assert.Equal(0, hand.Hero.statManager.forceAggroDistance);
    }

    [Fact]
    public void Steering_and_auto_play_make_no_garbage()
    {
        using var hand = new Hand();
        Account.GameDataManager.Instance.data.playData.startData.bossInfiniteBattle = true;
        // Noting a use adds to a list, which would count as garbage.
        hand.Hero.skillManager.callBackExcuteSkill = null;

        // The pools of footsteps and effects take some rounds to fill.
        Assert.Contains(0, Enumerable.Range(0, 8).Select(_ => BytesOfARound()));

        // Plays finger, key, skill and then 3.5 idle seconds, long enough for auto play to take
        // over, and returns the bytes allocated on this thread. One round of the eight without any
        // is enough.
        long BytesOfARound()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            hand.Press(Hand.Field);
            hand.Stroke(new(300, 0), 0.3f);
            hand.Press(Key.A);
            hand.Tap(Key.Digit1);
            hand.Frames(20);
            hand.Lift(Key.A);
            hand.Arena.Play(3.5f);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
