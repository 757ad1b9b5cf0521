/*
 * Checks when routines go on, stop or fail, and how the clock and the physics steps follow the
 * time factor. Routines are iterators that yield a Wait, null for the next frame, or another
 * routine; they run on an Owner while the test steps the world by fixed frame times. They write
 * into a shared list as they get past their waits, and its entries and order are what is compared.
 */
namespace Velmora.Engine.Tests;

public class RoutineTests
{
    sealed class Owner : Component;

    readonly List<string> seen = [];

    IEnumerator<Wait?> After(string name, Wait wait)
    {
        yield return wait;
        seen.Add($"{name}@{Clock.RealTime:0.0}");
    }

    [Fact]
    public void Routines_that_share_a_wait_each_get_their_own_time()
    {
        using var world = new World();
        var owner = new SceneObject("owner").Add<Owner>();
        var half = Wait.Seconds(0.5f);
        owner.Run(After("first", half));
        world.Step(2, 0.1f);
        // Both routines hold the same Wait object. The second starts at 0.2 and must end at 0.7,
        // so the time begun cannot be kept in the wait itself.
        owner.Run(After("second", half));
        world.Step(10, 0.1f);
        Assert.Equal(["first@0.5", "second@0.7"], seen);

        // Twelve steps have passed, so it is 1.2. At factor 0 the wait in game time stands still
        // while the one in real time ends at 1.7, which leaves "real" as the last entry.
        Clock.TimeFactor = 0;
        owner.Run(After("frozen", half));
        owner.Run(After("real", Wait.RealSeconds(0.5f)));
        world.Step(10, 0.1f);
        Assert.Equal("real@1.7", seen[^1]);
    }

    [Fact]
    public void Who_switches_off_his_own_object_runs_on_to_the_next_wait_and_never_again()
    {
        using var world = new World();
        var owner = new SceneObject("owner").Add<Owner>();
        IEnumerator<Wait?> Inner()
        {
            yield return null;
            // The inner routine still runs to its end and the outer one, waiting for it, up to its
            // next yield. Switching the object on again does not revive it.
            owner.Object.Active = false;
            seen.Add("inner");
        }
        IEnumerator<Wait?> Outer()
        {
            yield return owner.Run(Inner());
            seen.Add("outer");
            yield return null;
            seen.Add("never");
        }
        owner.Run(Outer());
        world.Step(3);
        owner.Object.Active = true;
        world.Step(3);
        Assert.Equal(["inner", "outer"], seen);
    }

    [Fact]
    public void Who_is_stopped_by_what_he_waits_for_does_not_go_on_when_that_ends()
    {
        using var world = new World();
        var outer = new SceneObject("outer").Add<Owner>();
        var inner = new SceneObject("inner").Add<Owner>();
        IEnumerator<Wait?> Inner()
        {
            yield return null;
            // The inner routine runs on another object and goes on to its end; the outer one is
            // done by then and must not be woken by it.
            outer.Object.Active = false;
            yield return null;
        }
        IEnumerator<Wait?> Outer()
        {
            yield return inner.Run(Inner());
            seen.Add("never");
        }
        var stopped = outer.Run(Outer());
        world.Step(2);
        Assert.True(stopped.IsDone);
        world.Step(3);
        Assert.Empty(seen);
    }

    [Fact]
    public void A_wait_that_fails_ends_its_routine_alone()
    {
        using var world = new World();
        var owner = new SceneObject("owner").Add<Owner>();
        var broken = owner.Run(After("never", Wait.Until(() => throw new InvalidOperationException("broken"))));
        owner.Run(After("next", Wait.Seconds(0.1f)));
        world.Step(3, 0.1f);
        Assert.Equal(["next@0.1"], seen);
        Assert.True(broken.IsDone);
        // The exception is collected by the world instead of leaving Step, so the other routine
        // ends on time.
        Assert.Single(world.Errors);
    }

    /// <summary>Slows the game down in its first frame and counts its physics steps.</summary>
    sealed class Brake : Component
    {
        public int Steps;
        public float FirstFrame;

        protected override void OnPhysics() => Steps++;

        protected override void OnFrame()
        {
            if (FirstFrame > 0) return;
            // The factor is set before the frame time is read, yet the test expects the full 0.02:
            // a change counts from the next frame.
            Clock.TimeFactor = 0.1f;
            FirstFrame = Clock.FrameTime;
        }
    }

    [Fact]
    public void The_time_factor_thins_out_physics_steps_and_counts_from_the_next_frame()
    {
        using var world = new World();
        var brake = new SceneObject("brake").Add<Brake>();
        world.Step(1, 0.02f);
        Assert.Equal(1, brake.Steps);
        Assert.Equal(0.02f, brake.FirstFrame);
        world.Step(60, 1 / 60f);
        // Sixty frames make one second, at factor 0.1 a tenth of a second of game time, which
        // holds five steps of 0.02.
        Assert.Equal(1 + 5, brake.Steps);
    }
}
