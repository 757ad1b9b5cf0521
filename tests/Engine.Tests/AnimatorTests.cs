/*
 * Checks an animator in a small world: which state it is in, which methods its events call, which
 * fields it writes and where it puts the bones. Most tests build AnimatorData in code, put it on a
 * template, copy that, and then drive the copy either by world.Step, frame by frame, or by
 * Advance, which takes seconds and acts inside the call. Note and Listener write to one static
 * list, Listener.Heard, which the tests empty with Take just before the part they measure. World
 * comes first in each test, since the objects are made while it exists.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class AnimatorTests
{
    /// <summary>
    /// A fighter's animator as content would write it: 1 s for every state, "Attack" calls "Hit" at 0.5 s.
    /// </summary>
    static AnimatorData Fighter() => new()
    {
        parameters = [new() { name = "move" }, new() { name = "fall", kind = ParameterKind.Trigger }],
        layers =
        [
            new()
            {
                // Holds from whatever state is current, so "Die" can be reached from "Walk"
                // although Walk's own list names only "Idle".
                always = [new() { to = "Die", when = "fall" }],
                states =
                [
                    new()
                    {
                        name = "Idle", loop = true, settings = [new Note()],
                        next = [new() { to = "Walk", when = "move" }],
                    },
                    new()
                    {
                        name = "Walk", loop = true, settings = [new Note()],
                        next = [new() { to = "Idle", unless = "move" }],
                        events = [Call(0.25f, "Step", "left"), Call(0.75f, "Step", "right")],
                    },
                    new()
                    {
                        name = "Attack", tags = ["skill"], settings = [new Note()],
                        next = [new() { to = "Idle" }],
                        events = [Call(0.5f, "Hit"), Call(0.005f, "Begin")],
                    },
                    new() { name = "Die", settings = [new Note()] },
                ],
            },
        ],
    };

    /// <summary>
    /// Without text the event suits a method with no parameter, such as Hit; "Step" gets its foot
    /// through it.
    /// </summary>
    static ClipEvent Call(float at, string method, string? text = null) =>
        new() { at = at, call = method, text = text };

    /// <summary>Notes what it is told, with the state that it reads at that moment.</summary>
    sealed class Note : StateSettings
    {
        /// <summary>
        /// No state sets this, so reading 7 through Settings shows that the default of the settings
        /// object comes through.
        /// </summary>
        [Authored] public int plain = 7;

        protected override void OnEntered() => See("entered");
        protected override void OnLeft() => See("left");
        /// <summary>
        /// Reads the state during the hook. On a change the animator already reports the new state
        /// when the old one is told that it was left, so going from Idle to Attack gives
        /// "left@Attack entered@Attack".
        /// </summary>
        void See(string hook) => Listener.Heard.Add($"{hook}@{Animator.State().State!.name}");
    }

    sealed class Listener : Component
    {
        /// <summary>
        /// Static, so it outlives a test and is shared by all units; what an earlier test left here
        /// must be taken away before anything is compared.
        /// </summary>
        public static readonly List<string> Heard = [];
        [Bindable] void Hit() => Heard.Add("hit");
        [Bindable] void Begin() => Heard.Add("begin");
        [Bindable] void Step(string foot) => Heard.Add(foot);

        public static string Take()
        {
            var all = string.Join(' ', Heard);
            Heard.Clear();
            return all;
        }
    }

    /// <summary>
    /// Sets everything on a template and returns a copy of it. The list is emptied before the copy
    /// is made, so whatever the copy's own start notes is still in it, and callers that compare the
    /// hooks call Take again.
    /// </summary>
    static Animator New(AnimatorData data, string name = "unit", SceneObject? parent = null)
    {
        var o = SceneObject.NewTemplate(name);
        o.Add<Listener>();
        var animator = o.Add<Animator>();
        animator.data = data;
        Listener.Take();
        return animator.Copy(parent);
    }

    [Fact]
    public void A_running_animator_starts_over_with_other_data()
    {
        using var world = new World(new AnimationPart());
        var animator = new SceneObject("unit").Add<Animator>();
        animator.data = new() { layers = [new() { states = [new() { name = "Sleep" }] }] };
        Assert.Equal("Sleep", animator.State().State?.name);

        // "move" belongs to the new data only, so it is set after the exchange. Reaching "Walk"
        // takes a start in the new first state, "Idle", because "Sleep" does not exist here.
        animator.data = Fighter();
        animator.SetBool("move", true);
        world.Step(2);
        Assert.Equal("Walk", animator.State().State?.name);
    }

    [Fact]
    public void A_frozen_unit_still_changes_its_state_inside_the_call()
    {
        using var world = new World(new AnimationPart());
        var a = New(Fighter());
        // Speed 0 stops the time that world.Step brings, but not Play or Advance: 0.01 + 0.01
        // gives 0.02 below, and ten more frames add nothing.
        a.Speed = 0;
        Listener.Take();

        a.Play("Attack", from: 0.01f);
        a.Advance(0.01f);

        Assert.True(a.State().IsNamed("Attack"));
        Assert.True(a.State().Is("skill"));
        Assert.Equal(1, a.State().Length);
        Assert.Equal(0.02, a.State().Time, 4);
        Assert.Equal(7, a.Settings<Note>()!.plain);
        // No "begin" is heard, because the start at 0.01 lies behind that event's time of 0.005.
        Assert.Equal("left@Attack entered@Attack", Listener.Take());

        world.Step(10);
        Assert.Equal(0.02, a.State().Time, 4);
        // An unknown name leaves the present state as it is.
        a.Play("Nonsense");
        Assert.True(a.State().IsNamed("Attack"));
    }

    // An action ends in the state that follows, with the time that was left.
    [Theory]
    [InlineData("Attack", 1.5f, "Idle", 0.5f)]
    [InlineData("Die", 1.5f, "Die", 1.5f)]              // holds its last frame
    [InlineData("Idle", 2.25f, "Idle", 2.25f)]          // counts its passes
    public void States_run_out(string state, float seconds, string then, float time)
    {
        using var world = new World(new AnimationPart());
        var a = New(Fighter());
        a.Play(state);
        a.Advance(seconds);
        Assert.Equal(then, a.State().State!.name);
        Assert.Equal(time, a.State().Time, 3);
    }

    [Theory]
    [InlineData(false, 0.4f, "begin")]                  // cut short before its blow
    [InlineData(false, 2.7f, "begin hit")]              // holds its last frame
    [InlineData(true, 2.2f, "begin hit begin hit begin")]
    public void An_exit_time_ends_a_state_early_or_late(bool loops, float exitTime, string calls)
    {
        using var world = new World(new AnimationPart());
        var data = Fighter();
        // Fighter() builds new data on each call, so changing this state touches no other test.
        var attack = data.layers[0].states.Single(state => state.name == "Attack");
        attack.loop = loops;
        attack.exitTime = exitTime;
        var a = New(data);
        a.Play("Attack");

        // Stops 0.05 s before the exit and then goes 0.75 s on, which leaves 0.7 s for Idle. With
        // exit time 0.4 that is 0.35 + 0.75 - 0.4 = 0.7.
        a.Advance(exitTime - 0.05f);
        Assert.True(a.State().IsNamed("Attack"));
        a.Advance(0.75f);
        Assert.True(a.State().IsNamed("Idle"));
        Assert.Equal(0.7, a.State().Time, 3);
        // Drops the hooks, which contain "@", and keeps the calls. A loop with exit time 2.2
        // passes "begin" at 0.005, 1.005 and 2.005 but "hit" only at 0.5 and 1.5; the third blow
        // at 2.5 is never reached.
        Assert.Equal(calls, string.Join(' ', Listener.Take().Split(' ').Where(w => !w.Contains('@'))));
    }

    [Theory]
    [InlineData(0.01f, "begin hit")]
    [InlineData(0.4f, "begin hit")]
    [InlineData(5f, "begin hit")]
    public void Calls_come_once_a_pass_and_in_the_order_of_their_times(float step, string attack)
    {
        using var world = new World(new AnimationPart());
        var a = New(Fighter());
        a.Play("Attack");
        Listener.Take();
        // A step of 0.4 gives three calls, 1.2 s in all, and a step of 5 just one. Running past
        // the end adds no calls, since Idle follows and has no events. Fighter lists Hit before
        // Begin, so the expected order has to come from their times.
        for (float t = 0; t < 0.99f; t += step) a.Advance(step);
        Assert.Equal(attack, string.Join(' ', Listener.Take().Split(' ').Where(w => !w.Contains('@'))));

        a.Play("Attack", from: 0.01f);
        a.SetBool("move", true);
        Listener.Take();
        a.Advance(2.5f);        // the rest of the blow, then Idle gives way to Walk for a pass and a half
        // Attack has 0.99 s left, and Idle passes on at once because "move" is set. Walk then gets
        // 1.51 s, with steps at 0.25, 0.75 and 1.25; the next, at 1.75, is out of reach.
        Assert.Equal("hit left@Idle entered@Idle left@Walk entered@Walk left right left", Listener.Take());
    }

    [Fact]
    public void Flags_and_triggers_lead_on_and_survive_a_sleep()
    {
        using var world = new World(new AnimationPart());
        var a = New(Fighter());
        a.SetBool("move", true);
        world.Step();
        Assert.True(a.State().IsNamed("Walk"));

        Listener.Take();
        a.Object.Active = false;
        // Going inactive tells the current state that it is left, while the animator still reports
        // that same state.
        Assert.Equal("left@Walk", Listener.Take());
        a.Play("Attack");
        a.Object.Active = true;
        // The Play made while the object was inactive does not carry over, but the flag "move"
        // does.
        Assert.True(a.State().IsNamed("Walk"));

        a.SetTrigger("fall");
        // The tiniest step is enough for the transition, and taking it uses the trigger up, so it
        // reads false afterwards.
        a.Advance(0.001f);
        Assert.True(a.State().IsNamed("Die"));
        Assert.False(a.GetBool("fall"));
    }

    [Fact]
    public void Written_fields_are_right_at_once_and_go_back_when_nobody_writes_them()
    {
        // Makes a clip with one key for each field. Only the scale's key can lie later than 0; a
        // key at `after` is reached gradually from the value before it. A flag is written as 1 or
        // 0, and the part before the colon names the child that has the field.
        static PropertyClip To(float size, bool badge, float after) => new()
        {
            tracks =
            {
                ["scale"] = [new() { at = after, value = size }],
                ["Badge: active"] = [new() { value = badge ? 1 : 0 }],
                ["Badge: Witness.authored"] = [new() { value = badge ? 3 : 4 }],
            },
        };
        var data = new AnimatorData
        {
            parameters = [new() { name = "isOn" }],
            layers = [new()
            {
                always = [new() { to = "On", when = "isOn" }, new() { to = "Off", unless = "isOn" }],
                states =
                [
                    new() { name = "Off", fields = To(1, false, 0) },
                    new() { name = "On", fields = To(2, true, 0.1f) },
                    new() { name = "Free", length = 5 },
                ],
            }],
        };
        using var world = new World(new AnimationPart());
        var template = SceneObject.NewTemplate("toggle");
        // Copies start inactive like the template, so "isOn" can be set before the animator wakes.
        // The scale 5 and the 9 below are the values that must return at the end.
        template.Active = false;
        template.Placement.LocalScale = new(5);
        template.Add<Animator>().data = data;
        var badge = SceneObject.NewTemplate("Badge");
        badge.Add<Witness>().authored = 9;
        badge.SetParent(template, keepWorldPlace: false);

        var a = template.Get<Animator>()!.Copy();
        a.SetBool("isOn", true);
        a.Object.Active = true;
        // On waking the scale is 2 without any step, although its key lies at 0.1 s: the first
        // picture is not approached from the template's 5.
        Assert.Equal((true, 3, 2f), Look());

        a.SetBool("isOn", false);
        world.Step();
        Assert.Equal((false, 4, 1f), Look());

        a.SetBool("isOn", true);        // the way to the first key begins at the present value
        world.Step();
        a.Advance(0.03f);
        // One frame of 0.02 s and the 0.03 s of Advance make 0.05 s, half the way to the key at
        // 0.1 s, so the size is half way from 1 to 2.
        Assert.Equal(1.5f, Look().Size, 3);

        // "isOn" is still true, so with these transitions in place the animator would be led back
        // to "On" and could not stay in "Free".
        data.layers[0].always.Clear();
        a.Play("Free");
        // "Free" has no fields, so all three show again what the template was given, at once and
        // without a step.
        Assert.Equal((true, 9, 5f), Look());
        Assert.Empty(world.Errors);

        (bool Badge, int Written, float Size) Look()
        {
            var badge = a.Object.Child(0);
            return (badge.Active, badge.Get<Witness>()!.authored, a.Object.Placement.LocalScale.X);
        }
    }

    [Fact]
    public void What_hangs_at_a_bone_follows_it_and_eyes_open_at_once()
    {
        // An arm of two bones; the hand turns by 90 degrees and shrinks to nothing within a second.
        var skeleton = new Skeleton(["arm", "hand"], [-1, 0], [new(0, 1, 0), new(0, 2, 0)]);
        // 31 pictures of two bones, 1 s at 30 a second with both ends counted. Bone b of picture i
        // stands at i * 2 + b. The arm turns 3 degrees a picture up to 90 and carries the hand
        // along; the hand's scale jumps from 1 to 0 between pictures 14 and 15.
        var keys = new BoneKey[62];
        for (int i = 0; i < 31; i++)
        {
            keys[i * 2] = new(new(0, 1, 0), Angles.ToRotation(new(0, 0, 3 * i)), Vector3.One);
            keys[i * 2 + 1] = new(new(0, 1, 0), Quaternion.Identity, i < 15 ? Vector3.One : Vector3.Zero);
        }
        var wave = new SkeletalClip("Wave", 1, false, 2, keys, new Dictionary<string, float[]> { ["hit"] = [0.5f] });
        using var world = new World(new AnimationPart());
        var o = SceneObject.NewTemplate("unit");
        o.Placement.LocalPosition = new(10, 0, 0);
        o.Add<Listener>();
        var template = o.Add<Animator>();
        template.model = Model(skeleton, wave);
        // The state takes the clip of the same name from the model, and `marks` ties the clip's
        // "hit" at 0.5 s to the method Hit.
        template.data = new()
        {
            marks = [new() { mark = "hit", call = "Hit" }], layers = [new() { states = [new() { name = "Wave" }] }],
        };
        var a = template.Copy();

        var hand = a.Bone("hand")!;
        Assert.Equal(new Vector3(10, 2, 0), hand.Position);
        Assert.Equal(1, a.SkinBones()[1].M11);
        Listener.Take();
        // Lands at picture 14.6, between scale 1 and scale 0. A blend of the two would leave
        // something above 0, so the exact 0 shows that such a jump is not blended.
        a.Advance(14.6f / 30);
        Assert.Equal(0, a.SkinBones()[1].M11);
        a.Advance(1);

        // The clip does not loop, so after 1.49 s its last picture holds. The arm stands at (10,
        // 1, 0) and its quarter turn swings the hand's (0, 1, 0) to (-1, 0, 0), giving (9, 1, 0).
        Expect.Near(new(9, 1, 0), hand.Position, 1e-4f);
        Assert.Equal("hit", Listener.Take());
        Assert.Same(hand, a.Bone("hand"));
        Assert.Null(a.Bone("tail"));
    }

    [Fact]
    public void The_picture_flows_into_a_new_state_and_then_shows_it_alone()
    {
        using var world = new World(new AnimationPart());
        var a = LowOrHigh();
        // High is played before the step of frame 1, and that frame already shows 2 of the 8
        // units. A quarter is added each frame, so the flow is over after four.
        Assert.Equal([0, 2, 4, 6, 8, 8, 8, 8], Heights(world, a, frames: 8, playHighAt: 1));
        Assert.True(a.HasState("Low"));
        // "Gone" is a state in the data, but the model has no clip of that name.
        Assert.False(a.HasState("Gone"));
    }

    [Fact]
    public void A_new_figure_has_nothing_to_flow_from()
    {
        using var world = new World(new AnimationPart());
        // Lets the world run first, so the result depends on the age of the figure and not on that
        // of the world.
        for (int i = 0; i < 5; i++) world.Step();
        // Here High is played before Low was ever shown, so the very first frame stands at the
        // full 8.
        Assert.Equal([8, 8, 8], Heights(world, LowOrHigh(), frames: 3, playHighAt: 0));
    }

    /// <summary>A figure that lies in its first state, and stands 8 units higher in the second.</summary>
    static Animator LowOrHigh()
    {
        // Stays inactive until model and data are both set, so the animator wakes with everything
        // in place.
        var o = new SceneObject("unit") { Active = false };
        var a = o.Add<Animator>();
        a.model = Model(new(["root"], [-1], [default]), Standing("Low", 0), Standing("High", 8));
        a.data = new()
        {
            layers = [new() { states = [new() { name = "Low" }, new() { name = "High" }, new() { name = "Gone" }] }],
        };
        o.Active = true;
        return a;

        static SkeletalClip Standing(string name, float height)
        {
            // One bone with one key: the height is the same at any time, and since the clip does
            // not loop it also holds after its 0.04 s.
            BoneKey[] keys = [new(new(0, height, 0), Quaternion.Identity, Vector3.One)];
            return new(name, 0.04f, false, 1, keys, new Dictionary<string, float[]>());
        }
    }

    static List<float> Heights(World world, Animator a, int frames, int playHighAt)
    {
        var seen = new List<float>();
        for (int frame = 0; frame < frames; frame++)
        {
            if (frame == playHighAt) a.Play("High");
            world.Step();
            // M42 is the upward shift in a System.Numerics matrix. Rounding lets the lists be
            // compared with whole numbers.
            seen.Add(MathF.Round(a.SkinBones()[0].M42, 3));
        }
        return seen;
    }

    /// <summary>
    /// Clips are found by name, so two of the same name would throw here.
    /// </summary>
    static ModelData Model(Skeleton skeleton, params SkeletalClip[] clips) =>
        new() { Skeleton = skeleton, Clips = clips.ToDictionary(clip => clip.Name) };
}
