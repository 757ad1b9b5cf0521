/*
 * Checks the pool that lends copies of a template and takes them back with Recycle. A returned
 * copy is the next one lent, so tests compare references to see whether an object was reused. The
 * rules kept here are that a copy wakes only when it is in place, is never in the pool twice, and
 * is out of reach of those who held it before.
 */
using System.Numerics;

namespace Velmora.Core.Tests;

public class ObjectPoolTests
{
    sealed class Spark : Component
    {
        /// <summary>
        /// Filled on each waking, so a copy that woke early at a wrong place would leave an extra
        /// entry.
        /// </summary>
        public readonly List<Vector3> SeenAt = [];
        protected override void OnEnabled() => SeenAt.Add(Position);
    }

    static Spark Template()
    {
        var template = SceneObject.NewTemplate("Spark");
        template.Placement.LocalScale = new(2);
        return template.Add<Spark>();
    }

    [Fact]
    public void New_and_reused_copies_wake_at_their_final_place_under_the_templates_name()
    {
        using var world = new World();
        var template = Template();
        var parent = new SceneObject("parent");
        parent.Placement.Position = new(5, 0, 0);

        var first = template.Spawn(new Vector3(1, 2, 3))!;
        first.Recycle();
        // The position is in world space: the parent at x = 5 does not turn 4 into 9.
        var again = template.Spawn(parent, new Vector3(4, 5, 6))!;

        Assert.Same(first, again);
        Assert.Equal([new Vector3(1, 2, 3), new(4, 5, 6)], again.SeenAt);
        Assert.Equal("Spark", again.Name);
        Assert.Equal(new Vector3(2), again.Placement.LocalScale);
    }

    [Fact]
    public void Who_still_holds_a_copy_that_went_back_holds_nothing()
    {
        using var world = new World();
        var template = Template();
        var copy = template.Spawn()!;
        // The handle stands for this one lending, not for the object, so it stays empty even when
        // the same object is lent again.
        var held = copy.Hold();
        Assert.Same(copy, held.OrNone());

        copy.Recycle();
        Assert.Null(held.OrNone());
        Assert.Same(copy, template.Spawn());
        Assert.Null(held.OrNone());
    }

    [Fact]
    public void Giving_back_twice_is_harmless_and_strangers_are_destroyed()
    {
        using var world = new World();
        var template = Template();
        var copy = template.Spawn()!;
        copy.Recycle();
        copy.Recycle();
        var stranger = new SceneObject("stranger");
        stranger.Recycle();
        // Destruction takes effect by the end of a step, so it can be checked only after one.
        world.Step();
        // The reference itself is still set; the type's own == reports a destroyed object as null,
        // which Assert.Null would not.
        Assert.True(stranger == null);
        Assert.Same(copy, template.Spawn());
        // Had the second Recycle put the copy in the pool again, it would be lent twice at the
        // same time.
        Assert.NotSame(copy, template.Spawn());
    }

    sealed class LastWish : Component
    {
        public Action? Wish;
        protected override void OnDisabled() => Wish?.Invoke();
    }

    [Fact]
    public void What_a_copy_spawns_as_it_goes_back_is_not_itself()
    {
        using var world = new World();
        var template = SceneObject.NewTemplate("LastWish").Add<LastWish>();
        var copy = template.Spawn();
        LastWish? heir = null;
        // Runs inside Recycle, when the copy is switched off. If it were already in the pool by
        // then, Spawn would hand out the very object that is going back.
        copy.Wish = () => heir ??= template.Spawn();

        copy.Recycle();
        Assert.NotSame(copy, heir);
        Assert.True(heir!.IsOn);
        Assert.Same(copy, template.Spawn());
    }
}
