/*
 * The control schemes beside the standard one are tried here, each by a Hand that sets its scheme
 * before it makes the hero. Keys, clicks and strokes go in as a player would give them, and the
 * outcome is read from the hero's position, the foe's losses or the slots in Used.
 */
using Velmora.Practice;

namespace Velmora.Battle.Tests;

public class PrototypeTests
{
    [Theory]
    [InlineData(ControlScheme.TwinStick, Key.MouseRight, 1)]
    [InlineData(ControlScheme.SideScroller, Key.Space, 0)]
    [InlineData(ControlScheme.CameraRelative, Key.MouseRight, null)]
    public void The_axes_move_him_and_a_button_fires(ControlScheme scheme, Key fire, int? slot)
    {
        using var hand = new Hand(scheme: scheme);
        hand.Press(Key.A);
        hand.Arena.Play(0.5f);
        // The range is wide enough for schemes that walk at different speeds. A stays down during
        // the tap, so he fires on the move.
        Assert.InRange(hand.Hero.Position.X, -4.5f, -0.9f);
        hand.Tap(fire);
        // Null stands for no use at all, and the count is checked first because Single throws on
        // an empty list.
        Assert.Equal(slot, hand.Used.Count == 0 ? null : hand.Used.Single().Slot);
    }

    [Fact]
    public void The_side_scroller_comes_in_at_the_other_end()
    {
        using var hand = new Hand(scheme: ControlScheme.SideScroller);
        hand.Hero.Position = new(4, 0, -3);
        hand.Press(Key.D);
        // Walking right from x 4 can only bring him below -4 by way of the other end, and half a
        // second is too short to cross the room.
        hand.Arena.PlayUntil(() => hand.Hero.Position.X < -4, atMost: 0.5f);
    }

    [Fact]
    public void A_right_click_walks_to_the_ground_or_attacks_the_unit_under_it()
    {
        using var hand = new Hand(scheme: ControlScheme.RightClick);
        var foe = hand.Arena.Dummy(3, 4);
        hand.Move(Hand.Over(new Vector3(-2, 0, 0)));
        hand.Tap(Key.MouseRight);
        hand.Arena.PlayUntil(() => hand.Hero.Position.X < -1.4f);
        // Half a unit above its feet, the pointer is over the foe's body.
        hand.Move(Hand.Over(foe.Position + Vector3.UnitY * 0.5f));
        hand.Tap(Key.MouseRight);
        hand.Arena.PlayUntil(() => foe.Lost() > 0);
    }

    [Fact]
    public void In_side_view_a_drag_walks_and_jumps_and_a_quick_swipe_is_a_combo_input()
    {
        using var hand = new Hand(scheme: ControlScheme.SideView);
        hand.Press(Hand.Field);
        hand.Stroke(new(-200, 0), 0.6f);
        Assert.InRange(hand.Hero.Position.X, -3, -1);

        // He faces left by now, so a swipe to the left means "ahead".
        var next = hand.Hero.skillManager.GetSkill(1)!;
        var followUp = new ComboInfo { comboInput = ComboInfo.EComboInput.Right, InputEnd = 9, skillAsset = next };
        hand.Skill(0).timeScript = new() { combo = [new() { comboInfo = followUp }] };
        hand.Hero.skillManager.ExcuteSkill(0, null, hand.Hero.Position - Vector3.UnitX);
        hand.Press(Hand.Field);
        // The same 200 pixels as in the drag above, but in 0.1 seconds instead of 0.6: speed alone
        // makes it a swipe. Skill 0 must be running by now, since the follow-up hangs on its time
        // script.
        hand.Stroke(new(-200, 0), 0.1f);
        Assert.Equal([0, 1], hand.Used.Select(use => use.Slot));

        hand.Press(Hand.Field);
        hand.Stroke(new(0, 200), 0.2f);
        Expect.Above(0.3f, hand.Hero.Position.Y);
    }

    [Fact]
    public void The_formation_follows_a_drag_but_no_click_and_places_a_chosen_skill()
    {
        using var hand = new Hand(scheme: ControlScheme.Formation);
        var goal = new Vector3(-2, 0, 1);
        hand.Click(Hand.Over(goal));
        hand.Arena.Play(0.3f);
        Assert.Equal(Vector3.Zero, hand.Hero.Position);

        hand.Press(Hand.Over(goal));
        hand.Stroke(new(0, 100), 0.1f);
        // He goes to where the drag began, not to where the finger was lifted.
        hand.Arena.PlayUntil(() => Vector3.Distance(hand.Hero.Position, goal) < 0.2f);

        hand.Click(Hand.Over(Hand.Bar.slots[2].btnSkill));
        hand.Click(Hand.Over(goal));
        // Slot 2 took two clicks, while slot 3 is placed by one drag off its button.
        hand.Press(Hand.Over(Hand.Bar.slots[3].btnSkill));
        hand.Stroke(new(-300, 500), 0.1f);
        Assert.Equal([2, 3], hand.Used.Select(use => use.Slot));
    }
}
