/*
 * Checks which colliders a trigger reports, when and how often, and that a SpringBody yields and
 * returns. The trigger tests need a World with TriggerReports and layers that were let meet; they
 * then move objects, step the world and read the names that an Ear was told. An Ear on an object
 * with a Body also hears for the colliders of its children, unless a child has an Ear of its own.
 */
using System.Numerics;

namespace Velmora.Engine.Tests;

public class TriggerTests
{
    /// <summary>Notes the colliders of which its object is told.</summary>
    sealed class Ear : Component
    {
        public readonly List<string> Heard = [];
        protected override void OnTriggerEntered(Collider other) => Heard.Add(other.Name);

        /// <summary>
        /// Empties the list, so that the next check sees just what was told since.
        /// </summary>
        public string Take()
        {
            var all = string.Join(' ', Heard);
            Heard.Clear();
            return all;
        }
    }

    static T New<T>(
        string name, string layer, Vector3 position = default, SceneObject? parent = null, bool isTrigger = false)
        where T : Collider, new()
    {
        var o = new SceneObject(name, parent) { Layer = Layers.Define(layer) };
        o.Placement.LocalPosition = position;
        var collider = o.Add<T>();
        collider.isTrigger = isTrigger;
        return collider;
    }

    [Fact]
    public void A_volume_that_was_off_for_a_moment_reports_everything_inside_anew()
    {
        using var world = new World(new TriggerReports());
        var field = New<SphereCollider>("field", "Field", isTrigger: true);
        // Number can look the layer up because New has defined it just before.
        Layers.LetMeet(Layers.Number("Field"), Layers.Define("Body"));
        field.Radius = 3;
        var ear = field.Object.Add<Ear>();
        New<CapsuleCollider>("a", "Body", new(1, 0, 0));
        New<SphereCollider>("b", "Body", new(-2, 0, 0));
        // The centre of c lies outside the radius of 3, so its extent has to count. The next one
        // is 2.6 away on both axes but 3.68 on the diagonal, and would be let in by a comparison
        // of bounding boxes.
        New<BoxCollider>("c", "Body", new(0, 0, 3.4f));
        New<SphereCollider>("far", "Body", new(2.6f, 0, 2.6f));

        world.Step();
        Assert.Equal("a b c", ear.Take());
        world.Step();
        Assert.Equal("", ear.Take());

        // No step sees the field switched off, yet the contacts are forgotten and told anew.
        field.Enabled = false;
        field.Enabled = true;
        world.Step();
        Assert.Equal("a b c", ear.Take());

        // Here a step does pass while the field is away, so coming back makes new contacts.
        field.Position = new(0, 10, 0);
        world.Step();
        field.Position = Vector3.Zero;
        world.Step(2);
        Assert.Equal("a b c", ear.Take());
    }

    [Fact]
    public void A_fast_shot_hears_the_thin_man_and_then_the_wall_behind_him_once_each()
    {
        using var world = new World(new TriggerReports());
        Layers.LetMeet(Layers.Define("Shot"), Layers.Define("Body"));
        Layers.LetMeet(Layers.Define("ShotOnlyWall"), Layers.Define("Wall"));
        var wall = New<BoxCollider>("wall", "Wall", new(0, 0, 6));
        wall.Size = new(10, 5, 0.1f);
        var man = New<CapsuleCollider>("man", "Body", new(0.2f, 0, 3));
        // The man stands 0.2 beside the path and is 0.05 thick, which the model with its 0.2
        // touches in passing.
        man.Radius = 0.05f;

        var shot = new SceneObject("shot");
        shot.Add<Body>();
        var ear = shot.Add<Ear>();
        New<SphereCollider>("model", "Shot", parent: shot, isTrigger: true).Radius = 0.2f;
        New<SphereCollider>("wallCollider", "ShotOnlyWall", parent: shot, isTrigger: true).Radius = 0.1f;

        world.Step();
        Assert.Equal("", ear.Take());
        // One step carries the shot past both, and it touches neither where it starts nor where it
        // ends. They are found by sweeping the way, and told in the order of the way although two
        // different colliders meet them.
        shot.Placement.Position = new(0, 0, 10);
        world.Step(3);
        Assert.Equal("man wall", ear.Take());
    }

    [Theory]
    [InlineData(false, "passed reached")]
    [InlineData(true, "reached")]
    public void A_shot_hears_its_way_at_once_and_never_again_and_nothing_of_a_jump(bool jumps, string heard)
    {
        using var world = new World(new TriggerReports());
        Layers.LetMeet(Layers.Define("Shot"), Layers.Define("Body"));
        // Created first but met last, so the expected order cannot come from the order of
        // creation.
        New<CapsuleCollider>("reached", "Body", new(0, 0, 8));
        New<CapsuleCollider>("passed", "Body", new(0, 0, 4));
        var shot = new SceneObject("shot");
        shot.Add<Body>();
        var ear = shot.Add<Ear>();
        New<SphereCollider>("model", "Shot", parent: shot, isTrigger: true).Radius = 0.2f;
        Physics.Jumped(shot);

        shot.Placement.Position = new(0, 0, 8);
        // A jump drops the way between the two places; what is touched on arrival is still
        // reported.
        if (jumps) Physics.Jumped(shot);
        Physics.ReportContactsNow(shot);
        Assert.Equal(heard, ear.Take());

        // What was reported on demand counts as told, both for a second call and for the steps of
        // the world.
        Physics.ReportContactsNow(shot);
        world.Step(2);
        Assert.Equal("", ear.Take());
    }

    [Fact]
    public void In_a_crowd_of_all_sizes_each_trigger_hears_exactly_those_that_it_touches_and_wants()
    {
        using var world = new World(new TriggerReports());
        Layers.LetMeet(Layers.Define("Shot"), Layers.Define("Body"));
        Layers.LetMeet(Layers.Number("Shot"), Layers.Number("Shot"));
        var random = new Random(1);
        // The array is needed: a lazy sequence would create new balls each time it is gone through
        // below.
        var all = Enumerable.Range(0, 900).Select(Ball).ToArray();

        world.Step();
        foreach (var ball in all.Where(ball => ball.isTrigger))
        {
            var met = all.Where(other => Meet(ball, other)).Select(other => other.Name);
            Assert.Equal(met.Order(), ball.Object.Get<Ear>()!.Heard.Order());
        }

        SphereCollider Ball(int i)
        {
            var place = new Vector3(random.NextSingle() * 80 - 40, 0, random.NextSingle() * 20 - 10);
            var ball = New<SphereCollider>($"{i}", i % 2 == 0 ? "Shot" : "Body", place, isTrigger: i % 2 == 0);
            // A few balls of radius 9 among those of at most 1.7 test a search that has to cope
            // with very unequal sizes.
            ball.Radius = i % 45 == 0 ? 9 : 0.1f + 1.6f * random.NextSingle();
            ball.Group = 1 << i % 3;
            // Groups are 1, 2 or 4. Each tenth ball wants group 2 alone, the others want all, so
            // some pairs touch but are refused by one side.
            ball.MetGroups = i % 10 == 0 ? 2 : -1;
            ball.Object.Add<Ear>();
            return ball;
        }

        // The plain comparison of all pairs that the reports must match. Both sides have to want
        // each other, and touching exactly counts as meeting.
        static bool Meet(SphereCollider a, SphereCollider b) =>
            a != b && (a.Group & b.MetGroups) != 0 && (b.Group & a.MetGroups) != 0
            && Vector3.Distance(a.Position, b.Position) <= a.Radius + b.Radius;
    }

    [Fact]
    public void A_spring_body_gives_way_to_a_force_and_comes_back()
    {
        using var world = new World();
        var tail = new SceneObject("tail", new SceneObject("fox"));
        tail.Placement.LocalPosition = Vector3.UnitY;
        var body = tail.Add<SpringBody>();
        for (int i = 0; i < 100; i++)
        {
            // The force is given again before each step; the spring settles where it balances it,
            // 0.03 aside.
            body.AddForce(new(0.003f, 0, 0));
            world.Step();
        }
        Assert.Equal(0.03, tail.Placement.LocalPosition.X, 3);

        world.Step(200);
        Expect.Near(Vector3.UnitY, tail.Placement.LocalPosition, 1e-5f);
    }

    [Fact]
    public void A_volume_below_a_unit_hears_for_itself_and_not_of_its_own_unit()
    {
        using var world = new World(new TriggerReports());
        Layers.LetMeet(Layers.Define("Sight"), Layers.Define("Body"));
        var unit = New<CapsuleCollider>("unit", "Body");
        unit.Object.Add<Body>();
        var unitEar = unit.Object.Add<Ear>();
        var sight = New<SphereCollider>("sight", "Sight", parent: unit.Object, isTrigger: true);
        sight.Radius = 5;
        var ear = sight.Object.Add<Ear>();
        // A disabled Ear on the stranger must not keep it from being reported to others.
        New<CapsuleCollider>("stranger", "Body", new(2, 0, 0)).Object.Add<Ear>().Enabled = false;

        world.Step();
        Assert.Equal("stranger", ear.Take());
        // The sight has an Ear of its own, so its contacts do not climb to the unit, and the unit
        // inside the sight is not reported either.
        Assert.Equal("", unitEar.Take());
    }
}
