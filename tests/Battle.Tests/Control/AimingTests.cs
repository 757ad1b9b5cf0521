/*
 * Skills are aimed here by a resting finger, a button or a key, all through Hand, which feeds the
 * input, steps the frames and notes the slot and aim of each use. While a hold or a held key aims,
 * time runs at a tenth and a sound named "charge" plays. The tests follow an aim to its end, by
 * use, by cancelling or by refusal, and check that nothing of it is left behind.
 */
namespace Velmora.Battle.Tests;

public class AimingTests
{
    static bool Hums() => Scenes.FindAll<AudioInstance>().Exists(sound => sound.Name == "charge");

    // The foe stands at (3, 4); the finger goes as far as 2 units to the left are on the screen.
    [Theory]
    [InlineData(EIndicatorType.eCircle, 10, 1, 4)]
    [InlineData(EIndicatorType.eCircle, 20, -1, 4)]
    [InlineData(EIndicatorType.eArrow, 10, -2, 0)]
    [InlineData(EIndicatorType.eArrow, 2, 0, 1)]
    public void A_hold_aims_from_the_foe_or_the_hero_at_the_chosen_speed(
        EIndicatorType guide, int option, float x, float z)
    {
        using var hand = new Hand();
        hand.Hero.Passive();
        hand.Arena.Dummy(3, 4);
        hand.Skill(2).input.IndicatorType = guide;
        // The expected aims show the scale. At 10 a stroke of 2 units moves the circle from the
        // foe at x 3 to x 1, and at 20 it moves twice as far, to -1. At 2 the same stroke no
        // longer turns the arrow left, and it points to (0, 1).
        Velmora_Options.data.dragSense = option;

        hand.Hold();
        Assert.Equal(0.1f, Clock.TimeFactor);
        Assert.True(Hums());
        // The difference of two projected points turns 2 units of ground into pixels. Stroke also
        // lifts the finger, and that lift is what uses the skill.
        hand.Stroke(Hand.Over(new Vector3(-2, 0, 0)) - Hand.Over(Vector3.Zero), 0.05f);
        Assert.Equal(2, hand.Used.Single().Slot);
        Assert.Equal(1, Clock.TimeFactor);
        Assert.False(Hums());
        Expect.Near(new(x, 0, z), hand.Used[0].Aim, 0.05f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_key_or_a_button_aims_right_at_the_pointer(bool byKey)
    {
        using var hand = new Hand();
        if (byKey) hand.Press(Key.Digit2);
        else hand.Click(Hand.Over(Hand.Bar.slots[3].btnSkill));
        Assert.True(hand.Controller.IsSelectedSkill(hand.Hero.skillManager.GetSkill(3)));

        var goal = new Vector3(-3, 0, 2);
        hand.Move(Hand.Over(goal));
        // He already faces the pointer before the skill is used.
        Expect.Near(goal.Normalised, hand.Hero.Placement.Forward, 0.05f);
        // A held key fires when it is let go, while a skill chosen by its button waits for a click
        // on the ground.
        if (byKey) hand.Lift(Key.Digit2);
        else hand.Click(Hand.Over(goal));
        Assert.Equal(3, hand.Used.Single().Slot);
        Expect.Near(goal, hand.Used[0].Aim, 0.05f);
    }

    // The pointer rests at (-3, 2). The hero walks away from the ringed foe at (1, 2), towards one at (0, -1.5).
    [Theory]
    [InlineData("tap", 1, 2)]
    [InlineData("tremble", 1, 2)]
    [InlineData("tap over the cancel area", 1, 2)]
    [InlineData("point and come back", -3, 2)]
    [InlineData("click", -3, 2)]
    public void A_tapped_key_aims_at_the_ringed_foe_until_the_player_points(string way, float x, float z)
    {
        using var hand = new Hand();
        var ringed = hand.Arena.Dummy(1, 2);
        var rest = Hand.Over(new Vector3(-3, 0, 2));
        hand.Arena.Dummy(0, -1.5f);
        // The pointer gets to its place before the skill key goes down, so this move does not
        // count as pointing.
        hand.Move(way == "tap over the cancel area" ? Hand.Over(Hand.Bar.cancelArea) : rest);
        hand.Press(Key.S);
        // Set by hand because the other foe is nearer: 1.5 units away against about 2.2.
        hand.Hero.target = ringed;

        hand.Press(Key.Digit1);
        if (way == "tremble") hand.Move(rest + new Vector2(2, 2));
        if (way == "point and come back")
        {
            // The pointer ends where it began, so only the movement in between can tell this from
            // a tap.
            hand.Move(Hand.Field);
            hand.Move(rest);
        }
        if (way == "click") hand.Click(rest);
        hand.Lift(Key.Digit1);
        Expect.Near(new(x, 0, z), hand.Used.Single().Aim, 0.05f);
    }

    [Theory]
    [InlineData("cancel area", true)]
    [InlineData("cancel area", false)]
    [InlineData("right click", false)]
    [InlineData("focus", true)]
    [InlineData("focus", false)]
    [InlineData("death", true)]
    [InlineData("gestures off", false)]
    [InlineData("scene", true)]
    public void A_dropped_aim_uses_nothing_and_gives_time_back(string cause, bool byKey)
    {
        using var hand = new Hand();
        if (byKey) hand.Press(Key.Digit1);
        else hand.Hold();
        hand.Frames(20);
        Assert.Equal(0.1f, Clock.TimeFactor);

        if (cause == "cancel area") hand.Move(Hand.Over(Hand.Bar.cancelArea));
        if (cause == "right click") hand.Tap(Key.MouseRight);
        if (cause == "focus") Runtime.Focus(false);
        if (cause == "death") hand.Hero.Suicide(DestoryReason.Suicide);
        if (cause == "gestures off") Gestures.Enabled = false;
        if (cause == "scene") Scenes.Load("Range");
        hand.Arena.Play(0.5f);
        // Over the cancel area the aim stays open until the release, so time need not be back yet.
        // The other causes must end it at once.
        if (cause != "cancel area") Assert.Equal(1, Clock.TimeFactor);

        // Both releases are sent, whichever input began the aim: a release that comes after the
        // drop must not use the skill.
        hand.Lift(Key.Digit1);
        hand.Lift();
        hand.Frames();
        Assert.Empty(hand.Used);
        Assert.Equal(1, Clock.TimeFactor);
        Assert.False(Hums());
        Assert.True(Velmora_Joystick.Instance!.canvasJoystick.IsOn);
        Assert.False(Hand.Bar.cancelArea.IsOn);
    }

    [Fact]
    public void A_refusal_is_told_once_for_each_try_and_leaves_the_next_pull_a_walk()
    {
        using var hand = new Hand();
        hand.Hero.skillManager.SetCooltime(hand.Skill(2), 1);
        hand.Skill(3).mana = 9999;
        hand.Hold();
        hand.Lift();
        hand.Click(Hand.Over(Hand.Bar.slots[3].btnSkill));
        // The hold lasts many frames and yet gives one message, then the click on the other slot
        // gives the second.
        Assert.Equal(["차지스킬쿨타임중", "차지스킬마나부족"], hand.Messages);

        hand.Arena.Play(1);
        // Press and move follow each other within a frame, too quickly for a resting finger to
        // ready a skill, so the pull must walk.
        hand.Press(Hand.Field);
        hand.Move(Hand.Field + new Vector2(80, 0));
        Expect.Above(0, hand.Hero.Position.X);
    }
}
