/*
 * Checks in which order components get their hooks as objects are made, switched, copied and
 * destroyed, and how references, places and scenes behave meanwhile. `Witness` is the probe: it
 * logs each hook as "name.hook", then calls `Then`, where a case can interfere in the middle of
 * the process. The log is shared, so cases call `Witness.Take` to throw away what came before the
 * step they look at. Trees that must wake as a whole are built as templates, switched off, copied,
 * and then switched on.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class LifecycleTests
{
    static Witness New(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Witness>();

    static SceneObject Template(string name, params SceneObject[] children)
    {
        var o = SceneObject.NewTemplate(name);
        o.Add<Witness>();
        foreach (var child in children) child.SetParent(o, keepWorldPlace: false);
        return o;
    }

    [Fact]
    public void A_tree_wakes_parents_first_and_leaves_out_a_child_that_was_switched_off_on_the_way()
    {
        using var world = new World();
        var tree = Template("top", Template("a", Template("a1")), Template("b"));
        // The copy is switched off as well, so its hooks wait until `Active` is set below, after
        // `Then` is in place.
        tree.Active = false;
        var live = tree.Copy();
        Witness.Take();
        // Runs while the tree is waking: "b" is switched off before its turn and must get no hook
        // at all.
        live.Get<Witness>()!.Then = hook => { if (hook == "created") live.Find("b")!.Active = false; };

        live.Active = true;

        Assert.Equal("top.created top.enabled a.created a.enabled a1.created a1.enabled", Witness.Take());
    }

    [Fact]
    public void Hooks_on_the_way_may_switch_on_and_end_others()
    {
        using var world = new World();
        var tree = Template("top", Template("a"), Template("b"));
        var second = tree.Add<Witness>();
        tree.Active = false;
        second.Enabled = false;
        var live = tree.Copy();
        var own = new List<Witness>();
        live.GetAll(own);
        // The second component is switched on while the first is being created. It still joins the
        // same round: both are created before either is enabled.
        own[0].Then = hook => { if (hook == "created") own[1].Enabled = true; };
        // Ends an object that is already being destroyed; "a.destroyed" must still come once,
        // between top and b.
        live.Find("a")!.Get<Witness>()!.Then = hook => { if (hook == "destroyed") live.Find("a")!.DestroyNow(); };
        Witness.Take();

        live.Active = true;
        Assert.StartsWith("top.created top.created top.enabled top.enabled a.created", Witness.Take());
        live.DestroyNow();
        Assert.EndsWith("top.destroyed top.destroyed a.destroyed b.destroyed", Witness.Take());
    }

    [Fact]
    public void Started_waits_for_the_creator_and_for_the_object_to_be_active()
    {
        using var world = new World();
        var w = New("unit");
        // Set after `Add` has returned, yet the log shows "started7": the start hook waits for a
        // frame and so sees what the creator has set.
        w.plain = 7;
        w.Object.Active = false;
        world.Step();
        w.Object.Active = true;
        Witness.Take();
        // In the first of the two frames the start comes before the frame hook, and it doesn't
        // come again in the second.
        world.Step(2);
        Assert.Equal("unit.started7 unit.frame unit.frame", Witness.Take());
    }

    [Fact]
    public void A_live_copy_points_into_itself_and_starts_with_fresh_run_time_fields()
    {
        using var world = new World();
        var outside = new SceneObject("outside");
        var w = New("unit");
        var inner = New("inner", w.Object);
        // One link points into the tree that is copied and one out of it. The first must lead to
        // the copy's own child, the second to the same outside object as before.
        w.link = inner.Object;
        inner.link = outside;
        w.authored = 5;
        w.plain = 9;

        // Copies the whole object with its children and returns the component that corresponds to
        // `w`. `authored` goes along, `plain` starts at 0 again.
        var copy = w.Copy();

        Assert.Equal("unit", copy.Name);
        Assert.Equal(5, copy.authored);
        Assert.Equal(0, copy.plain);
        Assert.Same(copy.Object.Child(0), copy.link);
        Assert.Same(outside, copy.Object.Child(0).Get<Witness>()!.link);
    }

    [Fact]
    public void A_destroyed_object_works_until_the_frame_removes_it_and_then_counts_as_none()
    {
        using var world = new World();
        var parent = new SceneObject("parent");
        var w = New("unit", parent);
        w.Position = new(1, 2, 3);
        w.Object.Destroy();

        Assert.True(w.Object.IsMarked);
        Assert.Equal(1, parent.ChildCount);
        Assert.True(w.Object != null);
        w.plain = 4;
        world.Step();

        // The comparison with null is the engine's own and is true for a removed object, though
        // the reference still holds it. `Assert.Null` looks at the bare reference, so it needs
        // `OrNone` to turn such an object into a real null.
        Assert.True(w == null);
        Assert.True(w!.Object == null);
        Assert.Null(w.OrNone());
        Assert.Equal(0, parent!.ChildCount);
        Assert.Equal(4, w!.plain);
        Assert.Equal(new Vector3(1, 2, 3), w!.Position);
        // After removal the last place can still be read, but writing it has no effect and throws
        // nothing.
        w!.Position = Vector3.Zero;
        Assert.Equal(new Vector3(1, 2, 3), w!.Position);
    }

    [Fact]
    public void One_failing_hook_costs_one_error_and_nobody_else_his_turn()
    {
        using var world = new World();
        New("a");
        New("b").Then = hook => { if (hook == "frame") throw new InvalidOperationException("broken"); };
        New("c");
        world.Step();
        Witness.Take();
        // The hook already fails in the first frame, so that error must go before the second frame
        // is counted.
        world.Errors.Clear();
        world.Step();
        Assert.Equal("a.frame b.frame c.frame", Witness.Take());
        Assert.Contains("b", Assert.Single(world.Errors).About!.ToString());
    }

    [Fact]
    public void World_places_follow_every_ancestor_at_once()
    {
        using var world = new World();
        var top = new SceneObject("top");
        var arm = new SceneObject("arm", top);
        arm.Placement.LocalPosition = new(0, 0, 2);
        Assert.Equal(new Vector3(0, 0, 2), arm.Placement.Position);
        // A turn by 90 degrees takes +z to +x, so the arm at 2 along z moves to (2, 0, 0) without
        // a frame in between.
        top.Placement.Yaw = 90;
        Expect.Near(new(2, 0, 0), arm.Placement.Position, 1e-5f);
        var before = arm.Placement.Version;
        // Leaving the parent keeps the place and the turn in the world, while the version still
        // rises.
        arm.SetParent(null);
        Expect.Near(new(2, 0, 0), arm.Placement.Position, 1e-5f);
        Expect.Above(before, arm.Placement.Version);
        Assert.Equal(90, arm.Placement.Yaw, 0.01);
    }

    [Fact]
    public void A_held_scene_waits_for_its_release_while_another_one_comes_first()
    {
        using var world = new World();
        Scenes.Source = name => [SceneObject.NewTemplate(name + " root")];
        var seen = new List<string>();
        Scenes.ActiveChanged += (from, to) => seen.Add($"{from.Name}>{to.Name}");

        var lobby = Scenes.LoadHeld("lobby");
        world.Step(3);
        Scenes.Load("loading");
        world.Step();
        // `Release` is called again in each round; the list below shows that this leads to just
        // one change of scene.
        for (int i = 0; i < 10; i++) { lobby.Release(); world.Step(); }

        // The first name is empty because no scene was active before "loading".
        Assert.Equal([">loading", "loading>lobby"], seen);
        Assert.Equal("lobby root", Assert.Single(Scenes.Roots).Name);
    }
}
